import { useEffect, useLayoutEffect } from 'react';

import { useMethod } from '@/api';
import { type HeaderOptions, StackHeader } from '@/Interface/Header';
import { useMainViewHeaderModifier } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';
import { displayName } from '@/utils';

import { MemberHeaderAction } from './MemberHeaderAction';
import { MemberScreen } from './MemberScreen';
import { PersonPage } from './PersonPage';
import { administeredUnits } from './sections/administration';
import { usePersonOfRoute, useShownMember } from './useMember';

/** A person's page: the viewer's own, or anybody's as seen in a group or a unit. */
export function MemberWrapper({ route, navigation }: ScreenProps<'Member'>) {
  const { _id, groupId, unitId, inviteId, isModal, isProfile } = route.params;
  const { userId } = usePersonOfRoute(_id);
  const person = useShownMember(userId, unitId, groupId);
  const { member, error } = person;
  // Without the invitation the page says less.
  const { result: invite, loading: isInviteLoading } = useMethod('v2:groups.inviteDetails', {
    inviteId,
  });

  // In a group, an admin of one of the person's units sees them as such, also once demoted in another.
  const administered = groupId && member ? administeredUnits(member).map((unit) => unit._id) : [];
  const nextUnitId = administered.includes(unitId ?? '') ? undefined : administered[0];
  useEffect(() => {
    if (nextUnitId) navigation.setParams({ unitId: nextUnitId });
  }, [nextUnitId, navigation]);

  const context = groupId ? 'group' : unitId ? 'unit' : inviteId ? 'invite' : undefined;
  const title = member ? displayName(member) : '';
  const { groupDetails: group, teamDetails: unit } = member ?? {};
  const subtitle = groupId ? group?.title : unitId && unit?.name;
  useMainViewHeaderModifier({ title, subtitle });

  // There is nobody left to report or to block.
  const isGone = !!error || !!member?.deletedBy;
  useLayoutEffect(() => {
    if (isGone) navigation.setOptions({ rightComponent: null } satisfies HeaderOptions);
  }, [isGone, navigation]);

  return (
    <>
      {isModal && !isProfile && (
        <StackHeader
          {...{ title, subtitle }}
          alwaysShowTitle
          leftComponent="Back"
          rightComponent={!isGone && <MemberHeaderAction _id={_id} />}
        />
      )}
      <PersonPage person={{ ...person, loading: person.loading || isInviteLoading }}>
        {(shown) => (
          <MemberScreen
            member={shown}
            {...{ context, invite, unitId }}
            onChangeUnit={(next) => navigation.setParams({ unitId: next })}
          />
        )}
      </PersonPage>
    </>
  );
}

MemberWrapper.navigationOptions = ({ route }: ScreenProps<'Member'>) => ({
  alwaysShowTitle: true,
  rightComponent: () => <MemberHeaderAction _id={route.params._id} />,
});
