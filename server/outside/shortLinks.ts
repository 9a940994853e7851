import type { Context, Route } from '../context';
import { json, redirect } from '../http/routes';
import { notFound } from '../lib/errors';
import { randomId } from '../lib/secrets';
import type { Settings } from '../settings';

/** The code of a short link to an app address such as "/invites/ID"; one address has one code. */
export function shortCodeFor({ db }: Context, path: string) {
  return (db.shortLinks.findOne({ path }) ?? db.shortLinks.insert({ _id: randomId(8), path }))._id;
}

export const shortLinkOf = ({ base }: Settings, code: string) => `${base}/a/${code}`;

export const shortLinkRoutes: Route[] = [
  {
    method: 'GET',
    path: '/a/:code',
    origins: 'any',
    handle({ db, settings }, { incoming, params }) {
      const link = db.shortLinks.get(params.code);
      if (!link) throw notFound('No such link');
      const url = settings.webApp + link.path;
      // A page in a browser cannot read where a redirect leads.
      return incoming.headers.accept?.includes('application/json') ? json({ url }) : redirect(url);
    },
  },
  {
    method: 'GET',
    path: '/r/*rest',
    origins: 'any',
    // As it came, with its escapes and its query.
    handle: ({ settings }, { incoming }) =>
      redirect(settings.webApp + incoming.url?.slice('/r'.length)),
  },
];
