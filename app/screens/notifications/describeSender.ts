import type { NotificationRecord } from '@protocol';

import { displayName } from '@/utils';

type Sender = Pick<NotificationRecord, 'title' | 'teamObj'> & {
  avatar?: NotificationRecord['avatar'] | string;
};

/** A row's heading and picture. `avatar` is a person, an uploaded picture or a picture's address. */
export function describeSender({ title, teamObj, avatar }: Sender) {
  const isRecord = !!avatar && typeof avatar === 'object';
  const person = isRecord && '_id' in avatar ? avatar : undefined;
  const address = isRecord ? ('secure_url' in avatar ? avatar.secure_url : undefined) : avatar;
  const speaker = teamObj ?? person;

  const picture = teamObj
    ? { unit: { ...teamObj, avatar: { secure_url: address } } }
    : { source: person ?? address };
  return { heading: title?.body || (speaker && displayName(speaker)), picture };
}
