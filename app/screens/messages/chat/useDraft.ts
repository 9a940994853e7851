import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

import { appStore, persistor } from '@/core/store';
import { useStableCallback, useUnmount } from '@/hooks';

import { type Chat, chats } from '../chats';

const PAUSE = 800;

function storedDraft(key: string | undefined) {
  const all = chats.select(appStore.getState()) as Record<string, Chat>;
  return (key && all[key]?.input) || '';
}

function storeDraft(key: string | undefined, value: string) {
  // A logout has just taken all drafts away.
  if (!appStore.getState().user) return;
  if (!key || value === storedDraft(key)) return;
  appStore.dispatch(chats.actions.setChatInput({ key, value }));
}

/** What is being written. It is there again when the person comes back to the conversation. */
export function useDraft(key: string | undefined) {
  const [text, setText] = useState(() => storedDraft(key));
  /** What of it is stored. Another tab may have stored more, which an untouched field leaves alone. */
  const stored = useRef(text);

  // A new chat that turns out to exist takes along what has been typed, or takes up its own draft.
  const keyBefore = useRef(key);
  useEffect(() => {
    if (keyBefore.current === key) return;
    storeDraft(keyBefore.current, '');
    keyBefore.current = key;
    stored.current = storedDraft(key);
    setText((current) => current || storedDraft(key));
  }, [key]);

  const store = useStableCallback(() => {
    if (text === stored.current) return;
    stored.current = text;
    storeDraft(key, text);
  });

  useEffect(() => {
    // A write of all chats takes frames, and whoever types needs them.
    persistor.postpone();
    const timer = setTimeout(store, PAUSE);
    return () => clearTimeout(timer);
  }, [key, text, store]);

  useUnmount(store);
  useEffect(() => {
    const leaving = AppState.addEventListener('change', (state) => {
      if (state === 'active') return;
      store();
      persistor.flush();
    });
    return () => leaving.remove();
  }, [store]);

  /** Takes out what was sent, and leaves what has been typed since. */
  const clear = useStableCallback((sent: string) => {
    setText((current) => (current.startsWith(sent) ? current.slice(sent.length) : current));
    stored.current = '';
    storeDraft(key, '');
  });

  return { text, setText, clear };
}
