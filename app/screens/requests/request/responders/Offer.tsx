/*
 * Draws one responder's row with the time they registered, and the actions that belong to offers.
 * Offer does not draw its children as they come: it reads the person out of the nested authors,
 * places the duration under the name and gathers the actions into a menu. OfferAction chooses its
 * look from its own attributes, since the same element type is used both in that menu and above
 * the list.
 */
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { type ComposedProps, elementsOf, useModalAction } from '@/Interface/Composed';
import { ContextMenu, type ContextMenuEntryProps, ContextMenuItem } from '@/Interface/ContextMenu';
import { Icons } from '@/Interface/Icons';
import { ListUserItem } from '@/Interface/ListItem';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';

import { ActionIcon } from '../tree';
import { formatDuration } from './formatDuration';

interface OfferProps extends ComposedProps {
  first?: boolean;
  last?: boolean;
}

/** One responder. The row leads to the conversation, for those who take part in it. */
export function Offer(props: OfferProps) {
  const { href, first, last, children } = props;
  // Prepared for every row, but handed to it only when there is an href; other rows cannot be
  // pressed.
  const { action } = useModalAction(props);
  const [authors] = elementsOf(children, 'authors');
  const [person] = elementsOf(authors?.props.children, 'user');
  // An offer without authors or a user still gets a row, with an empty id and name and no picture.
  const { userId = '', name = '', avatar } = person?.props ?? {};
  // Their number decides the right side of the row: one or more give the dots menu, none gives an
  // arrow, and that only if the row leads somewhere.
  const actions = elementsOf(children, 'action');

  return (
    <ListUserItem
      variant="Table"
      first={first}
      last={last}
      user={{
        _id: String(userId),
        name: String(name),
        avatar: avatar ? { secure_url: String(avatar) } : undefined,
      }}
      onPress={href ? action : undefined}
      rightComponent={
        !!href && actions.length === 0 && <Icons.Arrow direction="Right" color="ActionBlue" />
      }
      control={
        actions.length > 0 && (
          <ContextMenu trigger={<Icons.Dots color="ActionBlue" />}>{actions}</ContextMenu>
        )
      }
    >
      {elementsOf(children, 'duration')}
    </ListUserItem>
  );
}

/** The hours that somebody has registered. */
export function OfferDuration({ seconds }: { seconds?: unknown }) {
  // The value comes from the tree untyped, so anything but a number draws nothing.
  if (typeof seconds !== 'number') return null;
  return (
    <Typography variant="Description" color="SecondaryGrey">
      {`${__('system.it_took')} `}
      <Typography variant="DescriptionBold" color="SecondaryGrey">
        {formatDuration(seconds)}
      </Typography>
    </Typography>
  );
}

interface OfferActionProps extends ComposedProps, ContextMenuEntryProps {
  icon?: string;
  mode?: string;
  type?: string;
}

/** An entry of an offer's menu, or a button above the offers. */
export function OfferAction({ onPress: closeMenu, isLast, onClose, ...element }: OfferActionProps) {
  const { icon, mode, type, children } = element;
  const { action } = useModalAction(element);

  // The duration action is the one drawn as a menu entry. It runs the handler it was given before
  // its own action, and is marked as last whatever the menu passed.
  if (icon === 'duration') {
    function press() {
      closeMenu?.();
      action();
    }
    return (
      <ContextMenuItem isLast icon={<Icons.Timer />} onPress={press}>
        {children}
      </ContextMenuItem>
    );
  }
  if (type === 'link') {
    return (
      <TouchablePush onPress={action} style={styles.link}>
        <Typography variant="Small" color="SecondaryGrey">
          {children}
        </Typography>
      </TouchablePush>
    );
  }
  // Whatever is neither a duration nor a link becomes a full button, with 'reversedLight' giving
  // the quieter variant.
  return (
    <Button
      variant={mode === 'reversedLight' ? 'Quaternary' : 'Primary'}
      leftComponent={icon && <ActionIcon name={icon} />}
      onPress={action}
    >
      {children}
    </Button>
  );
}

const styles = StyleSheet.create({ link: { alignItems: 'center', padding: 8, borderRadius: 8 } });
