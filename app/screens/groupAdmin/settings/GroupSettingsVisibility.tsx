/*
 * Switches a group between public and private, asking for confirmation before it goes private. The
 * choice is held by useHeldChoice, whose save step waits for the drawer's answer.
 */
import type { GroupRecord, GroupVisibility } from '@protocol';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { SettingPage } from '../frame/SettingPage';
import { useHeldChoice } from '../frame/useHeldChoice';
import { VisibilityChoice } from './VisibilityChoice';

/** Whether the group's units may recruit in public. */
export const GroupSettingsVisibility = ({ route }: ScreenProps<'GroupSettingsVisibility'>) => (
  <SettingPage groupId={route.params._id}>{(group) => <Choices group={group} />}</SettingPage>
);

GroupSettingsVisibility.navigationOptions = () => ({
  title: __('system.public_recruitment'),
  alwaysShowTitle: true,
});

function Choices({ group: { _id, isPrivate } }: { group: GroupRecord }) {
  // PUBLIC skips the question and is saved directly. PRIVATE waits for confirmPrivacy, and a false
  // answer ends the step without an update. A promise keeps its first result, so on confirmation
  // resolve(true) has to run before the drawer's own callback can resolve it to false.
  const [choice, choose] = useHeldChoice<GroupVisibility>(
    isPrivate ? 'PRIVATE' : 'PUBLIC',
    async (visibility) =>
      (visibility === 'PUBLIC' || (await confirmPrivacy())) &&
      groupServerActions.update(_id, { visibility }),
  );

  return <VisibilityChoice value={choice} onChange={choose} />;
}

/** Nobody finds a private group any more, which its units should not learn by surprise. */
const confirmPrivacy = () =>
  new Promise<boolean>((resolve) =>
    Drawer.open(
      <ActionDrawer
        title={__('system.warning')}
        titleVariant="Small"
        subtitle={__('groups.general.privacy.update_warning')}
      >
        <ActionDrawerOption
          leftComponent={<Icons.Checkmark />}
          onPress={() => Drawer.close(() => resolve(true))}
        >
          {__('system.update_settings')}
        </ActionDrawerOption>
      </ActionDrawer>,
      { type: 'warning', callback: () => resolve(false) },
    ),
  );
