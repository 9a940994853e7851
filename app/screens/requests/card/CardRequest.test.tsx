/*
 * Checks the words and the taps of a request's card. The two tables cover the date line and the
 * moment from which a request's age counts. The last test renders a whole card and makes sure that
 * a tap on an inner link stays there, while a tap elsewhere reaches the card's own onPress.
 */
import { offer, sampleRequest, summary } from '@test/feedSamples';
import { fireEvent, render, screen } from '@test/render';

import { Navigate } from '@/navigation';

import { askedSince, describeWhen } from '../when';
import { CardRequest } from './CardRequest';

/**
 * Months count from 0, so at(4, 11, 30) is March 4, 2030, 11:30 local time.
 */
const at = (day: number, ...time: number[]) => new Date(2030, 2, day, ...time);

test.each([
  [null, ''],
  [at(4, 10), ''],
  [at(4, 11, 30), ' - 11:30 AM (1h and 30m)'],
  [at(4, 12), ' - 12:00 PM (2h)'],
  [at(4, 10, 0, 45), ' - 10:00 AM'],
  [at(5, 2), ' - Mar 5, 2030 2:00 AM'],
])('the date line from ten until %s', (endDate, rest) => {
  expect(describeWhen({ startDate: at(4, 10), endDate })).toBe(`Mar 4, 2030 10:00 AM${rest}`);
});

// While a request is queued its age counts from createdAt, even with a publishDate set; afterwards
// publishDate counts, if there is one.
test.each([
  ['waits', at(9, 10), true, at(4, 10)],
  ['was published later', at(9, 10), false, at(9, 10)],
  ['was published at once', null, false, at(4, 10)],
])('the age of a request that %s', (_, publishDate, isQueued, since) => {
  expect(askedSince({ createdAt: at(4, 10), publishDate, isQueued })).toEqual(since);
});

test('chips and the context lead their own ways, the rest of the card to the request', () => {
  const openUrl = jest.spyOn(Navigate, 'openUrl').mockImplementation();
  const to = jest.spyOn(Navigate, 'to').mockImplementation();
  const onPress = jest.fn();
  const statusSummary = summary(
    offer('agreed', 'Clara', '/chat/1'),
    offer('agreed', '', '/chat/2'),
    offer('closed', 'David', '/chat/3'),
  );
  // A person as majorTitle makes the context lead to 'Member' rather than 'Group'.
  const majorTitle = sampleRequest.author;
  render(<CardRequest {...sampleRequest} {...{ statusSummary, majorTitle, onPress }} />);

  // The card itself is the first link. The offer without a label and the closed one must not add
  // any.
  const [, ...links] = screen.getAllByRole('link');
  expect(links.map((link) => link.textContent)).toEqual(['Kari Nordmann', '🤝 Clara']);
  links.forEach((link) => fireEvent.click(link));
  expect(to.mock.calls).toEqual([['Member', { _id: 'kari' }]]);
  expect(openUrl.mock.calls).toEqual([['/chat/1']]);
  expect(onPress).not.toHaveBeenCalled();

  fireEvent.click(screen.getByText('See details'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
