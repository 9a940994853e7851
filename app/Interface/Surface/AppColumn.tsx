import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from '@/Interface/Theme';

/** The ground on which the whole app stands, sheets and dialogs included. */
export function AppColumn({ children }: { children: ReactNode }) {
  const { backgroundColor } = useTheme().main;
  return <View style={{ flex: 1, backgroundColor }}>{children}</View>;
}
