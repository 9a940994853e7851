import type { Person } from '@protocol';

import { Navigate } from '@/navigation';

export interface UserSelectParams {
  /** The group whose members are listed. */
  groupId?: string;
  /** The id of the member who is marked. */
  initialUser?: string | null;
  onChange?: (member: Person) => void;
}

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    UserSelect: UserSelectParams;
  }
}

export const UserSelect = {
  show(params: UserSelectParams = {}) {
    void Navigate.immediate('UserSelect', { initialUser: null, ...params });
  },
};
