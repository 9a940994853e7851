/*
 * Lays four translated lines of text over the chat drawing, two in each bubble.
 */
import { Text } from 'react-native-svg';
import { __ } from '@/i18n';
import { FontFamily } from '@/Interface/Typography';
import { chat } from './drawings/chat';
import { Picture } from './Picture';
import type { IllustrationProps } from './SvgWrap';

/**
 * Lines of one bubble share their left edge and colour.
 */
const question = { x: 116.615, fill: '#636466' };
const answer = { x: 75.045, fill: '#fff' };

/**
 * Holds keys rather than words, since this list is built once at import; lines in a bubble are 23
 * units apart.
 */
const LINES = [
  { key: 'onboarding.chat.text1.line1', y: 36.848, ...question },
  { key: 'onboarding.chat.text1.line2', y: 59.848, ...question },
  { key: 'onboarding.chat.text2.line1', y: 164.858, ...answer },
  { key: 'onboarding.chat.text2.line2', y: 187.858, ...answer },
] as const;

/** Someone asks for help and gets an answer, in the app's language. */
export function Chat(props: IllustrationProps) {
  // Translating here picks up the language in use at each drawing.
  return (
    <Picture drawing={chat} {...props}>
      {LINES.map(({ key, ...line }) => (
        <Text key={key} {...line} fontFamily={FontFamily.MessinaSansRegular} fontSize={17}>
          {__(key)}
        </Text>
      ))}
    </Picture>
  );
}

Chat.displayName = 'Illustration.Chat';
