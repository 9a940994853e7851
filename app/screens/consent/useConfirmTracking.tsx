import { useEffect, useState } from 'react';

import { logFailure, serverClient, Tracking } from '@/api';
import { useSelector, useUser } from '@/core/store';
import { SplashScreen } from '@/Interface/Overlays';

import { ConfirmTracking } from './ConfirmTracking';

const ASK_AFTER = 2000;

function ConsentPage() {
  const user = useUser();
  const [processing, setProcessing] = useState(false);

  async function answer(optIn: boolean) {
    setProcessing(true);
    await serverClient.call('v2:users.tracking', { optIn }).then(
      () => optIn && user && Tracking.Login({ ...user, enableTracking: true }),
      // The question comes again at the next start.
      (error) => logFailure('ConfirmTracking', 'Unable to store the answer', error),
    );
    SplashScreen.close();
  }

  return <ConfirmTracking processing={processing} onChoice={answer} />;
}

/** Puts the question to somebody who has arrived in the app and has not answered it yet. */
export function useConfirmTracking(hasArrived: boolean) {
  const isDue = useSelector(({ user }) => hasArrived && !!user?.showTrackingConsent);

  useEffect(() => {
    if (!isDue) return;
    const ask = () => SplashScreen.open(<ConsentPage />, { closeButton: false });
    const timer = setTimeout(ask, ASK_AFTER);
    return () => clearTimeout(timer);
  }, [isDue]);
}
