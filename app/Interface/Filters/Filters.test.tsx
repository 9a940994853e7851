/*
 * Checks which of the sheet's buttons respond in each state, how changed choices are counted, and
 * that section headers keep sticking when an empty child stands between them.
 */
import { fireEvent, render, screen } from '@test/render';
import {
  countDifferences,
  Filters,
  FiltersSectionContainer,
  FiltersSectionHeader,
  type FiltersProps,
} from '.';

test.each<[FiltersProps, string[]]>([
  [{ filtersCount: 0, canApply: true }, ['apply']],
  [{ filtersCount: 2 }, ['reset']],
  [{ filtersCount: 2, canApply: true, loading: true }, []],
])('a sheet with %j lets one %j', (props, expected) => {
  const calls: string[] = [];
  render(
    <Filters {...props} onApply={() => calls.push('apply')} onReset={() => calls.push('reset')} />,
  );
  // Disabled buttons are clicked too; their handlers must leave no entry in `calls`.
  screen.queryAllByRole('button').forEach((button) => fireEvent.click(button));
  expect(calls).toEqual(expected);
});

// Lists count by their items and records by their fields: in the third row `sort` and `rights`
// give 1 each and `units` 2, so 4. A null against a list or record counts once, and a name left
// out counts nothing.
test.each([
  [{}, 0],
  [{ sort: 'NAME', units: [] }, 0],
  [{ sort: 'SEEN', rights: 'ASK', units: ['a', 'b'] }, 4],
  [{ age: { min: 3, max: 9 } }, 1],
  [{ age: null, units: null }, 2],
])('the choices %j differ from the usual ones in %d', (current, count) => {
  const usual = { sort: 'NAME', rights: null, units: [], age: { min: 0, max: 9 } };
  expect(countDifferences(current, usual)).toBe(count);
});

test('the headers stick, also after a section that is left out', () => {
  render(
    <Filters>
      <FiltersSectionHeader>Seats</FiltersSectionHeader>
      <FiltersSectionContainer />
      {null}
      <FiltersSectionHeader>Units</FiltersSectionHeader>
      <FiltersSectionContainer />
    </Filters>,
  );
  const stuck = [...document.querySelectorAll('div')].filter(
    (element) => getComputedStyle(element).position === 'sticky',
  );
  expect(stuck.map((element) => element.textContent)).toEqual(['Seats', 'Units']);
  expect(screen.getAllByRole('heading')).toHaveLength(2);
});
