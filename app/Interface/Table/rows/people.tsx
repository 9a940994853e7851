/*
 * Rows for people and groups: a user, contacts from the device, one member of a group, and a group
 * with its permissions. The contacts row draws those already chosen as user rows, and a press on
 * any of them opens the same picker again. The two rows that choose people keep no choice
 * themselves; they pass the current one to the picker and report the new one to the caller.
 */
import type { Person } from '@protocol';
import { StyleSheet, View } from 'react-native';
import { useUserId } from '@/core/store';
import { useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { international } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ImageWithPreloader } from '@/Interface/Image';
import { CircleIcon, Icon, type LegacyIconName } from '@/Interface/Legacy';
import { CardPlaceholderImage, ListUserItem, type ListUserItemProps } from '@/Interface/ListItem';
import { ContactsSelect, UserSelect, type ChosenContact } from '@/Interface/Pickers';
import { TextOrContent, Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';
import { TableItem, type TableItemProps } from '../TableItem';
import { asRowText, TableItemText } from '../TableItemText';

/**
 * Taken from the list item's own props, so that the two stay in step.
 */
type User = NonNullable<ListUserItemProps['user']>;

interface TableUserItemProps extends TableItemProps {
  /** "ADD_NEW" draws the row that adds more people. */
  user?: (User & { phoneNumber?: string; phone?: { number?: string } | null }) | 'ADD_NEW';
  /**
   * Adds the number as a line of its own, if the user has one.
   */
  withPhoneNumber?: boolean;
}

export function TableUserItem({ user, withPhoneNumber, children, ...props }: TableUserItemProps) {
  // Has to stay above the early return: hooks must run in the same order at every render, and
  // `user` may change between "ADD_NEW" and a person.
  const ownId = useUserId();

  if (user === 'ADD_NEW') {
    const plus = <CircleIcon source="plus24" style={styles.flush} />;
    return (
      <TableItem size="large" leftComponent={plus} {...props}>
        {children ?? <TableItemText type="primary">{__('system.add_more')}</TableItemText>}
      </TableItem>
    );
  }

  // A person is drawn by `ListUserItem`, which gets just the row props picked here; one that
  // should also work for people has to be added to this list.
  const { first, last, onPress, style, role, rightComponent } = props;
  // The direct number goes first, then the nested one; an empty string counts as missing.
  const number = withPhoneNumber && (user?.phoneNumber || user?.phone?.number);
  // Without the check of `ownId`, a missing own id would equal the missing `_id` of a user and
  // mark that user as oneself.
  const isOwn = !!ownId && user?._id === ownId;
  // `??` puts the arrow on one's own row only if the caller gave null or nothing; a
  // `rightComponent` of false keeps that side empty.
  return (
    <ListUserItem
      variant="Table"
      {...{ user, first, last, onPress, style }}
      {...(role && { role, 'aria-checked': props['aria-checked'] })}
      rightComponent={rightComponent ?? (isOwn && <Icons.Arrow color="ActionBlue" size={20} />)}
    >
      {!!number && (
        <Typography variant="Description" color="SecondaryGrey">
          {international(number)}
        </Typography>
      )}
      <TextOrContent variant="Description">{children}</TextOrContent>
    </ListUserItem>
  );
}
TableUserItem.displayName = 'TableItem.TableUserItem';

interface TableContactsItemProps extends TableItemProps {
  value?: readonly ChosenContact[] | ChosenContact | null;
  /** Gets the whole new choice. */
  onChange?: (contacts: ChosenContact[]) => void;
  /** With 1 the picker closes after a pick. */
  max?: number;
}

/** People from the device's contacts. The children are shown until somebody is chosen. */
export function TableContactsItem({
  value,
  onChange,
  max = -1,
  children,
  ...props
}: TableContactsItemProps) {
  // Brings the three forms of `value` to one array: null gives [], a single contact gives
  // [contact], and a list stays a list. Empty entries are dropped.
  const contacts = [value ?? []].flat().filter(Boolean);
  const report = useStableCallback((chosen: ChosenContact[]) => onChange?.(chosen));
  // The picker starts from the present choice, because it answers with the whole new one and not
  // with a difference.
  const open = () => ContactsSelect.show({ onChange: report, selectedContacts: contacts, max });

  // The contacts stand where one row stood, so its place is shared out. If that row was first and
  // last, then of two contacts the first gets `first` and the second `last`. `onPress` follows the
  // spread, so a press opens the picker whatever the caller passed.
  if (contacts.length > 0) {
    return contacts.map((contact, index) => (
      <TableUserItem
        key={index}
        {...props}
        first={props.first && index === 0}
        last={props.last && index === contacts.length - 1}
        user={contact}
        withPhoneNumber
        onPress={open}
      />
    ));
  }
  // The row for an empty choice. Its size, icon, arrow and press come after the spread and are
  // therefore fixed.
  return (
    <TableItem {...props} size="medium" leftComponent="addMemberOutlined24" arrow onPress={open}>
      <TableItemText type="secondary">{__('system.select_contact')}</TableItemText>
      {asRowText(children, { type: props.type })}
    </TableItem>
  );
}
TableContactsItem.displayName = 'TableItem.SelectContactsItem';

interface TableSelectUserItemProps extends TableItemProps {
  value?: User | null;
  onChange?: (member: Person) => void;
  /**
   * Handed to the picker along with the present user.
   */
  groupId?: string;
  placeholder?: string;
}

/** One member of a group. */
export function TableSelectUserItem({
  value,
  onChange,
  groupId,
  placeholder,
  children,
  ...props
}: TableSelectUserItemProps) {
  const report = useStableCallback((member: Person) => onChange?.(member));
  // The avatar and the arrow can be replaced by the caller, but the size and the press cannot, as
  // they follow the spread. Without a value there is no avatar, and the placeholder text stands in
  // for the name.
  return (
    <TableItem
      arrow
      leftComponent={value && <Avatar user={value} size={40} />}
      {...props}
      size="large"
      onPress={() =>
        UserSelect.show({ groupId, initialUser: value?._id ?? null, onChange: report })
      }
    >
      {children}
      <TableItemText type={value ? 'regular' : 'placeholder'}>
        {value ? displayName(value) : placeholder || __('system.select_user_placeholder')}
      </TableItemText>
    </TableItem>
  );
}
TableSelectUserItem.displayName = 'TableItem.TableSelectUserItem';

/**
 * Children are ruled out because the row builds its content from the title and the permissions.
 */
interface TableGroupItemProps extends Omit<TableItemProps, 'children'> {
  title?: string;
  coverImage?: { secure_url?: string } | null;
  canContribute?: boolean;
  canRequest?: boolean;
}

/** A group, with what somebody may do in it. A table does not count it among its rows. */
export function TableGroupItem({
  title = '',
  coverImage,
  canContribute,
  canRequest,
  disabled,
  ...props
}: TableGroupItemProps) {
  // With no image address the cover is a placeholder made from the title; if the title is empty as
  // well, the circle stays empty.
  const uri = coverImage?.secure_url;
  // Fades the cover and the permission icons. The permission texts use the placeholder type
  // instead.
  const faded = disabled && styles.faded;
  // One line with an icon and a text. The text may shrink, so a long one wraps beside the icon
  // instead of running out of the row.
  const permission = (icon: LegacyIconName, text: string) => (
    <View style={styles.permission}>
      <Icon source={icon} size={18} tint="secondary" style={[styles.permissionIcon, faded]} />
      <TableItemText type={disabled ? 'placeholder' : 'secondary'} style={styles.shrinking}>
        {text}
      </TableItemText>
    </View>
  );
  const picture = (
    <View style={[styles.cover, faded]}>
      {!!uri && <ImageWithPreloader source={{ uri }} style={StyleSheet.absoluteFill} />}
      {!uri && !!title && <CardPlaceholderImage title={title} />}
    </View>
  );

  // The two permissions are independent, so a group can show both lines, one or none.
  return (
    <TableItem size="medium" leftComponent={picture} {...props}>
      <TableItemText type="primary">{title}</TableItemText>
      {canContribute && permission('eye18', __('system.can_contribute'))}
      {canRequest && permission('edit18', __('system.can_request'))}
    </TableItem>
  );
}

/**
 * The radius of 20 is half of the 40 point side, which makes the cover a circle, and `overflow`
 * clips the picture to it.
 */
const styles = StyleSheet.create({
  flush: { margin: 0 },
  cover: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  faded: { opacity: 0.45 },
  permission: { flexDirection: 'row', gap: 4 },
  permissionIcon: { marginTop: 3 },
  shrinking: { flexShrink: 1 },
});
