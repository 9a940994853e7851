import { useSelector } from '@/core/store';

/** A person is new until they belong to a unit, which their first group gives them. */
export const useIsNewUser = () => useSelector(({ user }) => !user?.teams?.length);
