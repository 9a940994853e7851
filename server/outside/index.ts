import type { Feature } from '../context';
import type { Route } from '../http/routes';
import { devRoutes } from './dev';
import { deliveryRoute } from './pictures/delivery';
import { uploadRoute } from './pictures/upload';
import { placeRoutes } from './places';
import { shortLinkRoutes } from './shortLinks';

/** A phone's push extension reports each delivery; no push leaves this machine, so none is noted. */
const pushReceiptRoute: Route = {
  method: 'ANY',
  path: '/push-received/:userId',
  origins: 'app',
  handle: () => ({ status: 204 }),
};

/** Stand-ins for the services that lie outside. */
export const outside: Feature = {
  routes: [
    deliveryRoute,
    uploadRoute,
    ...placeRoutes,
    ...shortLinkRoutes,
    ...devRoutes,
    pushReceiptRoute,
  ],
};
