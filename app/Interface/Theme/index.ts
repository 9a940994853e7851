export { colorScheme, palette, type PaletteColor } from './palette';
export { ThemeProvider, useTheme, useThemePreview } from './ThemeProvider';
export {
  darkTheme,
  defaultTheme,
  resolveColor,
  themeNamed,
  type ColorOr,
  type Theme,
} from './themes';
export { createStyles, useStyles } from './useStyles';
