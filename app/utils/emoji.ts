/*
 * Replaces typed smileys in a text by emoji, and tells whether a text holds nothing but emoji. The
 * replacement walks the table from top to bottom, and each smiley is looked for in what the
 * earlier ones left. A smiley that begins with a letter, digit or percent sign needs a space or
 * the text's edge on both sides; for the rest a space on one side is enough.
 */
import { EMOJI } from './emojiPattern';

/** Each emoji with its smileys, tried in this order. Many hyphens are U+2011, not the ASCII one. */
const SMILEYS: [emoji: string, ...smileys: string[]][] = [
  ['☺️', ':‑)', ':)'],
  ['😉', ';)', ';-)'],
  ['🙂', ':-]', ':]', '=]', '=)'],
  ['😊', ':-3', ':3', '8-)', '8)', '^_^', '(^_^)', '>^_^<'],
  ['😀', ':->', ':>', '^ω^'],
  ['😃', ':‑D', ':D', '=D'],
  ['😄', '8‑D', '8D'],
  ['😆', 'x‑D', 'xD', 'X‑D', 'XD'],
  ['😍', '=3', 'B^D', '(*_*)'],
  ['☹️', ':‑(', ':('],
  ['🙁', ':‑c', ':c'],
  ['😠', ':‑<', ':<', ':‑[', ':['],
  ['😡', '>:['],
  ['😞', ':-||'],
  ['😟', ':{'],
  ['😖', ':@'],
  ['😣', '>:(', '(>_<)'],
  ['😢', ":'‑(", ":'(", '(:_;)', '(;_:)'],
  ['😂', ":'‑)", ":')"],
  ['😮', ':‑O', ':O', ':‑o', ':o'],
  ['😯', ':-0', '8-0'],
  ['😲', '>:O\t'],
  ['😘', ':-*', ':*', ':x'],
  ['😛', ':‑P', ':P', ':-P', ':p'],
  ['😝', 'X‑P', 'x-p'],
  ['😜', ':‑b', ':b'],
  ['🤑', '>:P'],
  ['😕', ':‑/', ':/'],
  ['🤔', '>:/'],
  ['😐', ':‑|', ':|'],
  ['😳', ':$'],
  ['🤐', ':‑X', ':X', ':‑#', ':#'],
  ['😶', ':‑&'],
  ['😇', 'O:‑)', 'O:)', '0:‑3', '0:‑)', '0:)'],
  ['😈', '>:‑)', '>:)', '}:‑)', '}:)', '3:‑)', '3:)', '>;)'],
  ['😎', '|;‑)'],
  ['😏', ':‑J'],
  ['😵', '%‑)', '%)'],
  ['🌹', '@};-', '@}->--', "@}‑;‑'‑‑‑", '@>‑‑>‑‑'],
  ['❤️', '<3'],
  ['💔', '</3'],
  ['😴', '(-_-)zzz'],
  ['😭', ';_;', "('_')", 'T.T'],
  ['🎧', '((d[-_-]b))'],
  ['👍', ':+1:'],
  ['👎', ':-1:'],
];

/** "8)", "%)" and "xD" also occur in ordinary text: "(page 8)", "(50%)", "BoxDesign". */
const LIKE_TEXT = /^[a-z\d%]/i;

/**
 * A closing bracket without a partner is ignored, so "a) (b" still counts as open.
 */
function hasOpenBracket(text: string) {
  let open = 0;
  for (const character of text) {
    if (character === '(') open++;
    if (character === ')' && open > 0) open--;
  }
  return open > 0;
}

function replaceSmiley(text: string, smiley: string, emoji: string) {
  // A text that is just the smiley has no space around it, which the next branch would require.
  if (text === smiley) return emoji;
  if (!LIKE_TEXT.test(smiley)) {
    return text.replaceAll(` ${smiley}`, ` ${emoji}`).replaceAll(`${smiley} `, `${emoji} `);
  }
  return text.replaceAll(smiley, (_, at: number) => {
    const standsAlone = (text[at - 1] ?? ' ') === ' ' && (text[at + smiley.length] ?? ' ') === ' ';
    // In "(page 8)" the "8)" stands alone but closes the bracket, so it stays; in "see 8)" it
    // becomes an emoji.
    const closesBracket = standsAlone && smiley.endsWith(')') && hasOpenBracket(text.slice(0, at));
    return standsAlone && !closesBracket ? emoji : smiley;
  });
}

/** Turns smileys into emoji, unless they are glued into other text. */
export function beautifyWithEmoji(value: unknown): string {
  let text = String(value ?? '');
  for (const [emoji, ...smileys] of SMILEYS) {
    for (const smiley of smileys) {
      if (text.includes(smiley)) text = replaceSmiley(text, smiley, emoji);
    }
  }
  return text;
}

export function hasOnlyEmoji(text = ''): boolean {
  // Spaces count as other text, and an empty text passes.
  return text.replace(EMOJI, '') === '';
}
