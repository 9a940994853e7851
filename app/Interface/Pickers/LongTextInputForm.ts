import { CommonActions } from '@react-navigation/native';

import { Navigate, navigationRef } from '@/navigation';

export interface LongTextInputFormParams {
  initialValue?: string;
  /** An editor that closes itself waits for a returned promise, and stays open if that rejects. */
  onSave?: (text: string) => unknown;
  /** Without it the caller ends the editor, by `LongTextInputForm.close`. */
  closeOnSave?: boolean;
  processing?: boolean;
  title?: string;
  subtitle?: string;
  placeholder?: string;
  /** One line in a form field. */
  simple?: boolean;
  /** An empty or unchanged text can be saved too. */
  allowEmpty?: boolean;
  /** Formatted text, as HTML. */
  rich?: boolean;
}

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    LongTextInputForm: LongTextInputFormParams & { close?: boolean };
  }
}

/** Reaches the editor under whatever lies over it, and no other screen once it has gone. */
function steer(params: { processing: boolean } | { close: true }) {
  if (!navigationRef.isReady()) return;
  const root = navigationRef.getRootState();
  const editor = root?.routes.find(({ name }) => name === 'LongTextInputForm');
  if (!root || !editor) return;
  navigationRef.dispatch({
    ...CommonActions.setParams(params),
    source: editor.key,
    target: root.key,
  });
}

export const LongTextInputForm = {
  show(params: LongTextInputFormParams = {}) {
    void Navigate.immediate('LongTextInputForm', params);
  },
  /** Ends the editor without a question. */
  close: () => steer({ close: true }),
  startProcessing: () => steer({ processing: true }),
  stopProcessing: () => steer({ processing: false }),
};
