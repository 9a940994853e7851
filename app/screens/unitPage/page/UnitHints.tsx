/*
 * Offers up to three hints on a unit's page: invite more admins, write an agreement, add a cover.
 * Which of them appear is read from the unit record at each render, so a hint goes once the record
 * no longer calls for it. The first leads to the invite screen, the other two to the edit screen.
 */
import type { UnitRecord } from '@protocol';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

/** Points to what the unit still lacks. Each hint can be dismissed for good. */
export function UnitHints({ unit }: { unit: UnitRecord }) {
  const { _id, customAgreement, coverImage, showInviteMoreAdmins } = unit;
  const edit = () => void Navigate.to('UnitEdit', { _id });
  // This is the reverse of the three conditions below taken together. Without it, the View would
  // keep its top margin of 24 around nothing. A further hint needs its condition here as well, or
  // it stays hidden whenever the other three are settled.
  if (!showInviteMoreAdmins && customAgreement && coverImage) return null;
  return (
    <View style={styles.hints}>
      {showInviteMoreAdmins && (
        <Hint
          dismissKey={`UNIT_ADD_ADMIN-${_id}`}
          title={__('units.details.members.helper.title')}
          text={__('units.details.members.helper.description')}
          action={__('system.invite_admin')}
          icon={<Icons.UnitAdminFilled />}
          onPress={() => void Navigate.to('UnitInviteAdmin', { _id })}
        />
      )}
      {!customAgreement && (
        <Hint
          dismissKey={`UNIT_TERMS-${_id}`}
          title={__('units.details.terms.helper.title')}
          text={__('units.details.terms.helper.description')}
          action={__('units.details.terms.helper.action')}
          icon={<Icons.Pencil />}
          onPress={edit}
        />
      )}
      {!coverImage && (
        <Hint
          dismissKey={`UNIT_PHOTO-${_id}`}
          title={__('system.add_unit_photo')}
          text={__('units.general.cover_image.note')}
          action={__('units.details.image.helper.action')}
          icon={<Icons.CameraAdd />}
          onPress={edit}
        />
      )}
    </View>
  );
}

interface HintProps {
  /**
   * Must differ for each hint and each unit, which is why the callers build it from a fixed prefix
   * and the unit's id. With the prefix alone, a dismissal in one unit would count for the others.
   */
  dismissKey: string;
  title: string;
  text: string;
  action: string;
  icon: ReactElement;
  onPress: () => void;
}

/**
 * Dismissal is left to TipBubble through the key. The button only calls onPress, so following a
 * hint does not dismiss it here.
 */
const Hint = ({ dismissKey, title, text, action, icon, onPress }: HintProps) => (
  <TipBubble header={title} headerSize="Medium" dismissKey={dismissKey}>
    <Typography variant="Description">{text}</Typography>
    <Button
      size="Small"
      variant="Primary"
      leftComponent={icon}
      onPress={onPress}
      style={styles.action}
    >
      {action}
    </Button>
  </TipBubble>
);

const styles = StyleSheet.create({
  hints: { gap: 16, marginTop: 24, marginHorizontal: 16 },
  action: { alignSelf: 'flex-start', marginTop: 16 },
});
