/*
 * Renders single user rows against a store whose own user is Anna, and checks what assistive
 * technology finds there: the button's name, whether there is a button at all, and the verified
 * mark.
 */
import { fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';
import { ListUserItem, type ListUserItemProps } from '.';

const anna = { _id: 'anna', firstname: 'Anna', lastname: 'Berg' };
const bilal = { _id: 'bilal', firstname: 'Bilal', lastname: 'Khan' };

beforeEach(() => resetStore({ user: anna }));

// Anna gets the suffix because her `_id` equals the one in the store; a user without an `_id`
// never does. In the last case the given label replaces the composed one whole.
test.each<[ListUserItemProps, string]>([
  [{ user: anna }, 'Anna Berg (You)'],
  [{ user: { firstname: 'No', lastname: 'Account' } }, 'No Account'],
  [
    { user: bilal, unitAdmin: true, groupOwner: true, extendAccessibilityLabel: 'chosen' },
    'Bilal Khan, Unit admin, Group owner, chosen',
  ],
  [{ user: bilal, accessibilityLabel: 'Call Bilal' }, 'Call Bilal'],
])('the row %j is spoken as "%s"', (props, name) => {
  // The handler is needed here: without `onPress` the row passes on no label.
  render(<ListUserItem {...props} onPress={() => {}} />);
  expect(screen.getByRole('button').getAttribute('aria-label')).toBe(name);
});

test('a greyed row still takes presses, and one without a handler is no button', () => {
  const onPress = jest.fn();
  const { rerender } = render(<ListUserItem user={bilal} disabled onPress={onPress} />);
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);

  rerender(<ListUserItem user={bilal} disabled />);
  expect(screen.queryByRole('button')).toBeNull();
});

// The mark needs the ID_PORTEN feature as well as the field, so the first case relies on the reset
// store having it on.
test.each([
  [{ verifyByIdPorten: true }, true],
  [{}, false],
])('a person with %j has the verified mark: %s', (fields, hasMark) => {
  render(<ListUserItem user={{ ...bilal, ...fields }} />);
  expect(!!screen.queryByLabelText('Verified')).toBe(hasMark);
});
