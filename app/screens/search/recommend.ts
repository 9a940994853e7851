import type { RestResult, SearchHit } from '@protocol';

import { makeRestCall } from '@/api';

export type HitKind = SearchHit['feedItemType'];

export const kindTitles = {
  Requests: 'system.requests',
  Events: 'nav.events',
  Groups: 'nav.groups',
} as const satisfies Record<HitKind, string>;

const DATE_FIELD = /(At|Date|^date|^expiry)$/;

/** REST sends dates as texts; the cards take them as the socket brings them. */
const reviveDate = (field: string, value: unknown) =>
  typeof value === 'string' && DATE_FIELD.test(field) ? new Date(value) : value;

/** The help requests, events and groups that fit a prompt, in the server's order. */
export async function recommend(prompt: string, signal: AbortSignal): Promise<SearchHit[]> {
  const { items } = await makeRestCall<Partial<RestResult<'POST /v2:users.recommend'>>>(
    '/v2:users.recommend',
    { prompt },
    { method: 'POST', signal },
  );
  const hits = (items ?? []).filter(({ feedItemType }) => feedItemType in kindTitles);
  return JSON.parse(JSON.stringify(hits), reviveDate);
}

export interface CategoryRow {
  _id: `Category:${HitKind}`;
  feedItemType?: undefined;
  category: HitKind;
  count: number;
}

/** Puts a heading before the first hit of each kind, and leaves the order alone. */
export function withCategories(hits: readonly SearchHit[]): (SearchHit | CategoryRow)[] {
  return hits.flatMap((hit) => {
    const category = hit.feedItemType;
    const ofKind = hits.filter(({ feedItemType }) => feedItemType === category);
    const heading: CategoryRow = { _id: `Category:${category}`, category, count: ofKind.length };
    return ofKind[0] === hit ? [heading, hit] : [hit];
  });
}
