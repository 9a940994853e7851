/*
 * Works out which rights an invitation brings and draws such rights as rows of icon and label.
 * Building and drawing are separate: the functions here exchange a plain list of entries, so
 * another screen can draw rights that it has gathered by its own rules. The panel around the rows
 * measures its content and folds it when it is too tall.
 */
import type { GroupInviteRecord } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { injectProps, withAlpha } from '@/utils';

/** What an invitation says of the rights that it brings. */
type Offer = Pick<GroupInviteRecord, 'role' | 'canRequest' | 'canContribute' | 'group'> & {
  team?: { _id: string };
};

/**
 * The label is also the React key of its row, so no two entries in one list may share it.
 */
export interface Permission {
  icon: ReactNode;
  label: string;
}

/** What joining by an invitation allows, in the order in which it is told. */
export function permissionsOf({ role, canRequest, canContribute, group, team }: Offer) {
  const isOwner = role === GroupMemberRoles.OWNER;
  // An owner is counted with all collaborating units, anybody else with the unit of the invitation
  // alone. If unit A may not create posts but unit B may, an owner is told of creating posts,
  // while somebody invited through A is not. One unit with the right is enough.
  const units = group.sharedWithGroups.filter(({ teamId }) => isOwner || teamId === team?._id);
  const rows: (Permission | false)[] = [
    isOwner && { icon: <Icons.Settings />, label: __('system.change_group_settings') },
    isOwner && { icon: <Icons.User />, label: __('system.add_collaborating_units') },
    group.featureNoticesEnabled && { icon: <Icons.Post />, label: __('system.see_posts') },
    units.some(({ canCreateNotices }) => canCreateNotices) && {
      icon: <Icons.PostAdd />,
      label: __('system.create_posts'),
    },
    canRequest && { icon: '📝', label: __('system.write_requests') },
    canContribute && { icon: '👋', label: __('system.contribute') },
    group.featureEventsEnabled && { icon: <Icons.Calendar />, label: __('system.attend_events') },
    units.some(({ canCreateEvents }) => canCreateEvents) && {
      icon: <Icons.CalendarAdd />,
      label: __('system.create_events'),
    },
  ];
  // Conditions that do not hold leave false in the list. Taking them out afterwards keeps the
  // order as written above.
  return rows.filter((row) => row !== false);
}

export function PermissionRows({ permissions }: { permissions: readonly Permission[] }) {
  // Emoji come as strings and need a text element around them. Other icons are elements, which get
  // a common size and colour here so that the callers need not set them.
  return permissions.map(({ icon, label }) => (
    <View key={label} style={styles.row}>
      <View style={styles.icon}>
        {typeof icon === 'string' ? (
          <Typography>{icon}</Typography>
        ) : (
          injectProps(icon, { size: 18, color: 'AlmostBlack' })
        )}
      </View>
      <Typography variant="Paragraph" style={styles.label}>
        {label}
      </Typography>
    </View>
  ));
}

interface PermissionsProps {
  permissions: readonly Permission[];
  /** The group or unit that the person would run. */
  runs?: { label: string; picture: ReactNode; name: string };
  title?: string;
  style?: StyleProp<ViewStyle>;
}

const FOLDED_HEIGHT = 112;

/** The permissions in a panel that shows its beginning until "More" is pressed. */
export function Permissions({
  permissions,
  runs,
  title = __('system.get_permissions'),
  style,
}: PermissionsProps) {
  // The fade runs from this colour at zero alpha to the full colour, so the text seems to sink
  // into the panel's own background.
  const ground = useTheme().surface.Default.backgroundColor;
  const [isOpen, setOpen] = useState(false);
  // Starts at 0, so the panel is drawn unfolded until the first layout has reported a height.
  const [height, setHeight] = useState(0);
  // Content of exactly 112 stays whole, and 113 is folded. Once opened, the panel stays open, as
  // nothing sets the state back.
  const isFolded = !isOpen && height > FOLDED_HEIGHT;

  // The height is taken from the inner view and not from the panel. The panel's own height is
  // limited while folded, so measuring it would never show that there is more to read.
  return (
    <Surface style={[styles.panel, isFolded && styles.folded, style]}>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {runs && (
          <View style={styles.runs}>
            <Typography variant="DescriptionBold">{runs.label}</Typography>
            <View style={styles.row}>
              {runs.picture}
              <Typography variant="Description">{runs.name}</Typography>
            </View>
          </View>
        )}
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {title}
        </Typography>
        <PermissionRows permissions={permissions} />
      </View>
      {isFolded && (
        <>
          <LinearGradient colors={[withAlpha(ground, 0), ground]} style={styles.fade} />
          <Button size="Small" variant="Tertiary" onPress={() => setOpen(true)} style={styles.more}>
            {__('system.read_more')}
          </Button>
        </>
      )}
    </Surface>
  );
}

/**
 * Hiding the overflow is what cuts the content at the folded height. The fade and the button are
 * placed absolutely, so they lie over the last visible lines and take no room of their own.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 4 },
  icon: { width: 24, alignItems: 'center' },
  label: { flexShrink: 1 },
  panel: { padding: 16, overflow: 'hidden' },
  folded: { maxHeight: FOLDED_HEIGHT },
  runs: { marginBottom: 16 },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 48 },
  more: { position: 'absolute', right: 8, bottom: 8 },
});
