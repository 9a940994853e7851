/*
 * Lays an empty layer over its children for `STRAY_TAP_TIME` whenever `screenClosed` notifies, so
 * that taps land on the layer instead.
 */
import { type ReactNode, useEffect, useState } from 'react';

import { screenClosed, STRAY_TAP_TIME } from '@/core/base/screenClosed';

/** Right after a screen has closed, a tap does nothing. */
export function StrayTapGuard({ children }: { children: ReactNode }) {
  const [isUp, setIsUp] = useState(false);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const stop = screenClosed.subscribe(() => {
      // A second closing restarts the wait; otherwise the first timer would lift the layer too
      // early.
      clearTimeout(timer);
      timer = setTimeout(setIsUp, STRAY_TAP_TIME, false);
      setIsUp(true);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, []);

  return (
    <>
      {children}
      {isUp && <div style={{ position: 'absolute', inset: 0, zIndex: 100 }} />}
    </>
  );
}
