import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { Units, usePub } from '@/api';

/** The live unit: `[unit, loading, error, restart]`. Without an id it asks for nothing. */
export function useUnit(
  unitId: string | null | undefined,
  { setsTitle = false }: { setsTitle?: boolean } = {},
) {
  const navigation = useNavigation();
  const live = usePub({
    name: 'v2:teams.single',
    params: { teamId: unitId ?? undefined },
    collection: Units,
    id: unitId,
  });
  const name = live[0]?.name;

  useEffect(() => {
    if (setsTitle && name) navigation.setOptions({ title: name });
  }, [navigation, setsTitle, name]);

  return live;
}
