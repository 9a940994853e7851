/*
 * Asks in which groups a new event should appear, and goes on when the form accepts the choice.
 * The groups are fetched from the server, and until they arrive a loading or failed field with a
 * retry takes the place of the picker.
 */
import { useMethod } from '@/api';
import { useEqualEffect } from '@/hooks';
import { __ } from '@/i18n';
import { FormItemFailed, FormItemLoading } from '@/Interface/Form';
import { Picture } from '@/Interface/Illustrations';
import { WizardGreeting, WizardStep } from '@/Interface/Wizard';

import { EventFormGroup } from '../form/EventFormGroup';
import type { EventFormProps } from '../form/useEventForm';
import { gatheringFriends } from './gatheringFriends';

interface EventCreateGroupsProps extends EventFormProps {
  /** Chosen for the person as soon as it is known that they may publish there. */
  wantedGroupId?: string;
  onNext: () => void;
}

/** The first step: in which groups? */
export function EventCreateGroups({ event, wantedGroupId, onNext }: EventCreateGroupsProps) {
  // The large page is meant to bring the groups in one request, as no further page is read here. A
  // wanted group is looked up in this result alone.
  const { result, err, fetch } = useMethod('v2:groups.listForNewEvents', { pageSize: 999 });
  const wanted = result?.items.find(({ _id }) => _id === wantedGroupId);
  // Runs when the wanted group turns up in the result, and replaces the chosen groups with that
  // one. An id that isn't among those offered changes nothing.
  useEqualEffect(() => {
    if (wanted) event.change({ groups: [wanted] });
  }, [wanted]);

  // An empty answer from check means that nothing is missing; otherwise the person stays on this
  // step.
  const next = () => event.check(['groups']).length === 0 && onNext();
  const label = __('groups.action_sheet.sections.group');
  return (
    <WizardStep steps={[1, 4]} actionVariant="Next" onActionPress={next}>
      {(scrolling) => (
        <WizardGreeting
          {...scrolling}
          tip={__('events.create_wizard.group_and_organizer_tip')}
          drawing={<Picture drawing={gatheringFriends} width="100%" height="100%" />}
        >
          {err ? (
            <FormItemFailed label={label} onRetry={fetch} />
          ) : result ? (
            <EventFormGroup event={event} offered={result.items} />
          ) : (
            <FormItemLoading label={label} onRetry={fetch} />
          )}
        </WizardGreeting>
      )}
    </WizardStep>
  );
}
