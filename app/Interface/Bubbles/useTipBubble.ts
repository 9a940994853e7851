import { useState } from 'react';
import { LayoutAnimation, Platform } from 'react-native';
import { coreStateActions, useDispatch, useSelector } from '@/core/store';

export interface TipKeys {
  /** Lets the tip be dismissed for good. The device remembers that under this key. */
  dismissKey?: string;
  /** Lets the tip be collapsed to its header. The device remembers that under this key. */
  collapseKey?: string;
}

export const TIP_FADE = 150;

const useIsStored = (key?: string) => useSelector((state) => !!key && !!state.assistants[key]);

/** Whether a tip is dismissed or collapsed. Tips with the same key share that. */
export function useTipBubble({ dismissKey, collapseKey }: TipKeys) {
  const dispatch = useDispatch();
  const dismissed = useIsStored(dismissKey);
  const collapsed = useIsStored(collapseKey);
  const [leaving, setLeaving] = useState(false);

  function store(key: string | undefined, value: boolean) {
    if (!key) return;
    if (Platform.OS === 'ios') {
      LayoutAnimation.configureNext(LayoutAnimation.create(320, 'keyboard', 'opacity'));
    }
    dispatch(coreStateActions.setAssistant(key, value));
  }

  function dismiss() {
    setLeaving(true);
    // Never cancelled: the tip stays dismissed even if its screen is left during the fade.
    setTimeout(() => {
      store(dismissKey, true);
      setLeaving(false);
    }, TIP_FADE);
  }

  return { dismissed, collapsed, leaving, dismiss, collapse: () => store(collapseKey, !collapsed) };
}
