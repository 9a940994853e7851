/*
 * Puts together the optional settings of a request form, showing just those that `offered` turns
 * on. The values live in the parent: each row gets its part of them and answers with a change,
 * either a plain patch or a function of the newest values. Notes about the dates come in as
 * children and stand right below the date rows, before recurrence, expiry and direct agreements.
 */
import type { GroupRecord } from '@protocol';
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { __markup, escapeMarkup } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Icons } from '@/Interface/Icons';
import { TypographyMarkup } from '@/Interface/Typography';

import type { OfferedSettings } from './options';
import { RequestFormDirectAgreements, RequestFormMaxAgreements } from './RequestFormAgreements';
import { RequestFormDateAndTime, RequestFormPublishDate } from './RequestFormDates';
import { RequestFormRecurrence } from './RequestFormRecurrence';
import { isPublishedTooLate, type RequestDates, type RequestValues } from './values';

/** A change, or what makes one of the newest values. */
export type RequestChange =
  Partial<RequestValues> | ((values: RequestValues) => Partial<RequestValues>);

interface RequestFormSettingsProps {
  value: RequestValues;
  /**
   * The date rows send patches worked out from the rendered value, while the recurrence row sends
   * functions, as its changes can arrive from another screen later on.
   */
  onChange: (change: RequestChange) => void;
  /**
   * Hides rows only. A value chosen earlier stays in `value` when its row is not offered;
   * `onlyOffered` is what resets it.
   */
  offered: OfferedSettings;
  /** Of a new request: the form then tells when it will expire. */
  expiryDuration?: GroupRecord['expiryDuration'];
  /**
   * Holds back the publish date error until a first attempt to send, so nobody sees it while still
   * choosing dates.
   */
  wasSent: boolean;
  /** What there is to say about the dates, under them. */
  children?: ReactNode;
}

/** Everything but the words. */
export function RequestFormSettings({
  value,
  onChange,
  offered,
  expiryDuration,
  wasSent,
  children,
}: RequestFormSettingsProps) {
  return (
    <>
      {offered.limit && (
        <RequestFormMaxAgreements
          value={value.maxAgreements}
          onChange={(maxAgreements) => onChange({ maxAgreements })}
        />
      )}
      {offered.start && <RequestFormDateAndTime {...{ value, onChange }} />}
      {offered.publishDate && (
        <RequestFormPublishDate
          {...{ value, onChange }}
          isTooLate={wasSent && isPublishedTooLate(value)}
        />
      )}
      {children}
      {offered.repeat && <RequestFormRecurrence {...{ value, onChange }} />}
      {expiryDuration !== undefined && <ExpiryNotice dates={value} duration={expiryDuration} />}
      {offered.directAgreements && (
        <RequestFormDirectAgreements
          value={value.allowDirectAgreements}
          onChange={(allowDirectAgreements) => onChange({ allowDirectAgreements })}
        />
      )}
    </>
  );
}

function ExpiryNotice({ dates, duration }: { dates: RequestDates; duration: number }) {
  // With a start, the request expires one day after it and `duration` plays no part: a start on 5
  // March at 10:00 gives 6 March at 10:00. Otherwise the duration counts in seconds from the
  // publish date, so 604800 gives seven days later. A missing publish date makes dayjs take the
  // present moment, which fits a request that goes out at once.
  const expiry = dates.start
    ? dayjs(dates.start).add(1, 'day')
    : dayjs(dates.publishDate).add(duration, 'second');
  return (
    <TipBubble variant="Warning" style={styles.notice}>
      <View style={styles.line}>
        <Icons.Attention variant="Warning" />
        <TypographyMarkup tags={{ main: { variant: 'Description' } }} style={styles.text}>
          {__markup('requests.expire_on_date', { date: escapeMarkup(expiry.format('LLL')) })}
        </TypographyMarkup>
      </View>
    </TipBubble>
  );
}

const styles = StyleSheet.create({
  notice: { marginHorizontal: 16, marginVertical: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
});
