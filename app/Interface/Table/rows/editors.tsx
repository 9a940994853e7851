/*
 * Rows that show a value and open an editor for it: a sheet of choices, a location picker or a
 * full-screen text form. They don't store the value; a change goes to the caller, and the row
 * follows when the new `value` comes in. The callbacks given to the editors are wrapped by
 * `useStableCallback`, since an editor can stay open longer than the render that opened it. The
 * location and the text row can first ask whether to edit or to remove, and they report a removal
 * as null.
 */
import type { MongoLocation } from '@protocol';
import { useMount, useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { textPreview } from '@/Interface/Embeds';
import { CircleIcon } from '@/Interface/Legacy';
import { Checkmark } from '@/Interface/Lists';
import {
  askToEditOrRemove,
  BottomSheet,
  type BottomSheetOptionProps,
  type BottomSheetParams,
} from '@/Interface/Overlays';
import {
  LocationSelect,
  LongTextInputForm,
  type LocationSelectParams,
  type LongTextInputFormParams,
} from '@/Interface/Pickers';
import { Location } from '@/utils';
import { TableItem, type TableItemProps } from '../TableItem';
import {
  TableItemText,
  valueLine,
  type TableItemTextProps,
  type TableTextType,
} from '../TableItemText';
import { useOpener } from './sheets';

interface TableSelectItemProps<Key> extends TableItemProps {
  values?: readonly {
    key: Key;
    label: string;
    default?: boolean;
    icon?: BottomSheetOptionProps['icon'];
  }[];
  value?: Key | null;
  /** Without a value, it gets the default choice, or else the first, when the row shows. */
  onChange?: (key: Key | undefined) => void;
  /**
   * Used only when the label stands under the caption; with `side` it is not shown.
   */
  placeholder?: string;
  /** The label stands at the right of the caption instead of under it. */
  side?: boolean;
  /**
   * Spread before the options and the cancel index, so it cannot replace those.
   */
  bottomSheetProps?: BottomSheetParams;
}

/** One choice from a sheet. */
export function TableSelectItem<Key>({
  values = [],
  value,
  onChange,
  placeholder,
  side,
  bottomSheetProps,
  children,
  ...props
}: TableSelectItemProps<Key>) {
  const report = useStableCallback((key: Key | undefined) => onChange?.(key));
  // `chosen` is a strict match of the key, while `shown` may fall back to the default. With the
  // keys a and b, b the default, and no value, `chosen` is undefined and the row shows b. A value
  // that matches no key shows the default too.
  const chosen = values.find(({ key }) => key === value);
  const shown = chosen ?? values.find((choice) => choice.default);
  // 0 and "" are values like any other when a choice has that key.
  useMount(() => {
    // `!value` alone would also take a chosen 0 or "" for missing, hence the second test. With no
    // default the first choice is reported, though the row shows its label only once it comes back
    // as `value`. An empty list reports undefined.
    if (!value && !chosen) report((shown ?? values[0])?.key);
  });

  const open = useOpener(() => {
    // The order must stay that of `values`, because the sheet answers with an index into it.
    const options = values.map(({ key, label, icon }) => ({
      label,
      icon,
      ...(key === value && { selected: true, actionable: true, rightElement: <Checkmark /> }),
    }));
    // Cancel comes after the choices. With three of them they are 0 to 2 and cancel is 3.
    BottomSheet.showBottomSheetWithOptions(
      {
        ...bottomSheetProps,
        options: [...options, __('system.cancel')],
        cancelButtonIndex: values.length,
      },
      (index) => {
        // The cancel index lies past the end of `values`, so the lookup gives undefined and
        // nothing is reported. An answer that is not a number is ignored as well.
        const choice = typeof index === 'number' && values[index];
        if (choice) report(choice.key);
      },
    );
  });

  // The caller's props come last and can replace the defaults, `onPress` included.
  return (
    <TableItem
      size="large"
      arrow
      onPress={props.disabled ? undefined : open}
      rightComponent={side && valueLine(shown?.label)}
      {...props}
    >
      {children}
      {!side && valueLine(shown?.label, placeholder)}
    </TableItem>
  );
}
TableSelectItem.displayName = 'TableItem.TableSelectItem';

interface RemovableRowProps extends TableItemProps {
  placeholder?: string;
  placeholderType?: TableTextType;
  /** A press offers to edit or to remove the value; a text names the second option. */
  removable?: boolean | string;
}

interface TableLocationItemProps
  extends RemovableRowProps, Pick<LocationSelectParams, 'any' | 'types' | 'tip'> {
  value?: MongoLocation | null;
  onChange?: (location: MongoLocation | null) => void;
  /** The title of the sheet that offers to remove it. */
  label?: string;
}

export function TableLocationItem({
  value,
  onChange,
  label,
  placeholder,
  placeholderType = 'placeholder',
  size = 'large',
  removable,
  any,
  types,
  tip,
  children,
  ...props
}: TableLocationItemProps) {
  const report = useStableCallback((location: MongoLocation | null) => onChange?.(location));
  // Shared by the clear button in the row and the remove option of the sheet.
  const onRemove = () => report(null);
  // `types` is added only when it is set, so the picker is not handed an explicit undefined.
  const onEdit = useOpener(() =>
    LocationSelect.show({
      onChange: report,
      initialLocation: value,
      any,
      tip,
      ...(types && { types }),
    }),
  );
  // Falsy unless there is both a value and `removable`; a press then goes straight to the picker.
  const offerBoth =
    removable && value && (() => askToEditOrRemove({ title: label, removable, onEdit, onRemove }));
  // The first part is the main line, the second goes below it. Without a value both are undefined
  // and the placeholder takes their place.
  const [name, rest] = value ? new Location(value).getLabelString() : [];

  return (
    <TableItem
      size={value ? 'large' : size}
      arrow
      onPress={offerBoth || onEdit}
      rightComponent={
        value && (
          <CircleIcon
            source="close18"
            size="medium"
            aria-label={__('system.clear')}
            onPress={onRemove}
          />
        )
      }
      {...props}
    >
      {children}
      {!!name && <TableItemText type={children ? 'secondary' : 'primary'}>{name}</TableItemText>}
      {valueLine(rest)}
      {!value && !!placeholder && (
        <TableItemText type={placeholderType}>{placeholder}</TableItemText>
      )}
    </TableItem>
  );
}
TableLocationItem.displayName = 'TableItem.TableLocationItem';

interface TableLongTextInputItemProps
  extends
    RemovableRowProps,
    Pick<LongTextInputFormParams, 'closeOnSave' | 'rich' | 'simple' | 'allowEmpty'> {
  /**
   * An empty string counts as no value: the row shows a placeholder and offers no removal.
   */
  value?: string | null;
  /** Gets null when the text is removed. */
  onSave: (text: string | null) => unknown;
  /**
   * Also the title of the sheet that asks whether to edit or remove.
   */
  formTitle?: string;
  formSubtitle?: string;
  formPlaceholder?: string;
  textSize?: TableItemTextProps['size'];
}

/** The first line of a text that is written in the full-screen editor. */
export function TableLongTextInputItem({
  value,
  onSave,
  formTitle: title,
  formSubtitle: subtitle,
  formPlaceholder,
  placeholder,
  placeholderType = 'placeholder',
  textSize,
  closeOnSave,
  rich,
  simple,
  allowEmpty,
  removable,
  children,
  ...props
}: TableLongTextInputItemProps) {
  // Used for saving and for removal, where it gets null instead of a text.
  const save = useStableCallback(onSave);
  const onEdit = () =>
    LongTextInputForm.show({
      ...{ title, subtitle, closeOnSave, rich, simple, allowEmpty },
      initialValue: value ?? '',
      placeholder: formPlaceholder,
      onSave: save,
    });
  const onRemove = () => void save(null);
  // With nothing to remove, a press opens the editor at once.
  const offerBoth =
    removable && value && (() => askToEditOrRemove({ title, removable, onEdit, onRemove }));

  // The row's own placeholder goes before that of the form, and a general text stands in when
  // neither is set.
  return (
    <TableItem arrow onPress={offerBoth || onEdit} {...props}>
      {children}
      <TableItemText type={value ? 'secondary' : placeholderType} size={textSize} numberOfLines={1}>
        {value
          ? textPreview(value)
          : placeholder || formPlaceholder || __('form.placeholder.write_here')}
      </TableItemText>
    </TableItem>
  );
}
TableLongTextInputItem.displayName = 'TableItem.TableLongTextInputItem';
