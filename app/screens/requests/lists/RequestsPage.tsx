/*
 * Builds the screens with lists of requests from a short description: an agenda by day, a flat
 * list of requests without a day, or both as tabs. The chosen tab lives in the route's `filter`
 * param, which the tabs in the header write and the page reads, so the two need no other shared
 * state. The agenda is mounted on its first visit and then kept, while the flat list is mounted
 * only while it is in front.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { SegmentedControl } from '@/Interface/Controls';
import type { HeaderOptions } from '@/Interface/Header';
import { MainView, MainViewTab } from '@/Interface/MainView';
import type { RouteParams } from '@/navigation';

import { Agenda } from '../agenda/Agenda';
import type { AgendaName } from '../agenda/sources';
import { FilterBar } from '../filters/FilterBar';
import { FlexibleList, type FlexibleListName } from './FlexibleList';
import { HeaderActions } from './headerActions';
import { RequestsTitle } from './RequestsTitle';

/** What one of the screens with help requests shows; with both, as two tabs. */
interface Page {
  /**
   * At least one of these two should be given. Tabs appear only with both.
   */
  agenda?: AgendaName;
  flexible?: FlexibleListName;
  /** In place of the menu that leads to the other lists. */
  title?: () => string;
  canFilter?: boolean;
}

/**
 * Anything but "Unscheduled", also a missing param, means the scheduled tab, which makes that one
 * the default.
 */
const useFlexibleTab = () => useRouteParams<'RequestsYour'>().filter === 'Unscheduled';

/** Makes a screen of help requests from its description. */
export function requestsPage({ agenda, flexible, title, canFilter }: Page) {
  // With both lists given, the agenda's name goes to the header.
  const lists = agenda ?? flexible ?? 'scheduledRequests';

  function RequestsPage() {
    const { groupId } = useRouteParams<'Requests'>();
    useTrackingWhenFocused(() => Tracking.RequestsListingViewed({ groupId }), [groupId]);
    // A page without an agenda shows its flat list whatever the route says.
    const isFlexible = useFlexibleTab() || !agenda;

    // The agenda keeps its day while the other tab is in front.
    const [hasAgenda, setHasAgenda] = useState(false);
    // Setting state while rendering makes React render again at once, before the children. The
    // `hasAgenda` check is what ends this: without it the render would repeat forever. A page
    // opened on the unscheduled tab does not build its agenda until somebody goes there.
    if (!isFlexible && !hasAgenda) setHasAgenda(true);

    return (
      <MainView>
        {isFlexible && flexible && <FlexibleList name={flexible} />}
        {hasAgenda && agenda && (
          <MainViewTab active={!isFlexible}>
            <Agenda name={agenda} />
          </MainViewTab>
        )}
      </MainView>
    );
  }

  // Set on each page that is made, since the options close over that page's own description.
  RequestsPage.navigationOptions = (): HeaderOptions => ({
    title: title?.(),
    headerTitle: () => <RequestsTitle />,
    variant: 'LargeTall',
    alwaysShowTitle: true,
    rightComponent: () => <HeaderActions lists={lists} canFilter={canFilter} />,
    headerChildren: agenda && flexible && <Tabs lists={lists} />,
  });
  return RequestsPage;
}

function Tabs({ lists }: { lists: AgendaName | FlexibleListName }) {
  // Changing the param keeps the same screen, so the agenda's state outlives a switch. Index 0 is
  // scheduled and 1 unscheduled, in the order of `values`.
  const navigation = useNavigation<{ setParams(params: RouteParams<'RequestsYour'>): void }>();
  const isFlexible = useFlexibleTab();
  return (
    <View style={styles.tabs}>
      <SegmentedControl
        values={[__('system.scheduled'), __('system.unscheduled')]}
        selectedIndex={isFlexible ? 1 : 0}
        onChange={(index) => navigation.setParams({ filter: index ? 'Unscheduled' : 'Scheduled' })}
      />
      {isFlexible && <FilterBar lists={lists} />}
    </View>
  );
}

const styles = StyleSheet.create({ tabs: { gap: 8, marginHorizontal: 16, marginBottom: 8 } });
