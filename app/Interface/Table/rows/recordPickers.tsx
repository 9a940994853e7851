/*
 * Draws the table rows in which a user chooses units or organisations from a sheet. A row matches
 * the ids in its value against the records it offers, shows the matches and hands them to
 * useChoiceSheet as the marked ones; a choice comes back through report, which fits it to the
 * single or multiple form of onChange. The rows hold no selection of their own, so the caller must
 * pass the reported ids back as the value. Units come from the caller or the user store, while
 * organisations are fetched first and their picker is mounted only once there are some.
 */
import type { Organisation, ShortUnit } from '@protocol';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMethod } from '@/api';
import { useUser } from '@/core/store';
import { useMount } from '@/hooks';
import { __, compareNames } from '@/i18n';
import { Avatar, type AvatarRecord } from '@/Interface/Avatar';
import { FormItemLink, type FormItemLinkProps } from '@/Interface/Form';
import { CircleIcon, FaceRowLegacyFacePile, type LegacyIconName } from '@/Interface/Legacy';
import { ActivitySpinner } from '@/Interface/Loading';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { TableItem, type TableItemProps } from '../TableItem';
import { TableItemText, type TableItemTextProps } from '../TableItemText';
import { useChoiceSheet, type ChoiceSheetSettings } from './sheets';

interface PickerProps extends TableItemProps, ChoiceSheetSettings {
  value?: string | readonly string[] | null;
  /** Where the children stand beside the value. */
  childrenPosition?: 'above' | 'below';
  /** The look of the chosen name. */
  valueLabelParams?: TableItemTextProps;
}

type Reporting =
  | { multiple: true; onChange?: (ids: string[]) => void }
  | { multiple?: false; onChange?: (id: string) => void };

/**
 * A multiple row gets the list as it is, even when empty. A single row gets the first id, and an
 * empty list is dropped, so its onChange is not called with undefined.
 */
function report(to: Reporting, ids: string[]) {
  if (to.multiple) to.onChange?.(ids);
  else if (ids[0]) to.onChange?.(ids[0]);
}

/**
 * Sorts a copy, because sort works in place and would reorder the array it was given.
 */
const sortedByName = <Item extends { name: string }>(items: readonly Item[]) =>
  [...items].sort((a, b) => compareNames(a.name, b.name));

/** The items that a value names, in the value's order. */
const namedBy = <Item extends { _id: string }>(
  value: PickerProps['value'],
  items: readonly Item[],
) => [value ?? []].flat().flatMap((id) => items.filter(({ _id }) => _id === id));

const idsOf = (items: readonly { _id: string }[]) => items.map(({ _id }) => _id);

function Faces({ of, children }: { of: AvatarRecord[]; children: ReactNode }) {
  const { background } = useTheme().tableView.tableItemRounded;
  return (
    <View style={styles.faces}>
      <FaceRowLegacyFacePile teams={of} size={30} backgroundColor={background} />
      {children}
    </View>
  );
}

/** One of a caller's own choices may have an older icon for a picture. */
interface UnitChoice {
  _id: string;
  name: string;
  avatar?: AvatarRecord['avatar'] | LegacyIconName;
  disabled?: boolean;
}

type TableSelectTeamItemProps = PickerProps &
  Reporting & {
    /** Offered as they are, in place of the user's own units. */
    teams?: readonly UnitChoice[];
    /** Chooses among the user's own units. */
    filter?: (unit: ShortUnit) => unknown;
    /** Draws it as a link row of a form, with these properties. */
    modern?: FormItemLinkProps;
  };

/**
 * An icon name is no avatar, so such a unit keeps only its name when it is drawn among faces.
 */
const recordOf = ({ name, avatar }: UnitChoice): AvatarRecord =>
  typeof avatar === 'string' ? { name } : { name, avatar };

/**
 * The type of the avatar picks the drawing: a string is an icon name for CircleIcon, and anything
 * else, undefined included, goes to Avatar.
 */
function unitPicture(unit: UnitChoice, place: 'row' | 'sheet') {
  const isOnRow = place === 'row';
  if (typeof unit.avatar !== 'string') {
    return <Avatar unit={recordOf(unit)} size={isOnRow ? 40 : 30} />;
  }
  return (
    <CircleIcon
      source={unit.avatar}
      size={isOnRow ? 'large' : 'medium'}
      type={isOnRow ? 'uidark' : 'primary'}
      style={styles.flush}
    />
  );
}

