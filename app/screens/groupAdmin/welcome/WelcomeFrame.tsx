import type { ReactNode } from 'react';

import { GroupFrame, GroupUnitFrame } from '../frame/GroupFrame';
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
