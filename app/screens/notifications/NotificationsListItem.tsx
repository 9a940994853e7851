/*
 * Draws one notification as a pressable row, and a grey shape of such a row for the time of
 * loading. `describeSender` turns the record into a heading and a picture, and the status decides
 * whether the row looks new. Both components use the same row and line styles, so a loaded row
 * falls into the place of its placeholder.
 */
import type { NotificationRecord } from '@protocol';
import { View } from 'react-native';

import { useAge } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import type { RowProps } from '@/Interface/MainView';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { describeSender } from './describeSender';

/**
 * Shared by the avatar and the placeholder's circle, so the picture keeps its size once the row
 * has loaded.
 */
const PICTURE = 32;

/**
 * The props are the record's own fields plus `onPress`, so what remains without `onPress` is the
 * notification.
 */
export function NotificationsListItem({ onPress, ...notification }: RowProps<NotificationRecord>) {
  const styles = useStyles(themed);
  const { borderColor } = useTheme().notificationItem;

  // Any status but `NEW` counts as read. This drives the spoken "unread", the ground, the colour
  // of the age and the dot.
  const isNew = notification.status === 'NEW';
  const { heading, picture } = describeSender(notification);
  const text = notification.body.body;
  const age = useAge(notification.createdAt, { short: true, simple: true });

  // The label joins the parts of the row into one text for screen readers. `filter(Boolean)` drops
  // what is missing: a read row without a heading gives "text, age", with no stray comma in front.
  return (
    <TouchablePush
      scale={1}
      customActiveColor={borderColor}
      aria-label={[isNew && __('system.unread'), heading, text, age].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.row, isNew && styles.new]}
    >
      <Avatar {...picture} size={PICTURE} />
      <View style={styles.lines}>
        {!!heading && <Typography variant="DescriptionBold">{heading}</Typography>}
        <Typography variant="Description">{text}</Typography>
        <Typography variant="Mini" color={isNew ? 'ActionBlue' : 'SecondaryGrey'}>
          {age}
        </Typography>
      </View>
      {/* The dot's room stays, so that reading a row does not break its lines anew. */}
      <View style={styles.dotPlace}>{isNew && <View testID="UnreadDot" style={styles.dot} />}</View>
    </TouchablePush>
  );
}

export function NotificationsListItemPlaceholder() {
  const styles = useStyles(themed);
  return (
    <PlaceholderContainer dark grey style={styles.row}>
      <Placeholder style={styles.circle} />
      <View style={styles.lines}>
        {(['45%', '90%', '20%'] as const).map((width) => (
          <Placeholder key={width} style={[styles.bar, { width }]} />
        ))}
      </View>
    </PlaceholderContainer>
  );
}

/**
 * `new` comes after `row` in the row's style list, so its border and ground win over the usual
 * ones.
 */
const themed = createStyles(({ theme: { notificationItem, badge } }) => ({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: notificationItem.borderColor,
    backgroundColor: notificationItem.backgroundColor,
    outlineOffset: -2,
  },
  // The usual line has the colour of this ground.
  new: {
    borderColor: notificationItem.backgroundColor,
    backgroundColor: notificationItem.alternateBackgroundColor,
  },
  lines: { flex: 1, gap: 2 },
  dotPlace: { width: 10, justifyContent: 'center' },
  dot: { height: 10, borderRadius: 5, backgroundColor: badge.Push.backgroundColor },
  circle: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  bar: { height: 12, marginVertical: 3 },
}));
