import type { MongoLocation } from '@protocol';

import { Navigate, type NavigationHandle } from '@/navigation';

export interface LocationSelectParams {
  onChange?: (location: MongoLocation) => void;
  initialLocation?: MongoLocation | null;
  /** The kind of places to search, such as "(regions)". */
  types?: string;
  /** Two-letter codes. Without them the user's own country is searched. */
  countries?: string[];
  /** Offers the typed text itself as a place. */
  any?: boolean;
  allowOnline?: boolean;
  tip?: string;
  /** A choice is only marked, and the header's Save hands it over. */
  confirmable?: boolean;
  /** A place is shown on a map before it is handed over. */
  preview?: boolean;
  dismissKeyboard?: boolean;
}

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    LocationSelect: LocationSelectParams;
  }
}

export const LocationSelect = {
  show(params: LocationSelectParams = {}, navigation?: NavigationHandle | null) {
    void Navigate.immediate('LocationSelect', params, navigation);
  },
};
