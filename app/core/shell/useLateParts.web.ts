import { useEffect } from 'react';

import { fetchMissingParts, onLatePart } from '@/core/base/latePart';
import { Localization } from '@/i18n';
import { allScreens, isAtRest, navigationRef } from '@/navigation';

/** Until then a browser is left to draw its first screen and what that shows. */
const FIRST_SCREEN_TAKES = 1000;

const isWriting = () =>
  Array.from(
    document.querySelectorAll<HTMLInputElement>('input:not([type=checkbox]), textarea'),
  ).some(({ value }) => value);

/** Another language draws everything anew, so it waits until nothing is lost by that. */
function catchUp() {
  if (isAtRest(navigationRef.getRootState()) && !isWriting()) Localization.catchUp();
}

/** Fetches what the first screen did without. */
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
