/*
 * Loads the person named by the route and shows their page, with a header that fits how the screen
 * was opened. The route's id is first resolved to a user id, which is then loaded together with
 * the unit and group ids. Name and context feed the title and subtitle, and the body fades from
 * placeholder to page, or to a not-found state on error.
 */
import { StackHeader } from '@/Interface/Header';
import { StalledState, useMainViewHeaderModifier } from '@/Interface/MainView';
import { CrossFade, NotFound } from '@/Interface/States';
import type { ScreenProps } from '@/navigation';
import { displayName } from '@/utils';

import { MemberHeaderAction } from './MemberHeaderAction';
import { MemberScreen, MemberScreenPlaceholder } from './MemberScreen';
import { usePersonOfRoute, useShownMember } from './useMember';

/** A person's page: the viewer's own, or anybody's as seen in a group or a unit. */
export function MemberWrapper({ route }: ScreenProps<'Member'>) {
  const { _id, groupId, unitId, isModal, isProfile } = route.params;
  const { userId } = usePersonOfRoute(_id);
  const { member, loading, isStalled, error, retry } = useShownMember(userId, unitId, groupId);

  // The group wins if the route has both ids: with groupId and unitId set, the context is "group"
  // and the subtitle is the group's title.
  const context = groupId ? 'group' : unitId ? 'unit' : undefined;
  const title = member ? displayName(member) : '';
  // Without a context the subtitle is undefined, and so it is while the member or its details are
  // absent.
  const subtitle =
    context && { group: member?.groupDetails?.title, unit: member?.teamDetails?.name }[context];
  useMainViewHeaderModifier({ title, subtitle });

  return (
    <>
      {isModal && !isProfile && (
        <StackHeader
          {...{ title, subtitle }}
          alwaysShowTitle
          leftComponent="Back"
          rightComponent={<MemberHeaderAction _id={_id} />}
        />
      )}
      <CrossFade Placeholder={MemberScreenPlaceholder} isLoading={loading}>
        {error ? <NotFound /> : member && <MemberScreen {...{ member, context }} />}
        {isStalled && <StalledState onRetry={retry} />}
      </CrossFade>
    </>
  );
}

MemberWrapper.navigationOptions = ({ route }: ScreenProps<'Member'>) => ({
  alwaysShowTitle: true,
  headerRight: () => <MemberHeaderAction _id={route.params._id} />,
});
