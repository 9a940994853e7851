/*
 * The tab on show lives in the route's `filter` param, not in local state. The segmented control
 * in the header writes it with `setParams`, and the screen reads it back to decide which list is
 * active. A list is mounted on the first visit to its tab and is then kept, so several may be
 * mounted while one is active. They share one scroll value.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { useScrollAnimatedValue } from '@/hooks';
import { __ } from '@/i18n';
import { SegmentedControl } from '@/Interface/Controls';
import type { HeaderOptions } from '@/Interface/Header';
import { MainView, MainViewTab } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';
import { GroupSubtitle } from '@/screens/groups';

import { EventsHeaderActions } from './EventsHeaderActions';
import { EventsList } from './EventsList';

/**
 * The header's control knows its segments only by index, so its labels must stand in the order of
 * this array: a press on index 2 sets `filter` to 'History'.
 */
const tabs = ['Upcoming', 'Attending', 'History'] as const;

/** What happens in all the person's groups, or in one. */
export function Events({ route }: ScreenProps<'Events'>) {
  const { filter = 'Upcoming', groupId } = route.params ?? {};
  useTrackingWhenFocused(() => Tracking.EventsListingViewed({ groupId }), [groupId]);

  // A list loads when it is first chosen, and stays.
  const [opened, setOpened] = useState([filter]);
  // Setting state while rendering makes React render again at once, and the `includes` test is
  // what ends the loop. From ['Upcoming'], choosing 'History' gives ['Upcoming', 'History'].
  if (!opened.includes(filter)) setOpened([...opened, filter]);

  const animatedValue = useScrollAnimatedValue();
  // The shared value would otherwise keep the offset of the list just left, while the one that
  // becomes active starts at its top.
  useEffect(() => animatedValue.set(0), [filter, animatedValue]);

  return (
    <MainView>
      <GroupSubtitle />
      {tabs.map((tab) => (
        <MainViewTab key={tab} active={tab === filter}>
          {opened.includes(tab) && (
            <EventsList active={tab === filter} {...{ tab, groupId, animatedValue }} />
          )}
        </MainViewTab>
      ))}
    </MainView>
  );
}

Events.navigationOptions = ({ route, navigation }: ScreenProps<'Events'>): HeaderOptions => ({
  title: __('nav.events'),
  variant: 'LargeTall',
  alwaysShowTitle: true,
  rightComponent: () => <EventsHeaderActions groupId={route.params?.groupId} />,
  headerChildren: (
    <View style={{ paddingHorizontal: 16, paddingBottom: 8 }}>
      <SegmentedControl
        values={[__('events.coming_up'), __('events.yours'), __('events.history')]}
        selectedIndex={tabs.indexOf(route.params?.filter ?? 'Upcoming')}
        onChange={(index) => navigation.setParams({ filter: tabs[index] })}
      />
    </View>
  ),
});
