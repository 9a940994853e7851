/*
 * Turns a user record into a `ListItem`: the name, roles and verification become both visible
 * marks and one spoken label. The user's id and the feature switches come from the store, and
 * everything else from the props. What is not used here passes through to `ListItem`, after the
 * defaults, so a caller can replace any of them.
 */
import { StyleSheet, View } from 'react-native';
import { useFeatures, useUserId } from '@/core/store';
import { __ } from '@/i18n';
import { Avatar, type AvatarRecord } from '@/Interface/Avatar';
import { Icons } from '@/Interface/Icons';
import { TextOrContent, Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';
import { ListItem, type ListItemProps } from './ListItem';

export interface ListUser extends AvatarRecord {
  _id?: string;
  /** Stands in for a missing name. */
  phone?: { number?: string | null } | null;
  verifyByIdPorten?: unknown;
  verifyByEntra?: unknown;
}

export interface ListUserItemProps extends ListItemProps {
  user?: ListUser | null;
  unitAdmin?: boolean;
  groupOwner?: boolean;
  /** Only greys the row: leave `onPress` out to keep it from reacting. */
  disabled?: boolean;
  /**
   * The row draws a line above unless `first` and below unless `last`, so a row standing alone
   * needs both to have none.
   */
  first?: boolean;
  last?: boolean;
  /** Spoken after the name and the roles. */
  extendAccessibilityLabel?: string;
}

/** A person's row: picture, name and marks, with `children` as a second line. */
export function ListUserItem({
  user,
  unitAdmin,
  groupOwner,
  disabled,
  first,
  last,
  extendAccessibilityLabel,
  children,
  ...props
}: ListUserItemProps) {
  const ownId = useUserId();
  const features = useFeatures();

  const name = displayName(user);
  // The `_id` is tested first, so that a record without one is not taken for the user when the
  // store has no id either.
  const you = user?._id && user._id === ownId ? ` (${__('system.you')})` : '';
  // Each proof counts only while its own feature is on.
  const isVerified =
    (features.ID_PORTEN && !!user?.verifyByIdPorten) ||
    (features.ENTRA_ID && !!user?.verifyByEntra);
  const color = disabled ? 'SecondaryGrey' : 'AlmostBlack';
  // Absent parts are falsy and are filtered out before joining: a group owner with no other role
  // gives "Bilal Khan, Group owner".
  const spoken = [
    name + you,
    unitAdmin && __('system.unit_admin'),
    groupOwner && __('system.group_owner'),
    extendAccessibilityLabel,
  ];

  // `disabled` was taken out of `props` and so never reaches `ListItem`. The spread comes last:
  // even an explicit `rightComponent={undefined}` removes the arrow.
  return (
    <ListItem
      leftComponent={<Avatar user={user} size={40} />}
      rightComponent={props.onPress && <Icons.Arrow color="ActionBlue" size={20} />}
      border={{ top: !first, bottom: !last }}
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      {...props}
    >
      {user && (
        <View style={styles.name}>
          <Typography variant="Labels" color={color} style={styles.words}>
            {name}
            {!!you && (
              <Typography variant="Labels" color="Placeholder">
                {you}
              </Typography>
            )}
          </Typography>
          {isVerified && (
            <Icons.VerifiedFilled size={20} color="Success" aria-label={__('system.verified')} />
          )}
          {unitAdmin && (
            <Icons.UnitAdminFilled size={20} color="SkyMid" aria-label={__('system.unit_admin')} />
          )}
          {groupOwner && (
            <Icons.GroupOwnerFilled
              size={20}
              color="SalmonDarker"
              aria-label={__('system.group_owner')}
            />
          )}
        </View>
      )}
      <TextOrContent variant="Description" color="SecondaryGrey">
        {children}
      </TextOrContent>
    </ListItem>
  );
}

/**
 * The name may shrink below its text's width, which leaves room for the marks beside it.
 */
const styles = StyleSheet.create({
  name: { flexDirection: 'row', alignItems: 'center' },
  words: { flexShrink: 1, minWidth: 0, marginRight: 4 },
});
