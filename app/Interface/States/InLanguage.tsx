import { useIsFocused } from '@react-navigation/native';
import { Fragment, type ReactNode, useDeferredValue } from 'react';

import { useLocale } from '@/i18n';

/**
 * Draws its content anew in another language: at once in front, a moment later behind. The
 * navigation state around it stays.
 */
export function InLanguage({ children }: { children: ReactNode }) {
  const now = useLocale();
  const soon = useDeferredValue(now);
  return <Fragment key={useIsFocused() ? now : soon}>{children}</Fragment>;
}
