import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { useSafeAreaInsets, type EdgeInsets } from 'react-native-safe-area-context';
import { useDimensions } from '@/hooks';
import { useTheme } from './ThemeProvider';
import type { Theme } from './themes';

interface Surroundings {
  theme: Theme;
  dimensions: { width: number; height: number };
  insets: EdgeInsets;
}

type Styles = Record<string, ViewStyle | TextStyle | ImageStyle>;
type Factory<Sheet, Params> = (surroundings: Surroundings, params: Params) => Sheet;

const sameValues = (a: unknown[], b: unknown[]) =>
  a.length === b.length && a.every((value, index) => value === b[index]);

/**
 * Declares the styles for `useStyles`. The last sheet is kept, so that the rows of a list share
 * one instead of building one each.
 */
export function createStyles<Sheet extends Styles, Params extends object | void = void>(
  build: Factory<Sheet, Params>,
): Factory<Sheet, Params> {
  let last: { inputs: unknown[]; sheet: Sheet } | undefined;

  return (surroundings, params) => {
    const { theme, dimensions, insets } = surroundings;
    const inputs = [theme, dimensions.width, dimensions.height, insets];
    const all = params ? [...inputs, ...Object.entries(params).flat()] : inputs;
    if (!last || !sameValues(last.inputs, all)) {
      last = { inputs: all, sheet: StyleSheet.create(build(surroundings, params)) };
    }
    return last.sheet;
  };
}

/** The sheet of `createStyles` for the theme, the window and the safe area in use. */
export function useStyles<Sheet>(styles: Factory<Sheet, void>): Sheet;
export function useStyles<Sheet, Params>(styles: Factory<Sheet, Params>, params: Params): Sheet;
export function useStyles<Sheet, Params>(
  styles: Factory<Sheet, Params | undefined>,
  params?: Params,
) {
  const theme = useTheme();
  const dimensions = useDimensions();
  const insets = useSafeAreaInsets();
  return styles({ theme, dimensions, insets }, params);
}
