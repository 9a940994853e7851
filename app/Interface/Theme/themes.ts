import { componentSections } from './componentSections';
import { olderSections } from './olderSections';
import type { ByTheme } from './shades';
import { sharedSections } from './sharedSections';

function createTheme(by: ByTheme) {
  return {
    name: by('default', 'dark'),
    ...sharedSections(by),
    ...componentSections(by),
    ...olderSections(by),
  };
}

export type Theme = ReturnType<typeof createTheme>;

export const defaultTheme = createTheme((light) => light);
export const darkTheme = createTheme((_, dark) => dark);

/** The theme for a stored name: only "dark" gives the dark one. */
export const themeNamed = (name?: string | null) => (name === 'dark' ? darkTheme : defaultTheme);

/** One of a section's colour names, or any colour value. */
export type ColorOr<Name extends string> = Name | (string & {});

/** The section's colour of that name; anything else is taken to be a colour itself. */
export const resolveColor = (section: Record<string, string>, color: string) =>
  section[color] ?? color;
