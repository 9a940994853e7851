/*
 * Draws the heading above a section of groups: an icon, the title, and an action to show all when
 * the caller gives one. `GroupSections` uses it for its sections.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

interface GroupsSectionTitleProps {
  title: string;
  icon: 'Star' | 'UnitAdmin' | 'Ribbon' | 'Clock' | 'Tuvo';
  /**
   * `GroupSections` leaves this out when the section already holds the whole list.
   */
  showAll?: () => void;
}

export function GroupsSectionTitle({ title, icon, showAll }: GroupsSectionTitleProps) {
  const { main } = useTheme();
  const Icon = Icons[icon];
  // Several sections can offer the same words at once, so the aria-label adds the title to tell
  // them apart for screen readers.
  return (
    <View style={[styles.row, { backgroundColor: main.backgroundColor }]}>
      <Icon size={20} />
      <Typography
        role="heading"
        aria-level={2}
        variant="Labels"
        numberOfLines={1}
        style={styles.title}
      >
        {title}
      </Typography>
      {showAll && (
        <StackHeaderAction bold aria-label={`${__('system.show_all')}: ${title}`} onPress={showAll}>
          {__('system.show_all')}
        </StackHeaderAction>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  title: { flex: 1 },
});
