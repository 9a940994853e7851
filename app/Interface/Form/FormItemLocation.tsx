/*
 * Shows a chosen place as a row and lets the user set, change or remove it. The hook turns the
 * value into a label and supplies the actions, and the component binds them to a link row. A press
 * leads straight to the location chooser, or first to a drawer when there is a place that may be
 * removed. Both ways end in selectLocation, which reports the place, or null, to onChange.
 */
import type { MongoLocation } from '@protocol';
import type { ReactNode } from 'react';
import { useDebouncedCallback, useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { Drawer } from '@/Interface/Overlays';
import { LocationSelect, type LocationSelectParams } from '@/Interface/Pickers';
import { Typography } from '@/Interface/Typography';
import { Location, type AnyLocation } from '@/utils';
import { EditOrRemoveDrawer } from './EditOrRemoveDrawer';
import { FormItemLink } from './FormItemLink';
import type { RowFieldProps } from './FormItemRow';

export interface FormItemLocationProps
  extends RowFieldProps, Pick<LocationSelectParams, 'any' | 'allowOnline' | 'tip' | 'types'> {
  value?: AnyLocation | null;
  /** Null when the place was removed. */
  onChange?: (location: MongoLocation | null) => void;
  onPress?: () => void;
  /** Offers to remove a chosen place; a text names that option. */
  removable?: boolean | string;
  rightComponent?: ReactNode;
}

/** The logic of a location row, for screens that draw their own. */
export function useFormItemLocation(props: FormItemLocationProps) {
  // All of these are optional. types is left out of the chooser's parameters when it is not set,
  // instead of being passed as undefined.
  const { value, removable, any, allowOnline, tip, types, onChange, onPress } = props;
  const place = value ? new Location(value) : undefined;

  const selectLocation = useStableCallback((location: MongoLocation | null) =>
    onChange?.(location),
  );
  // Removal is the same report with null, so onChange is the one place where a caller learns of
  // changes.
  const clearLocation = () => selectLocation(null);

  // A double tap opens one chooser.
  const showSearchLocation = useDebouncedCallback(
    () =>
      LocationSelect.show({
        onChange: selectLocation,
        initialLocation: place?.getMongo(),
        any,
        allowOnline,
        tip,
        ...(types && { types }),
      }),
    800,
    { leading: true, trailing: false },
  );

  // The caller's onPress runs before anything opens. With no place yet there is nothing to remove,
  // so the drawer is skipped even if removable is set. When removable is true and not a text, no
  // label is passed to the drawer.
  function openAction() {
    onPress?.();
    if (!removable || !value) return showSearchLocation();
    Drawer.open(
      <EditOrRemoveDrawer
        removeLabel={typeof removable === 'string' ? removable : undefined}
        onEdit={showSearchLocation}
        onRemove={clearLocation}
      />,
    );
  }

  // Label parts such as 'Hall' and 'Oslo' become 'Hall, Oslo'. Without a place the text is empty,
  // which the row below takes as its cue to offer adding one.
  const locationString = place?.getLabelString().join(', ') ?? '';
  return { locationString, selectLocation, clearLocation, showSearchLocation, openAction };
}

/**
 * The onPress after the spread must stay last: it replaces the caller's handler, which openAction
 * calls itself. In the other order a caller's onPress would keep the chooser from opening.
 */
export function FormItemLocation(props: FormItemLocationProps) {
  const { locationString, openAction } = useFormItemLocation(props);
  return (
    <FormItemLink {...props} onPress={openAction}>
      {props.children}
      <Typography variant="Description" color={locationString ? 'SecondaryGrey' : 'ActionBlue'}>
        {locationString || __('system.add')}
      </Typography>
    </FormItemLink>
  );
}
