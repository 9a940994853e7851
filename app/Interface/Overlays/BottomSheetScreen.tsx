/*
 * Turns the parameters of a route into a sheet of choices with an optional heading, a search field
 * and footer buttons. Options first become entries that know their place in the caller's list.
 * Then the submit and cancel entries move to the footer, and the rest are marked and filtered by
 * the search. A choice goes back through `onChoose`, as that original place or as `left` for the
 * action beside the title.
 */
import { matching } from '@protocol/search';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { InputSearch } from '@/Interface/Controls';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { PersonHeading } from './ActionDrawerUserHeader';
import { BottomSheetBubble } from './BottomSheetOption';
import { DrawerContentView, DrawerFooter, DrawerHeader } from './DrawerParts';
import { DrawerSheet } from './DrawerSheet';
import type { BottomSheetChoice, BottomSheetParams } from './params';
import { useOverlay } from './useOverlay';

export function BottomSheetScreen({ route: { params } }: ScreenProps<'BottomSheet'>) {
  const {
    options = [],
    onChoose,
    closeOnChange = true,
    title,
    subtitle,
    message,
    leftAction,
    user,
  } = params;
  const { close } = useOverlay();
  const [search, setSearch] = useState('');

  // Hands `onChoose` to `close` as its callback instead of calling it here, so the timing rests
  // with the overlay.
  const closeWith = (choice: BottomSheetChoice) => close({ callback: () => onChoose?.(choice) });

  // Places are fixed before anything is removed or filtered. If a search leaves only the option at
  // place 4, pressing it still reports 4, not 0.
  const entries = options.map((option, place) => ({
    ...(typeof option === 'string' ? { label: option } : option),
    // Comes after the spread and so replaces an option's own `onPress`. With `closeOnChange` off,
    // the choice is reported at once and the sheet stays open.
    onPress: () => (closeOnChange ? closeWith(place) : onChoose?.(place)),
  }));
  // An index that was not given becomes -1, where no entry exists, so the filter drops it. An
  // index that points at an entry without a label is dropped as well, and that entry stays in the
  // list.
  const buttons = [
    { place: params.submitButtonIndex ?? -1, variant: 'Primary' as const },
    { place: params.cancelButtonIndex ?? -1, variant: 'Cancel' as const },
  ].filter(({ place }) => entries[place]?.label);
  // `destructiveButtonIndex` counts the rows left after the footer buttons are taken out, but
  // before the search. With Save, Edit and Delete, and Save as submit button, Delete is 1. Marking
  // before the search keeps the red on the same option while the user types. A label that is not
  // text gives the search nothing to match.
  const rows = entries
    .filter((_, place) => !buttons.some((button) => button.place === place))
    .map((row, shownAt) =>
      shownAt === params.destructiveButtonIndex ? { ...row, destructive: true } : row,
    )
    .filter(matching(search, ({ label }) => (typeof label === 'string' ? [label] : [])));

  // Does nothing for a person without an `_id`. The caller's `userOnPress` replaces the visit to
  // the `Member` screen, and either one is passed to `close` as its callback.
  function openPerson() {
    const _id = user?._id;
    if (_id) close({ callback: params.userOnPress ?? (() => void Navigate.to('Member', { _id })) });
  }

  // Search alone does not count as a heading: the header is then drawn for the field, but
  // `headerChildren` are left out.
  const hasHeading = !!(title || subtitle || message || leftAction || user);
  return (
    <DrawerSheet {...{ title, subtitle }} tint="card" handler keepsHeight={params.searchable}>
      {(hasHeading || params.searchable) && (
        <DrawerHeader style={styles.header}>
          {!!(title || subtitle || leftAction) && (
            <TitleRow {...{ title, subtitle, leftAction }} onLeftAction={() => closeWith('left')} />
          )}
          {!!message && (
            <Typography variant="SmallDescription" color="SecondaryGrey" style={styles.message}>
              {message}
            </Typography>
          )}
          {user && (
            <PersonHeading
              user={user}
              invited={user.invited}
              onPress={user._id ? openPerson : undefined}
            />
          )}
          {hasHeading && params.headerChildren}
          {params.searchable && (
            <InputSearch
              variant="Grey"
              placeholder={__('system.search')}
              value={search}
              onChangeText={setSearch}
            />
          )}
        </DrawerHeader>
      )}
      <DrawerContentView style={styles.rows}>
        <BottomSheetBubble options={rows} />
      </DrawerContentView>
      {buttons.length > 0 && (
        <DrawerFooter>
          {buttons.map(({ place, variant }) => (
            <Button key={variant} size="Large" variant={variant} onPress={() => closeWith(place)}>
              {entries[place]?.label}
            </Button>
          ))}
        </DrawerFooter>
      )}
    </DrawerSheet>
  );
}

type TitleRowProps = Pick<BottomSheetParams, 'title' | 'subtitle' | 'leftAction'> & {
  onLeftAction: () => void;
};

/**
 * The action lies over the row and takes no room in it, so its measured width is kept as state to
 * hold the title clear.
 */
function TitleRow({ title, subtitle, leftAction, onLeftAction }: TitleRowProps) {
  // The title stays in the middle of the sheet, clear of the action.
  const [actionWidth, setActionWidth] = useState(0);
  // The margin is the same on both sides, which is what keeps the title centred. An action 60 wide
  // gives 76 left and right; before it is measured, or without one, it is 16.
  return (
    <View style={styles.titleRow}>
      {!!leftAction && (
        <TouchablePush
          hitSlop={10}
          onPress={onLeftAction}
          onLayout={({ nativeEvent }) => setActionWidth(nativeEvent.layout.width)}
          style={styles.leftAction}
        >
          <Typography variant="DescriptionBold" color="ActionBlue">
            {leftAction}
          </Typography>
        </TouchablePush>
      )}
      <View style={{ marginHorizontal: actionWidth + 16 }}>
        {!!title && (
          <Typography
            role="heading"
            aria-level={2}
            variant="HeaderS"
            style={styles.centred}
            numberOfLines={4}
          >
            {title}
          </Typography>
        )}
        {!!subtitle && (
          <Typography variant="Small" color="SecondaryGrey" style={styles.centred}>
            {subtitle}
          </Typography>
        )}
      </View>
    </View>
  );
}

/**
 * `titleRow` needs its least height because an absolutely placed action adds none, and a row with
 * nothing else would collapse. The `zIndex` keeps the action above the title's box, which is drawn
 * later.
 */
const styles = StyleSheet.create({
  header: { gap: 8 },
  titleRow: { minHeight: 24 },
  leftAction: { position: 'absolute', top: 2, left: 4, zIndex: 1 },
  centred: { textAlign: 'center' },
  message: { textAlign: 'center', paddingHorizontal: 15 },
  rows: { paddingVertical: 4 },
});
