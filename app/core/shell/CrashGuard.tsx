import { Component, type ReactNode } from 'react';
import { Platform } from 'react-native';

import { restartWithoutStoredState } from '@/core/session';
import { persistor } from '@/core/store';

import { CrashPage } from './CrashPage';

const START_TIME = 5000;

/** The first drawing of the app may take as long as it needs. */
let drawnAt = Infinity;

/**
 * Catches what breaks while it is drawn: in a browser a page with a way out stands there then. Keeps a
 * stored state that the screens cannot draw from crashing every start of the app.
 */
export class CrashGuard extends Component<{ children: ReactNode }> {
  override state = { hasCrashed: false };

  static getDerivedStateFromError = () => ({ hasCrashed: true });

  override componentDidMount() {
    drawnAt = Math.min(drawnAt, performance.now());
  }

  override componentDidCatch(error: unknown) {
    const isStarting = performance.now() - drawnAt < START_TIME;
    if (isStarting && persistor.hasRestored()) restartWithoutStoredState();
    // On a phone it stays a crash. In either case it is reported as one.
    if (Platform.OS !== 'web') throw error;
    reportError(error);
  }

  override render() {
    if (!this.state.hasCrashed) return this.props.children;
    return <CrashPage onRetry={() => this.setState({ hasCrashed: false })} />;
  }
}
