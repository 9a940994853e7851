import type { UserContext } from '../../context';
import { DAY, HOUR, MINUTE } from '../../lib/clock';
import { readLocale } from '../../lib/language';

/** "now", "5 min ago", "yesterday", in the viewer's language; null after 30 days. */
export function lastSeenText({ db, now, user }: UserContext, userId: string) {
  const presence = db.presence.get(userId);
  if (!presence) return null;
  const ago = now.getTime() - presence.lastSeenAt.getTime();
  if (ago > 30 * DAY) return null;

  const locale = readLocale(user.locale);
  const say = (
    count: number,
    unit: Intl.RelativeTimeFormatUnit,
    style: 'long' | 'short' = 'long',
  ) =>
    new Intl.RelativeTimeFormat(locale, { numeric: 'auto', style }).format(
      -Math.floor(count),
      unit,
    );
  // An app that is killed never says goodbye, so "online" is believed for an hour only.
  if (ago < (presence.online ? HOUR : MINUTE)) return say(0, 'second');
  if (ago < HOUR) return say(ago / MINUTE, 'minute', 'short').replace('.', '');
  return ago < DAY ? say(ago / HOUR, 'hour') : say(ago / DAY, 'day');
}
