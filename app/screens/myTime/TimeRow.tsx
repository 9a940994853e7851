/*
 * Draws one piece of work as a pressable card with a coloured bar at its left. Whether the hours
 * are there decides the bar's colours and content, the first spoken words and whether a submit
 * button lies over the card. A press on the card leads to the request or to the hours screen, a
 * press on the button straight to the latter. The row keeps no state of its own: what it shows
 * follows from the item and the theme, and the caller's callback travels on in the navigation
 * params.
 */
import type { MyTimeRow } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography, TypographyLinkify } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { displayName } from '@/utils';

import { durationLabel } from './periods';

/**
 * Durations come in seconds and durationLabel takes hours: 5400 gives 1.5 and reads "1.5h", 2700
 * gives 0.75 and reads "45m".
 */
const SECONDS = 3600;

/** One piece of work, with its hours or the way to submit them. */
export function TimeRow({ work: item, onSubmit }: { work: MyTimeRow; onSubmit: () => void }) {
  const { name: themeName, main, myTimeBar, myTimePendingBar } = useTheme();
  // The row's own id steps in only when requestId is undefined. A null would pass through.
  const { title, description, author, group, offer, hasDuration, requestId = item._id } = item;
  // The flag decides, not the duration itself. A row that has the flag but no offer.duration
  // counts as submitted and reads "0m".
  const isPending = !hasDuration;
  const bar = isPending ? myTimePendingBar : myTimeBar;
  const name = displayName(author);
  // Parts of the spoken label in reading order. A false or empty one is filtered out there, so it
  // leaves no stray comma.
  const parts = [isPending && __('profile.my_time.pending_review'), title, description, name];

  const openHours = () =>
    void Navigate.to('RequestTimeTrack', {
      requestId,
      threadId: offer.channelId,
      duration: offer.duration,
      durationDate: offer.durationDate,
      // A note comes with the first hours. One that is there already stays as it is.
      message: isPending ? '' : undefined,
      onSubmit,
    });
  // Work outlasts its request. What is closed to the person by now comes without its words.
  const open = () => (description ? void Navigate.to('Request', { _id: requestId }) : openHours());

  return (
    <View style={styles.place}>
      <TouchablePush
        variant="Tertiary"
        scale={0.98}
        aria-label={[...parts, group.title].filter(Boolean).join(', ')}
        onPress={open}
        style={[styles.card, ShadowStrength[1]]}
      >
        <View style={[styles.bar, { backgroundColor: bar.background }]}>
          {isPending ? (
            <Icons.Hourglass color="Warning" />
          ) : (
            <>
              <Icons.Clock color={themeName === 'dark' ? 'White' : 'Success'} />
              <Typography variant="DescriptionBold" customColor={bar.color}>
                {durationLabel((offer.duration ?? 0) / SECONDS)}
              </Typography>
            </>
          )}
        </View>
        <View style={[styles.content, isPending && styles.withButton]}>
          {!!title && (
            <Typography variant="HeaderS" numberOfLines={1}>
              {title}
            </Typography>
          )}
          <TypographyLinkify variant="Description" color="SecondaryGrey" numberOfLines={2}>
            {description}
          </TypographyLinkify>
          <View style={[styles.meta, { borderColor: main.lightBorderColor }]}>
            <Avatar user={author} size={18} />
            <Typography
              variant="SmallDescription"
              color="SecondaryGrey"
              numberOfLines={1}
              style={styles.shrink}
            >
              <Typography variant="SmallDescriptionBold">{name}</Typography>
              {` • ${group.title}`}
            </Typography>
          </View>
        </View>
      </TouchablePush>
      {isPending && (
        <Button
          size="Small"
          variant="Quaternary"
          leftComponent={<Icons.Timer />}
          onPress={openHours}
          style={styles.submit}
        >
          {__('profile.my_time.submit_hours')}
        </Button>
      )}
    </View>
  );
}

/**
 * The button's left of 84 is the bar's 72 plus the content's padding of 12, which lines it up with
 * the text. The paddingTop of 52 replaces the 12 of content and starts the text 40 below the
 * button's top. Change these numbers together.
 */
const styles = StyleSheet.create({
  place: { marginHorizontal: 16, marginVertical: 6 },
  card: { flexDirection: 'row', minHeight: 80, borderRadius: 16 },
  bar: {
    width: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
  },
  content: { flex: 1, padding: 12, gap: 4 },
  // A button can't stand inside a pressable card, so it lies over the room that the card leaves.
  withButton: { paddingTop: 52 },
  submit: { position: 'absolute', left: 84, top: 12 },
  meta: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 4,
    paddingTop: 8,
    borderTopWidth: 1,
  },
  shrink: { flexShrink: 1 },
});
