/*
 * Loads what a welcome post belongs to and passes it to `children`. With a `unitId` the unit's
 * frame does so; without one, the place holds the group alone.
 */
import type { ReactNode } from 'react';

import { GroupFrame } from '@/screens/groups';

import { GroupUnitFrame } from '../frame/GroupUnitFrame';
import type { WelcomePlace } from './welcomePost';

interface WelcomeFrameProps {
  groupId: string;
  /** For this unit's own welcome post. */
  unitId?: string;
  children: (place: WelcomePlace) => ReactNode;
}

export const WelcomeFrame = ({ groupId, unitId, children }: WelcomeFrameProps) =>
  unitId ? (
    <GroupUnitFrame {...{ groupId, unitId, children }} />
  ) : (
    <GroupFrame groupId={groupId}>{(group) => children({ group })}</GroupFrame>
  );
