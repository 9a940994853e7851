/*
 * Lets a helper enter or correct the time that a piece of help took. The route's params carry the
 * earlier values, which fill the form; the live request is used to propose a duration where none
 * was given. Both the header action and the button at the bottom call send, which validates, saves
 * and then leaves the screen.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useFeatures } from '@/core/store';
import { __, __markup, escapeMarkup } from '@/i18n';
import { Button } from '@/Interface/Button';
import { FormItemTimeTrack, FormTextInput } from '@/Interface/Form';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Loading } from '@/Interface/Loading';
import {
  KeyboardAvoidingContainer,
  MainView,
  MainViewScroll,
  useIsStalled,
  useOwnScrollValue,
} from '@/Interface/MainView';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { WizardSimpleFooter } from '@/Interface/Wizard';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { changedFields } from '@/utils';

import { requestServerActions } from '../actions';
import { useRequest } from '../request/useRequest';
import { usualDuration } from './usualDuration';

/** How long the help took: for the person who gave it. */
export function RequestTimeTrack({ route }: ScreenProps<'RequestTimeTrack'>) {
  // What remains in given are the values as they were on opening. They start the form and later
  // serve as the base for telling whether the note has changed.
  const { requestId, threadId, updatedBy, updatedAt, onSubmit, ...given } = route.params;
  const [request, isLoading] = useRequest(requestId);
  // The loading view gives way once the request is there or loading stalls. The form can do
  // without the request: it then merely lacks a proposal, as saving relies on threadId.
  const { isStalled } = useIsStalled(isLoading && !request);
  const { REQUEST_DURATION_DATE } = useFeatures();

  // Undefined means that nothing has been chosen. A request from 10:00 to 11:30 on one day then
  // proposes 90 minutes, which is 5400 seconds, and that proposal is sent if the person leaves it
  // as it is.
  const [chosen, setChosen] = useState(given.duration);
  // The length of the request is a proposal until the person chooses.
  const duration = chosen === undefined && request ? usualDuration(request) : chosen;
  const [day, setDay] = useState(given.durationDate);
  const [message, setMessage] = useState(given.message);
  // Holds back the error about a missing duration until the first attempt to send.
  const [wasSent, setWasSent] = useState(false);
  const [isSending, setSending] = useState(false);
  // Zero counts as missing, so a duration of nothing cannot be saved.
  const isMissing = duration === undefined || duration === 0;

  // The note is between the helper and the group's admins. Who asked for help could write one, but no
  // server would keep it.
  const keepsNote = given.message !== undefined;

  const scrollValue = useOwnScrollValue();
  const leave = useLeave();
  const closing = useCancel({ isSending, onCancel: leave });

  async function send() {
    // Set before the checks, since an attempt that stops at a missing duration is the very one
    // that must show the error.
    setWasSent(true);
    // Also stops a second press while the first is on its way, whichever of the two buttons it
    // comes from.
    if (isMissing || !threadId || isSending) return;
    setSending(true);
    // The note goes through changedFields, compared with the one given. The date is sent only with
    // the feature on, and is the present moment if no day was picked. A rejected call becomes
    // false and is handled like a refusal.
    const isSaved = await requestServerActions
      .updateDuration({
        threadId,
        duration,
        ...changedFields({ message: given.message }, { message }),
        ...(REQUEST_DURATION_DATE && { durationDate: day ?? new Date() }),
      })
      .catch(() => false);
    // The screen stays open with everything entered, ready for another try.
    if (!isSaved) return setSending(false);
    // The screen is left first, so onSubmit runs after this screen has asked to go. It is not
    // called when saving failed.
    leave();
    onSubmit?.();
  }

  // Spread into both buttons, so that they show progress and act alike.
  const sending = { processing: isSending, onPress: () => void send() };
  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={__('requests.duration_tracker.title')}
        animatedValue={scrollValue}
        leftComponent={<StackHeaderAction {...closing}>{__('system.close')}</StackHeaderAction>}
        rightComponent={
          <StackHeaderAction bold {...sending}>
            {__('system.update')}
          </StackHeaderAction>
        }
      />
      {isLoading && !request && !isStalled ? (
        <Loading />
      ) : (
        <KeyboardAvoidingContainer style={styles.fill}>
          <MainViewScroll animatedValue={scrollValue} keyboardShouldPersistTaps="handled">
            <FormItemTimeTrack
              allowEmpty
              leftComponent={<Icons.Timer />}
              rightComponent="Arrow"
              error={wasSent && isMissing && __('requests.duration_tracker.error')}
              value={duration}
              onChoose={setChosen}
              withDate={REQUEST_DURATION_DATE}
              dateValue={day}
              minimumDate={dayjs().subtract(1, 'month')}
              onChangeDate={(chosenDay) => setDay(new Date(chosenDay))}
            >
              <Typography variant="Labels">
                {__('requests.duration_tracker.duration_label')}
              </Typography>
            </FormItemTimeTrack>
            {keepsNote && (
              <FormTextInput
                optional
                label={__('requests.duration_tracker.note_label')}
                placeholder={__('requests.duration_tracker.note_placeholder')}
                numberOfLines={4}
                maxLength={250}
                value={message ?? ''}
                onChangeText={setMessage}
              />
            )}
            {!!updatedBy && (
              <TypographyMarkup
                tags={{ main: { variant: 'Description', color: 'SecondaryGrey' } }}
                style={styles.updated}
              >
                {__markup('requests.duration_tracker.last_updated', {
                  updatedBy: escapeMarkup(updatedBy),
                  updatedAt: escapeMarkup(dayjs(updatedAt).format('lll')),
                })}
              </TypographyMarkup>
            )}
          </MainViewScroll>
          <WizardSimpleFooter>
            <Button variant="Primary" size="Large" rightComponent={<Icons.Publish />} {...sending}>
              {__('system.update')}
            </Button>
          </WizardSimpleFooter>
        </KeyboardAvoidingContainer>
      )}
    </MainView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, updated: { marginHorizontal: 24 } });
