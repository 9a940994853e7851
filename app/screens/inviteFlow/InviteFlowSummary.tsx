/*
 * Shows the chosen people, takes an optional message and sends the invitation from the header.
 * People and role come from the invite flow, while the message is state of this screen. The
 * sending itself is the caller's `onSend`; after it succeeds the screen first lets the caller
 * leave and then empties the shared selection. Phone invitations are drawn as one card for each
 * person, the other types as a row of faces.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar, FaceRow } from '@/Interface/Avatar';
import { FormTextInput, international } from '@/Interface/Form';
import { useHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { displayName, smartJoin } from '@/utils';

import { type Invitee, type InviteFlowType, useInviteFlow } from './InviteFlow';

export interface Invitation {
  users: Invitee[];
  /** Empty when nothing was written. */
  message: string;
}

interface InviteFlowSummaryScreenProps {
  inviteType: InviteFlowType;
  /** What else is missing, such as the unit that the people come in through. */
  isIncomplete?: boolean;
  /** Sends the invitation; a failure must have been told. */
  onSend: (invitation: Invitation) => Promise<unknown>;
  /** Leaves the flow, which has nobody chosen any more. */
  onSent: () => void;
  /**
   * Without it the people are still drawn, but can't be pressed.
   */
  onPressPeople?: () => void;
  unitName?: string;
  /** Drawn between the people and the message. */
  children?: ReactNode;
}

/** The last step: who is invited, to what, and with which words. */
export function InviteFlowSummaryScreen({
  inviteType,
  isIncomplete,
  onSend,
  onSent,
  onPressPeople,
  unitName,
  children,
}: InviteFlowSummaryScreenProps) {
  const { selected, count, clear } = useInviteFlow();
  const [message, setMessage] = useState('');
  const [isSending, run] = useProcessing();

  // A message is not needed to send. Somebody must be chosen, and the caller must not report
  // `isIncomplete`.
  useHeaderAction({
    label: __('system.send'),
    disabled: count === 0 || isIncomplete,
    processing: isSending,
    // If `onSend` rejects, neither `onSent` nor `clear` runs, so the people and the message are
    // still there for another try. This is why `onSend` must reject on failure and not just
    // return.
    onPress: () =>
      void run(async () => {
        // The flow's list is readonly and `Invitation` wants a plain array, so the caller gets a
        // copy that it may change without touching the selection.
        await onSend({ users: [...selected], message });
        // In this order the people stay in sight until the screen has gone.
        onSent();
        clear();
      }, alreadyTold),
  });

  return (
    <MainViewList keyboardShouldPersistTaps="handled">
      {count > 0 && (
        <TouchablePush
          scale={0.98}
          disabled={!onPressPeople}
          onPress={onPressPeople}
          style={styles.people}
        >
          {inviteType === 'CUSTOM' ? (
            selected.map((person) => <PhoneCard key={person._id} person={person} />)
          ) : (
            <Faces people={selected} unitName={unitName} />
          )}
        </TouchablePush>
      )}
      {children}
      <FormTextInput
        optional
        label={__('system.message')}
        placeholder={__('form.add_personal_message_to_invitation')}
        numberOfLines={5}
        value={message}
        onChangeText={setMessage}
      />
    </MainViewList>
  );
}

/**
 * The keys are the roles of the flow's `config`, so a new role needs an entry here.
 */
const marks = {
  admin: { label: 'system.unit_admin', icon: <Icons.UnitAdminFilled size={20} color="SkyMid" /> },
  owner: {
    label: 'system.group_owner',
    icon: <Icons.GroupOwnerFilled size={20} color="SalmonDarker" />,
  },
  member: { label: 'system.member', icon: null },
} as const;

/**
 * The phone number is the heading if there is one, and the name then moves to the line below. With
 * a number and the name "Sam" that line reads "Sam • " and the role; without a number "Sam" is the
 * heading and the line holds the role alone. The role is the flow's, so every card shows the same
 * one.
 */
function PhoneCard({ person }: { person: Invitee }) {
  const { label, icon } = marks[useInviteFlow().config.role];
  const { phoneNumber, name = displayName(person) } = person;
  return (
    <Surface variant="Elevated" style={styles.card}>
      <Avatar user={person} size={40} />
      <View style={styles.text}>
        <Typography variant="HeaderS">{phoneNumber ? international(phoneNumber) : name}</Typography>
        <View style={[styles.line, styles.wrapped]}>
          {!!phoneNumber && !!name && (
            <Typography
              variant="Description"
              color="SecondaryGrey"
              numberOfLines={1}
              style={styles.name}
            >
              {`${name} • `}
            </Typography>
          )}
          <View style={styles.line}>
            {icon}
            <Typography variant="Description" color="SecondaryGrey">
              {__(label)}
            </Typography>
          </View>
        </View>
      </View>
    </Surface>
  );
}

/**
 * `FaceRow` gets all the people and isn't told this limit, so the "+" count is right only while it
 * matches the number of faces drawn there.
 */
const MOST_FACES = 3;

/**
 * Rendered only when somebody is chosen, so `first` exists. One person gets a larger face and
 * their own name; several get their names joined in one line.
 */
function Faces({ people, unitName }: { people: readonly Invitee[]; unitName?: string }) {
  const [first] = people;
  const isAlone = people.length === 1;
  // Five people give "+2". Three give 0 and one gives -2, and neither shows a count.
  const more = people.length - MOST_FACES;
  return (
    <View style={styles.faces}>
      <View style={styles.line}>
        <FaceRow avatars={people} size={isAlone ? 60 : 54} />
        {more > 0 && (
          <Typography variant="HeaderM" color="SecondaryGrey">
            {`+${more}`}
          </Typography>
        )}
      </View>
      <Typography variant="HeaderM" numberOfLines={1} style={styles.centred}>
        {isAlone ? displayName(first) : smartJoin(people.map((person) => displayName(person, 1)))}
      </Typography>
      {!!unitName && (
        <Typography variant="Description" color="SecondaryGrey" style={styles.centred}>
          {unitName}
        </Typography>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  people: { gap: 12, padding: 16 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  text: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  wrapped: { flexWrap: 'wrap' },
  name: { flexShrink: 1 },
  faces: { alignItems: 'center', gap: 8 },
  centred: { textAlign: 'center' },
});
