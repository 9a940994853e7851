/*
 * Walks a text word by word and cuts it into pieces in reading order: stretches of text, and
 * videos found by matching each word against a table of YouTube and TikTok address patterns. One
 * cursor marks how far the source is used up, so a stretch runs from one video to the next.
 * Formatted text is read with a word pattern that steps over tags.
 */
import type { TikTokId } from '@/utils';
import { isFormatted } from '@protocol/markup';
import { hasWords } from './richText';

type Video = { youTubeVideoId: string } | { tikTokVideoId: string; tikTokIdType: TikTokId['type'] };

export type ContentPiece = { text: string } | Video;

const START = /(?:https?:\/\/(?:[\w-]+\.)*|\b(?:www\.|m\.)?)/.source;
const YOUTUBE_PATH =
  /(?:\S*?[?&](?:amp;)?v=|(?:v|e|embed|shorts|watch|live)\/|watch\?v%3D|[^/]+\/\S+\/)/.source;
const YOUTUBE = new RegExp(`${START}(?:youtu\\.be/|youtube\\.com/${YOUTUBE_PATH})([\\w-]{11})`);
const TIKTOK_VIDEO = new RegExp(`${START}tiktok\\.com/(?:@[\\w.-]+/video|v|embed/v2)/(\\d+)`);
const TIKTOK_SHORT = new RegExp(`${START}vm\\.tiktok\\.com/([a-zA-Z\\d]+)`);

const references: [RegExp, (id: string) => Video][] = [
  [YOUTUBE, (id) => ({ youTubeVideoId: id })],
  [TIKTOK_VIDEO, (id) => ({ tikTokVideoId: id, tikTokIdType: 'video' })],
  [TIKTOK_SHORT, (id) => ({ tikTokVideoId: id, tikTokIdType: 'short' })],
];

const WORD = /(\S+)/g;
// In formatted text a word ends at a tag, and what stands inside a tag is none.
const WORD_OUTSIDE_TAGS = /<\/?[a-z][^<>]*>|((?:(?!&nbsp;)[^\s<])+)/gi;

function findVideo(word: string) {
  for (const [pattern, toVideo] of references) {
    const match = pattern.exec(word);
    // An address may start inside a word: in `(youtu.be/` with an id behind it the offset is 1,
    // and the bracket stays in the text.
    if (match?.[1]) return { video: toVideo(match[1]), offset: match.index };
  }
  return undefined;
}

/** Cuts a text at its video addresses. The line breaks that touch an address go with it. */
export function extractContent(source = ''): ContentPiece[] {
  const isHtml = isFormatted(source);
  const pieces: ContentPiece[] = [];
  function addText(stretch: string) {
    const text = stretch.replace(/^[\r\n]+/, '');
    if (isHtml ? hasWords(text) : text.trim()) pieces.push({ text });
  }

  let read = 0;
  // A matched tag leaves group 1 undefined, so its word becomes empty and no pattern fits it.
  for (const { 1: word = '', index } of source.matchAll(isHtml ? WORD_OUTSIDE_TAGS : WORD)) {
    const found = findVideo(word);
    if (!found) continue;
    addText(source.slice(read, index + found.offset).replace(/[\r\n]+$/, ''));
    pieces.push(found.video);
    // The rest of the word goes with the address, such as a `?t=30` behind the id.
    read = index + word.length;
  }
  addText(source.slice(read));
  return pieces;
}
