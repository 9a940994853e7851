/*
 * Reposts an existing request with new dates, leaving its words and settings out of what is sent.
 * StoredRequest delivers the request, RepostForm derives starting dates from the stored ones, and
 * send passes the three dates to the server under the request's own id. RequestEditor gets no flaw
 * here, since the publish date is the one thing checked and its field shows the error itself.
 */
import type { RequestRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { alreadyTold } from '@/api';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Typography } from '@/Interface/Typography';
import { type ScreenProps, useLeave } from '@/navigation';

import { requestServerActions } from '../actions';
import { RequestFormDateAndTime, RequestFormPublishDate } from '../form/RequestFormDates';
import { useRequestForm } from '../form/useRequestForm';
import { isPublishedTooLate } from '../form/values';
import { RequestEditor } from './RequestEditor';
import { datesForRepost, valuesOf } from './stored';
import { StoredRequest } from './StoredRequest';

/** Asks for the same help again, at another time. */
export const RequestRepost = ({ route }: ScreenProps<'RequestRepost'>) => (
  <StoredRequest requestId={route.params._id} title={__('requests.activate.label')}>
    {(request) => <RepostForm request={request} />}
  </StoredRequest>
);

function RepostForm({ request }: { request: RequestRecord }) {
  // The function form sets the first values only. With the clock at 9:30 on 10 March, a request of
  // 8 March from 10:00 to 12:00 opens as 10 March, 10:00 to 12:00, while a start that is still
  // ahead is left alone.
  const [values, change] = useRequestForm(() => {
    const stored = valuesOf(request);
    return { ...stored, ...datesForRepost(stored) };
  });
  const [wasSent, setWasSent] = useState(false);
  const [isSending, setSending] = useState(false);
  const leave = useLeave();

  async function send() {
    setWasSent(true);
    // The first test drops a second press while a request is on its way. The second one runs after
    // wasSent is raised, so the field can tell why nothing was sent.
    if (isSending || isPublishedTooLate(values)) return;
    setSending(true);
    const { start: startDate, end: endDate, publishDate } = values;
    const isSent = await requestServerActions
      .repostRequest(request._id, { startDate, endDate, publishDate })
      .catch(alreadyTold);
    // After success isSending stays true, which keeps the button from sending again while the
    // screen closes. A falsy answer unlocks the form.
    if (isSent) leave();
    else setSending(false);
  }

  return (
    <RequestEditor
      skipHeaderAction
      title={__('requests.activate.label')}
      action={__('requests.activate.label')}
      isSending={isSending}
      onSend={() => void send()}
    >
      <Typography color="SecondaryGrey" style={styles.text}>
        {__('requests.activate.with_dates_text')}
      </Typography>
      <RequestFormDateAndTime value={values} onChange={change} />
      <RequestFormPublishDate
        value={values}
        onChange={change}
        isTooLate={wasSent && isPublishedTooLate(values)}
        dayStart="06:00"
      />
      <TipBubble
        variant="Informative"
        icon="Info"
        header={__('requests.activate.label')}
        style={styles.tip}
      >
        {request.isRepeating
          ? __('requests.activate.confirm_repeat_independent_message')
          : __('requests.activate.confirm_message')}
      </TipBubble>
    </RequestEditor>
  );
}

const styles = StyleSheet.create({ text: { margin: 24 }, tip: { margin: 16 } });
