/*
 * Hands appStore to React, so that hooks in components read the same state as code outside them.
 */
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { appStore } from './appStore';

export function StoreProvider({ children }: PropsWithChildren) {
  return <Provider store={appStore}>{children}</Provider>;
}
