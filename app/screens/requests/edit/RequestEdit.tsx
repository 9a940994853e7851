/*
 * Edits a stored request and sends only what has changed. StoredRequest supplies the request and
 * its group; EditForm then keeps a snapshot of the first values beside the edited ones, and the
 * difference decides both what is sent and which question comes first. A press on send passes the
 * flaw check, then for a series a drawer, and ends in save and run. One saving flag covers
 * updating and stopping the series, and it is lowered only on failure.
 */
import type { GroupRecord, RequestRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useFeatures } from '@/core/store';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Drawer } from '@/Interface/Overlays';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import { changedFields } from '@/utils';

import { requestServerActions } from '../actions';
import { useOfferedSettings } from '../form/options';
import { RequestFormSettings } from '../form/RequestFormSettings';
import { RequestFormText } from '../form/RequestFormText';
import { useRequestForm } from '../form/useRequestForm';
import { flawOf } from '../form/values';
import { DeleteRequest } from './DeleteRequest';
import { StopRepeatingDrawer, UpdateDrawer, UpdateSplitDrawer } from './drawers';
import { RequestEditor } from './RequestEditor';
import { changedDates, valuesOf } from './stored';
import { StoredRequest } from './StoredRequest';

export const RequestEdit = ({ route }: ScreenProps<'RequestEdit'>) => (
  <StoredRequest requestId={route.params._id} title={__('system.edit_request')}>
    {(request, group) => <EditForm {...{ request, group }} />}
  </StoredRequest>
);

function EditForm({ request, group }: { request: RequestRecord; group: GroupRecord }) {
  // Taken once, on the first render. If the request prop changes while the form is open, edits are
  // still compared with the values the user began from.
  const [before] = useState(() => valuesOf(request));
  const [values, change] = useRequestForm(before);
  const [wasSent, setWasSent] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const leave = useLeave();
  const { REQUEST_REPEAT } = useFeatures();
  const settings = useOfferedSettings(group, request.allowSelfRegistration);
  // A publish date is offered only while the request is still queued. The same object steers the
  // flaw check below, so a hidden publish date cannot block sending.
  const offered = {
    ...settings,
    publishDate: settings.publishDate && request.isQueued,
    // It can only be stopped.
    repeat: false,
  };

  // Moving the start from 10:00 to 11:00 gives one key, startDate, and an occurrence then leaves
  // its series. Setting it back to 10:00 gives an empty object, and it stays.
  const dates = changedDates(before, values);
  const isInSeries = request.isRepeating;
  const leavesSeries = isInSeries && Object.keys(dates).length > 0;

  /** Runs a change, and closes the form once it has got through. */
  async function run(action: Promise<unknown>) {
    setSaving(true);
    const answer = await action.catch(alreadyTold);
    // Undefined counts as failure and keeps the form open for another try. An action passed to run
    // must therefore resolve to something else on success, which is why stopRepeating maps its
    // answer to true.
    if (answer === undefined) return setSaving(false);
    leave();
    // From a series, the change may have made a request of its own.
    if (typeof answer === 'string' && answer !== request._id) {
      void Navigate.immediate('Request', { _id: answer });
    }
  }

  function save(withUpcoming = false) {
    // The dates are taken out of the words because changedDates has already compared them by the
    // minute, under the names the server takes and with null for a cleared one.
    const { start, end, publishDate, repeat, ...words } = changedFields(before, values);
    // The branch for upcoming occurrences sends no dates. That loses nothing, as UpdateDrawer,
    // which alone can pass true, opens only when no date has changed.
    void run(
      withUpcoming
        ? requestServerActions.updateRepeat(request._id, words)
        : requestServerActions.update(request._id, {
            ...words,
            ...dates,
            ...(leavesSeries && { independent: true }),
          }),
    );
  }

  // Nobody can mend what the form does not show.
  const flaw = flawOf(offered.publishDate ? values : { ...values, publishDate: undefined });
  function send() {
    // Raised before the check, so that a press that is stopped still brings up the errors.
    setWasSent(true);
    if (isSaving || flaw) return;
    // Without the repeat feature a series is saved with no question, though changed dates still
    // mark the occurrence as independent. With it, changed dates leave no choice but a split, so
    // only the other case asks how far the change reaches.
    if (!isInSeries || !REQUEST_REPEAT) save();
    else if (leavesSeries) Drawer.open(<UpdateSplitDrawer onSave={() => save()} />);
    else Drawer.open(<UpdateDrawer onSave={save} />);
  }

  const stopRepeating = () =>
    Drawer.open(
      <StopRepeatingDrawer
        onStop={() => void run(requestServerActions.stopRepeat(request._id).then(() => true))}
      />,
    );

  return (
    <RequestEditor
      title={__('system.edit_request')}
      action={__('system.update')}
      isSending={isSaving}
      flaw={flaw}
      onSend={send}
      moreActions={
        isInSeries &&
        REQUEST_REPEAT && (
          <>
            <Button variant="ErrorTint" size="Large" disabled={isSaving} onPress={stopRepeating}>
              {__('system.stop_repeating')}
            </Button>
            <DeleteRequest request={request} disabled={isSaving} />
          </>
        )
      }
    >
      <RequestFormText
        value={values}
        onChange={change}
        error={wasSent && __('notices.create_wizard.description.error')}
      />
      <RequestFormSettings value={values} onChange={change} {...{ offered, wasSent }}>
        {leavesSeries && REQUEST_REPEAT && (
          <View style={styles.warning}>
            <TipBubble variant="Warning" icon="Warning" header={__('system.repeating_request')}>
              {__('requests.wizard.date_times.warning_repeat_instance')}
            </TipBubble>
            <Button
              size="Small"
              variant="WarningTint"
              onPress={() => change(before)}
              style={styles.discard}
            >
              {__('requests.wizard.date_times.discard_changes')}
            </Button>
          </View>
        )}
      </RequestFormSettings>
    </RequestEditor>
  );
}

const styles = StyleSheet.create({
  warning: { margin: 16, gap: 8 },
  discard: { alignSelf: 'flex-end' },
});
