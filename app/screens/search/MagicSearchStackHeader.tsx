/*
 * Draws the bar above the results, with the way back, the growing field and the search button. The
 * text belongs to the parent, and so does the field's ref, which lets both sides move the focus. A
 * press on the button passes on the text as it stands.
 */
import type { RefObject } from 'react';
import { Platform, type TextInput, View } from 'react-native';

import { __ } from '@/i18n';
import {
  ConnectionBar,
  ScrollShadow,
  type ScrollValue,
  STACK_HEADER_SCROLL_DISTANCE,
  StackHeaderBackButton,
} from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';

import { InputSearchGrowing } from './InputSearchGrowing';

interface MagicSearchStackHeaderProps {
  inputRef: RefObject<TextInput | null>;
  value: string;
  loading: boolean;
  animatedValue: ScrollValue;
  onChangeText: (text: string) => void;
  onSearch: (prompt: string) => void;
  onBack: () => void;
}

export function MagicSearchStackHeader({
  inputRef,
  value,
  loading,
  animatedValue,
  onChangeText,
  onSearch,
  onBack,
}: MagicSearchStackHeaderProps) {
  const styles = useStyles(themed);

  // Pressing the clear button can take the focus from the field, so it is given back and the
  // person can write on.
  function clear() {
    onChangeText('');
    inputRef.current?.focus();
  }

  // The search button needs some text to appear, but stays through loading even with an empty
  // field, as it then carries the spinner.
  return (
    <>
      <View style={styles.header}>
        {Platform.OS === 'ios' && (
          <ScrollShadow value={animatedValue} distance={STACK_HEADER_SCROLL_DISTANCE} />
        )}
        <StackHeaderBackButton variant="Large" onPress={onBack} />
        <InputSearchGrowing
          ref={inputRef}
          {...{ value, onChangeText }}
          placeholder={__('home.magic_search.placeholder')}
          onClear={clear}
        />
        {(!!value || loading) && (
          <TouchablePush
            variant="Primary"
            scale={0.9}
            aria-label={__('system.search')}
            processing={loading}
            onPress={() => onSearch(value)}
            style={styles.action}
          >
            {loading ? <ActivitySpinner color="White" /> : <Icons.Magic size={24} color="White" />}
          </TouchablePush>
        )}
      </View>
      <ConnectionBar />
    </>
  );
}

/**
 * The zIndex lifts the header over the list, so a pill that grows past the bar covers the results
 * and does not slip under them. The action is a circle of 40, as high as the resting pill.
 */
const themed = createStyles(({ theme, insets }) => ({
  header: {
    zIndex: 10,
    flexDirection: 'row',
    gap: 8,
    paddingTop: insets.top + 6,
    paddingBottom: 6,
    paddingHorizontal: 16,
    backgroundColor: theme.main.backgroundColor,
  },
  action: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
