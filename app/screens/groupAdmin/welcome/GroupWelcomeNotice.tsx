/*
 * Shows the welcome post of a group or of one of its units, with a switch that activates it, or an
 * invitation to write one. The route names the group and perhaps a unit; `WelcomeFrame` turns
 * these ids into records and hands them to `WelcomePost`. The menu in the header is not inside
 * that frame, so it looks the group up by itself. Writing and editing happen on other routes,
 * which get the same two ids.
 */
import { alreadyTold } from '@/api';
import { __ } from '@/i18n';
import { FormItemDescription } from '@/Interface/Form';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { EmptyState, MainViewList } from '@/Interface/MainView';
import { askToEditOrRemove } from '@/Interface/Overlays';
import { Navigate, type RouteParams, type ScreenProps } from '@/navigation';
import { groupServerActions, useGroup } from '@/screens/groups';
import { StyleSheet } from 'react-native';

import { SettingChoice } from '../frame/rows';
import { useInstantSetting } from '../frame/useInstantSetting';
import { CardWelcomeNotice } from './CardWelcomeNotice';
import { WelcomeFrame } from './WelcomeFrame';
import { type WelcomePlace, welcomePostOf } from './welcomePost';

/** What newcomers are greeted with: by the group, or by one of its units. */
export function GroupWelcomeNotice({ route }: ScreenProps<'GroupWelcomeNotice'>) {
  const { _id: groupId, unitId } = route.params;
  return (
    <WelcomeFrame {...{ groupId, unitId }}>{(place) => <WelcomePost {...place} />}</WelcomeFrame>
  );
}

GroupWelcomeNotice.navigationOptions = ({ route }: ScreenProps<'GroupWelcomeNotice'>) => ({
  title: __('system.welcome_post'),
  alwaysShowTitle: true,
  // Gets the ids and not the records, since the route is what is known here.
  rightComponent: () => <WelcomePostMenu {...route.params} />,
});

function WelcomePost({ group, unit }: WelcomePlace) {
  // A unit is taken as it is: if it has no post, the empty state follows, even where the group has
  // one.
  const { welcomeNotice, welcomeNoticeAuthor, welcomeNoticeEnabled } = unit ?? group;
  // `unitId` stays undefined for the group's own post, which is how the server call tells the two
  // apart.
  const place = { groupId: group._id, unitId: unit?.teamId };
  // Stands before the early return below because hooks must run in the same order on every render,
  // with or without a post.
  const [isOn, setOn] = useInstantSetting(welcomeNoticeEnabled, (enabled) =>
    groupServerActions.updateWelcomeNotice({ ...place, welcomeNoticeEnabled: enabled }),
  );

  // An empty text counts as no post, just like a missing one.
  if (!welcomeNotice) {
    return (
      <MainViewList contentContainerStyle={styles.filling}>
        <EmptyState
          illustration={<Illustration.Backpack />}
          title={__('system.welcome_post')}
          body={__('groups.welcome_post.empty.body')}
          action={{
            children: __('system.create_welcome_post'),
            leftComponent: <Icons.Add />,
            onPress: () =>
              void Navigate.to('GroupWelcomeNoticeCreate', {
                _id: group._id,
                unitId: unit?.teamId,
              }),
          }}
        />
      </MainViewList>
    );
  }
  // The switch joins the stored flag with the presence of a sender: a post that is enabled but has
  // lost its sender shows as off and cannot be pressed, while the flag itself stays as it was.
  return (
    <MainViewList contentContainerStyle={styles.post}>
      <CardWelcomeNotice {...welcomePostOf({ group, unit })} group={group} unit={unit?.team} />
      <SettingChoice
        title={__('system.activate')}
        // Without a sender it greets nobody.
        disabled={!welcomeNoticeAuthor}
        value={isOn && !!welcomeNoticeAuthor}
        onChange={() => setOn(!isOn)}
      />
      <FormItemDescription style={styles.note}>
        {__(`groups.welcome_post.activate.note.${unit ? 'unit' : 'group'}`)}
      </FormItemDescription>
    </MainViewList>
  );
}

function WelcomePostMenu({ _id, unitId }: RouteParams<'GroupWelcomeNotice'>) {
  const [group] = useGroup(_id);
  // Undefined while the group has not arrived, and also if the unit is not among those that share
  // it. Either way the header has no menu, as with an empty post, because there is nothing to edit
  // or remove.
  const holder = unitId ? group?.sharedWithGroups.find(({ teamId }) => teamId === unitId) : group;
  if (!holder?.welcomeNotice) return null;

  const openOptions = () =>
    askToEditOrRemove({
      title: __('groups.welcome_post.edit.title'),
      removable: __('system.delete'),
      onEdit: () => void Navigate.to('GroupWelcomeNoticeEdit', { _id, unitId }),
      // Nothing is done here after a removal: this screen shows whatever the group's record says
      // next.
      onRemove: () =>
        void groupServerActions.removeWelcomeNotice({ groupId: _id, unitId }).catch(alreadyTold),
    });

  return (
    <StackHeaderAction aria-label={__('system.options')} onPress={openOptions}>
      <Icons.Dots />
    </StackHeaderAction>
  );
}

/**
 * `flexGrow` stretches the content to the height of the list, so that the empty state can use the
 * whole screen.
 */
const styles = StyleSheet.create({
  filling: { flexGrow: 1 },
  post: { paddingTop: 16 },
  note: { marginHorizontal: 24 },
});
