import { createContext, use, useState, type ReactNode } from 'react';
import { defaultTheme, type Theme } from './themes';

const ThemeContext = createContext(defaultTheme);
const PreviewContext = createContext<(theme: Theme | undefined) => void>(() => {});

export function ThemeProvider({ theme, children }: { theme: Theme; children: ReactNode }) {
  const [preview, setPreview] = useState<Theme>();
  return (
    <PreviewContext value={setPreview}>
      <ThemeContext value={preview ?? theme}>{children}</ThemeContext>
    </PreviewContext>
  );
}

export const useTheme = () => use(ThemeContext);

/** Shows the whole app in another theme without storing it; `undefined` ends the preview. */
export const useThemePreview = () => use(PreviewContext);
