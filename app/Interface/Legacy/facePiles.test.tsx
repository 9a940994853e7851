/*
 * Renders rows of faces, new and older, and compares their whole text: the initials in drawing
 * order, then the "+n" of the rest.
 */
import { render } from '@test/render';
import { AvatarPair, FaceRow } from '@/Interface/Avatar';
import { FaceRowLegacyFacePile as Pile, FaceRowLegacyLargeFacePile as LargePile } from '.';

const people = ['A', 'B', 'C', 'D'].map((name) => ({ name }));
const [a, b] = people;

// With four people and a limit of three, a count of 10 leaves 10 - 3 = 7. The large pile falls
// back on the length of `users`, so 4 - 3 = 1, while `sources` take nothing off the count of 2.
test.each([
  ['a row stops at three', <FaceRow key="" avatars={people} />, 'ABC'],
  ['a pair drops empty sources', <AvatarPair key="" sources={[null, b, '', a]} />, 'BA'],
  ['a pile counts the rest', <Pile key="" users={people} count={10} />, 'ABC+7'],
  ['but never below none', <Pile key="" users={people} count={2} />, 'ABC'],
  ['units come before people', <Pile key="" users={people} teams={[{ name: 'U' }]} />, 'U'],
  ['a large pile counts by itself', <LargePile key="" users={people} />, 'ABC+1'],
  ['but not its sources', <LargePile key="" sources={people} count={2} />, 'ABC+2'],
  ["it shows a person's unit", <LargePile key="" users={[{ ...a, fromTeam: b }]} />, 'AB'],
])('%s', (_, faces, text) => {
  expect(render(faces).container.textContent).toBe(text);
});
