import type { RequestOptions } from '@protocol';

import { describeOptions, toggleOption } from './requestOptions';

const none: RequestOptions = {
  allowAgreementLimit: false,
  allowStartDate: false,
  allowPublishDate: false,
  allowRepeats: false,
  allowDirectAgreements: false,
};

test('repeating requests need a start date', () => {
  const repeating = toggleOption(none, 'allowRepeats');
  expect(repeating).toEqual({ ...none, allowRepeats: true, allowStartDate: true });
  expect(toggleOption(repeating, 'allowStartDate')).toEqual(none);
  expect(toggleOption(repeating, 'allowRepeats')).toEqual({ ...none, allowStartDate: true });
  expect(toggleOption(repeating, 'allowPublishDate')).toEqual({
    ...repeating,
    allowPublishDate: true,
  });
});

test.each<[Partial<RequestOptions>, string | undefined]>([
  [{}, undefined],
  [{ allowStartDate: true }, 'Start date is enabled.'],
  [
    { allowRepeats: true, allowStartDate: true, allowDirectAgreements: true },
    'Start date, repeating requests and direct agreements are enabled.',
  ],
])('%j reads "%s"', (options, sentence) => {
  expect(describeOptions({ ...none, ...options })).toBe(sentence);
});
