import type { SearchHit } from '@protocol';
import type { UserContext } from '../../context';
import { withoutTags } from '../../lib/markup';
import { fold } from '../../lib/paging';
import { eventRecord, featuredEvents, upcomingEvents } from '../events';
import { groupRow, visibleGroups } from '../groups';
import { isExpired, requestRow, requestsForFeed } from '../requests';
import { wantedWords, wordsOf } from './promptWords';

/** Weighs a hit in the title less than one more word. */
const TITLE_SHARE = 0.01;
const MOST_OF_A_KIND = 20;

/** An item fits when a word of its texts is one that the prompt looks for. */
export function search(context: UserContext, prompt: string): SearchHit[] {
  const { db, user } = context;
  const wanted = wantedWords(prompt);

  function wantedIn(text: string) {
    const words = wordsOf(fold(withoutTags(text)));
    return wanted.filter((fits) => words.some(fits)).length;
  }

  function hitsAmong<Row>(
    rows: Iterable<Row>,
    textsOf: (row: Row) => (string | null | undefined)[],
    compose: (row: Row) => SearchHit,
  ) {
    // The title, which is the first text, decides between equals.
    const scoreOf = (row: Row) => {
      const texts = textsOf(row);
      return wantedIn(texts.join(' ')) + wantedIn(texts[0] ?? '') * TITLE_SHARE;
    };
    return Array.from(rows, (row) => ({ row, score: scoreOf(row) }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score)
      .slice(0, MOST_OF_A_KIND)
      .map(({ row, score }) => ({ hit: compose(row), score }));
  }

  const kinds = [
    hitsAmong(
      requestsForFeed(context, user._id).filter((request) => !isExpired(context, request)),
      ({ title, description }) => [title, description],
      (request) => ({ ...requestRow(context, request), feedItemType: 'Requests' }),
    ),
    hitsAmong(
      // Not every event that a link would open: a search must not hand out the links.
      new Set([...upcomingEvents(context, user._id), ...featuredEvents(context, user._id)]),
      ({ name, description, location }) => [
        name,
        description,
        location.name,
        location.formattedAddress,
      ],
      (event) => ({ ...eventRecord(context, event), feedItemType: 'Events' }),
    ),
    hitsAmong(
      visibleGroups(db, user._id),
      ({ title, description, location }) => [
        title,
        description,
        location?.name,
        location?.formattedAddress,
      ],
      (group) => ({ ...groupRow(context, group), feedItemType: 'Groups' }),
    ),
  ];
  // The kind with the best hit leads.
  return kinds
    .sort(([a], [b]) => (b?.score ?? 0) - (a?.score ?? 0))
    .flatMap((hits) => hits.map(({ hit }) => hit));
}
