/*
 * Draws one row of the person's invitations as a card, along with the skeleton that stands in for
 * it while rows load. The sentence, the optional title and the choice between opening the group
 * and opening an invitation screen come from describeInvite, and open acts on that choice. The
 * card surface and its main button share open, so both lead to the same place. Hiding a card is a
 * separate server call with its own busy flag.
 */
import type { ReceivedInviteRow } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { describeInvite } from './describeInvite';

/**
 * The row's fields are the props themselves, so the component can be given to the list directly as
 * its ItemComponent.
 */
export function CardInvite(invite: ReceivedInviteRow) {
  const { _id, invitedBy, group, account, canDismiss, inviteType, isRequestToJoin } = invite;
  const { title, sentence, leadsToGroup } = describeInvite(invite);
  const [processing, run] = useProcessing();

  function open() {
    // The group has to be present as well, since its id is the target; without it the row falls
    // through to the invitation screen. A pending request with a group, for instance, opens
    // 'Group' with the group's _id.
    if (leadsToGroup && group) return void Navigate.to('Group', { _id: group._id });
    // Here _id is the invitation's own id, not that of a group or unit, because both screens load
    // their details by it.
    void Navigate.to(inviteType === 'TeamsInvite' ? 'UnitInvite' : 'GroupInvite', { _id });
  }
  const action = leadsToGroup ? __('nav.go_to_group') : __('system.view_invitation');

  return (
    // Its button does the same, and is all that screen readers and keyboards need.
    <TouchablePush
      scale={0.98}
      role="none"
      accessible={false}
      tabIndex={-1}
      onPress={open}
      style={styles.press}
    >
      <Surface variant="Elevated" style={styles.card}>
        {isRequestToJoin ? (
          <View>
            <Avatar source={group} shape="Square" size={60} />
            <Avatar account={account} size={20} style={styles.account} />
          </View>
        ) : (
          <Avatar user={invitedBy} size={60} />
        )}
        {!!title && (
          <Typography
            role="heading"
            aria-level={2}
            variant="HeaderM"
            style={styles.centred}
            numberOfLines={4}
          >
            {title}
          </Typography>
        )}
        <TypographyMarkup tags={{ main: { variant: 'Description' } }} mainStyle={styles.centred}>
          {sentence}
        </TypographyMarkup>
        <Button variant="Primary" onPress={open}>
          {isRequestToJoin ? __('groups.invite.card.pending_request.action') : action}
        </Button>
        {!isRequestToJoin && (
          <View style={styles.drawing}>
            <Illustration.ThumbsUp width={44} height={44} />
          </View>
        )}
        {canDismiss && inviteType === 'GroupsInvite' && (
          <TouchablePush
            scale={0.9}
            hitSlop={8}
            disabled={processing}
            aria-label={__('system.close')}
            onPress={() => void run(() => groupServerActions.hideInvite(_id), alreadyTold)}
            style={styles.dismiss}
          >
            <Icons.Close size={24} />
          </TouchablePush>
        )}
      </Surface>
    </TouchablePush>
  );
}

/**
 * Shares the press and card styles with the real card, so margins, corners and padding stay the
 * same when the content replaces it.
 */
export const CardInvitePlaceholder = () => (
  <Surface variant="Elevated" style={[styles.press, styles.card]}>
    <PlaceholderContainer style={styles.placeholder}>
      <Placeholder style={styles.face} />
      <Placeholder style={styles.line} />
      <Placeholder style={styles.button} />
    </PlaceholderContainer>
  </Surface>
);

/**
 * The negative offsets of account let the small avatar hang over the corner of the 60-point
 * picture. The drawing ignores pointers, so a press on it still reaches the card. Radii of half
 * the height round the skeleton: 30 of 60 makes a circle, and 22 of 44 a pill.
 */
const styles = StyleSheet.create({
  press: { marginHorizontal: 16, marginVertical: 8, borderRadius: 12 },
  card: { alignItems: 'center', gap: 12, padding: 24 },
  account: { position: 'absolute', right: -8, bottom: -2 },
  centred: { textAlign: 'center' },
  drawing: { position: 'absolute', left: 0, bottom: 4, pointerEvents: 'none' },
  dismiss: { position: 'absolute', top: 16, right: 16 },
  placeholder: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  face: { width: 60, height: 60, borderRadius: 30 },
  line: { width: '80%', height: 18 },
  button: { width: '50%', height: 44, borderRadius: 22 },
});