/** One or several units from a sheet. */
export function TableSelectTeamItem(props: TableSelectTeamItemProps) {
  // Boolean as the default filter lets every unit through, since objects are truthy.
  const { filter = Boolean, multiple, modern, error, children, childrenPosition } = props;
  const own = useUser()?.teams ?? [];
  // A caller's teams keep their order and skip the filter; only the user's own units are filtered
  // and sorted.
  const units: readonly UnitChoice[] = props.teams ?? sortedByName(own.filter(filter));
  // With units a, b and c, a value of ['c', 'x', 'a'] gives c and a. The unknown id is not marked
  // in the sheet either, so the next choice in a multiple row reports a list without it.
  const chosen = namedBy(props.value, units);
  // The spread comes first, so that the choices, marks and onSelect worked out here win over props
  // of the same names.
  const open = useChoiceSheet({
    ...props,
    choices: units.map((unit) => ({ ...unit, picture: unitPicture(unit, 'sheet') })),
    selected: idsOf(chosen),
    onSelect: (ids) => report(props, ids),
  });

  // Fits words to the row they stand in: Typography in a modern row, where look has no effect, and
  // TableItemText elsewhere. An error changes the colour of the placeholder only, not of a chosen
  // name.
  const text = (words?: string, isPlaceholder = false, look?: TableItemTextProps) => {
    const [color, type] = error
      ? (['Error', 'destructive'] as const)
      : (['Placeholder', 'placeholder'] as const);
    return modern ? (
      <Typography color={isPlaceholder ? color : undefined}>{words}</Typography>
    ) : (
      <TableItemText type={isPlaceholder ? type : 'regular'} {...look}>
        {words}
      </TableItemText>
    );
  };

  const [unit] = chosen;
  let shown = text(props.placeholder, true);
  // A multiple row shows faces and a count from the first choice on, so one chosen unit reads as a
  // count of 1 and not by its name.
  if (unit && multiple) {
    const count = text(__('system.groups_selected', { count: chosen.length }));
    shown = <Faces of={chosen.map(recordOf)}>{count}</Faces>;
  } else if (unit) shown = text(unit.name, false, props.valueLabelParams);

  const leftComponent = unit && !multiple ? unitPicture(unit, 'row') : undefined;
  const [above, below] = childrenPosition === 'below' ? [shown, children] : [children, shown];
  // The order of the spreads matters: modern can replace leftComponent but not onPress, whereas in
  // the plain row the caller's props can replace both.
  return modern ? (
    <FormItemLink leftComponent={leftComponent} {...modern} onPress={open}>
      {above}
      {below}
    </FormItemLink>
  ) : (
    <TableItem size="large" arrow onPress={open} leftComponent={leftComponent} {...props}>
      {above}
      {below}
    </TableItem>
  );
}
TableSelectTeamItem.displayName = 'TableItem.TableSelectTeamItem';

/**
 * Without confirmable, choices are reported as they are made.
 */
type OrganizationProps = Omit<PickerProps, 'confirmable'> &
  Reporting & { filter?: (organization: Organisation) => unknown };

/** One or several of the user's organisations. Without a value among them, it reports the first. */
export function TableSelectOrganizationItem(props: OrganizationProps) {
  const { placeholder, filter = Boolean, first, last, rounded, style } = props;
  const { result, err, loading, fetch } = useMethod('v2:accounts.list', {});
  const organizations = sortedByName(result?.items?.filter(filter) ?? []);
  // The picker is a component of its own so that its mount, and the report it makes then, waits
  // until there are organisations to choose from.
  if (organizations.length > 0) {
    return <OrganizationPicker {...props} organizations={organizations} />;
  }

  // The rows for loading, failure and an empty list take only these layout props, so the caller's
  // onPress and children play no part in them.
  const row = { size: 'large', first, last, rounded, style } as const;
  const caption = <TableItemText type="primary">{placeholder}</TableItemText>;
  // While a retry is loading this is skipped, and the disabled row below takes its place.
  if (err && !loading) {
    const retry = <TableItemText type="action">{__('system.try_again')}</TableItemText>;
    return (
      <TableItem {...row} rightComponent={retry} onPress={() => void fetch()}>
        {caption}
        <TableItemText type="destructive">{__('errors.unable_to_load')}</TableItemText>
      </TableItem>
    );
  }
  // No result yet means a spinner; a result that is empty, or that the filter has emptied, means
  // that there is no organisation.
  return (
    <TableItem {...row} disabled leftComponent={!result && <ActivitySpinner />}>
      {caption}
      {__(result ? 'system.no_organization' : 'system.retrieving')}
    </TableItem>
  );
}
TableSelectOrganizationItem.displayName = 'TableItem.TableSelectOrganizationItem';

function OrganizationPicker(props: OrganizationProps & { organizations: Organisation[] }) {
  const { organizations, multiple, placeholder, children, childrenPosition } = props;
  const chosen = namedBy(props.value, organizations);
  // Reports once on mount, even if the value is already valid. With organisations a and b, a
  // single value of 'x' reports 'a', the first by name, and a multiple value of ['b', 'x'] reports
  // ['b'].
  useMount(() => report(props, idsOf(chosen.length > 0 ? chosen : organizations.slice(0, 1))));

  const open = useChoiceSheet({
    ...props,
    choices: organizations.map((account) => ({
      ...account,
      picture: <Avatar account={account} />,
    })),
    selected: idsOf(chosen),
    onSelect: (ids) => report(props, ids),
  });

  const [account] = chosen;
  const isOne = account && !multiple;
  // The caption stays above a single chosen name, unlike in the unit row; only the faces and count
  // of a multiple choice replace it.
  const shown =
    account && multiple ? (
      <Faces of={chosen}>
        <TableItemText>{__('system.groups_selected', { count: chosen.length })}</TableItemText>
      </Faces>
    ) : (
      <>
        <TableItemText type="primary">{placeholder}</TableItemText>
        {isOne && (
          <TableItemText type="secondary" {...props.valueLabelParams}>
            {account.name}
          </TableItemText>
        )}
      </>
    );

  return (
    <TableItem
      size="large"
      onPress={open}
      leftComponent={isOne && <Avatar account={account} size={40} />}
      {...props}
    >
      {childrenPosition === 'below' ? shown : children}
      {childrenPosition === 'below' ? children : shown}
    </TableItem>
  );
}

const styles = StyleSheet.create({
  faces: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  flush: { margin: 0 },
});
