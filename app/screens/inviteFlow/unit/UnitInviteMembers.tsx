/*
 * Builds a nested stack of the steps of inviting a member to a unit, and gives each of them this
 * route's params as its initial ones. It also declares route params, so that calls to navigate are
 * checked against them.
 */
import type { ParamListBase } from '@react-navigation/native';

import { createHeaderStackNavigator } from '@/Interface/Header';
import { screenFor } from '@/Interface/States';
import type { ScreenProps } from '@/navigation';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    /** With `initial: false` a step opens over the first. */
    UnitInviteMembers: { screen?: (typeof steps)[number]; initial?: false };
    UnitInviteMember: { _id: string };
    UnitInviteMemberCustom: { _id: string };
    UnitInviteMemberFromContacts: { _id: string };
    UnitInviteMemberFromUnit: { _id: string };
    UnitInviteMemberSelected: unknown;
  }
}

const Stack = createHeaderStackNavigator<ParamListBase>();

/**
 * The stack opens on the first name by default. The names stay literal through `as const`, and the
 * type of `screen` above is taken from them, so a step added here is accepted there.
 */
const steps = [
  'UnitInviteMember',
  'UnitInviteMemberCustom',
  'UnitInviteMemberFromContacts',
  'UnitInviteMemberFromUnit',
  'UnitInviteMemberSummary',
  'UnitInviteMemberSelected',
] as const;

/** Inviting somebody to a unit and to groups in which it takes part. */
export const UnitInviteMembers = ({ route }: ScreenProps<'UnitInviteMembers'>) => (
  <Stack.Navigator>
    {steps.map((name) => (
      <Stack.Screen key={name} {...screenFor(name)} initialParams={route.params} />
    ))}
  </Stack.Navigator>
);

// The steps get their headers from the nested stack.
UnitInviteMembers.navigationOptions = { headerShown: false };
