/*
 * Draws the head of a person's page: picture, name and a line about their membership, with labels
 * for being invited and for recent activity. The caller composes the line as markup, and the tags
 * here style it.
 */
import type { MemberProfileRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __, type Markup } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Label } from '@/Interface/Label';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { VerifiedLabel } from './VerifiedLabel';

/**
 * Only the names are required, so somebody without a full profile record can be headed too.
 */
type Headed = Pick<MemberProfileRecord, 'firstname' | 'lastname'> & Partial<MemberProfileRecord>;

interface MemberHeadingProps {
  member: Headed;
  /** The line under the name. */
  line: Markup;
  isInvited?: boolean;
}

/**
 * "main" styles the line as a whole and "b" its bold parts, both in the same grey.
 */
const tags = {
  main: { variant: 'Description', color: 'SecondaryGrey' },
  b: { variant: 'DescriptionBold', color: 'SecondaryGrey' },
} as const;

/** Heads the page of a person, who may not be in anything yet. */
export function MemberHeading({ member, line, isInvited }: MemberHeadingProps) {
  // For a deleted person the line is left out, while picture and name remain. The activity label
  // depends on lastSeen alone.
  return (
    <View style={styles.header}>
      <Avatar user={member} size={120} style={styles.picture} />
      {isInvited && (
        <Label variant="WarningTint" style={styles.invited}>
          {__('system.invited')}
        </Label>
      )}
      <VerifiedLabel user={member}>
        <Typography variant="HeaderM" style={styles.centred}>
          {displayName(member)}
        </Typography>
      </VerifiedLabel>
      {!member.deletedBy && (
        <TypographyMarkup tags={tags} mainStyle={styles.centred}>
          {line}
        </TypographyMarkup>
      )}
      {!!member.lastSeen && (
        <Label size="Medium" variant="SuccessTint" style={styles.seen}>
          {`🟢 ${__('system.active')} ${member.lastSeen}`}
        </Label>
      )}
    </View>
  );
}

/**
 * The invited label is pulled up over the picture: its margin of 12 and the gap of 4 less 32 make
 * -16, so the label begins 16 above the picture's lower edge.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 4, paddingTop: 16, paddingHorizontal: 24 },
  picture: { marginBottom: 12 },
  // On the lower edge of the picture.
  invited: { alignSelf: 'center', marginTop: -32, marginBottom: 4 },
  centred: { flexShrink: 1, textAlign: 'center' },
  seen: { alignSelf: 'center', marginTop: 8 },
});
