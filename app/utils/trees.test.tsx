/*
 * Checks the helpers that compare, search and reshape nested data: plain records, React elements,
 * composed trees and navigation states. Several cases hinge on identity rather than content, or on
 * the input being left as it was, so fixtures are shared or frozen and results are compared with
 * the very objects that went in.
 */
import type { CompositionNode } from '@protocol';
import { memo } from 'react';

import {
  type CompositionElement,
  findActionElements,
  getDataProps,
  prepareModals,
} from './composition';
import { filterChildren, getDisplayName, groupChildren, injectProps } from './elements';
import {
  getCurrentRoute,
  getNavigationState,
  getRouteIndex,
  getRouteParams,
} from './navigationState';
import { deepEqual, removeEmpty } from './records';

// The two records with undefined have equally many keys and equal values, so only the check that
// the key exists tells them apart. Sets are no plain records and count as equal only when they are
// the same object.
test.each([
  [{ a: [1, { b: new Date(5) }] }, { a: [1, { b: new Date(5) }] }, true],
  [NaN, NaN, true],
  [new Date(5), new Date(6), false],
  [[1], [1, 2], false],
  [{ a: undefined }, { b: undefined }, false],
  [{}, [], false],
  [new Set([1]), new Set([2]), false],
])('%j and %j are equal: %s', (a, b, equal) => expect(deepEqual(a, b)).toBe(equal));

test('0 and false are not empty', () => {
  expect(removeEmpty({ a: 0, b: false, c: '', d: null })).toStrictEqual({ a: 0, b: false });
});

describe('elements', () => {
  const Mark = (_: { size?: number }) => null;
  Mark.displayName = 'Icon.Mark';
  // memo returns an object instead of a function, and the name stays on the component inside it.
  const Wrapped = memo(Mark);

  test('only plain components have a name', () => {
    expect([<Mark />, <Wrapped />, 'text', undefined].map(getDisplayName)).toEqual([
      'Icon.Mark',
      'Unknown',
      'Unknown',
      'Unknown',
    ]);
  });

  test('props reach each element of a list, and texts stay texts', () => {
    expect(injectProps([<Mark size={1} />, 'text'], { size: 2 })).toMatchObject([
      { props: { size: 2 } },
      'text',
    ]);
  });

  // Both marks have the same type and props, so a comparison by content would remove the two of
  // them. The undefined among those to leave out must do no harm.
  test('a child is left out by identity, also from a nested list', () => {
    const [kept, cancel] = [<Mark size={1} />, <Mark size={1} />];
    const rest = filterChildren(['text', [kept, cancel]], [cancel, undefined]);
    expect(rest).toMatchObject(['text', { props: { size: 1 } }]);
  });

  // The later "a" starts a run of its own, since only neighbours are compared.
  test('neighbours are gathered into runs', () => {
    expect(groupChildren([...'aabac'], (a, b) => a === b)).toEqual([
      ['a', 'a'],
      ['b'],
      ['a'],
      ['c'],
    ]);
  });
});

describe('composed trees', () => {
  // The node and its attributes are frozen, so a name cannot be written into them in place. The
  // list of elements is not.
  const node = (
    name: string,
    attributes = {},
    ...elements: CompositionNode[]
  ): CompositionElement =>
    Object.freeze({ type: 'element', name, attributes: Object.freeze(attributes), elements });

  test('the first full modal of each holder becomes a screen, also in a frozen tree', () => {
    // This modal has no id, so a name has to be made for it.
    const inner = node('action', {}, node('modal', { full: true }));
    const tree = node(
      'action',
      { icon: 'tick' },
      node('modal'),
      node('modal', { full: true, id: 'first' }, inner),
      node('modal', { full: true, id: 'second' }),
    );
    const { modals, screens, componentTree } = prepareModals(tree);
    // The made name is read from the result, as the second key after "first", because the test
    // cannot know it beforehand.
    const [, generated] = Object.keys(screens);

    expect(modals.map((modal) => modal.attributes?.modalName)).toEqual(['first', generated]);
    expect(componentTree.attributes).toEqual({ icon: 'tick', goToModal: 'first' });
    // Index 1, as the plain modal before it stays in the tree. The screen must be the same object
    // as the node in the tree, not a copy.
    expect(screens.first).toBe(componentTree.elements?.[1]);
    expect(screens.first?.elements).toMatchObject([{ attributes: { goToModal: generated } }]);
  });

  const text: CompositionNode = { type: 'text', text: 'Go' };
  // The text of the second action lies one level deeper, and the third action is hidden inside a
  // row.
  const nodes = [
    node('action', { icon: 'duration', href: '/time/1' }, text),
    node('action', { type: 'cancel' }, node('b', {}, text)),
    node('row', {}, node('action', { icon: 'duration' }, node('b', {}, text))),
  ];

  // Text is found through the "b" around it, but the action inside the row is not found, and
  // neither is the row by that action's text.
  test.each([
    [{}, [0, 1, 2]],
    [{ name: 'action', icon: 'duration' }, [0]],
    [{ hrefPattern: /^\/time/ }, [0]],
    [{ type: 'cancel' }, [1]],
    [{ text: 'Go' }, [0, 1]],
  ])('%j finds %j', (criteria, found) => {
    // indexOf gives -1 for a copy, so the nodes found must be the originals.
    expect(findActionElements(nodes, criteria).map((one) => nodes.indexOf(one))).toEqual(found);
  });

  // Only the first "data." is taken off, and an attribute without it is left out.
  test('data attributes lose their prefix', () => {
    expect(getDataProps({ 'data.groupId': 1, 'data.data.x': 2, href: 3 })).toEqual({
      groupId: 1,
      'data.x': 2,
    });
  });
});

describe('navigation state', () => {
  // Both routes have the same name, so only the index tells which is focused.
  const group = { key: 'b', name: 'Group', params: { _id: 'g1' } };
  const stack = { key: 'c', type: 'stack', index: 1, routes: [{ name: 'Group' }, group] };

  test('the focused route is read, but never in place of the own one', () => {
    const navigation = { getState: () => stack };
    expect([getCurrentRoute(stack), getRouteIndex(stack, 'Group')]).toEqual(['Group', 1]);
    expect(getRouteParams({ navigation })).toEqual({ _id: 'g1' });
    // A route without parameters gives an empty object; falling back to the navigator would return
    // "g1" from another screen.
    const covered = { navigation, route: {} };
    expect(getRouteParams(covered)).toEqual({});
  });

  // Both parameters of "Tabs" belong to the shell, so "params" must vanish altogether.
  // toStrictEqual would also reject a key left behind with undefined.
  test('the readable copy leaves the live state whole', () => {
    const tabs = { key: 'a', name: 'Tabs', params: { loggedIn: true, user: {} }, state: stack };
    expect(getNavigationState({ getRootState: () => ({ routes: [tabs] }) })).toStrictEqual({
      routes: [
        {
          name: 'Tabs',
          state: {
            index: 1,
            routes: [{ name: 'Group' }, { name: 'Group', params: { _id: 'g1' } }],
          },
        },
      ],
    });
    // The key is missing from the copy but must still be on the route it was made from.
    expect(group.key).toBe('b');
  });
});
