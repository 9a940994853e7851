/*
 * Checks what is stored of a text that people write and what an excerpt shows of it. Harmless
 * texts must come back unchanged, others lose their scripts and unknown tags, and long broken
 * markup must not take much time.
 */
import { excerpt, withoutScripts } from './markup';

test.each([
  'if a<b and c = true & "so on"',
  'I <3 you > cake',
  'Kids aged <ten come free. Bring cash -> no cards; write to <info@club.no> &egrave;',
  '<b>Bold</b> <a href="https://example.org/a">link</a> <a href="/groups/1">group</a>',
  '<p>Tea &amp; <i>cake</i></p><ul><li><s>two</s></li></ul>',
])('%s stays as typed', (text) => expect(withoutScripts(text)).toBe(text));

// The last row shows the added `span`: `center` is dropped, which leaves no tag, and without one
// the text would pass for plain and show "&amp;" to readers.
test.each([
  ['a<script>alert(1)</script>b', 'ab'],
  ['<scr<script></script>ipt>alert(1)</script>', '<span>&lt;script&gt;alert(1)</span>'],
  ['<img =" src=x onerror=alert(1) ">', '<img src="x" />'],
  ['<img alt=">" onerror=alert(1)>', '<img alt="&gt;" />'],
  ['<b/OnClick="alert(1)">x</b>', '<b>x</b>'],
  ['<a href=" JavaScript:alert(1)">x</a>', '<a>x</a>'],
  ['<a href="java&#115;cript:alert(1)">x</a>', '<a>x</a>'],
  ['a<iframe src="javascript:alert(1)">b</iframe>c', 'ac'],
  ['a<svg><animate onbegin=alert(1)></svg>b', 'ab'],
  ['a <img src=x onerror=alert(1) ', 'a < img src=x onerror=alert(1) '],
  ['<center>Tea & <your name></center>', '<span>Tea &amp; &lt;your name&gt;</span>'],
])('%s is stored as %s', (text, stored) => expect(withoutScripts(text)).toBe(stored));

test.each(['<b ', '<a href="', '<svg><p x=', '<!--', 'x on= '])(
  'a text full of %s takes no time to speak of',
  (piece) => {
    // The closing `<b>` makes the text count as formatted, so that it goes through the sanitizer.
    const text = piece.repeat(400_000 / piece.length) + '<b>';
    const start = process.cpuUsage();
    withoutScripts(text);
    // In microseconds of its own work, whatever else the machine does.
    expect(process.cpuUsage(start).user).toBeLessThan(5_000_000);
  },
);

test('an excerpt is plain, on one line, and cuts no emoji in two', () => {
  expect(excerpt('<p>One</p><p><b>tw</b>o\n\nthree</p>')).toBe('One two three');
  expect(excerpt('Aged <ten & up -> cash')).toBe('Aged <ten & up -> cash');
  expect(excerpt('<b>Tea</b> &amp; cr&egrave;me')).toBe('Tea & crème');
  // Each flower takes two UTF-16 units but counts as one letter, so 100 of them fit and the 101st
  // becomes the ellipsis.
  expect(excerpt('🌸'.repeat(101))).toBe(`${'🌸'.repeat(100)}…`);
});
