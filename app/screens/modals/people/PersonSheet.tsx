/*
 * Opens a bottom sheet with the ways to reach one person and runs the one that is chosen.
 * `openPersonSheet` is a plain function and can use no hooks, so the caller hands in how its
 * screen closes. Labels and actions come from the same `ways` array, which lets the sheet's answer
 * serve as an index into it.
 */
import type { Person, PersonInGroup } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { type IconComponent, Icons } from '@/Interface/Icons';
import { BottomSheet } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { External, Navigate } from '@/navigation';
import { GroupMembersListItemBadges } from '@/Interface/Label';

/**
 * Merges into the navigation module's own interface; this adds types and leaves nothing at run
 * time.
 */
declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    Chat: { participants?: Person[] };
  }
}

/** How long a modal screen takes to go. */
const CLOSING_TIME = 550;

/** Offers the ways to reach a person. Those that lead to another screen close this one first. */
export function openPersonSheet(person: PersonInGroup, closeScreen: () => void) {
  const { _id, firstname, lastname, avatar } = person;
  const phoneNumber = person.phone?.number;
  // Returns a handler instead of acting at once. The step waits until the modal has had time to
  // go, so two screen changes do not overlap; a text message or a call skips this and leaves the
  // screen open.
  const afterClosing = (step: () => unknown) => () => {
    closeScreen();
    setTimeout(step, CLOSING_TIME);
  };

  // The chat gets these four fields, without the phone, units and ownership that `person` also
  // carries.
  const participants = [{ _id, firstname, lastname, avatar }];
  const message = afterClosing(() => Navigate.immediate('Chat', { newChat: true, participants }));
  // With a phone number there are three ways and cancel gets index 3; without one there is a
  // single way and cancel gets index 1.
  const ways = [
    { label: __('system.send_message'), run: message },
    ...(phoneNumber
      ? [
          { label: __('system.send_sms'), run: () => External.sms({ phoneNumber }) },
          { label: __('system.call'), run: () => External.call({ phoneNumber }) },
        ]
      : []),
  ];

  // Cancel lies one past the end of `ways`, so choosing it finds no entry and the optional call
  // does nothing. New ways must therefore go into the array, before the cancel label.
  BottomSheet.showBottomSheetWithOptions(
    {
      user: person,
      userOnPress: afterClosing(() => Navigate.immediate('Member', { _id })),
      headerChildren: <GroupMembersListItemHeaderChildren {...person} />,
      options: [...ways.map(({ label }) => label), __('system.cancel')],
      cancelButtonIndex: ways.length,
    },
    (choice) => typeof choice === 'number' && ways[choice]?.run(),
  );
}

/** The person's units, and under them the roles. */
function GroupMembersListItemHeaderChildren({ teams, isOwner }: PersonInGroup) {
  // Being admin of one unit is enough, and a person without units gets false.
  const isUnitAdmin = teams.some(({ isAdmin }) => isAdmin);
  return (
    <View style={styles.lines}>
      <View>
        <GroupMembersListItemBadges teams={teams} />
      </View>
      {(isOwner || isUnitAdmin) && (
        <View style={styles.roles}>
          {isOwner && <Role Icon={Icons.GroupOwnerFilled} name={__('system.group_owner')} />}
          {isUnitAdmin && <Role Icon={Icons.UnitAdminFilled} name={__('system.unit_admin')} />}
        </View>
      )}
    </View>
  );
}

function Role({ Icon, name }: { Icon: IconComponent; name: string }) {
  return (
    <View style={styles.role}>
      <Icon size={18} color="SecondaryGrey" />
      <Typography variant="Small" color="SecondaryGrey">
        {name}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { alignItems: 'center', gap: 6 },
  roles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 12 },
  role: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
