import { Platform, StatusBar, type StatusBarProps } from 'react-native';
import { useTheme } from '@/Interface/Theme';

/** Styles the status bar while it is drawn. Android keeps its own style unless forced. */
export function ThemedStatusBar({ force, ...props }: StatusBarProps & { force?: boolean }) {
  const { statusBar } = useTheme();
  if (Platform.OS !== 'android') return <StatusBar animated {...props} />;
  if (!force) return null;
  return (
    <StatusBar
      animated
      {...props}
      barStyle="light-content"
      backgroundColor={statusBar.darkBackgroundColor}
    />
  );
}
