/*
 * Draws a unit as a pressable card with its cover, avatar, name and the rights that come with it.
 * Whether a request is pending is the caller's to say, and that one flag disables the press, fades
 * the card, adds the label and enters the accessibility text. The rights are worked out once and
 * serve both the card and that text.
 */
import type { GroupCollaboratorRecord } from '@protocol';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { CardCover } from '@/Interface/Card';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';

interface UnitCardProps {
  unit: GroupCollaboratorRecord;
  /** The person's request to it waits: it cannot be chosen again. */
  isPending: boolean;
  /**
   * Not called while a request is pending, as the card is disabled then.
   */
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The pair has to be tested first, or a unit with both rights would match a single test below and
 * lose one of them. With neither right the result is undefined, and the card leaves the line out.
 */
function describeRights({ canRequest, canContribute }: GroupCollaboratorRecord) {
  if (canRequest && canContribute) return `👋📝 ${__('system.can_request_can_contribute')}`;
  if (canContribute) return `👋 ${__('system.can_contribute')}`;
  return canRequest ? `📝 ${__('system.can_request')}` : undefined;
}

/** A unit through which a person can join a group. */
export function UnitCard({ unit, isPending, onPress, style }: UnitCardProps) {
  const { team } = unit;
  const rights = describeRights(unit);
  // The accessibility label stands in for the texts inside, so it repeats the name, the pending
  // state and the rights. The filter drops those that don't apply: a unit with no request and no
  // rights is read by its name alone, with no stray comma.
  return (
    <TouchablePush
      scale={0.98}
      disabled={isPending}
      aria-label={[team.name, isPending && __('system.pending'), rights].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.press, style]}
    >
      <Surface variant="HighElevated" style={[styles.card, isPending && styles.faded]}>
        <CardCover image={team.coverImage} text={team.name} style={styles.cover}>
          {isPending && (
            <Label variant="SuccessTint" size="Small" style={styles.label}>
              {__('system.pending')}
            </Label>
          )}
        </CardCover>
        <Avatar unit={team} size={30} style={styles.avatar} />
        <View style={styles.body}>
          <View style={styles.heading}>
            <Typography variant="HeaderS" style={styles.name}>
              {team.name}
            </Typography>
            <Icons.Arrow direction="Right" color="ActionBlue" size={20} />
          </View>
          {!!rights && (
            <Typography variant="Mini" color="SecondaryGrey">
              {rights}
            </Typography>
          )}
        </View>
      </Surface>
    </TouchablePush>
  );
}

/**
 * The avatar is 30 high, so a top margin of -15 lifts half of it over the cover; the size and the
 * margin have to change together.
 */
const styles = StyleSheet.create({
  press: { borderRadius: 12 },
  card: { flexGrow: 1 },
  faded: { opacity: 0.5 },
  cover: { height: 80, borderRadius: 0, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  label: { position: 'absolute', top: 8, right: 8 },
  avatar: { marginTop: -15, marginLeft: 12 },
  body: { gap: 4, padding: 12, paddingTop: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
});
