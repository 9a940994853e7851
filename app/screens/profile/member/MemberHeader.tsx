/*
 * Draws the top of a person's page, centred: picture, name with its verified label, a line on
 * their membership, and when they were last active. The membership line is worked out by
 * membershipLine from the member and the context, and comes back as text with markup that the tags
 * here style.
 */
import type { MemberProfileRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Label } from '@/Interface/Label';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { type MemberContext, membershipLine } from './membershipLine';
import { VerifiedLabel } from './VerifiedLabel';

interface MemberHeaderProps {
  member: MemberProfileRecord;
  context?: MemberContext;
}

/**
 * The plain text takes main, and parts marked b take the bold variant in the same grey.
 */
const tags = {
  main: { variant: 'Description', color: 'SecondaryGrey' },
  b: { variant: 'DescriptionBold', color: 'SecondaryGrey' },
} as const;

/**
 * The activity label is left out when lastSeen is missing or empty. The double negation matters
 * there, as React Native does not allow a bare empty string outside a text component.
 */
export function MemberHeader({ member, context }: MemberHeaderProps) {
  return (
    <View style={styles.header}>
      <Avatar user={member} size={120} style={styles.picture} />
      <VerifiedLabel user={member}>
        <Typography variant="HeaderM" style={styles.centred}>
          {displayName(member)}
        </Typography>
      </VerifiedLabel>
      <TypographyMarkup tags={tags} mainStyle={styles.centred}>
        {membershipLine(member, context)}
      </TypographyMarkup>
      {!!member.lastSeen && (
        <Label size="Medium" variant="SuccessTint" style={styles.seen}>
          {`🟢 ${__('system.active')} ${member.lastSeen}`}
        </Label>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 4, paddingTop: 16, paddingHorizontal: 24 },
  picture: { marginBottom: 12 },
  centred: { flexShrink: 1, textAlign: 'center' },
  seen: { alignSelf: 'center', marginTop: 8 },
});
