import { useEffect, useLayoutEffect } from 'react';

import { type HeaderOptions, StackHeader } from '@/Interface/Header';
import { StalledState, useMainViewHeaderModifier } from '@/Interface/MainView';
import { CrossFade, NotFound } from '@/Interface/States';
import type { ScreenProps } from '@/navigation';
import { displayName } from '@/utils';

import { MemberHeaderAction } from './MemberHeaderAction';
import { MemberScreen, MemberScreenPlaceholder } from './MemberScreen';
import { administeredUnits } from './sections/administration';
import { usePersonOfRoute, useShownMember } from './useMember';

/** A person's page: the viewer's own, or anybody's as seen in a group or a unit. */
export function MemberWrapper({ route, navigation }: ScreenProps<'Member'>) {
  const { _id, groupId, unitId, isModal, isProfile } = route.params;
  const { userId } = usePersonOfRoute(_id);
  const { member, loading, isStalled, error, retry } = useShownMember(userId, unitId, groupId);

  // In a group, an admin of one of the person's units sees them as such from the start.
  const administered = groupId && !unitId && member && administeredUnits(member)[0]?._id;
  useEffect(() => {
    if (administered) navigation.setParams({ unitId: administered });
  }, [administered, navigation]);

  const context = groupId ? 'group' : unitId ? 'unit' : undefined;
  const title = member ? displayName(member) : '';
  const subtitle =
    context && { group: member?.groupDetails?.title, unit: member?.teamDetails?.name }[context];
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
      <CrossFade Placeholder={MemberScreenPlaceholder} isLoading={loading}>
        {error ? (
          <NotFound />
        ) : (
          member && (
            <MemberScreen
              {...{ member, context, unitId }}
              onChangeUnit={(unit) => navigation.setParams({ unitId: unit })}
            />
          )
        )}
        {isStalled && <StalledState onRetry={retry} />}
      </CrossFade>
    </>
  );
}

MemberWrapper.navigationOptions = ({ route }: ScreenProps<'Member'>) => ({
  alwaysShowTitle: true,
  rightComponent: () => <MemberHeaderAction _id={route.params._id} />,
});
