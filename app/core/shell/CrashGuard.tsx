import { Component, type ReactNode } from 'react';

import { restartWithoutStoredState } from '@/core/session';
import { persistor } from '@/core/store';

const START_TIME = 5000;

/** Keeps a stored state that the screens cannot draw from crashing every start of the app. */
export class CrashGuard extends Component<{ children: ReactNode }> {
  override state = { hasCrashed: false };
  /** The first drawing may take as long as it needs. */
  private drawnAt = Infinity;

  static getDerivedStateFromError = () => ({ hasCrashed: true });

  override componentDidMount() {
    this.drawnAt = Date.now();
  }

  override componentDidCatch(error: unknown) {
    const isStarting = Date.now() - this.drawnAt < START_TIME;
    if (isStarting && persistor.hasRestored()) restartWithoutStoredState();
    // It stays a crash, and is reported as one.
    throw error;
  }

  override render() {
    return this.state.hasCrashed ? null : this.props.children;
  }
}
