import type { GroupRecord, NewRequest } from '@protocol';

import { useFeatures } from '@/core/store';

import { type RequestValues } from './values';

/** The settings of a help request that a form offers. */
export interface OfferedSettings {
  limit: boolean;
  start: boolean;
  publishDate: boolean;
  repeat: boolean;
  directAgreements: boolean;
}

/** What the group lets people choose. Who registers their own work has nothing to settle. */
export function useOfferedSettings(
  group: Pick<GroupRecord, 'requestOptions'> | undefined,
  isOwnWork: boolean,
): OfferedSettings {
  const features = useFeatures();
  const options = isOwnWork ? undefined : group?.requestOptions;
  return {
    limit: !!options?.allowAgreementLimit,
    start: !!options?.allowStartDate && !!features.REQUEST_DATE_TIME,
    publishDate: !!options?.allowPublishDate && !!features.REQUEST_PUBLISH_DATE,
    repeat: !!options?.allowRepeats && !!options.allowStartDate && !!features.REQUEST_REPEAT,
    directAgreements: !!options?.allowDirectAgreements,
  };
}

/** Without what was chosen before, in a group that offered more. */
export const onlyOffered = (values: RequestValues, offered: OfferedSettings): RequestValues => ({
  ...values,
  maxAgreements: offered.limit ? values.maxAgreements : 1,
  start: offered.start ? values.start : undefined,
  end: offered.start ? values.end : undefined,
  publishDate: offered.publishDate ? values.publishDate : undefined,
  repeat: offered.repeat ? values.repeat : '',
  allowDirectAgreements: offered.directAgreements && values.allowDirectAgreements,
});

/** As a new request is sent. */
export const fieldsOf = ({ start, end, ...values }: RequestValues) =>
  ({
    ...values,
    startDate: start,
    endDate: end,
    allowMultipleAgreements: values.maxAgreements !== 1,
  }) satisfies Partial<NewRequest>;
