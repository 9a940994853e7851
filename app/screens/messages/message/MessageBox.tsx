/*
 * Picks the frame that a message's contents stand in: a bubble, an action card, or one of two
 * duration cards. The type attribute decides, and a type that is not named here becomes a bubble.
 * The chosen frame also sets BoxContext, which MessageBody reads to pick its own style, so the
 * frame and its context have to change together. Side and widths come from the row's context and
 * the window, not from the tree.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ComposedProps, elementsOf } from '@/Interface/Composed';
import { Illustration } from '@/Interface/Illustrations';
import { Surface } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { beautifyWithEmoji, hasOnlyEmoji, injectProps } from '@/utils';

import { MessageTyping } from './MessageTyping';
import { BoxContext, type Side, useMessagePlace, useWidths } from './place';

interface BoxProps extends ComposedProps {
  _id?: string;
  type?: string;
  faded?: boolean;
}

/**
 * Counted in UTF-16 units, as string length does: a common smiley takes two and passes, while a
 * flag takes four and keeps its bubble.
 */
const LONGEST_EMOJI = 2;

/** A single emoji stands large and without a bubble. */
function isLoneEmoji(children: ReactNode) {
  // Exactly one body holding one plain string qualifies. The length is taken after
  // beautifyWithEmoji because MessageBody shows the converted text too.
  const texts = elementsOf(children, 'body');
  const text = texts[0]?.props.children;
  if (texts.length !== 1 || typeof text !== 'string') return false;
  const shown = beautifyWithEmoji(text);
  return shown.length > 0 && shown.length <= LONGEST_EMOJI && hasOnlyEmoji(shown);
}

export function MessageBox({ _id, type, faded, children }: BoxProps) {
  const look = faded ? styles.faded : undefined;
  if (type === 'RequestDurationPrompt' || type === 'RequestDurationUpdate') {
    const Card = type === 'RequestDurationPrompt' ? DurationPrompt : DurationUpdate;
    return (
      <BoxContext value="card">
        <View style={look}>
          <Card>{children}</Card>
        </View>
      </BoxContext>
    );
  }
  return (
    <View style={look}>
      {type === 'action-message' ? (
        <ActionCard>{children}</ActionCard>
      ) : (
        <Bubble>{_id === 'TYPING' ? <MessageTyping /> : children}</Bubble>
      )}
    </View>
  );
}

function Bubble({ children }: { children: ReactNode }) {
  const { side } = useMessagePlace();
  const { bubble } = useWidths();
  const themedStyles = useStyles(themed, { side });
  const isEmoji = isLoneEmoji(children);
  // A centred message gets no bubble style, but its width is still limited, and its text takes the
  // colours of the left bubble.
  return (
    <BoxContext value={isEmoji ? 'emoji' : 'bubble'}>
      <View style={[{ maxWidth: bubble }, !isEmoji && side !== 'center' && themedStyles.bubble]}>
        {children}
      </View>
    </BoxContext>
  );
}

function ActionCard({ children }: { children: ReactNode }) {
  const { side } = useMessagePlace();
  const { card } = useWidths();
  const themedStyles = useStyles(themed, { side });
  return (
    <BoxContext value="card">
      <View style={[themedStyles.card, { width: card }]}>{children}</View>
    </BoxContext>
  );
}

/**
 * Draws label, body and action in this order, whatever their order in the tree. The injected style
 * turns both texts to the left: they centre themselves in a card, but let a passed style win.
 */
function DurationPrompt({ children }: { children: ReactNode }) {
  const { screen } = useWidths();
  return (
    <Surface variant="Elevated" style={{ width: screen - 32 }}>
      <View style={styles.inner}>
        <View style={styles.clock}>
          <Illustration.Clock width={256} height={256} />
        </View>
        <View style={styles.description}>
          {injectProps(elementsOf(children, 'label'), { style: styles.start })}
          {injectProps(elementsOf(children, 'body'), { style: styles.start })}
        </View>
        {elementsOf(children, 'action')}
      </View>
    </Surface>
  );
}

/**
 * The action gets the mode 'duration', which MessageActionButton maps to its Transparent variant.
 */
function DurationUpdate({ children }: { children: ReactNode }) {
  const { card } = useWidths();
  return (
    <Surface variant="Elevated" style={{ width: card }}>
      <View style={styles.inner}>
        {elementsOf(children, 'body')}
        {injectProps(elementsOf(children, 'action'), { mode: 'duration' })}
        {elementsOf(children, 'label')}
      </View>
    </Surface>
  );
}

/**
 * The clock of 256 points is pushed out of the top right corner and clipped by the hidden overflow
 * of inner, so only 146 by 144 points of it show. The description keeps to 65% of the width to
 * leave it room.
 */
const styles = StyleSheet.create({
  faded: { opacity: 0.6 },
  inner: { gap: 12, padding: 16, borderRadius: 12, overflow: 'hidden' },
  clock: { position: 'absolute', top: -112, right: -110 },
  description: { width: '65%', gap: 4 },
  start: { textAlign: 'left' },
});

/**
 * The bottom corner on the message's own side is square. There is no entry for 'center', so that
 * side has to be ruled out before the lookup.
 */
const square = { left: { borderBottomLeftRadius: 0 }, right: { borderBottomRightRadius: 0 } };

const themed = createStyles(({ theme }, { side }: { side: Side }) => ({
  bubble: {
    minHeight: 20,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: theme.chatBubble[side === 'right' ? 'right' : 'left'].backgroundColor,
    ...(side !== 'center' && square[side]),
  },
  card: {
    gap: 12,
    padding: 16,
    borderRadius: 20,
    backgroundColor: theme.surface.Elevated.backgroundColor,
    boxShadow: '0 2px 20px rgba(0, 0, 0, 0.06)',
    ...(side !== 'center' && square[side]),
  },
}));
