/*
 * Wraps Testing Library's `render` in the app's providers and passes on its usual helpers, so
 * tests can import everything from here. The store is the app's single one, so its state outlasts
 * a render unless a test resets it.
 */
import { render as renderBare } from '@testing-library/react';
import type { ReactElement, ReactNode } from 'react';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { appStore } from '@/core/store';
import { KeyboardProvider } from '@/Interface/Keyboard';
import { defaultTheme, ThemeProvider } from '@/Interface/Theme';

export { act, fireEvent, screen } from '@testing-library/react';

/**
 * Fixed values, since jsdom does no layout from which to measure them.
 */
const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 0, right: 0, bottom: 0, left: 0 };

/** Renders a component under the providers that the app's shell gives it. */
export function render(element: ReactElement, { theme = defaultTheme } = {}) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SafeAreaFrameContext value={frame}>
      <SafeAreaInsetsContext value={insets}>
        <ThemeProvider theme={theme}>
          <Provider store={appStore}>
            <KeyboardProvider>{children}</KeyboardProvider>
          </Provider>
        </ThemeProvider>
      </SafeAreaInsetsContext>
    </SafeAreaFrameContext>
  );
  // Given as `wrapper`, the providers also surround the element on a `rerender`.
  return renderBare(element, { wrapper });
}
