/*
 * Joins the state of a search, from useMagicSearch, with the opening and closing of the screen,
 * from useOpening. A prompt reaches onSearch from the header's button or from an example in the
 * list, and goes on to visit.search. Header and list share one scroll value, and the list gives
 * way to the loading layer as showing changes.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useScrollAnimatedValue } from '@/hooks';
import { RootStackHeader } from '@/Interface/Header';
import {
  KeyboardAvoidingContainer,
  type ListHandle,
  Opening,
  useOpening,
} from '@/Interface/MainView';
import { Fade, outOfReach } from '@/Interface/Motion';

import { MagicSearchList } from './MagicSearchList';
import { MagicSearchLoading } from './MagicSearchLoading';
import { MagicSearchStackHeader } from './MagicSearchStackHeader';
import { MagicSearchTrigger } from './MagicSearchTrigger';
import { FADE, useMagicSearch } from './useMagicSearch';

/** Finds help requests, events and groups from what a person writes in their own words. */
export function MagicSearch() {
  const visit = useMagicSearch();
  const { searchValue, usedSearchValue, data, hasFailed, loading, showing } = visit;
  const { isOpen, close, field: inputRef } = useOpening();

  const animatedValue = useScrollAnimatedValue();
  const listRef = useRef<ListHandle>(null);
  // Jumps without animation, and does nothing while no list is mounted.
  const scrollToTop = () => listRef.current?.scrollToOffset({ offset: 0, animated: false });

  // Takes the prompt as an argument, since a tapped example need not stand in the field. The blur
  // also brings a grown search pill back to one line.
  function onSearch(prompt: string) {
    scrollToTop();
    inputRef.current?.blur();
    visit.search(prompt);
  }

  // The list vanishes at once when loading is shown, and otherwise fades. The loading layer is
  // mounted by loading but shown by showing, so it can fade while still mounted.
  return (
    <Opening
      isOpen={isOpen}
      distance={142}
      picture={
        <>
          <RootStackHeader noShadow noConnectionBar />
          <MagicSearchTrigger style={styles.trigger} />
        </>
      }
    >
      <View {...outOfReach(loading)} style={styles.fill}>
        <MagicSearchStackHeader
          {...{ inputRef, animatedValue, loading, onSearch }}
          value={searchValue}
          onChangeText={visit.setSearchValue}
          onBack={close}
        />
        <Fade
          shown={showing === 'list'}
          duration={showing === 'loading' ? 0 : FADE}
          style={styles.fill}
        >
          <KeyboardAvoidingContainer automaticOffset style={styles.fill}>
            <MagicSearchList
              ref={listRef}
              {...{ data, hasFailed, usedSearchValue, animatedValue, onSearch }}
              onClearEverything={() =>
                visit.clearEverything(scrollToTop, () => inputRef.current?.focus())
              }
            />
          </KeyboardAvoidingContainer>
        </Fade>
      </View>
      {loading && (
        <Fade appear shown={showing === 'loading'} duration={FADE} style={StyleSheet.absoluteFill}>
          <MagicSearchLoading prompt={usedSearchValue} onCancelSearch={visit.cancel} />
        </Fade>
      )}
    </Opening>
  );
}

MagicSearch.navigationOptions = { headerShown: false, animation: 'fade' } as const;

/**
 * A zIndex of 0 keeps the header's 10 inside its own container, so the loading layer that comes
 * after is still drawn on top.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, zIndex: 0 },
  trigger: { marginTop: 6 },
});
