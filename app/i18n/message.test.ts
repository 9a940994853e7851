/*
 * Pins down the message syntax that `formatMessage` accepts: plain parameters, plurals and
 * ordinals, nested or not, and the malformed texts that it must refuse.
 */
import { formatMessage, type TextParams } from './message';

const comments = '{count, plural, =0 {No comments} one {1 comment} other {# comments}}';
/**
 * With `you` 1 and `pass` 3 this gives "You and 3": `#` stands for the number of the innermost
 * plural. The apostrophe in "You're" is an ordinary character and quotes nothing.
 */
const passes =
  "{you,plural,\n =0{{pass,plural,=1{1 pass} other{# passes}}} \n other{{pass,plural,=0{You're going} other{You and #}}}\n}";
/**
 * Only exact numbers are told apart here, so 21 falls to `other` and becomes "21th".
 */
const ordinal = '{value, selectordinal, =1 {1st} =2 {2nd} other {#th}}';

it.each<[string, TextParams, string]>([
  [comments, { count: 0 }, 'No comments'],
  [comments, { count: 1 }, '1 comment'],
  [comments, { count: '1' }, '1 comment'],
  [comments, { count: 21 }, '21 comments'],
  [comments, {}, 'No comments'],
  ['{n, plural, one {one} =1 {exact} other {many}}', { n: 1 }, 'exact'],
  ['{n, plural, =0 {none} other {# new}}', { n: 1 }, '1 new'],
  ['soon{n, plural, =0{} other { in #}}.', { n: 0 }, 'soon.'],
  ['{n, plural, other {# of {all}}}', { n: 2, all: 9 }, '2 of 9'],
  [passes, { you: 1, pass: 0 }, "You're going"],
  [passes, { you: 1, pass: 3 }, 'You and 3'],
  [passes, { you: 0, pass: 1 }, '1 pass'],
  [ordinal, { value: 2 }, '2nd'],
  [ordinal, { value: 21 }, '21th'],
  ['Pass #{count}', { count: 0 }, 'Pass #0'],
  ["<a href='#author'>{name}</a>'s", { name: 'Ann' }, "<a href='#author'>Ann</a>'s"],
  ['Hi {name}!', { name: '{other} # $&', other: 'x' }, 'Hi {other} # $&!'],
  ['Hi {name}!', {}, 'Hi !'],
])('formats %j with %j', (text, params, expected) => {
  expect(formatMessage(text, params)).toBe(expected);
});

it.each([
  'Hi {name',
  'Hi name}',
  '{n, plural, one {one}}',
  '{n, plural, few {few} other {many}}',
  '{n, plural, other {many}',
  '{n, select, other {many}}',
])('refuses %j', (text) => {
  // No parameters are passed: the text alone must be enough to cause the error.
  expect(() => formatMessage(text)).toThrow(SyntaxError);
});
