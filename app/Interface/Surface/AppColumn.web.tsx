import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useDimensions } from '@/hooks';
import { createStyles, useStyles, useTheme, type Theme } from '@/Interface/Theme';

/** In a wide window the app keeps the shape of a phone: a column on a calm ground. */
export function AppColumn({ children }: { children: ReactNode }) {
  const theme = useTheme();
  const styles = useStyles(themed);
  const { width } = useDimensions();
  return (
    <View style={styles.ground}>
      <style>{pageRules(theme)}</style>
      <View style={[styles.column, { width }]}>{children}</View>
    </View>
  );
}

/**
 * What only a style sheet can say: rings for the keyboard's focus, no single words on a last line,
 * and quiet browser furniture.
 */
const pageRules = ({ name, palette, main }: Theme) => `
  html {
    background: ${main.backgroundColor};
    color-scheme: ${name === 'dark' ? 'dark' : 'light'};
    -webkit-font-smoothing: antialiased;
    text-wrap-style: pretty;
  }
  * { scrollbar-width: thin; scrollbar-color: rgba(128, 128, 128, 0.35) transparent; }
  body :focus-visible { outline: 2px solid ${palette.ActionBlue}; outline-offset: 2px; z-index: 1; }
  body :is(input, textarea, [contenteditable], [tabindex='-1']):focus-visible { outline: none; }
  input::-webkit-search-cancel-button { display: none; }
  :is(textarea, [contenteditable]) { text-wrap-style: auto; }
`;

const themed = createStyles(({ theme }) => ({
  ground: {
    flex: 1,
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: theme.surface.Default.backgroundColor,
  },
  column: {
    flex: 1,
    overflow: 'hidden',
    backgroundColor: theme.main.backgroundColor,
    boxShadow: `0 0 0 1px ${theme.main.darkBorderColor}, 0 0 64px rgba(0, 0, 0, 0.06)`,
  },
}));
