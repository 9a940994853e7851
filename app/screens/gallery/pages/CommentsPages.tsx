/*
 * Provides two views of the comments feature. The page draws finished comment components from
 * local samples and opens the modal for selected people. The screen mounts the real comments cover
 * on an event of the local server's demo data, where reading and writing depend on being logged
 * in.
 */
import { StyleSheet, View } from 'react-native';

import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import {
  Comment,
  CommentPlaceholder,
  CommentsAddAction,
  CommentsCover,
  type CommentsFooterProps,
} from '@/screens/comments';

import { nothing, Section } from '../kit';
import { people, picture } from '../samples';

const photo = { secure_url: picture, public_id: 'fjord', width: 640, height: 360 };
const samples = [
  { message: 'Count me in. The ferry times are at www.example.com' },
  { message: 'A link led to this one.', highlighted: true },
  { message: 'Just sent.', justAdded: true, canEdit: true },
  { message: 'We walk along the fjord and stop for coffee at the old boathouse. '.repeat(7) },
  { message: '', image: photo },
];
/**
 * Pairs each person with the sample at the same index; people beyond the last sample yield an
 * empty array and drop out. Times step back 40 minutes each: index 0 is 40 minutes old, index 4 is
 * 200. They are computed once, when the module loads.
 */
const comments = people.flatMap((author, index) => {
  const sample = samples[index];
  const createdAt = new Date(Date.now() - (index + 1) * 40 * 60_000);
  const { _id } = author;
  const rights = { canEdit: false, canDelete: false };
  // The sample is spread last so that it can override the defaults, as `canEdit: true` and `image:
  // photo` do. The author's id doubles as the comment's id and later as the React key, so each
  // person can have one comment here.
  return sample
    ? [{ _id, author, createdBy: _id, createdAt, image: null, ...rights, ...sample }]
    : [];
});

export function CommentsPage() {
  // Every second person, starting with index 1, also gets a unit, so the modal receives entries
  // with and without one.
  const selected = people.map((person, index) =>
    index % 2 ? { ...person, fromUnit: { name: 'Choir' } } : person,
  );
  // The two buttons differ only in `onChange`: the first passes a handler along with the people,
  // the second leaves it out.
  return (
    <>
      <Section title="Comments" note="A long press opens a comment’s menu." bleed>
        {comments.map((comment) => (
          <Comment key={comment._id} comment={comment} highlighted={comment.highlighted} />
        ))}
        <CommentPlaceholder />
      </Section>
      <Section title="Selected people" row>
        <Button onPress={() => void Navigate.to('SelectedModal', { selected, onChange: nothing })}>
          To remove from
        </Button>
        <Button onPress={() => void Navigate.to('SelectedModal', { selected })}>To read</Button>
      </Section>
    </>
  );
}

/** "Town walk" of the local server's demo data. */
const DEMO_EVENT = 'e0000000000000020';

/**
 * The element is created below without props, so the count falls back to 0 and `focus` is
 * undefined unless the cover fills them in.
 */
function Footer({ count = 0, focus }: CommentsFooterProps) {
  return (
    <View style={styles.footer}>
      <Typography variant="HeaderS">{__('comments.count', { count })}</Typography>
      <CommentsAddAction onPress={focus} />
    </View>
  );
}

export function EventCommentsScreen() {
  const isLoggedIn = !!useUserId();
  // One flag decides four things together: viewing, commenting, the footer and the intro text.
  // Logged out, the footer is undefined rather than an empty bar.
  return (
    <CommentsCover
      itemType="Events"
      itemId={DEMO_EVENT}
      canViewComments={isLoggedIn}
      canComment={isLoggedIn}
      title="Town walk"
      leftComponent="Back"
      coverImage={{ secure_url: picture }}
      footerComponent={isLoggedIn ? <Footer /> : undefined}
    >
      <View style={styles.intro}>
        <Typography variant="HeaderXL">Town walk</Typography>
        <Typography color="SecondaryGrey">
          {isLoggedIn
            ? 'An event of the demo data, with its real comments. What you write here is stored.'
            : 'Log in as Anna Berg to read and write the comments on this event.'}
        </Typography>
      </View>
    </CommentsCover>
  );
}

EventCommentsScreen.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({
  intro: { gap: 8, padding: 16, paddingTop: 24 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 'auto',
    padding: 16,
  },
});
