/*
 * Lets the person choose the group for the request. Two loads meet here: this step fetches the
 * list of groups for the drawer, while the parent loads the chosen group's own record and passes
 * down how that went. Choosing reports the id to the parent, and Next always calls the parent,
 * which decides whether and where to go.
 */
import { useState } from 'react';

import { Tracking, useMethod, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemChoice, FormItemFailed, FormItemLoading } from '@/Interface/Form';
import { Illustration, Tuvo } from '@/Interface/Illustrations';
import { ActivitySpinner } from '@/Interface/Loading';
import { PickDrawer } from '@/Interface/Overlays';
import { WizardGreeting, WizardStep } from '@/Interface/Wizard';

const AVATAR_SIZE = 32;

interface RequestCreateGroupProps {
  groupId?: string;
  /** What is known about the chosen group's own record. */
  isLoading: boolean;
  /**
   * Also true when the load has stalled, not just after an error.
   */
  hasFailed: boolean;
  /**
   * Stays true while the record is unknown, so the message about missing units does not flash up
   * during loading.
   */
  hasPublishers: boolean;
  onChoose: (groupId: string) => void;
  onNext: () => void;
}

/** The first step: in which group? */
export function RequestCreateGroup(props: RequestCreateGroupProps) {
  const { groupId, isLoading, hasFailed, hasPublishers, onChoose, onNext } = props;
  const [wasSent, setWasSent] = useState(false);
  // Asks for one large page, since the drawer does not load further ones.
  const { result, err, fetch } = useMethod('v2:groups.listForNewRequests', { pageSize: 999 });
  useTrackingWhenFocused(() => Tracking.NewRequestViewed({ step: 'SelectGroup' }));

  const label = __('groups.action_sheet.sections.group');
  // Taken from the list, so title and picture appear before the group's record has loaded. A given
  // id that the list lacks shows as no choice.
  const group = result?.items.find(({ _id }) => _id === groupId);
  // The first match wins: a failed load, then a group without units, then a missing choice. The
  // last gives plain true instead of a text, and only after Next was pressed.
  const error =
    (group && hasFailed && __('errors.unable_to_load')) ||
    (!hasPublishers && __('events.create_wizard.publish_as.drawer.no_units')) ||
    (wasSent && !group);

  // A result takes precedence over an error, so a list that is already there stays usable. The
  // drawer reports an array of ids, of which the first is used; an empty one is ignored.
  const row = result ? (
    <FormItemChoice
      required
      label={label}
      error={error}
      leftComponent={
        group ? (
          <Avatar source={group} size={AVATAR_SIZE} />
        ) : (
          <Tuvo noTypography width={AVATAR_SIZE} height={AVATAR_SIZE} />
        )
      }
      rightComponent={isLoading ? <ActivitySpinner /> : 'Arrow'}
      title={group?.title ?? __('form.select_group')}
      subtitle={__('requests.create_wizard.group.description')}
      drawer={
        <PickDrawer
          title={__('requests.create_wizard.group.drawer.title')}
          subtitle={__('requests.create_wizard.group.description')}
          searchPlaceholder={__('system.search_groups')}
          emptyText={__('requests.create_wizard.group.drawer.no_groups')}
          mode="one"
          rows={result.items.map((item) => ({
            _id: item._id,
            label: item.title,
            picture: <Avatar source={item} size={AVATAR_SIZE} />,
          }))}
          selected={group ? [group._id] : []}
          onChoose={([chosenId]) => chosenId && onChoose(chosenId)}
        />
      }
    />
  ) : err ? (
    <FormItemFailed label={label} onRetry={fetch} />
  ) : (
    <FormItemLoading label={label} onRetry={fetch} />
  );

  // No check is needed here: without a loaded group the parent has no publishers and does not
  // navigate.
  function next() {
    setWasSent(true);
    onNext();
  }

  return (
    <WizardStep steps={[1, 3]} actionVariant="Next" onActionPress={next}>
      {(scrolling) => (
        <WizardGreeting
          {...scrolling}
          tip={__('requests.create_wizard.group.tip')}
          drawing={<Illustration.LetterReader width="100%" height="100%" />}
        >
          {row}
        </WizardGreeting>
      )}
    </WizardStep>
  );
}
