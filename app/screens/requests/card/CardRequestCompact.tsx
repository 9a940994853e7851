/*
 * Draws the same request as CardRequest, from the same props and the same hook, in single lines of
 * text. Title, description and the line with the author are each cut after one line, and the chips
 * follow below. The group, the video, the dates and the foot with its actions have no place here,
 * so the way to them is onPress on the card.
 */
import { View } from 'react-native';

import { Avatar } from '@/Interface/Avatar';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography, TypographyLinkify } from '@/Interface/Typography';

import type { CardRequestProps } from './CardRequest';
import { CardRequestStatus } from './CardRequestStatus';
import { RequestLabel } from './RequestLabel';
import { useCardRequest } from './useCardRequest';

/** A help request in a few lines, so that more of them fit on the screen. */
export function CardRequestCompact({ onPress, style, ...request }: CardRequestProps) {
  const styles = useStyles(themed);
  // This minorTitle is the record, which the avatar needs; the hook's minorTitle, taken as name
  // below, is the text to show.
  const { title, minorTitle, statusSummary } = request;
  const { spoken, description, subtitle, minorTitle: name } = useCardRequest(request);

  // The label for a screen reader holds more than the eye gets: the group's name and the
  // description in full. In the line beside the avatar the empty first item puts a separator after
  // the name: '2h' and 'Seen by 3' become ' • 2h • Seen by 3'.
  return (
    <TouchablePush scale={0.98} aria-label={spoken} onPress={onPress} style={[styles.card, style]}>
      <View style={styles.top}>
        {!!title && (
          <Typography variant="HeaderS" numberOfLines={1} style={styles.shrinking}>
            {title}
          </Typography>
        )}
        <RequestLabel {...request} />
      </View>
      {!!description && (
        <TypographyLinkify variant="Description" color="SecondaryGrey" numberOfLines={1}>
          {description}
        </TypographyLinkify>
      )}
      <View style={styles.meta}>
        <Avatar source={minorTitle} size={18} />
        <Typography
          variant="SmallDescription"
          color="SecondaryGrey"
          numberOfLines={1}
          style={styles.shrinking}
        >
          <Typography variant="SmallDescriptionBold">{name}</Typography>
          {['', ...subtitle].join(' • ')}
        </Typography>
      </View>
      <CardRequestStatus statusSummary={statusSummary} />
    </TouchablePush>
  );
}

/**
 * The title may shrink while RequestLabel may not, so a long title is cut and the label stays
 * whole.
 */
const themed = createStyles(({ theme }) => ({
  card: {
    gap: 4,
    minHeight: 80,
    marginHorizontal: 16,
    marginBottom: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: theme.card.backgroundColor,
    ...ShadowStrength[2],
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  shrinking: { flexShrink: 1 },
  meta: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 4,
    paddingTop: 8,
    borderTopWidth: 1,
    borderColor: theme.main.lightBorderColor,
  },
}));
