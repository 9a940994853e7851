import type { NoticeRecord } from '@protocol';

import { AvatarPair } from '@/Interface/Avatar';

interface NoticeAvatarsProps {
  notice: NoticeRecord;
  /** The colour that they stand on. */
  ground: string;
}

/** The group or unit of a post, with its author at the corner. */
export function NoticeAvatars({
  notice: { group, ownerTeam, author },
  ground,
}: NoticeAvatarsProps) {
  return <AvatarPair secondTiny size={40} border={ground} sources={[group ?? ownerTeam, author]} />;
}
