import type { SearchHit } from '@protocol';
import type { UserContext } from '../../context';
import { withoutTags } from '../../lib/markup';
import { fold } from '../../lib/paging';
import { eventRecord, featuredEvents, upcomingEvents } from '../events';
import { groupRow, visibleGroups } from '../groups';
import { isExpired, requestRow, requestsForFeed } from '../requests';

const SHORTEST_WORD = 4;
const MOST_WORDS = 50;
const MOST_OF_A_KIND = 20;

const wordsOf = (text: string) => text.normalize().match(/[\p{L}\p{N}]+/gu) ?? [];

/** An item fits when a word of its texts begins with one of the prompt's longer words. */
export function search(context: UserContext, prompt: string): SearchHit[] {
  const { db, user } = context;
  const longWords = wordsOf(prompt).filter((word) => word.length >= SHORTEST_WORD);
  const wanted = [...new Set(longWords.map(fold))].slice(0, MOST_WORDS);

  function wantedIn(text: string) {
    const words = wordsOf(fold(withoutTags(text)));
    return wanted.filter((start) => words.some((word) => word.startsWith(start))).length;
  }

  function hitsAmong<Row>(
    rows: Iterable<Row>,
    textsOf: (row: Row) => (string | null | undefined)[],
    compose: (row: Row) => SearchHit,
  ) {
    // The title, which is the first text, decides between equals.
    const scoreOf = (row: Row) => {
      const texts = textsOf(row);
      return wantedIn(texts.join(' ')) + wantedIn(texts[0] ?? '') / (MOST_WORDS + 1);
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
