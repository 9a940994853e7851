import type { RequestOptions } from '@protocol';

import { __, Localization } from '@/i18n';
import { smartJoin } from '@/utils';

export type RequestOption = keyof RequestOptions;

/** The last part of each option's text keys, in the order in which they are offered. */
export const optionTexts = {
  allowAgreementLimit: 'agreement_limit',
  allowStartDate: 'start_date',
  allowPublishDate: 'publish_date',
  allowRepeats: 'repeats',
  allowDirectAgreements: 'direct_agreements',
} as const satisfies Record<RequestOption, string>;

export const requestOptionNames = Object.keys(optionTexts) as RequestOption[];

/** A repeating request needs a start date. */
export function toggleOption(options: RequestOptions, option: RequestOption): RequestOptions {
  const next = { ...options, [option]: !options[option] };
  if (option === 'allowStartDate') next.allowRepeats &&= next.allowStartDate;
  if (option === 'allowRepeats') next.allowStartDate ||= next.allowRepeats;
  return next;
}

/** "Start date and repeating requests are enabled." Nothing when none is. */
export function describeOptions(options: RequestOptions) {
  const enabled = requestOptionNames.filter((option) => options[option]);
  const [first, ...others] = enabled.map((option) => optionTexts[option]);
  if (!first) return undefined;
  if (others.length === 0) return `${__(`groups.settings.request_options.${first}_enabled`)}.`;

  const label = (text: typeof first) => __(`groups.settings.request_options.${text}`);
  // German writes its nouns with a capital wherever they stand, but not the word before one.
  const lower = (text: string) =>
    Localization.language === 'de'
      ? text.replace(/^\S+(?= \p{Lu})/u, (word) => word.toLowerCase())
      : text.toLowerCase();
  return __('groups.settings.request_options.several_enabled', {
    options: smartJoin([label(first), ...others.map((text) => lower(label(text)))]),
  });
}
