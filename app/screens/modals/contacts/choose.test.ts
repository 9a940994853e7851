/*
 * Checks adding, taking out and replacing with two contacts who have two numbers each.
 */
import type { SearchableContact } from '@/api';

import { choose, withNumber } from './choose';

const contact = (_id: string): SearchableContact => ({
  ...{ _id, firstname: _id, middlename: '', lastname: '', company: '', avatar: null },
  phoneNumbers: ['1', '2'],
  _searchText: _id,
  _searchPhoneDigits: ['1', '2'],
});

test('several can be chosen and taken out again; a single choice takes the number of the last tap', () => {
  const [ada, bo] = [withNumber(contact('Ada'), '2'), withNumber(contact('Bo'), '1')];
  const both = choose(choose([], ada, false), bo, false);
  expect(both.map(({ _id, phoneNumber }) => [_id, phoneNumber])).toEqual([
    ['Ada', '2'],
    ['Bo', '1'],
  ]);
  expect(both[0]).not.toHaveProperty('_searchText');
  // Ada was chosen with number 2 and is tapped with 1. The id decides, so she is taken out and not
  // given the other number.
  expect(choose(both, withNumber(contact('Ada'), '1'), false)).toEqual([bo]);
  // In a single choice the same tap keeps her and replaces the number.
  expect(choose([ada], withNumber(contact('Ada'), '1'), true)).toMatchObject([
    { phoneNumber: '1' },
  ]);
});
