import { toggleItem, toggleRecord } from './lists';

test('a choice takes what is new at its end and lets go of what it has', () => {
  expect(toggleItem(['a', 'b'], 'c')).toEqual(['a', 'b', 'c']);
  expect(toggleItem(['a', 'b'], 'a')).toEqual(['b']);
  // The server's record of a person is another object each time.
  expect(toggleRecord([{ _id: 'a' }, { _id: 'b' }], { _id: 'a' })).toEqual([{ _id: 'b' }]);
  expect(toggleRecord([{ _id: 'a' }], { _id: 'b' })).toEqual([{ _id: 'a' }, { _id: 'b' }]);
});
