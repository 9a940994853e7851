/*
 * Shows the changes of a request as a timeline in a drawer, and the person behind a change in a
 * second one. The two take turns: the open drawer is closed first, and the callback of
 * Drawer.close then opens the other or navigates. The changes travel along to the second drawer,
 * because it has to build the first one anew on cancel.
 */
import type { Person, RequestRecord } from '@protocol';
import dayjs from 'dayjs';
import { View } from 'react-native';

import { __, serverMarkup } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import {
  ActionDrawer,
  ActionDrawerOption,
  ActionDrawerUserHeader,
  Drawer,
} from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { type TagLook, Typography, TypographyMarkup } from '@/Interface/Typography';
import { dispatchNavigate, Navigate } from '@/navigation';
import { displayName } from '@/utils';

type Changes = Pick<RequestRecord, 'changes'>;

/** The drawer that tells who changed what, as a timeline. */
export function RequestChanges({ changes }: Changes) {
  const styles = useStyles(themed);
  // Pressing a row leads to the person who made the change, whereas a link inside its text closes
  // the drawer and follows the href.
  const showPerson = (user: Person) =>
    Drawer.close(() => Drawer.open(<ChangeAuthor user={user} changes={changes} />));

  return (
    <ActionDrawer
      title={__('system.changes_backlog')}
      titleVariant="Small"
      snapPoints={['50%', '90%']}
    >
      {changes.map(({ text, date, user }, index) => (
        <TouchablePush
          key={index}
          scale={0.98}
          onPress={() => showPerson(user)}
          style={styles.change}
        >
          <View
            style={[
              styles.line,
              index === 0 && styles.first,
              index === changes.length - 1 && styles.last,
            ]}
          />
          <View style={styles.dot} />
          <TypographyMarkup
            tags={look}
            onLinkPress={(href) => Drawer.close(() => dispatchNavigate(href))}
          >
            {serverMarkup(text)}
          </TypographyMarkup>
          <Typography variant="Mini" color="SecondaryGrey">
            {dayjs(date).format('LLL')}
          </Typography>
        </TouchablePush>
      ))}
    </ActionDrawer>
  );
}

/** Who made a change, and the ways to them. Cancel leads back to the changes. */
function ChangeAuthor({ user, changes }: Changes & { user: Person }) {
  // Used by both the header and the first option. The void drops the result of Navigate.to, so the
  // callback returns nothing.
  const openProfile = () => Drawer.close(() => void Navigate.to('Member', { _id: user._id }));
  // Opens the chat screen as a new chat, with this person as the one participant passed along.
  const writeMessage = () =>
    Drawer.close(() => void Navigate.to('Chat', { newChat: true, participants: [user] }));
  // Opens a new RequestChanges with the same changes rather than returning to the earlier element.
  const goBack = () => Drawer.close(() => Drawer.open(<RequestChanges changes={changes} />));

  return (
    <ActionDrawer
      aria-label={displayName(user)}
      skipCancel
      footerAction={
        <Button size="Large" variant="Cancel" onPress={goBack}>
          {__('system.cancel')}
        </Button>
      }
    >
      <ActionDrawerUserHeader user={user} onPress={openProfile} />
      <ActionDrawerOption leftComponent={<Icons.User />} onPress={openProfile}>
        {__('system.view_profile')}
      </ActionDrawerOption>
      <ActionDrawerOption leftComponent={<Icons.Message />} onPress={writeMessage}>
        {__('system.send_message')}
      </ActionDrawerOption>
    </ActionDrawer>
  );
}

/**
 * Looks for the tags in the server's text, where a marks the links that reach onLinkPress.
 */
const look: Record<string, TagLook> = {
  main: { variant: 'Description' },
  a: { variant: 'DescriptionSemibold', color: 'ActionBlue' },
  b: { variant: 'DescriptionSemibold' },
};

/**
 * A row's line reaches 10 beyond both of its edges. The first and last styles pull the outer end
 * back to 0, and must come after line in the style array because later entries win. With a single
 * change both apply, and the line stays within the row. Line and dot share a centre: 4 plus half
 * of 4 and half of 12 both give 6. The left padding of 28 keeps the text clear of them.
 */
const themed = createStyles(({ theme }) => ({
  change: { gap: 4, paddingLeft: 28, paddingVertical: 6, borderRadius: 8 },
  // Beyond the row, so that neighbouring lines join.
  line: {
    position: 'absolute',
    top: -10,
    bottom: -10,
    left: 4,
    width: 4,
    borderRadius: 2,
    backgroundColor: theme.main.lightBorderColor,
  },
  first: { top: 0 },
  last: { bottom: 0 },
  dot: {
    position: 'absolute',
    top: 12,
    left: 0,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: theme.main.lightBorderColor,
  },
}));
