/*
 * Publishes a new request modelled on a stored one, which itself stays unchanged. CopyForm fills
 * the form from the stored values with fresh dates, narrows the draft to what the group offers,
 * and checks that narrowed version. A start that has passed by the time of sending opens a drawer
 * before anything is published; otherwise send goes straight to publish. Once the server returns
 * an id, the form closes and a summary opens that can lead to the new request.
 */
import type { GroupRecord, RequestRecord } from '@protocol';
import { useState } from 'react';

import { alreadyTold, Tracking } from '@/api';
import { useSeed } from '@/hooks';
import { __ } from '@/i18n';
import { Drawer } from '@/Interface/Overlays';
import { celebrate, PastStartDrawer } from '@/Interface/Wizard';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';

import { requestServerActions } from '../actions';
import { RequestCreateSummary } from '../create/RequestCreateSummary';
import { fieldsOf, onlyOffered, useOfferedSettings } from '../form/options';
import { RequestFormSettings } from '../form/RequestFormSettings';
import { RequestFormText } from '../form/RequestFormText';
import { useRequestForm } from '../form/useRequestForm';
import { flawOf, moveStart, type RequestValues } from '../form/values';
import { RequestEditor } from './RequestEditor';
import { datesForCopy, valuesOf } from './stored';
import { StoredRequest } from './StoredRequest';

/** A new request with the words and settings of another one. */
export const RequestSaveAsNew = ({ route }: ScreenProps<'RequestSaveAsNew'>) => (
  <StoredRequest requestId={route.params._id} title={__('events.save_as_new.modal_title')}>
    {(request, group) => <CopyForm {...{ request, group }} />}
  </StoredRequest>
);

function CopyForm({ request, group }: { request: RequestRecord; group: GroupRecord }) {
  const offered = useOfferedSettings(group, request.allowSelfRegistration);
  const [drafted, change] = useRequestForm(() => {
    const stored = valuesOf(request);
    return { ...stored, ...datesForCopy(stored) };
  });
  // Narrowed on every render, not once at the start, so the fields, the flaw check and publishing
  // all work from the same values, and a setting that is not offered cannot slip through from the
  // model.
  const values = onlyOffered(drafted, offered);
  const [wasSent, setWasSent] = useState(false);
  const [isPublishing, setPublishing] = useState(false);
  const seed = useSeed();
  const leave = useLeave();

  // Takes the values as an argument because a change made just before the call would not show in
  // this render's values.
  async function publish(final: RequestValues) {
    setPublishing(true);
    const requestId = await requestServerActions
      .create(seed, {
        ...fieldsOf(final),
        groupId: group._id,
        authorTeamId: request.authorTeam?._id,
        parentRequestId: request._id,
      })
      .catch(alreadyTold);
    // Without an id nothing was created as far as the form knows, so it stays open with its values
    // and can be sent again.
    if (!requestId) return setPublishing(false);
    Tracking.NewRequestCreated();
    leave();
    const openRequest = () => void Navigate.immediate('Request', { _id: requestId });
    celebrate(<RequestCreateSummary onDone={openRequest} />);
  }

  const flaw = flawOf(values);
  function send() {
    setWasSent(true);
    if (isPublishing || flaw) return;
    // No start means a flexible request, which has nothing to be late for. The clock is read at
    // the press, since a start that was ahead when the form opened may have passed meanwhile.
    if (!values.start || values.start >= new Date()) return void publish(values);

    const startNow = (start: Date) => {
      // The publish date is dropped because it was chosen for the old start. The moved values go
      // both to the form, so that it shows them if publishing fails, and directly to publish.
      const moved = { ...values, ...moveStart(values, start), publishDate: undefined };
      change(moved);
      void publish(moved);
    };
    Drawer.open(
      <PastStartDrawer
        texts="requests.create_wizard.date.past_fix"
        start={values.start}
        onMove={startNow}
      />,
    );
  }

  return (
    <RequestEditor
      title={__('events.save_as_new.modal_title')}
      action={__('system.publish')}
      isSending={isPublishing}
      flaw={flaw}
      onSend={send}
    >
      <RequestFormText
        value={values}
        onChange={change}
        error={wasSent && __('requests.create_wizard.description.error')}
      />
      <RequestFormSettings
        value={values}
        onChange={change}
        {...{ offered, wasSent }}
        expiryDuration={request.allowSelfRegistration ? undefined : group.expiryDuration}
      />
    </RequestEditor>
  );
}
