import type { GroupRecord, Person, ShortUnit } from '@protocol';

import type { WizardSteps } from '@/Interface/Wizard';

/** What the owner has chosen so far. Permissions that no step has asked for stay unset. */
export interface Collaboration {
  unit?: ShortUnit;
  contact?: Person;
  canRequest?: boolean;
  canContribute?: boolean;
  canCreateEvents?: boolean;
  canCreateNotices?: boolean;
}

export interface StepProps {
  group: GroupRecord;
  value: Collaboration;
  onChange: (change: Collaboration) => void;
  steps: WizardSteps;
  onNext: () => void;
  isPublishing: boolean;
}

const allSteps = ['Unit', 'ContactPerson', 'TaskSharing', 'Events', 'Notices', 'Summary'] as const;

export type Step = (typeof allSteps)[number];

/** Its place in the ring. A step that the group has no use for keeps its number. */
export const placeOf = (step: Step): WizardSteps => [allSteps.indexOf(step) + 1, allSteps.length];

type Features = Pick<
  GroupRecord,
  'featureRequestsEnabled' | 'featureEventsEnabled' | 'featureNoticesEnabled'
>;

/** The next step about something that the group is used for. */
export function stepAfter(step: Step, group: Features) {
  const isSkipped = (next: Step) =>
    (next === 'TaskSharing' && !group.featureRequestsEnabled) ||
    (next === 'Events' && !group.featureEventsEnabled) ||
    (next === 'Notices' && !group.featureNoticesEnabled);
  const following = allSteps.slice(allSteps.indexOf(step) + 1);
  return following.find((next) => !isSkipped(next)) ?? 'Summary';
}
