/*
 * Lists the hits of a search with a heading for each kind. The hits pass through withCategories,
 * which slips in the heading rows, and each row is then drawn by its feedItemType. Below the tip,
 * the header shows a failure, or what came of the prompt, or the examples when there are no hits.
 * The last two can stand together, but a failure keeps both away.
 */
import type { SearchHit } from '@protocol';
import type { Ref } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { TipBubble } from '@/Interface/Bubbles';
import type { ScrollValue } from '@/Interface/Header';
import { type ListHandle, MainViewFlatList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { CardEvent } from '@/screens/events';
import { CardGroup } from '@/screens/groups';
import { CardRequest } from '@/screens/requests';

import { MagicSearchExamples } from './MagicSearchExamples';
import { Failure, NoMatches, ResultsFor, SomethingElse } from './panels';
import { type CategoryRow, kindTitles, withCategories } from './recommend';

interface MagicSearchListProps {
  /**
   * Reaches the list among the spread props, so the parent can scroll it to the top.
   */
  ref: Ref<ListHandle>;
  data: SearchHit[];
  hasFailed: boolean;
  /**
   * While this is empty no outcome is shown, so a visit without a search has just the tip and the
   * examples.
   */
  usedSearchValue: string;
  animatedValue: ScrollValue;
  onSearch: (prompt: string) => void;
  onClearEverything: () => void;
}

export function MagicSearchList({
  data,
  hasFailed,
  usedSearchValue,
  onSearch,
  onClearEverything,
  ...props
}: MagicSearchListProps) {
  const hasHits = data.length > 0;
  // Both panels take the same prompt, so the header can draw either one in the same place.
  const Outcome = hasHits ? ResultsFor : NoMatches;

  return (
    <MainViewFlatList
      {...props}
      data={withCategories(data)}
      keyExtractor={({ _id }) => _id}
      renderItem={renderRow}
      keyboardShouldPersistTaps="handled"
      // A browser would take the focus away at any scrolling, also the list's own.
      keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
      ListHeaderComponent={
        <View style={styles.top}>
          <TipBubble
            dismissKey="MagicSearch-TipBox"
            variant="Informative"
            icon="Idea"
            header={__('home.magic_search.tip.title')}
          >
            {__('home.magic_search.tip.description')}
          </TipBubble>
          {hasFailed && <Failure onPress={onClearEverything} />}
          {!hasFailed && !!usedSearchValue && <Outcome prompt={usedSearchValue} />}
          {!hasFailed && !hasHits && <MagicSearchExamples onSearch={onSearch} />}
        </View>
      }
      ListFooterComponent={hasHits ? <SomethingElse onPress={onClearEverything} /> : null}
    />
  );
}

/**
 * Stands outside the component, so the list gets the same function at every render.
 */
const renderRow = ({ item }: { item: SearchHit | CategoryRow }) => (
  <MagicSearchListItem {...item} />
);

function MagicSearchListItem(row: SearchHit | CategoryRow) {
  const { _id } = row;
  // Heading rows carry no feedItemType and so end up in the default case, where the type is
  // narrowed to CategoryRow. A new kind of hit needs a case of its own here as well as a title in
  // kindTitles.
  switch (row.feedItemType) {
    case 'Requests':
      return <CardRequest {...row} onPress={() => Navigate.to('Request', { _id })} />;
    case 'Events':
      return <CardEvent {...row} onPress={() => Navigate.to('Event', { _id })} />;
    case 'Groups':
      return (
        <CardGroup
          {...row}
          variant="Large"
          onPress={() => Navigate.to('Group', { _id })}
          style={styles.group}
        />
      );
    default:
      return <MagicSearchListCategorySeparator {...row} />;
  }
}

/**
 * The count covers all hits of the kind, wherever they stand: for Requests, Events, Requests there
 * is one Requests heading, and it says 2.
 */
function MagicSearchListCategorySeparator({ category, count }: CategoryRow) {
  return (
    <View style={styles.category}>
      <Typography role="heading" aria-level={2} variant="DescriptionBold">
        {__(kindTitles[category])}
      </Typography>
      <Badge variant="DarkBeige" value={count} />
    </View>
  );
}

const styles = StyleSheet.create({
  top: { gap: 12, paddingTop: 10, paddingBottom: 16, paddingHorizontal: 16 },
  category: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 20,
    marginBottom: 10,
  },
  group: { marginHorizontal: 16, marginBottom: 16 },
});
