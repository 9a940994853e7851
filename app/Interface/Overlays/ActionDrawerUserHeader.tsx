/*
 * Draws the head of a drawer about one person, from props alone and without state of its own. The
 * picture and name come first as one pressable block, then the units, the caller's children and a
 * row of badges. The feature switches in the store decide which proofs of identity count towards
 * the verified badge. The block with the name is exported by itself, because the bottom sheet
 * shows the same heading without units or badges.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useFeatures } from '@/core/store';
import { __ } from '@/i18n';
import { Avatar, type AvatarProps } from '@/Interface/Avatar';
import { Icons, type IconColor, type IconComponent } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

/**
 * Derived from what `Avatar` accepts, less null and undefined, so the heading cannot ask for a
 * person that the picture could not draw.
 */
export type HeadedPerson = NonNullable<AvatarProps['user']>;

export interface ActionDrawerUserHeaderProps extends ViewProps {
  user: HeadedPerson & {
    isInviteToJoin?: boolean;
    /** The units through which the person takes part. */
    teams?: readonly NonNullable<AvatarProps['unit']>[];
    /**
     * Typed as unknown because nothing but its truthiness is read here.
     */
    verifyByIdPorten?: unknown;
    verifyByEntra?: unknown;
    isAdmin?: boolean;
    isOwner?: boolean;
  };
  /**
   * Makes the heading lead somewhere. Without it the arrow beside the name is left out.
   */
  onPress?: () => void;
}

/** Heads a drawer of actions on a person: who it is, through which units, and with what standing. */
export function ActionDrawerUserHeader({
  user,
  onPress,
  children,
  style,
  ...props
}: ActionDrawerUserHeaderProps) {
  const { ID_PORTEN, ENTRA_ID } = useFeatures();
  // A missing list counts as empty. No units draw nothing, one draws its picture and name, and
  // three draw a label with the count 3.
  const { teams = [], isAdmin, isOwner } = user;
  // A proof counts only while its feature is on: with `ENTRA_ID` off, a person who has just
  // `verifyByEntra` gets no badge. The `!!` matters too, since a bare 0 or text left by `&&` would
  // be rendered as a child of a `View`.
  const isVerified = !!((ID_PORTEN && user.verifyByIdPorten) || (ENTRA_ID && user.verifyByEntra));

  return (
    <View {...props} style={[styles.header, style]}>
      <PersonHeading user={user} invited={user.isInviteToJoin} onPress={onPress} />
      {teams.length > 1 && (
        <Label variant="SuccessTint" size="Small">
          {__('groups.general.qualified_by_units', { count: teams.length })}
        </Label>
      )}
      {teams.length === 1 && (
        <View style={styles.unit}>
          <Avatar unit={teams[0]} size={18} />
          <Typography color="SecondaryGrey" style={styles.name} numberOfLines={2}>
            {displayName(teams[0])}
          </Typography>
        </View>
      )}
      {children}
      {(isVerified || isAdmin || isOwner) && (
        <View style={styles.standings}>
          {isVerified && (
            <Standing Icon={Icons.VerifiedFilled} color="Success" title={__('system.verified')} />
          )}
          {isAdmin && (
            <Standing Icon={Icons.UnitAdminFilled} color="SkyMid" title={__('system.admin')} />
          )}
          {isOwner && (
            <Standing
              Icon={Icons.GroupOwnerFilled}
              color="SalmonDarker"
              title={__('system.group_owner')}
            />
          )}
        </View>
      )}
    </View>
  );
}

interface PersonHeadingProps {
  user: HeadedPerson;
  invited?: boolean;
  onPress?: () => void;
}

/**
 * The name may run to three lines and shrinks before the arrow does, so a long name wraps and the
 * arrow stays in sight.
 */
export function PersonHeading({ user, invited, onPress }: PersonHeadingProps) {
  return (
    <TouchablePush scale={0.965} onPress={onPress} style={styles.person}>
      <Avatar user={user} size={48} />
      {invited && (
        <Label variant="WarningTint" size="Medium" style={styles.invited}>
          {__('system.invited')}
        </Label>
      )}
      <View style={styles.nameRow}>
        <Typography variant="HeaderM" style={styles.name} numberOfLines={3}>
          {displayName(user)}
        </Typography>
        {onPress && <Icons.Arrow direction="Right" size={18} />}
      </View>
    </TouchablePush>
  );
}

/**
 * One badge. The row around it is drawn when at least one badge applies, so its top margin takes
 * no room otherwise.
 */
function Standing({
  Icon,
  color,
  title,
}: {
  /**
   * Capitalised because JSX reads a lower-case tag as a built-in element, not as a variable.
   */
  Icon: IconComponent;
  color: IconColor;
  title: string;
}) {
  return (
    <View style={styles.standing}>
      <Icon size={32} color={color} />
      <Typography variant="MiniSemibold" numberOfLines={1}>
        {title}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 8, paddingTop: 8, paddingBottom: 16 },
  person: { alignItems: 'center', alignSelf: 'center', maxWidth: '100%' },
  invited: { marginTop: -6, alignSelf: 'center' },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: 2, marginTop: 4, maxWidth: '100%' },
  name: { flexShrink: 1, textAlign: 'center' },
  unit: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  standings: { flexDirection: 'row', gap: 16, marginTop: 8 },
  standing: { alignItems: 'center', gap: 4 },
});
