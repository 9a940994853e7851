/*
 * Shows the lists of one live record as pages under a segmented control, while the parent holds
 * the choice of tab. The record's document decides which tabs there are, and the wanted key is
 * looked up among them to give one index. That index drives the marked segment, the header's
 * scroll value and the page that is told it is active. A press is only reported through
 * `onSelect`; the page changes once the parent passes a new `selected`.
 */
import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { type Segment, SegmentedControl } from '@/Interface/Controls';
import { type ScrollValue, StackHeader } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainView, useOwnScrollValue } from '@/Interface/MainView';
import { ErrorCard, type Live, LiveRecord } from '@/Interface/States';

interface TabPage<Document, Tab> {
  document: Document;
  tab: Tab;
  active: boolean;
  animatedValue: ScrollValue;
}

export interface RecordTabsProps<Document, Tab extends string> {
  /** As `usePub` answers. */
  record: Live<Document>;
  /** Said to those whom the record is closed to. */
  refusal: string;
  title: string;
  subtitle?: string;
  /**
   * Asked only once the document is live. A false answer puts an error card in place of the pages,
   * while the header and its tabs stay.
   */
  isFor: (document: Document) => boolean;
  /** At most three; some may be for certain people only. */
  tabs: (document?: Document) => readonly (Pick<Segment, 'label' | 'badge'> & { key: Tab })[];
  /** The first tab unless this names one. */
  selected?: string;
  onSelect: (tab: Tab, before: Tab) => void;
  rightComponent?: (document: Document) => ReactNode;
  children: (page: TabPage<Document, Tab>) => ReactNode;
}

/** Lists of a live record, such as a group, side by side. Each is built when its tab is first opened, and then kept. */
export function RecordTabs<Document, Tab extends string>({
  record,
  refusal,
  title,
  subtitle,
  isFor,
  tabs: tabsFor,
  selected: wanted,
  onSelect,
  rightComponent,
  children,
}: RecordTabsProps<Document, Tab>) {
  const [document] = record;
  // Hooks must run in the same number on each render, so three values are made even when fewer
  // tabs are shown.
  const scrollValues = [useOwnScrollValue(), useOwnScrollValue(), useOwnScrollValue()] as const;

  const tabs = tabsFor(document);
  // `findIndex` gives -1 for a missing or unknown key, and `Math.max(0, -1)` turns that into the
  // first tab.
  const index = Math.max(
    0,
    tabs.findIndex(({ key }) => key === wanted),
  );
  const selected = tabs[index]?.key;
  const [opened, setOpened] = useState<readonly (Tab | undefined)[]>([]);
  // Setting state while rendering makes React render again at once, so a newly chosen page appears
  // without waiting for an effect. The `includes` check ends the loop: from `[]`, the first pass
  // stores the selected key and the second finds it.
  if (!opened.includes(selected)) setOpened([...opened, selected]);

  function select(next: number) {
    const tab = tabs[next]?.key;
    if (tab && selected) onSelect(tab, selected);
  }

  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={title}
        subtitle={subtitle}
        animatedValue={scrollValues[index]}
        leftComponent="Back"
        rightComponent={document && rightComponent?.(document)}
      >
        <SegmentedControl
          values={tabs.map(({ key, ...segment }) => segment)}
          selectedIndex={index}
          onChange={select}
          style={styles.segments}
        />
      </StackHeader>
      <LiveRecord record={record} refusal={refusal} Placeholder={Loading}>
        {(live) =>
          isFor(live) ? (
            <View style={styles.pages}>
              {tabs.map(
                ({ key }, place) =>
                  opened.includes(key) && (
                    <Fragment key={key}>
                      {children({
                        document: live,
                        tab: key,
                        active: place === index,
                        animatedValue: scrollValues[place] ?? scrollValues[0],
                      })}
                    </Fragment>
                  ),
              )}
            </View>
          ) : (
            <ErrorCard title={refusal} body={__('errors.no_access')} />
          )
        }
      </LiveRecord>
    </MainView>
  );
}

const styles = StyleSheet.create({
  segments: { marginHorizontal: 16, marginTop: 4, marginBottom: 12 },
  pages: { flex: 1 },
});
