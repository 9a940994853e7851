import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';

const SYMBOL =
  '[\\u00a9\\u00ae\\u203c\\u2049\\u2122\\u2139\\u2190-\\u21ff\\u231a\\u231b\\u2328\\u23cf' +
  '\\u23e9-\\u23f3\\u23f8-\\u23fa\\u24c2\\u25aa\\u25ab\\u25b6\\u25c0\\u25fb-\\u25fe' +
  '\\u2600-\\u27bf\\u2934\\u2935\\u2b05-\\u2b07\\u2b1b\\u2b1c\\u2b50\\u2b55\\u3030\\u303d' +
  '\\u3297\\u3299]';
const PICTOGRAPH = '[\\ud800-\\udbff][\\udc00-\\udfff]';
const KEYCAP = '[#-9]\\ufe0f?\\u20e3';

// Joiners, selectors and skin tones stay in the run: cut apart, a family would be three people.
const EMOJI_RUN = new RegExp(`((?:(?:${SYMBOL}|${PICTOGRAPH}|${KEYCAP})\\ufe0f?\\u200d?)+)`);

/** A text with its emoji in the system's font. Anything else comes back as it is. */
export function withEmojiFont(content: ReactNode): ReactNode {
  if (typeof content !== 'string' || !EMOJI_RUN.test(content)) return content;
  return content.split(EMOJI_RUN).map((run, index) =>
    index % 2 ? (
      <Text key={index} allowFontScaling={false} style={styles.emoji}>
        {run}
      </Text>
    ) : (
      run
    ),
  );
}

const styles = StyleSheet.create({ emoji: { fontFamily: 'System' } });
