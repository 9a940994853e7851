/*
 * Tables of texts and expected results for the helpers that store phone numbers, check and link
 * addresses, draw emoji and pick out video links. Many rows sit just beyond a limit, so that one
 * rule alone decides them.
 */
import { beautifyWithEmoji, hasOnlyEmoji } from './emoji';
import { getNumberIso, normalizePhone } from './phone';
import { linkify, normalizeUrl, placeholderHash, validateEmail } from './text';
import { extractTikTokIds, extractYouTubeIds } from './videoLinks';

// Leading spaces and zeros go before the dial code is added. A number with its own plus sign, an
// empty dial code or nothing but zeros leaves the text exactly as typed, spaces included.
test.each([
  ['47', '  0 912 34 567', '+4791234567'],
  ['47', '+46 70 123', '+46 70 123'],
  ['', '0912 34', '0912 34'],
  ['47', '0 00', '0 00'],
])('dial code "%s" and "%s" are stored as "%s"', (code, typed, stored) => {
  expect(normalizePhone(code, typed)).toBe(stored);
});

// The first number in the text decides, and a user without a phone gives undefined.
test.each([
  [{ phone: { number: '+4791234567' } }, 'NO'],
  ['Call +46701234567 or +4791234567', 'SE'],
  [{}, undefined],
])('the country of %j is %s', (source, iso) => expect(getNumberIso(source)).toBe(iso));

// The last three rows break one length each: 65 characters before the "@", a label of 64, and 2 +
// 1 + 252 + 2 = 257 characters in all, where 256 are allowed.
test.each([
  ['anna.berg+tuvo@mail.example.no', true],
  ['a@xn--bcher-kva.example', true],
  ['a..b@example.no', false],
  ['.a@example.no', false],
  ['a@example.n', false],
  ['a@example', false],
  ['a@-example.no', false],
  ['a@example.no@example.no', false],
  [`${'a'.repeat(65)}@example.no`, false],
  [`a@${'b'.repeat(64)}.no`, false],
  [`aa@${'b.'.repeat(126)}no`, false],
])('the e-mail address %s is valid: %s', (text, valid) => expect(validateEmail(text)).toBe(valid));

test.each([
  ['https://app.example:8081/groups/1?a=b#c', '/groups/1?a=b#c'],
  ['https://app.example', ''],
  ['/groups/1', '/groups/1'],
  ['tuvo://groups/1', '/1'],
])('the path of %s is "%s"', (address, path) => expect(normalizeUrl(address)).toBe(path));

describe('linkify', () => {
  const link = (address: string) => `<a href='${address}'>${address}</a>`;

  // "&amp;" belongs to an address but "&quot;" ends it. In "1 < 2" no letter follows the bracket,
  // so it opens no tag and the address after it is still found.
  test.each([
    ['See WWW.a.no.', `See ${link('WWW.a.no.')}`],
    [
      'http://a.no/?b=1&amp;c or ftp://d',
      `${link('http://a.no/?b=1&amp;c')} or ${link('ftp://d')}`,
    ],
    ['<p>https://a.no</p>', `<p>${link('https://a.no')}</p>`],
    ['&quot;https://a.no&quot;', `&quot;${link('https://a.no')}&quot;`],
    ['1 < 2 www.a.no > 0', `1 < 2 ${link('www.a.no')} > 0`],
  ])('links %s', (text, linked) => expect(linkify(text)).toBe(linked));

  // An existing link is matched as a whole, so the address inside it is not linked again. "awww"
  // has no word boundary before "www".
  test.each([
    '<a href="https://a.no"><b>www.a.no</b></a>',
    '<img src="https://a.no/b">',
    'awww',
    7,
  ])('leaves %s alone', (text) => expect(linkify(text)).toBe(text));
});

// The bracket in "(50%) off" and "(page 8) and" closes an earlier one, so it must not be read as
// part of a face.
test.each([
  [':)', '☺️'],
  ['Hi :) and <3', 'Hi ☺️ and ❤️'],
  ['Hi:) there', 'Hi☺️ there'],
  ['^_^', '😊'],
  ['cool 8) xD xD', 'cool 😊 😆 😆'],
  ['(a) %)', '(a) 😵'],
  ['that costs :$', 'that costs 😳'],
  ['Hi:)', 'Hi:)'],
  [':-)', ':-)'],
  ['(50%) off', '(50%) off'],
  ['(page 8) and', '(page 8) and'],
  ['an XDR screen', 'an XDR screen'],
])('"%s" is shown as "%s"', (text, shown) => expect(beautifyWithEmoji(text)).toBe(shown));

// The family is several emoji joined by invisible characters. Digits have the Emoji property in
// Unicode, so checking that alone would accept "1".
test.each([
  ['👨‍👩‍👧❤️', true],
  ['', true],
  ['😀 😀', false],
  ['1', false],
])('"%s" holds only emoji: %s', (text, only) => expect(hasOnlyEmoji(text)).toBe(only));

test('a text always picks the same placeholder', () => {
  expect(placeholderHash('')).toBe(0);
  expect(placeholderHash('abc')).toBe(2);
  // A range as wide as the divisor gives the hash itself. With the default range the same hash
  // gives 1 + 96354 * 3 / 1,500,000,000, rounded up to 2.
  expect(placeholderHash('abc', [0, 1_500_000_000])).toBe(96354);
  // These two hash to -2147483648 and 1794106052.
  expect(placeholderHash('polygenelubricants')).toBe(1);
  // 1794106052 * 5 / 1,500,000,000 is about 5.98, which only the clamp keeps within the range.
  expect(placeholderHash('hello world', [0, 5])).toBe(5);
});

// An id has 11 characters: one of 10 leaves its line in place, and a longer one is cut. A line
// with two videos gives only its first.
test.each([
  ['A\n \nhttps://www.youtube.com/watch?t=1&v=abcdefgh_-1\nB', 'A\nB', ['abcdefgh_-1']],
  ['youtu.be/abcdefghij', 'youtu.be/abcdefghij', []],
  ['See youtube.com/shorts/aaaaaaaaaaaXX youtu.be/bbbbbbbbbbb', '', ['aaaaaaaaaaa']],
  ['youtube.com/watch?v=aaaaaaaaaaa youtube.com/watch?t&v=bbbbbbbbbbb', '', ['aaaaaaaaaaa']],
])('takes the YouTube lines out of %j', (text, content, youtubeIds) => {
  expect(extractYouTubeIds(text)).toEqual({ content, youtubeIds });
});

test('takes TikTok lines out, a full link before a short one', () => {
  const text = 'vm.tiktok.com/Zx1 tiktok.com/@a.b/video/123\nHi\nhttps://vm.tiktok.com/Zx2/';
  expect(extractTikTokIds(text)).toEqual({
    content: 'Hi',
    tikTokIds: [
      { id: '123', type: 'video' },
      { id: 'Zx2', type: 'short' },
    ],
  });
});
