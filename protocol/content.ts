// What can be done with an item of any kind.
import { z } from 'zod';
import { Id, ItemType, paged } from './common';
import { Done, method } from './define';
import { PersonInGroup } from './groups';

export const ItemReference = z.object({ itemId: Id, itemType: ItemType });
export type ItemReference = z.infer<typeof ItemReference>;

/** Who has, or has not, seen an item. Only `isGroupOwner` gets the names of other units too. */
export const SeenByPage = paged(PersonInGroup).extend({
  data: z.object({ isGroupOwner: z.boolean(), hiddenMembersCount: z.int() }),
});
export type SeenByPage = z.infer<typeof SeenByPage>;

export const contentMethods = {
  'v2:users.itemsSeenBy': method([z.object({ items: z.array(ItemReference).max(500) })], Done),
  /** For a group, a like is the favourite star. */
  'v2:users.like': method([ItemReference], Done),
  'v2:users.unlike': method([ItemReference], Done),

  'v2:requests.report': method([z.object({ requestId: Id })], Done),
  'v2:notices.report': method([z.object({ noticeId: Id })], Done),
  'v2:events.report': method([z.object({ eventId: Id })], Done),
  'v2:messages.report': method([z.object({ messageId: Id })], Done),
  /** For the kinds that have no method of their own. */
  'v2:users.reportContent': method([ItemReference], Done),
  'v2:users.report': method([z.object({ userId: Id })], Done),

  'v2:requests.block': method([z.object({ requestId: Id })], Done),
  'v2:notices.block': method([z.object({ noticeId: Id })], Done),
  'v2:events.block': method([z.object({ eventId: Id })], Done),
};
