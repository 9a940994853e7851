/*
 * Checks that the long text editor reduces given markup to what its schema holds, reports edits as
 * HTML, takes only text from a paste, and that typed addresses become link targets. The editor
 * cases go through `open`, which mounts a fresh editor on a detached element and returns the
 * change mock beside it.
 */
import { createEditor } from './createEditor';
import { linkTarget } from './formats';

function open(initialValue: string) {
  const onChange = jest.fn();
  const setup = { initialValue, label: '', placeholder: '', onChange, onCaret() {} };
  return { editor: createEditor(document.createElement('div'), setup), onChange };
}

test.each([
  ['<p onclick="x()" style="color:red">Hi<script>x()</script></p>', '<p>Hi</p>'],
  ['<img src=x onerror="x()"><iframe src="x"></iframe><div>Hi</div>', '<p>Hi</p>'],
  ['<a href="java\tscript:x()">Hi</a>', '<p>Hi</p>'],
  [
    '<h2><i>Hi</i> <a href="https://a.no">you</a></h2>',
    '<h2><em>Hi</em> <a href="https://a.no">you</a></h2>',
  ],
])('of %s only what the app can draw is kept', (given, kept) => {
  expect(open(given).editor.getHTML()).toBe(kept);
});

test('a text that is back at its start is the given one, and an emptied text is empty', () => {
  const { editor, onChange } = open('<div><b>Hi</b></div>');
  // Position 1 lies before the H and 3 after the i, so this makes "Hi!" and the deletion of 3 to 4
  // takes away just the exclamation mark.
  editor.commands.insertContentAt(3, '!');
  editor.commands.deleteRange({ from: 3, to: 4 });
  editor.commands.clearContent();
  expect(onChange.mock.calls.flat()).toEqual([
    '<p><strong>Hi!</strong></p>',
    '<div><b>Hi</b></div>',
    '',
  ]);
});

test('pasted markup arrives as plain text', () => {
  // jsdom has no clipboard events of its own.
  Object.assign(globalThis, { ClipboardEvent: Event });
  const { editor } = open('');
  // Both forms are on offer, so a heading in the result would show that the HTML had been read.
  const getData = (type: string) => (type === 'text/html' ? '<h1>Hi</h1>' : 'Hi');
  // jsdom does no layout, so the lookup made when the pasted text is scrolled into view gets a
  // fixed answer.
  jest.spyOn(editor.view, 'coordsAtPos').mockReturnValue({ left: 0, right: 0, top: 0, bottom: 0 });
  editor.view.dom.dispatchEvent(
    Object.assign(new Event('paste', { cancelable: true }), { clipboardData: { getData } }),
  );
  expect(editor.getHTML()).toBe('<p>Hi</p>');
});

test.each([
  [' a.no/x ', 'https://a.no/x'],
  ['anna@a.no', 'mailto:anna@a.no'],
  ['tel:+4741234567', 'tel:+4741234567'],
  ['javascript:a.b()', undefined],
  ['two words', undefined],
])('a link to "%s" leads to %s', (typed, target) => expect(linkTarget(typed)).toBe(target));
