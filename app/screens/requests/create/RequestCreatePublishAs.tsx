/*
 * Lets the person choose the unit in whose name the request appears. The parent holds the choice
 * and passes the matching unit back as `value`. One function, describe, turns a unit into picture,
 * label and subtitle for both the row and the drawer, so the two cannot disagree. Next goes on
 * only once there is a unit.
 */
import { useState } from 'react';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemChoice } from '@/Interface/Form';
import { MainViewScroll } from '@/Interface/MainView';
import { PickDrawer } from '@/Interface/Overlays';
import { WIZARD_FOOTER_HEIGHT, WizardStep } from '@/Interface/Wizard';
import { displayName } from '@/utils';

import type { PublishingUnit } from './publishers';

const AVATAR_SIZE = 32;

interface RequestCreatePublishAsProps {
  publishers: PublishingUnit[];
  /**
   * Undefined until a unit is picked, unless the group has just one.
   */
  value?: PublishingUnit;
  onChange: (unitId: string) => void;
  onNext: () => void;
}

/** The second step: in whose name? */
export function RequestCreatePublishAs(props: RequestCreatePublishAsProps) {
  const { publishers, value, onChange, onNext } = props;
  // Keeps the row from showing an error before the first press on Next.
  const [wasSent, setWasSent] = useState(false);
  const user = useUser();
  useTrackingWhenFocused(() => Tracking.NewRequestViewed({ step: 'SelectPublisher' }));

  /** A unit with a profile of its own speaks for itself; for another one the person does. */
  const describe = (unit: PublishingUnit) =>
    unit.canRequestAsTeamProfile
      ? {
          picture: <Avatar unit={unit} size={AVATAR_SIZE} />,
          label: unit.name,
          subtitle: __('requests.general.form.publish_as.shared_profile'),
        }
      : {
          picture: <Avatar user={user} size={AVATAR_SIZE} />,
          label: displayName(user),
          subtitle: unit.name,
        };
  // For a unit 'Kitchen' without a shared profile, the label is the person's name and the subtitle
  // is 'Kitchen'. With a shared profile, 'Kitchen' is the label.
  const chosen = value && describe(value);
  const title = __('requests.create_wizard.publish_as.title');

  // Marks the attempt first, so that a press without a unit shows the error instead of doing
  // nothing visible.
  function next() {
    setWasSent(true);
    if (value) onNext();
  }

  // The error goes away by itself once a value arrives. The drawer hands over an array of ids, and
  // an empty one leaves the present choice as it is.
  return (
    <WizardStep steps={[2, 3]} actionVariant="Next" onActionPress={next}>
      {(scrolling) => (
        <MainViewScroll
          {...scrolling}
          contentContainerStyle={{ paddingBottom: WIZARD_FOOTER_HEIGHT }}
        >
          <FormItemChoice
            required
            label={title}
            error={wasSent && !value}
            leftComponent={chosen?.picture ?? <Avatar size={AVATAR_SIZE} />}
            title={chosen?.label ?? __('requests.create_wizard.publish_as.label')}
            subtitle={chosen?.subtitle ?? __('requests.create_wizard.group.description')}
            drawer={
              <PickDrawer
                title={title}
                searchPlaceholder={__('system.search_by_units')}
                emptyText={__('events.create_wizard.publish_as.drawer.no_units')}
                mode="one"
                rows={publishers.map((unit) => ({ _id: unit._id, ...describe(unit) }))}
                selected={value ? [value._id] : []}
                onChoose={([unitId]) => unitId && onChange(unitId)}
              />
            }
          />
        </MainViewScroll>
      )}
    </WizardStep>
  );
}
