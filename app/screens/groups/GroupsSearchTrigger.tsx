/*
 * Draws a read-only search field inside a pressable, and a press opens the search screen.
 */
import { StyleSheet, View } from 'react-native';

import { useIsNewUser } from '@/core/store';
import { __ } from '@/i18n';
import { InputSearch } from '@/Interface/Controls';
import type { ScrollValue } from '@/Interface/Header';
import { MainViewListSearchContainer } from '@/Interface/MainView';
import { outOfReach } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { Navigate } from '@/navigation';

/**
 * Adds the route and its params to the shared interface by declaration merging, so this module
 * needs no change to the central list.
 */
declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    GroupsSearch: { tab?: 'Discover'; noGroups?: boolean };
  }
}

interface GroupsSearchTriggerProps {
  scrollAnimatedValue?: ScrollValue;
  newUser?: boolean;
}

/** Looks like a search field and opens the group search. */
export function GroupsSearchTrigger({ scrollAnimatedValue, newUser }: GroupsSearchTriggerProps) {
  const isNewUser = useIsNewUser();
  const label = __('system.search_groups');

  // For a new user the search opens on the "Discover" tab with `noGroups` set. For others the
  // spread of false adds nothing, and both params stay absent.
  const openSearch = () =>
    Navigate.to('GroupsSearch', { newUser, ...(isNewUser && { tab: 'Discover', noGroups: true }) });

  // The field is only a picture: it takes no touches, so they reach the pressable around it, which
  // also carries the label.
  return (
    <MainViewListSearchContainer animatedValue={scrollAnimatedValue}>
      <TouchablePush scale={0.98} aria-label={label} onPress={openSearch} style={styles.trigger}>
        <View {...outOfReach(true)} style={styles.picture}>
          <InputSearch readOnly placeholder={label} />
        </View>
      </TouchablePush>
    </MainViewListSearchContainer>
  );
}

const styles = StyleSheet.create({
  trigger: { flex: 1, borderRadius: 20 },
  picture: { pointerEvents: 'none' },
});
