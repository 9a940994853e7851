/*
 * Builds a nested stack navigator from the names of the steps, and gives each step the modal's own
 * route params as its initial ones.
 */
import type { ParamListBase } from '@react-navigation/native';

import { createHeaderStackNavigator } from '@/Interface/Header';
import { screenFor } from '@/Interface/States';
import type { ScreenProps } from '@/navigation';

const Stack = createHeaderStackNavigator<ParamListBase>();

/**
 * The first name is the screen that the stack opens on when no other is asked for, so the order
 * matters.
 */
const steps = [
  'GroupInviteMember',
  'GroupInviteMemberCustom',
  'GroupInviteMemberFromContacts',
  'GroupInviteMemberFromContactsSelect',
  'GroupInviteMemberFromUnit',
  'GroupInviteMemberRecruitment',
  'GroupInviteMemberRecruitmentLink',
  'GroupInviteMemberSummary',
  'GroupInviteMemberSelected',
] as const;

/** Inviting to a group over the whole app. Every step knows the group, and as what it invites. */
export const GroupInviteMemberModal = ({ route }: ScreenProps<'GroupInviteMemberModal'>) => (
  <Stack.Navigator>
    {steps.map((name) => (
      <Stack.Screen key={name} {...screenFor(name)} initialParams={route.params} />
    ))}
  </Stack.Navigator>
);

// The nested stack brings its own headers, and one here would be a second above them.
GroupInviteMemberModal.navigationOptions = { headerShown: false };
