/*
 * A short page with nothing but a person's heading. The route's id is first resolved to a user id,
 * by which the person is then fetched; PersonPage decides when there is a member to draw.
 */
import { MainViewList, useMainViewHeaderModifier } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';
import { displayName } from '@/utils';

import { MemberHeaderAction } from './MemberHeaderAction';
import { MemberHeading } from './MemberHeading';
import { membershipLine } from './membershipLine';
import { PersonPage } from './PersonPage';
import { usePersonOfRoute, useShownMember } from './useMember';

/** Who somebody is, and no more: nothing of the groups and units that they share with the viewer. */
export function MemberProfile({ route }: ScreenProps<'MemberProfile'>) {
  const { userId } = usePersonOfRoute(route.params._id);
  const person = useShownMember(userId);
  // The title stays undefined until the member is there, and takes their name from then on.
  useMainViewHeaderModifier({ title: person.member && displayName(person.member) });
  return (
    <PersonPage person={person}>
      {(member) => (
        <MainViewList>
          <MemberHeading member={member} line={membershipLine(member)} />
        </MainViewList>
      )}
    </PersonPage>
  );
}

MemberProfile.navigationOptions = ({ route }: ScreenProps<'MemberProfile'>) => ({
  alwaysShowTitle: true,
  // The header gets the route's own id, which MemberHeaderAction resolves for itself.
  rightComponent: () => <MemberHeaderAction _id={route.params._id} />,
});
