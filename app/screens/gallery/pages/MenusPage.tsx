/*
 * Shows two context menus side by side: one for choosing a view and one for actions, with items in
 * several variants. The first menu's trigger displays the view its items set. The second menu
 * writes the name of the pressed action to separate state, which the line under the menus reads.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/Interface/Badge';
import { Button } from '@/Interface/Button';
import {
  ContextMenu,
  ContextMenuItem,
  ContextMenuSection,
  ContextMenuSeparator,
} from '@/Interface/ContextMenu';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { Section } from '../kit';

export function MenusPage() {
  // Has to start as one of the names mapped below, or no item would be marked as current. With
  // 'Cards' chosen, only that item gets aria-current, the Action variant and the checkmark, while
  // 'List' and 'Map' get false as their icon.
  const [view, setView] = useState('List');
  // Starts as a word that completes the sentence "Last chosen: nothing". Stay open writes here
  // too, though its autoclose is off, whereas Share has no handler and leaves the value alone.
  const [action, setAction] = useState('nothing');

  return (
    <Section title="Context menus" note="A menu opens where there is room for it.">
      <View style={styles.row}>
        <ContextMenu
          title="Show as"
          trigger={<Button rightComponent={<Icons.Chevron direction="Down" />}>{view}</Button>}
        >
          {['List', 'Cards', 'Map'].map((name) => (
            <ContextMenuItem
              key={name}
              aria-current={name === view}
              variant={name === view ? 'Action' : 'Default'}
              icon={name === view && <Icons.Checkmark />}
              onPress={() => setView(name)}
            >
              {name}
            </ContextMenuItem>
          ))}
        </ContextMenu>
        <ContextMenu trigger={<Icons.Dots />}>
          <ContextMenuSection>This post</ContextMenuSection>
          <ContextMenuItem icon={<Icons.Pencil />} onPress={() => setAction('Edit')}>
            Edit
          </ContextMenuItem>
          <ContextMenuItem
            leftComponent={<Icons.Mail />}
            rightComponent={<Badge value={3} borderColor="transparent" />}
            onPress={() => setAction('Requests')}
          >
            Requests
          </ContextMenuItem>
          <ContextMenuItem processing autoclose={false} onPress={() => setAction('Stay open')}>
            Stay open
          </ContextMenuItem>
          <ContextMenuItem disabled icon={<Icons.Share />}>
            Share
          </ContextMenuItem>
          <ContextMenuSeparator />
          <ContextMenuItem
            variant="Error"
            icon={<Icons.Trash />}
            onPress={() => setAction('Delete')}
          >
            Delete
          </ContextMenuItem>
        </ContextMenu>
      </View>
      <Typography variant="Description" color="SecondaryGrey">
        {`Last chosen: ${action}`}
      </Typography>
    </Section>
  );
}

/**
 * Pushes the two triggers to opposite edges, so the menus open from both sides of the page.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
