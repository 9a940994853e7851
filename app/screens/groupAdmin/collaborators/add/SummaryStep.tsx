/*
 * Shows the gathered choices as rows, each with a drawer to change it, and publishes through
 * onNext. The drawers report to onChange, which writes into the wizard's value, so this step keeps
 * no copy and the rows follow at once. The rows for task sharing, events and posts depend on the
 * group's features. describeTaskSharing and CreatorsRow turn the permissions into icons and texts.
 */
import { useRef } from 'react';
import type { ScrollView } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewScroll } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import {
  WIZARD_FOOTER_HEIGHT,
  WizardFooterInlineActionButton,
  WizardStep,
} from '@/Interface/Wizard';
import { displayName } from '@/utils';

import { ChosenUnit } from './ContactPersonStep';
import { ContactDrawer, CreatorsDrawer, TaskSharingDrawer } from './summaryDrawers';
import type { StepProps } from './steps';

/**
 * One element can serve all the rows, as nothing in it varies.
 */
const edit = <Icons.Edit color="ActionBlue" />;

/** The last step: every choice once more, to be changed or published. */
export function SummaryStep({ group, value, onChange, steps, onNext, isPublishing }: StepProps) {
  // Empty until the scroll view is mounted, hence the `?.` where it is used.
  const list = useRef<ScrollView>(null);
  // The two permissions may still be undefined. The rows turn them into booleans with `!!`, so an
  // open choice reads as admins only.
  const { unit, contact, canCreateEvents, canCreateNotices } = value;

  // WizardStep gets no onActionPress here, only a way to scroll to the end, where the inline
  // button that calls onNext stands. The bottom padding keeps the last content clear of the
  // footer, which is WIZARD_FOOTER_HEIGHT tall.
  return (
    <WizardStep
      steps={steps}
      actionVariant="Publish"
      processing={isPublishing}
      onScrollToEnd={() => list.current?.scrollToEnd()}
    >
      {(scrolling) => (
        <MainViewScroll
          {...scrolling}
          ref={list}
          contentContainerStyle={{ paddingBottom: WIZARD_FOOTER_HEIGHT }}
        >
          <ChosenUnit unit={unit} />
          <FormItemChoice
            label={__('groups.add_collaborator.members.title')}
            leftComponent={<Avatar user={contact} size={32} />}
            rightComponent={edit}
            title={
              contact
                ? displayName(contact)
                : __('groups.collaborator_details.selected_collaborator.not_selected')
            }
            drawer={
              <ContactDrawer
                unitId={unit?._id ?? ''}
                value={contact}
                onSave={(chosen) => onChange({ contact: chosen })}
              />
            }
          />
          {group.featureRequestsEnabled && (
            <FormItemChoice
              label={__('groups.add_collaborator.tasks_sharing_and_requests.title')}
              rightComponent={edit}
              {...describeTaskSharing(value)}
              drawer={<TaskSharingDrawer value={value} onSave={onChange} />}
            />
          )}
          {group.featureEventsEnabled && (
            <CreatorsRow
              kind="events"
              value={!!canCreateEvents}
              onSave={(chosen) => onChange({ canCreateEvents: chosen })}
            />
          )}
          {group.featureNoticesEnabled && (
            <CreatorsRow
              kind="posts"
              value={!!canCreateNotices}
              onSave={(chosen) => onChange({ canCreateNotices: chosen })}
            />
          )}
          <WizardFooterInlineActionButton processing={isPublishing} onPress={onNext}>
            {__('groups.add_collaborator.summary.footer_action')}
          </WizardFooterInlineActionButton>
        </MainViewScroll>
      )}
    </WizardStep>
  );
}

/**
 * The result is spread into FormItemChoice, so its keys have to be names of that component's
 * props.
 */
function describeTaskSharing({ canRequest, canContribute }: StepProps['value']) {
  const texts = 'groups.add_collaborator.tasks_sharing_and_requests';
  // `+` binds tighter than `||`, so the doughnut replaces the joined string only when that is
  // empty. canRequest alone gives '✍', both give '✍👋', and neither gives '🍩'.
  const marks = (canRequest ? '✍' : '') + (canContribute ? '👋' : '') || '🍩';
  const leftComponent = <Typography variant="HeaderM">{marks}</Typography>;
  // Has to come before the single cases, since canRequest alone would match here as well and hide
  // the second permission.
  if (canRequest && canContribute) {
    return {
      leftComponent,
      title: __('system.can_create_and_solve'),
      subtitle: __(`${texts}.can_request_and_contribute.description`),
    };
  }
  if (canRequest) {
    return {
      leftComponent,
      title: __('system.can_create'),
      subtitle: __(`${texts}.can_request.description`),
    };
  }
  if (canContribute) {
    return {
      leftComponent,
      title: __('system.can_solve'),
      subtitle: __(`${texts}.can_contribute.description`),
    };
  }
  // Reached when neither is truthy, so false and undefined look the same here. There is no
  // subtitle in this case.
  return {
    leftComponent,
    title: __('groups.collaborator_details.selected_collaborator.not_selected'),
  };
}

interface CreatorsRowProps {
  /**
   * Part of the translation keys, which is why it says posts where the permission itself is called
   * canCreateNotices.
   */
  kind: 'events' | 'posts';
  value: boolean;
  /**
   * Gets just the boolean; SummaryStep puts it under the right permission.
   */
  onSave: (value: boolean) => void;
}

/**
 * One row for both kinds. value picks the icon, the title and the description together, so they
 * cannot disagree: true stands for all members of the unit, false for its admins only.
 */
function CreatorsRow({ kind, value, onSave }: CreatorsRowProps) {
  // With kind 'posts' and value true, the subtitle's key ends in
  // create_and_manage_posts.all_unit_members.description. A new kind therefore needs texts under
  // both the details and the add_collaborator keys.
  const texts = `groups.collaborator_details.create_and_manage_${kind}` as const;
  return (
    <FormItemChoice
      label={__(`groups.add_collaborator.${kind}.title`)}
      leftComponent={
        value ? <Icons.Users color="ContrastBlue" /> : <Icons.UnitAdmin color="ContrastBlue" />
      }
      rightComponent={edit}
      title={__(value ? 'system.all_unit_members' : 'system.admins_only')}
      subtitle={__(`${texts}.${value ? 'all_unit_members' : 'admins_only'}.description`)}
      drawer={<CreatorsDrawer {...{ kind, value, onSave }} />}
    />
  );
}
