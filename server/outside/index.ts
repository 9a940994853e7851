import type { Feature } from '../context';
import { devRoutes } from './dev';
import { identityRoutes } from './identity/standIn';
import { termsRoute } from './pages/terms';
import { deliveryRoute } from './pictures/delivery';
import { uploadRoute } from './pictures/upload';
import { placeRoutes } from './places';
import { shortLinkRoutes } from './shortLinks';

/** Stand-ins for the services that lie outside. */
export const outside: Feature = {
  routes: [
    deliveryRoute,
    uploadRoute,
    ...placeRoutes,
    ...shortLinkRoutes,
    ...identityRoutes,
    termsRoute,
    ...devRoutes,
  ],
};
