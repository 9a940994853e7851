import type { ViewProps } from 'react-native';

import { useSafeAreaInsets } from '@/hooks';
import { KeyboardStickyView } from '@/Interface/Keyboard';
import { useFootBar } from '@/Interface/Snackbar';

/** Stands on the safe area's lower edge, or on the keyboard while that is open. */
export function KeyboardBar({ style, ...props }: ViewProps) {
  const { bottom } = useSafeAreaInsets();
  const onLayout = useFootBar(bottom);
  return (
    <KeyboardStickyView
      {...props}
      onLayout={onLayout}
      offset={{ opened: bottom }}
      style={[{ marginBottom: bottom, pointerEvents: 'box-none' }, style]}
    />
  );
}
