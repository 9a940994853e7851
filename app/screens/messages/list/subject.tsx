/*
 * Gives the parts of a conversation row their look. The server describes a row as nested tags, and
 * subjectRenderers maps each tag to a component. These components get just their children, so what
 * the row itself knows, such as whether it has updates or unsent texts, reaches them through
 * RowContext. Some tags render nothing on their own; Message and Subtitle pick them out of their
 * children and draw their contents.
 */
import { createContext, use } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Badge } from '@/Interface/Badge';
import { type ComposedProps, elementsOf, NullRenderer, type Renderers } from '@/Interface/Composed';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { accessibilityScale, beautifyWithEmoji, shortDate } from '@/utils';

import { FacePair } from '../FacePair';

interface Row {
  hasUpdates: boolean;
  /** A text that was written here has not got through. */
  hasUnsent: boolean;
  /**
   * Takes away the unread dot and the emphasis on the message, but not the heavier title.
   */
  isArchive: boolean;
  updatedAt: Date;
}

/** What the parts of a row need to know of it. */
export const RowContext = createContext<Row>({
  hasUpdates: false,
  hasUnsent: false,
  isArchive: false,
  updatedAt: new Date(0),
});

/**
 * Leaves room for the faces, which are positioned absolutely and so take up none themselves. With
 * a face of 40 that is 78 on the left and a height of at least 74, the same sums as in Authors;
 * change them in both places.
 */
function Subject({ children }: ComposedProps) {
  const { hasUpdates, isArchive } = use(RowContext);
  const { main } = useTheme();
  const face = accessibilityScale(40);
  return (
    <View
      style={[
        styles.subject,
        { paddingLeft: face + 38, minHeight: face + 34, borderColor: main.lightBorderColor },
      ]}
    >
      {children}
      {!isArchive && (
        <View
          role="img"
          aria-label={hasUpdates ? __('system.unread') : undefined}
          aria-hidden={!hasUpdates}
          style={styles.dot}
        >
          <Badge empty size="M" value={hasUpdates ? 1 : 0} />
        </View>
      )}
    </View>
  );
}

/**
 * Fills the corner that Subject keeps free and centres the faces in it. Both scale the face in the
 * same way, so the text doesn't run into it at larger sizes.
 */
function Authors({ children }: ComposedProps) {
  const face = accessibilityScale(40);
  return (
    <View style={[styles.authors, { width: face + 38, height: face + 34 }]}>
      <FacePair side={face} single={40}>
        {children}
      </FacePair>
    </View>
  );
}

function Title({ children }: ComposedProps) {
  const { hasUpdates } = use(RowContext);
  return (
    <Typography
      variant="Description"
      weight={hasUpdates ? '700' : '600'}
      numberOfLines={4}
      style={styles.title}
    >
      {children}
    </Typography>
  );
}

/**
 * Only a plain string can have its emoji replaced. Nested elements, or nothing at all, pass
 * through as they are.
 */
const textOf = (children: ComposedProps['children']) =>
  typeof children === 'string' ? beautifyWithEmoji(children) : children;

/**
 * A text that was not sent comes first: its notice replaces the message and the date, even when
 * there is no body.
 */
function Message({ children }: ComposedProps) {
  const { hasUpdates, hasUnsent, isArchive, updatedAt } = use(RowContext);
  const now = useNow();
  const [body] = elementsOf(children, 'body');
  const text = textOf(body?.props.children);
  if (hasUnsent) {
    return (
      <Typography variant="DescriptionBold" color="Error" numberOfLines={1}>
        {__('messages.not_sent')}
      </Typography>
    );
  }
  // Without a text there is no line at all, so the date doesn't stand alone.
  if (!text) return null;
  const isNews = hasUpdates && !isArchive;
  return (
    <View style={styles.message}>
      <Typography
        variant={isNews ? 'DescriptionBold' : 'Description'}
        color={isNews ? 'AlmostBlack' : 'SecondaryGrey'}
        numberOfLines={1}
        style={styles.shrinking}
      >
        {text}
      </Typography>
      <Typography
        variant="Description"
        color="SecondaryGrey"
        numberOfLines={1}
        style={styles.rigid}
      >
        {`• ${shortDate(updatedAt, now)}`}
      </Typography>
    </View>
  );
}

/**
 * Draws the messages as they are and puts a request into a pill below them. One positive label is
 * enough to give the pill its agreed look. The channel and the body are looked up inside the
 * request and not beside it; either may be missing, and then its place stays empty.
 */
function Subtitle({ children }: ComposedProps) {
  const isAgreed = elementsOf(children, 'label').some(({ props }) => props.mode === 'positive');
  const { thread } = useTheme();
  const [request] = elementsOf(children, 'request');
  const [channel] = elementsOf(request?.props.children, 'channel');
  const [body] = elementsOf(request?.props.children, 'body');
  return (
    <>
      {elementsOf(children, 'message')}
      {request && (
        <View style={[styles.request, thread.request[isAgreed ? 'Agreed' : 'Default']]}>
          <Typography variant="Mini">{isAgreed ? '🤝' : '👋'}</Typography>
          <Typography variant="Mini" numberOfLines={1} style={styles.shrinking}>
            <Typography variant="MiniSemibold">{channel?.props.children} </Typography>
            {textOf(body?.props.children)}
          </Typography>
        </View>
      )}
    </>
  );
}

/** The tags of a row. Those without a look of their own are read by what stands around them. */
export const subjectRenderers: Renderers = {
  subject: Subject,
  authors: Authors,
  user: Avatar,
  profile: Avatar,
  title: Title,
  subtitle: Subtitle,
  message: Message,
  request: NullRenderer,
  channel: NullRenderer,
  body: NullRenderer,
  label: NullRenderer,
};

/**
 * In a message line the text may shrink and the date may not, so a long text is cut off and the
 * date stays readable.
 */
const styles = StyleSheet.create({
  subject: {
    justifyContent: 'center',
    paddingRight: 20,
    paddingVertical: 16,
    borderBottomWidth: 1,
  },
  dot: { position: 'absolute', top: 12, right: 16 },
  authors: {
    position: 'absolute',
    top: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { paddingRight: 16 },
  message: { flexDirection: 'row', gap: 4 },
  shrinking: { flexShrink: 1 },
  rigid: { flexShrink: 0 },
  request: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    marginTop: 10,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
  },
});
