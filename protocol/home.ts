/*
 * Describes the home screen's cards, the mixed feeds, the search hits and the calls that fetch
 * them. Feed and search rows are other features' records, each stamped with a `feedItemType`
 * literal, so that one list can hold several kinds and a reader can narrow by that field. Methods
 * and REST calls go into separate tables keyed by wire name.
 */
import { z } from 'zod';
import { Id, LongText, ShortText } from './common';
import { method, restCall } from './define';
import { EventRecord } from './events';
import { GroupRow } from './groups';
import { NoticeRecord } from './notices';
import { RequestRow } from './requests';

const FeedRequest = RequestRow.extend({ feedItemType: z.literal('Requests') });
const FeedEvent = EventRecord.extend({ feedItemType: z.literal('Events') });
const FeedNotice = NoticeRecord.extend({ feedItemType: z.literal('Notices') });
const FeedGroup = GroupRow.extend({ feedItemType: z.literal('Groups') });

/**
 * Zod picks the branch by the literal, so no two branches may share one. A group row fails here
 * and a notice fails in `SearchHit`; a new kind has to join each union that should carry it.
 */
export const FeedItem = z.discriminatedUnion('feedItemType', [FeedRequest, FeedEvent, FeedNotice]);
export type FeedItem = z.infer<typeof FeedItem>;

export const SearchHit = z.discriminatedUnion('feedItemType', [FeedRequest, FeedEvent, FeedGroup]);
export type SearchHit = z.infer<typeof SearchHit>;

export const SearchSample = z.object({
  prompt: z.string(),
  icon: z.string(),
  title: z.string(),
  body: z.string(),
});
export type SearchSample = z.infer<typeof SearchSample>;

/**
 * `Name` is inferred as the literal, which lets `HomeCard` narrow by `card`. The data stays
 * nested: `{ card: 'InvitesCard', content: { invitesCount: 3 } }`. A card without data still needs
 * `content: {}`.
 */
const card = <const Name extends string, Content extends z.ZodRawShape>(
  name: Name,
  content: Content,
) => z.object({ card: z.literal(name), content: z.object(content) });

export const HomeCard = z.discriminatedUnion('card', [
  card('GreetingsCard', { message: z.string() }),
  card('RequestsSummaryCard', { requestsCount: z.int(), canCreateRequest: z.boolean() }),
  card('EventsSummaryCard', { upcomingEvents: z.int(), canCreateEvent: z.boolean() }),
  card('NoticesSummaryCard', {
    noticesCount: z.int(),
    newNoticesCount: z.int(),
    canCreateNotice: z.boolean(),
  }),
  card('InvitesCard', { invitesCount: z.int() }),
  card('ExploreGroupsCard', {}),
]);
export type HomeCard = z.infer<typeof HomeCard>;

export const HomeRecord = z.object({ _id: Id, updatedAt: z.date(), items: z.array(HomeCard) });
export type HomeRecord = z.infer<typeof HomeRecord>;

/** A feed comes whole, in the order in which it is shown. */
const Feed = z.object({ items: z.array(FeedItem), total: z.int() });
/**
 * Accepts undefined, null or an object; unknown keys are stripped rather than refused.
 */
const Nothing = z.object({}).nullish();

export const homeMethods = {
  'v2:home.feed': method([Nothing], HomeRecord),
  'v2:users.feed': method([Nothing], Feed),
  'v2:groups.feed': method([z.object({ groupId: Id })], Feed),
  'v2:events.listFeatured': method([Nothing], z.object({ items: z.array(EventRecord) })),
  'v2:users.recommendSamples': method(
    [z.object({ locale: ShortText.nullish() })],
    z.array(SearchSample),
  ),
};

export const homeRestCalls = {
  /** The free-text search; hits of one kind stand together. */
  'POST /v2:users.recommend': restCall({
    access: 'user',
    input: z.object({ prompt: LongText }),
    result: z.object({ items: z.array(SearchHit) }),
  }),
};
