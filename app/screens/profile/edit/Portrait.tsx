import type { UserRecord } from '@protocol';

import { Avatar } from '@/Interface/Avatar';

interface PortraitProps {
  user: UserRecord;
  /** A picture that is not saved yet; null for none at all. */
  path?: string | null;
  size: number;
}

export function Portrait({ user, path, size }: PortraitProps) {
  return (
    <Avatar user={path === null ? { ...user, avatar: null } : user} image={path} size={size} />
  );
}
