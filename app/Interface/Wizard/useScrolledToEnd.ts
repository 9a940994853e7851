import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

/** What the screen's scrolling container has written on its route. */
export function useScrolledToEnd() {
  const params = use(NavigationRouteContext)?.params;
  return !!params && 'scrolledToEnd' in params && params.scrolledToEnd === true;
}
