/*
 * Checks both halves of `el` in one call: which attributes stay, and how nested lists, strings and
 * left-out children flatten into a single list of nodes.
 */
import { el } from './trees';

test('an element leaves out what is false or unknown, and keeps 0 and null', () => {
  const attributes = { disabled: false, avatar: undefined, seconds: 0, 'data.duration': null };

  // The empty string is left out just like `false` and `undefined`, so no empty text node appears.
  expect(
    el('offer', attributes, false, 'Hi', [[el('b', {}, 'Kari')], undefined], ''),
  ).toStrictEqual({
    type: 'element',
    name: 'offer',
    attributes: { seconds: 0, 'data.duration': null },
    elements: [
      { type: 'text', text: 'Hi' },
      { type: 'element', name: 'b', attributes: {}, elements: [{ type: 'text', text: 'Kari' }] },
    ],
  });
});
