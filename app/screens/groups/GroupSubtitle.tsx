import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { useRouteParams } from '@/hooks';

import { useGroup } from './useGroup';

/** On a screen opened with a `groupId`, names that group in the header. It draws nothing itself. */
export function GroupSubtitle() {
  const navigation = useNavigation();
  const [group] = useGroup(useRouteParams<'Notices'>().groupId);
  const subtitle = group?.title;

  useEffect(() => {
    if (subtitle) navigation.setOptions({ subtitle });
  }, [navigation, subtitle]);

  return null;
}
