/*
 * Lists a group's settings, some edited in place and some as rows that open a screen of their own.
 * GroupFrame supplies the group, and Settings reads the values from it without keeping a copy.
 * Name, description and location are sent through one update helper, a field at a time; the other
 * rows just summarise the current value and pass on the group's _id. The rows about requests are
 * added when that feature is on.
 */
import type { GroupRecord } from '@protocol';

import { alreadyTold } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemChoice, FormItemLocation, FormItemLongText } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { GroupFrame, groupServerActions } from '@/screens/groups';
import { displayName } from '@/utils';

import { TextValue, ToAdd } from '../frame/rows';
import { RequestSettings } from './RequestSettings';

/** Everything that describes a group. Each change is stored at once. */
export const GroupSettings = ({ route }: ScreenProps<'GroupSettings'>) => (
  <GroupFrame groupId={route.params._id}>{(group) => <Settings group={group} />}</GroupFrame>
);

GroupSettings.navigationOptions = () => ({
  title: __('groups.settings.title'),
  alwaysShowTitle: true,
});

function Settings({ group }: { group: GroupRecord }) {
  const { _id, title, description, location, contact, isPrivate, welcomeNotice } = group;
  // Binds the group's id and borrows the type of the fields from the server action, so the two
  // can't drift apart. The promise is returned so that a caller can wait for it or handle a
  // failure.
  const update = (fields: Parameters<typeof groupServerActions.update>[1]) =>
    groupServerActions.update(_id, fields);

  // Clearing the description gives an empty string, which is stored as null; the name has no
  // allowEmpty and is sent as typed. The text fields get the update's promise back, whereas the
  // location handler returns nothing and passes a failure to alreadyTold itself.
  return (
    <MainViewList>
      <FormItemLongText
        simple
        margin="Small"
        label={__('groups.group_information')}
        title={__('form.group_name')}
        placeholder={__('groups.settings.general.name.placeholder')}
        value={title}
        onChange={(text) => update({ title: text })}
      />
      <FormItemLongText
        allowEmpty
        margin="Small"
        title={__('groups.settings.general.about.title')}
        placeholder={__('groups.settings.general.about.placeholder')}
        value={description}
        onChange={(text) => update({ description: text || null })}
      />
      <FormItemLocation
        margin="Small"
        any={false}
        tip={__('groups.settings.general.location.tip')}
        removable={__('groups.settings.general.location.removable_label')}
        value={location}
        onChange={(place) => void update({ location: place }).catch(alreadyTold)}
      >
        <Typography variant="Labels">{__('system.location')}</Typography>
      </FormItemLocation>
      <FormItemChoice
        leftComponent={contact && <Avatar user={contact} size={32} />}
        title={__('groups.collaborator_settings.admins_and_roles.contact_label')}
        subtitle={contact ? displayName(contact) : <ToAdd />}
        onPress={() => Navigate.to('GroupSettingsContactPerson', { _id })}
      />
      <FormItemChoice
        label={__('groups.settings.features.section')}
        leftComponent={<Icons.Puzzle />}
        title={__('groups.settings.features.title')}
        subtitle={describeFeatures(group)}
        onPress={() => Navigate.to('GroupSettingsFeatures', { _id })}
      />
      <FormItemChoice
        label={__('groups.group_privacy')}
        leftComponent={isPrivate ? <Icons.Lock /> : <Icons.Tuvo />}
        title={__('system.public_recruitment')}
        subtitle={__(isPrivate ? 'system.do_not_allow' : 'system.allow')}
        onPress={() => Navigate.to('GroupSettingsVisibility', { _id })}
      />
      <FormItemChoice
        label={__('system.membership')}
        leftComponent={<Icons.Post />}
        title={__('system.welcome_post')}
        subtitle={<TextValue>{welcomeNotice}</TextValue>}
        onPress={() => Navigate.to('GroupWelcomeNotice', { _id })}
      />
      {group.featureRequestsEnabled && <RequestSettings group={group} />}
    </MainViewList>
  );
}

function describeFeatures({ featureEventsEnabled, featureRequestsEnabled }: GroupRecord) {
  // Both flags have to be tested together first, since either of the single checks below would
  // also match a group that has both.
  if (featureEventsEnabled && featureRequestsEnabled)
    return __('groups.settings.features.events_requests_enabled');
  // With events on and requests off, the first test fails and this one answers.
  if (featureEventsEnabled) return __('groups.settings.features.events_enabled');
  if (featureRequestsEnabled) return __('groups.settings.features.requests_enabled');
  // Reached when neither flag is set, so the row has a text in each case.
  return __('groups.settings.features.events_requests_disabled');
}
