/*
 * Shows a unit's request delay as a row and lets it be changed on a wheel in a drawer. Values are
 * in seconds throughout: delayOptions makes them out of hours, describeDelay turns them into
 * labels, and useInstantSetting is given the callback that sends the picked one as requestDelay.
 */
import type { GroupCollaboratorRecord } from '@protocol';

import { isStagingEnv } from '@/api';
import { __, __markup, escapeMarkup } from '@/i18n';
import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { TypographyMarkup } from '@/Interface/Typography';
import { WheelDrawer } from '@/Interface/WheelPicker';
import { groupServerActions } from '@/screens/groups';
import { formatDuration } from '@/utils';

import { useInstantSetting } from '../frame/useInstantSetting';

const HOUR = 3600;
/** 0 and -1 both stand for no delay; the wheel's own is -1. */
const AT_ONCE = -1;
/**
 * Counted in hours and multiplied by HOUR later on. The test values work the same way: 0.05
 * becomes 180 seconds.
 */
const hours = [1, 2, 4, 6, 8, 24, 48, 72];
/** So short that a tester can wait for them. */
const testHours = [0.05, 0.1, 0.2, 0.4, 0.8];

/**
 * formatDuration takes milliseconds, so 7200 seconds go in as 7200000. Anything not above 0 gets
 * the text for no delay.
 */
const describeDelay = (seconds: number) =>
  seconds > 0 ? formatDuration(seconds * 1000) : __('requests.delay.immediately');

/**
 * AT_ONCE is put in after the multiplication, otherwise -1 would become -3600. The result is -1,
 * 3600, 7200 and so on up to 259200; on staging 180 to 2880 come in after the -1. As a function it
 * reads the environment and the translations when called, not on import.
 */
const delayOptions = () =>
  [AT_ONCE, ...[...(isStagingEnv() ? testHours : []), ...hours].map((count) => count * HOUR)].map(
    (value) => ({ value, label: describeDelay(value) }),
  );

interface RequestDelayProps {
  groupId: string;
  unit: GroupCollaboratorRecord;
}

/** How long the unit's people wait for the group's new help requests. */
export function RequestDelay({ groupId, unit }: RequestDelayProps) {
  const [delay, setDelay] = useInstantSetting(unit.requestDelay, (requestDelay) =>
    groupServerActions.updateCollaborator({ groupId, unitId: unit.teamId, requestDelay }),
  );
  const title = __('requests.delay.title');

  return (
    <FormItemChoice
      leftComponent={<Icons.RequestPriority />}
      rightComponent={
        <Label size="Small" variant="Grey">
          {describeDelay(delay)}
        </Label>
      }
      title={title}
      subtitle={
        <TypographyMarkup tags={{ main: { variant: 'Description', color: 'SecondaryGrey' } }}>
          {__markup('requests.delay.description', { unit: escapeMarkup(unit.team.name) })}
        </TypographyMarkup>
      }
      drawer={<WheelDrawer title={title} data={delayOptions()} value={delay} onChoose={setDelay} />}
    />
  );
}
