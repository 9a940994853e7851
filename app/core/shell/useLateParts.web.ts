import { useEffect } from 'react';

import { serverClient } from '@/api';
import { storageIsFull } from '@/core/base/KeyValueStore';
import { fetchMissingParts, onLatePart } from '@/core/base/latePart';
import { newBuild } from '@/core/base/newBuild';
import { restartApp } from '@/core/session';
import { Localization } from '@/i18n';
import { allScreens, isAtRest, navigationRef } from '@/navigation';

/** Until then a browser is left to draw its first screen and what that shows. */
const FIRST_SCREEN_TAKES = 1000;

/** Then a new page might know neither the login nor what has been written. */
let isFull = false;
storageIsFull.subscribe(() => (isFull = true));

const isWriting = () =>
  Array.from(
    document.querySelectorAll<HTMLInputElement>('input:not([type=checkbox]), textarea'),
  ).some(({ value }) => value);

/** Without the server there may be texts that wait to be sent. */
const mustWait = () =>
  !serverClient.isConnected() || !isAtRest(navigationRef.getRootState()) || isWriting();

/** What draws everything anew waits until nothing is lost by it. */
async function catchUp() {
  if (mustWait()) return;
  if (!newBuild.isThere()) return Localization.catchUp();
  const isServed = await newBuild.look();
  if (isServed && !isFull && !mustWait() && newBuild.mayFollow()) restartApp();
}

/** Fetches what the first screen did without, and follows the server to a new build. */
export function useLateParts(isOnline: boolean) {
  // What fails here comes with the next connection, or once a screen is opened.
  useEffect(() => {
    if (!isOnline) return;
    const timer = setTimeout(() => {
      void allScreens.fetch();
      fetchMissingParts();
    }, FIRST_SCREEN_TAKES);
    return () => clearTimeout(timer);
  }, [isOnline]);

  useEffect(() => {
    const stops = [onLatePart(catchUp), navigationRef.addListener('state', catchUp)];
    return () => stops.forEach((stop) => stop());
  }, []);
}
