/*
 * Draws a list row for a group: a round cover or a placeholder at the left, then the title, then
 * up to two lines telling what the user may do. Everything else about the row, presses included,
 * is passed on to `ListItem`.
 */
import { StyleSheet, View } from 'react-native';
import { __ } from '@/i18n';
import { ImageWithPreloader } from '@/Interface/Image';
import { Typography } from '@/Interface/Typography';
import { CardPlaceholderImage } from './CardPlaceholderImage';
import { ListItem, type ListItemProps } from './ListItem';

export interface ListGroupItemProps extends Omit<ListItemProps, 'children'> {
  title?: string;
  coverImage?: { secure_url?: string | null } | null;
  canContribute?: boolean;
  canRequest?: boolean;
  /** Only dims the row: leave `onPress` out to keep it from reacting. */
  disabled?: boolean;
}

/** A group's row, with a line for each thing that one may do in it. */
export function ListGroupItem({
  title = '',
  coverImage,
  canContribute,
  canRequest,
  disabled,
  ...props
}: ListGroupItemProps) {
  // A missing image, a null address and an empty one all lead to the placeholder.
  const uri = coverImage?.secure_url;
  // Without an address or a title the disc stays empty but keeps its 40 points, so titles still
  // line up. The `!!` keeps an empty title from being rendered as a bare string inside a `View`.
  const picture = (
    <View style={[styles.disc, disabled && styles.dimmed]}>
      {uri ? (
        <ImageWithPreloader source={{ uri }} style={styles.disc} />
      ) : (
        !!title && <CardPlaceholderImage title={title} width={40} height={40} />
      )}
    </View>
  );
  // The emoji is hidden from screen readers, as the text beside it says the same.
  const permission = (emoji: string, text: string) => (
    <View style={styles.permission}>
      <Typography variant="Description" aria-hidden>
        {emoji}
      </Typography>
      <Typography
        variant="Small"
        color={disabled ? 'Placeholder' : 'SecondaryGrey'}
        style={styles.text}
      >
        {text}
      </Typography>
    </View>
  );

  // `disabled` was taken out of `props`, so `ListItem` does not learn of it.
  return (
    <ListItem leftComponent={picture} {...props}>
      <Typography variant="Labels">{title}</Typography>
      {canContribute && permission('👋', __('system.can_contribute'))}
      {canRequest && permission('📝', __('system.can_request'))}
    </ListItem>
  );
}

const styles = StyleSheet.create({
  disc: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  dimmed: { opacity: 0.45 },
  permission: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
});
