/*
 * Draws a row with the number of comments and an action that calls the focus handler it is given.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Typography } from '@/Interface/Typography';
import { CommentsAddAction, type CommentsFooterProps } from '@/screens/comments';

/** Stands over the comments, once there are some. */
export function EventComments({
  canComment,
  count = 0,
  focus,
}: CommentsFooterProps & { canComment: boolean }) {
  // A missing count is taken as 0, so the row stays away until a number above zero arrives. Those
  // who can't comment don't see it at all.
  if (!canComment || count === 0) return null;
  return (
    <View style={styles.row}>
      <Typography variant="Labels">{__('comments.count', { count })}</Typography>
      <CommentsAddAction onPress={focus} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
});
