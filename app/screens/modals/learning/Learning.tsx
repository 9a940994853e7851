/*
 * Shows one of four explanatory pages under a segmented control. Which one is kept in the route
 * params and not in local state: the control and the links inside a page both call show, which
 * sets the param, and the next render finds the page by it.
 */
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { SegmentedControl } from '@/Interface/Controls';
import { StackHeader } from '@/Interface/Header';
import { MainView, MainViewList, useOwnScrollValue } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';

import { LearningEvents, LearningGroups, LearningPosts, LearningRequests } from './pages';

/**
 * The order of the keys is the order of the segments, and the keys are the values that the filter
 * param can take. Each needs an entry in titles too.
 */
const pages = {
  Groups: LearningGroups,
  Requests: LearningRequests,
  Events: LearningEvents,
  Posts: LearningPosts,
};

type Filter = keyof typeof pages;

const titles = {
  Groups: 'nav.groups',
  Requests: 'system.requests',
  Events: 'nav.events',
  Posts: 'notices.title',
} as const;

const filters = Object.keys(pages) as Filter[];

/** Explains what people do in the app, a page for each kind. */
export function Learning({ route, navigation }: ScreenProps<'Learning'>) {
  const asked = route.params.filter;
  // An absent or unknown param falls back to Groups, so Page is always a component.
  const filter = filters.find((name) => name === asked) ?? 'Groups';
  const Page = pages[filter];
  // Shared by the header and the list. The list is keyed by the filter, so each page gets a
  // freshly mounted one.
  const scroll = useOwnScrollValue();
  const show = (next?: Filter) => navigation.setParams({ filter: next });

  return (
    <MainView>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('learning.title')}
        leftComponent="Close"
        animatedValue={scroll}
      >
        <SegmentedControl
          values={filters.map((name) => __(titles[name]))}
          selectedIndex={filters.indexOf(filter)}
          onChange={(index) => show(filters[index])}
          segmentStyle={styles.segment}
          style={styles.filters}
        />
      </StackHeader>
      <MainViewList key={filter} skipHeader animatedValue={scroll}>
        <Page onShow={show} />
      </MainViewList>
    </MainView>
  );
}

const styles = StyleSheet.create({
  filters: { marginHorizontal: 16, marginBottom: 8 },
  segment: { paddingHorizontal: 0 },
});
