/*
 * Checks the wording of membershipLine for each context, including escaped titles, missing join
 * dates and a group that is withheld.
 */
import { membershipLine } from './membershipLine';

describe('the line under a name', () => {
  // Months count from 0, so this is January. The middle of the month keeps a shift of some hours
  // from changing the month that is printed.
  const joinedAt = new Date(2020, 0, 15);
  const groupDetails = { _id: 'g', title: 'Tools & <i>more</i>', joinedAt: new Date(2022, 2, 15) };
  const invitedTo = { _id: 't', name: 'Harbour', avatar: null };
  const teamDetails = { ...invitedTo, joinedAt: new Date(2021, 1, 15) };

  test.each([
    ['a plain profile', undefined, { groupDetails }, 'Member of Tuvo since January 2020'],
    [
      'in a group, whose title is no markup',
      'group',
      { groupDetails, teamDetails },
      'Member of <b>Tools &amp; &lt;i&gt;more&lt;/i&gt;</b> since March 2022',
    ],
    ['in a unit', 'unit', { teamDetails }, 'Qualified by <b>Harbour</b> since February 2021'],
    ['not yet in the unit', 'unit', { teamDetails: invitedTo }, 'Qualified by <b>Harbour</b>'],
    ['in a hidden group', 'group', { groupDetails: null }, 'Member of Tuvo since January 2020'],
  ] as const)('%s', (_, context, details, line) => {
    // The details are laid over the account's own joinedAt. In the group case the group's March
    // 2022 must win over both the unit's February 2021 and that January 2020.
    expect(membershipLine({ joinedAt, ...details }, context)).toBe(line);
  });
});
