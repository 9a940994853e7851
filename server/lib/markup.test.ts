import { excerpt, withoutScripts } from './markup';

test.each([
  'if a<b and online = true & "so on"',
  'I <3 you > cake',
  '<b>Bold</b> <a href="https://example.org/?a=1&b=2">link</a> <a href="/groups/1">group</a>',
])('%s stays as typed', (text) => expect(withoutScripts(text)).toBe(text));

test.each([
  ['a<script>alert(1)</script>b', 'ab'],
  ['<scr<script></script>ipt>alert(1)</script>', ''],
  ['<img alt=">" onerror=alert(1)>', '<img alt=">" >'],
  ['<b/OnClick="alert(1)">x</b>', '<b/>x</b>'],
  ['<a href=" JavaScript:alert(1)">x</a>', '<a >x</a>'],
  ['<a href="java&#115;cript:alert(1)">x</a>', '<a >x</a>'],
])('%s loses its script', (text, left) => expect(withoutScripts(text)).toBe(left));

test('an excerpt is plain, on one line, and cuts no emoji in two', () => {
  expect(excerpt('<p>One</p><p><b>tw</b>o\n\nthree</p>')).toBe('One two three');
  expect(excerpt('🌸'.repeat(101))).toBe(`${'🌸'.repeat(100)}…`);
});
