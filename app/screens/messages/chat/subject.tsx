/*
 * Draws the two headings of a chat from element trees sent by the server: the title with its
 * faces, and the bar for the request it is about. Each has its own table of renderers, which maps
 * an element's type to the component that draws it. The title also reads its tree directly, to
 * find out whether it should link to a profile.
 */
import type { ServerComposition, ThreadRecord } from '@protocol';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import {
  type ComposedProps,
  dispatchAction,
  NullRenderer,
  type Renderers,
  useModalAction,
  useServerComposition,
} from '@/Interface/Composed';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { FacePair } from '../FacePair';
import { NavigateToProfile } from '../NavigateToProfile';

/**
 * Subtitle, action and sheet may be in the same tree but are deliberately drawn as nothing in the
 * title.
 */
const titleRenderers: Renderers = {
  subject: ({ children }: ComposedProps) => <View style={styles.title}>{children}</View>,
  authors: ({ children }: ComposedProps) => (
    <FacePair side={40} single={30}>
      {children}
    </FacePair>
  ),
  title: ({ children }: ComposedProps) => (
    <Typography variant="Small" numberOfLines={1} style={styles.name}>
      {children}
    </Typography>
  ),
  user: Avatar,
  profile: Avatar,
  subtitle: NullRenderer,
  action: NullRenderer,
  sheet: NullRenderer,
};

/** The people and the name of a chat. With one other person it leads to their page. */
export function ChatTitle({ thread }: { thread: ThreadRecord }) {
  const title = useServerComposition(thread.subjectTitle.elements, titleRenderers);
  const [subject] = thread.subjectTitle.elements;
  // The path goes from the first element to its first child and on to that one's children, which
  // are the people. Where a step is missing or is not an element, an empty list takes its place
  // and the title simply has no link.
  const [authors] = (subject?.type === 'element' && subject.elements) || [];
  const people = (authors?.type === 'element' && authors.elements) || [];
  const [only] = people;
  // Two or more people give false here, and so does a single one without a userId; both leave the
  // plain title.
  const userId = people.length === 1 && only?.type === 'element' && only.attributes?.userId;
  if (!userId) return title;
  return (
    <NavigateToProfile
      userId={String(userId)}
      groupId={thread.boardTemplate?._id}
      style={styles.person}
    >
      {title}
    </NavigateToProfile>
  );
}

function SubjectBarRequest({ href, children }: ComposedProps) {
  return (
    <TouchablePush scale={1} role="link" onPress={dispatchAction({ href })} style={styles.bar}>
      <Icons.Wave size={18} />
      {children}
    </TouchablePush>
  );
}

function SubjectBarBody({ children }: ComposedProps) {
  const { main } = useTheme();
  // The fade appends 00 to this colour for full transparency, so it has to be a hex colour of six
  // digits: #dddddd becomes #dddddd00. A named colour or an rgb() value would break the gradient.
  const ground = main.borderColor;
  return (
    <View style={styles.about}>
      <Typography variant="Description" numberOfLines={1} ellipsizeMode="clip" style={styles.text}>
        {children}
      </Typography>
      <LinearGradient
        colors={[`${ground}00`, ground]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.fade}
      />
      <Icons.Chevron direction="Right" size={18} color="SecondaryGrey" />
    </View>
  );
}

const buttons = { positive: 'Success', negative: 'Error' } as const;
/**
 * Narrows the mode to a key of the table above, so that it can be looked up; without a mode the
 * callers use their own default variant.
 */
const isMode = (mode?: string): mode is keyof typeof buttons => !!mode && mode in buttons;

type BarActionProps = ComposedProps & { mode?: string; hide?: boolean };

function SubjectBarAction({ mode, hide, ...props }: BarActionProps) {
  const { action, processingState } = useModalAction(props);
  // With neither a link nor a modal there is nothing to press, so the action is drawn as a label
  // that only tells the state. The hide flag forces the same even where a target exists.
  if (hide || !(props.href || props.modal)) {
    return (
      <Label variant={isMode(mode) ? buttons[mode] : 'Default'} leftComponent={<Icons.Handshake />}>
        {props.children}
      </Label>
    );
  }
  return (
    <Button
      size="Small"
      variant={isMode(mode) ? buttons[mode] : 'Primary'}
      processing={processingState}
      onPress={action}
    >
      {props.children}
    </Button>
  );
}

const barRenderers: Renderers = {
  request: SubjectBarRequest,
  body: SubjectBarBody,
  action: SubjectBarAction,
};

/** The help request that a chat is about. */
export function ChatSubjectBar({ tree }: { tree: ServerComposition }) {
  const { main } = useTheme();
  const bar = useServerComposition(tree.elements, barRenderers);
  // The background is the same theme colour in which the fade ends, so clipped text seems to run
  // out into the bar.
  return <View style={{ backgroundColor: main.borderColor }}>{bar}</View>;
}

/**
 * The fade is 64 wide and ends 14 from the right, so it covers the end of the text. It ignores
 * pointer events, and presses there still reach the bar.
 */
const styles = StyleSheet.create({
  person: { maxWidth: '100%' },
  title: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  name: { flexShrink: 1, lineHeight: 32 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 48, paddingHorizontal: 16 },
  about: { flex: 1, flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  text: { flex: 1 },
  fade: { position: 'absolute', right: 14, width: 64, height: '100%', pointerEvents: 'none' },
});
