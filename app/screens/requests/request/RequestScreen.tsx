/*
 * Lays out a loaded request as a scrolling list with a footer over its bottom edge. The selected
 * tab is kept here and decides whether the description or the responders follow below the tabs.
 * One translation covers title and description and is shared by the two components that show them.
 */
import type { RequestRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTranslate } from '@/api';
import { useLayout } from '@/hooks';
import { MainViewList } from '@/Interface/MainView';

import { RequestAbout } from './RequestAbout';
import { RequestBoxes } from './RequestBoxes';
import { RequestFooter } from './RequestFooter';
import { RequestHeader } from './RequestHeader';
import { RequestShortcuts } from './RequestShortcuts';
import { RequestTabs } from './RequestTabs';
import { RequestResponders } from './responders/RequestResponders';

/**
 * These are positions in the values of RequestTabs, so the order there has to match.
 */
const ABOUT = 0;
const RESPONDERS = 1;

/** A help request as its viewer meets it. What may be done comes from the server's tree. */
export function RequestScreen({ request }: { request: RequestRecord }) {
  // Read at mount alone: offers that arrive later don't move the viewer to the other tab.
  const [tab, setTab] = useState(request.offers.length > 0 ? RESPONDERS : ABOUT);
  // The footer is positioned absolutely and takes no room in the list, so its measured height
  // becomes bottom padding: 90 gives 106.
  const footer = useLayout();
  // The order fixes the indexes: result[0] is the description, result[1] the title.
  const text = useTranslate([request.description, request.title]);

  return (
    <View style={styles.screen}>
      <MainViewList contentContainerStyle={[styles.content, { paddingBottom: footer.height + 16 }]}>
        <RequestHeader request={request} title={text.result[1] ?? request.title} />
        <RequestShortcuts request={request} />
        <RequestBoxes request={request} />
        <RequestTabs request={request} selected={tab} onChange={setTab} />
        {tab === ABOUT ? (
          <RequestAbout request={request} text={text} />
        ) : (
          <RequestResponders request={request} />
        )}
      </MainViewList>
      <View onLayout={footer.onLayout} style={styles.footer}>
        <RequestFooter request={request} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 16, paddingTop: 8 },
  footer: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
