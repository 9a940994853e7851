import { z } from 'zod';
import { Id } from './common';
import { EventRecord } from './events';
import { GroupRow } from './groups';
import { NoticeRecord } from './notices';
import { RequestRow } from './requests';

const FeedRequest = RequestRow.extend({ feedItemType: z.literal('Requests') });
const FeedEvent = EventRecord.extend({ feedItemType: z.literal('Events') });
const FeedNotice = NoticeRecord.extend({ feedItemType: z.literal('Notices') });
const FeedGroup = GroupRow.extend({ feedItemType: z.literal('Groups') });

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

export const homeMethods = {};
