import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';

/** The small "Comment" beside an item's content. Give it the section's `focus` as `onPress`. */
export function CommentsAddAction({ children, style, ...props }: TouchablePushProps) {
  return (
    <TouchablePush hitSlop={10} {...props} style={[styles.row, style]}>
      <Icons.Comment size={20} />
      <Typography variant="Small">{children ?? __('comments.add_comment')}</Typography>
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
