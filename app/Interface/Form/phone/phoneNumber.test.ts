/*
 * Tables of cases fix the rules for masking, typing, caret placement, country choice and validity.
 * They call the pure functions directly, so no field is rendered.
 */
import { applyMask, caretAfterMask, countryOf, processPhoneNumber, readTyped } from './phoneNumber';

/**
 * Eight places for digits, so a ninth typed digit is one too many.
 */
const norway = '999 99 999';

test.each([
  ['', norway, ''],
  ['412', norway, '412'],
  ['41234567', norway, '412 34 567'],
  ['2125', '(999) 999-9999', '(212) 5'],
  ['0701234567', '99-99-99-99', '07-01-23-4567'],
  ['612345678', undefined, '612345678'],
])('the digits %j in the mask %j read %j', (digits, mask, text) => {
  expect(applyMask(digits, mask)).toBe(text);
});

// `before` decides the outcome for extra digits: nine are refused after eight, cut to eight after
// none, and kept after ten, since that is a deletion.
test.each([
  ['letters are dropped', '41', '41a', '47', '41'],
  ['a full number takes no more', '41234567', '4912 34 567', '47', '41234567'],
  ['a long paste is cut', '', '4123456789', '47', '41234567'],
  ['a leading zero gives way', '04123456', '041 23 4567', '47', '41234567'],
  ['too many digits are deleted one by one', '7012345678', '701 23 4567', '47', '701234567'],
  ['an international paste sets the country', '', '+46 70 123 45 67', '46', '701234567'],
])('typing: %s', (_, before, text, prefix, number) => {
  expect(readTyped(text, { prefix: '47', number: before }, norway)).toEqual({ prefix, number });
});

// In the second row four digits precede the caret, and "412 9" is five characters long.
test.each([
  ['4192 34', 3, '419 23 4', 3],
  ['4129 34', 4, '412 93 4', 5],
  ['12 34', 0, '123 4', 0],
])('a caret in %j at %i stays with its digit', (typed, caret, masked, expected) => {
  expect(caretAfterMask(typed, caret, masked)).toBe(expected);
});

// For +1 416 neither country is preferred, so the area code decides.
test.each([
  ['', '', 'se', 'se'],
  ['46', '701234567', 'no', 'se'],
  ['1', '4165550100', 'no', 'ca'],
  ['1', '2125550100', 'no', 'us'],
  ['1', '', 'ca', 'ca'],
  ['33', '612345678', 'no', undefined],
])('the country of +%s %s, preferring %s, is %s', (prefix, number, preferred, iso2) => {
  expect(countryOf({ prefix, number }, preferred)?.iso2).toBe(iso2);
});

// "+47" fails on its length, "+4711111111" in the number check, and the third row for want of a
// prefix.
test.each([
  ['47', '412 34 567', '+4741234567', true],
  ['47', '11111111', '+4711111111', false],
  ['', '4741234567', '+4741234567', false],
  ['47', '', '+47', false],
])('+%s %s is %s, valid: %s', (prefix, number, phoneNumber, isValid) => {
  expect(processPhoneNumber({ prefix, number })).toEqual({ phoneNumber, isValid });
});
