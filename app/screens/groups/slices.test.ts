/*
 * Replays a series of actions through the reducer of `groups` and checks both recent lists.
 */
import { groups } from './slices';

const { setGroupLocationRecent, setGroupRecent } = groups.actions;
const place = (description: string, type = 'town') => ({ type, description });

test('recent places and groups keep the latest eight, each once, and never the own position', () => {
  const names = [...'ABCDEFGHIB'];
  const steps = [
    ...names.map((name) => setGroupLocationRecent(place(name))),
    setGroupLocationRecent(place('Here', 'nearby')),
    ...names.map((name) => setGroupRecent(name)),
  ];
  const state = steps.reduce(groups.reducer, groups.initialState);
  const latest = [...'BIHGFEDC'];
  expect(state.locationRecent.map(({ description }) => description)).toEqual(latest);
  expect(state.groupsRecent).toEqual(latest);
});
