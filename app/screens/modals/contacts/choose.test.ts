import type { SearchableContact } from '@/api';

import { choose } from './choose';

const contact = (_id: string): SearchableContact => ({
  ...{ _id, firstname: _id, middlename: '', lastname: '', company: '' },
  phoneNumbers: ['1', '2'],
  _searchText: _id,
  _searchPhoneDigits: ['1', '2'],
});

test('several can be chosen and taken out again; a single choice takes the number of the last tap', () => {
  const both = choose(choose([], contact('Ada'), '2', false), contact('Bo'), '1', false);
  expect(both.map(({ _id, phoneNumber }) => [_id, phoneNumber])).toEqual([
    ['Ada', '2'],
    ['Bo', '1'],
  ]);
  expect(both[0]).not.toHaveProperty('_searchText');
  expect(choose(both, contact('Ada'), '1', false)).toEqual([both[1]]);
  expect(choose(both.slice(0, 1), contact('Ada'), '1', true)).toMatchObject([{ phoneNumber: '1' }]);
});
