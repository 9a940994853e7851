/*
 * Draws the form of the last step and checks it before anything is published. Values come from the
 * parent and each edit goes back to it; the one thing held here is whether Publish was pressed. A
 * group with self-registration gets fields for the hours worked and a note, while other groups get
 * the request's settings. Both share the tip and the text fields. The button at the end of the
 * form runs the checks and then calls the parent's onPublish.
 */
import type { GroupRecord, WorkTime } from '@protocol';
import { useRef, useState } from 'react';
import { Keyboard, type ScrollView, StyleSheet } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { useFeatures } from '@/core/store';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { TypographyEmbeds } from '@/Interface/Embeds';
import { FormItemTimeTrack, FormTextInput } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewScroll } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import {
  WIZARD_FOOTER_HEIGHT,
  WizardFooterInlineActionButton,
  WizardStep,
} from '@/Interface/Wizard';

import type { OfferedSettings } from '../form/options';
import { type RequestChange, RequestFormSettings } from '../form/RequestFormSettings';
import { RequestFormText } from '../form/RequestFormText';
import { isPublishedTooLate, type RequestValues } from '../form/values';

interface RequestCreateDetailsProps {
  group: GroupRecord;
  /**
   * Used for groups without self-registration, where RequestFormSettings receives it.
   */
  offered: OfferedSettings;
  value: RequestValues;
  onChange: (change: RequestChange) => void;
  ownWork: WorkTime;
  /**
   * Takes just the fields that changed. The parent merges them into the rest, so a new note does
   * not wipe the duration.
   */
  onChangeOwnWork: (change: WorkTime) => void;
  isPublishing: boolean;
  onPublish: () => void;
}

/** The last step: what is needed, and Publish. */
export function RequestCreateDetails(props: RequestCreateDetailsProps) {
  const { group, offered, value, onChange, ownWork, onChangeOwnWork, isPublishing } = props;
  // Holds back the error messages until the first press on Publish, so that an untouched form does
  // not open with complaints. It is never reset.
  const [wasSent, setWasSent] = useState(false);
  // Gives publish and the wizard's footer a way to scroll the form.
  const form = useRef<ScrollView>(null);
  // Decides whether the time field also asks for a day.
  const { REQUEST_DURATION_DATE } = useFeatures();
  useTrackingWhenFocused(() => Tracking.NewRequestViewed({ step: 'TitleDescription' }));

  // wasSent is set before the checks, so that a press which is refused still brings up the
  // messages.
  function publish() {
    setWasSent(true);
    // Closes the keyboard first, as it could cover the message or the field that the form scrolls
    // to.
    Keyboard.dismiss();
    // The field for the description stands at the top.
    if (!value.description.trim()) return form.current?.scrollTo({ y: 0 });
    // A description of blanks alone, such as '   ', trims to '' and has already ended the method
    // above. Values whose publishing time comes too late stop here, without a call to the parent.
    if (!isPublishedTooLate(value)) props.onPublish();
  }

  // The render function receives the wizard's scroll props, which must be spread on the scroll
  // view, while `ref` stays the form's own. The tip's collapseKey contains the group's id, so each
  // group has a key of its own. The note falls back to '' because a text input given undefined
  // would no longer be controlled.
  return (
    <WizardStep
      steps={[3, 3]}
      actionVariant="Publish"
      processing={isPublishing}
      onScrollToEnd={() => form.current?.scrollToEnd()}
    >
      {(scrolling) => (
        <MainViewScroll
          {...scrolling}
          ref={form}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.form}
        >
          {group.allowSelfRegistration && (
            <FormItemTimeTrack
              allowEmpty
              label={__('system.settings')}
              description={__('requests.wizard.duration.description')}
              leftComponent={<Icons.Timer />}
              rightComponent="Arrow"
              withDate={REQUEST_DURATION_DATE}
              value={ownWork.duration}
              onChoose={(duration) => onChangeOwnWork({ duration })}
              dateValue={ownWork.durationDate}
              onChangeDate={(day) => onChangeOwnWork({ durationDate: new Date(day) })}
            >
              <Typography variant="Labels">
                {__('requests.duration_tracker.duration_label')}
              </Typography>
            </FormItemTimeTrack>
          )}
          {!!group.placeholderText && (
            <TipBubble
              variant="Informative"
              icon="Info"
              header={__('requests.general.form.tip.title')}
              collapseKey={`RequestFormPlaceholder-${group._id}`}
              style={styles.tip}
            >
              <TypographyEmbeds>{group.placeholderText}</TypographyEmbeds>
            </TipBubble>
          )}
          <RequestFormText
            {...{ value, onChange }}
            error={wasSent && __('events.create_wizard.description.error')}
          />
          {group.allowSelfRegistration ? (
            <FormTextInput
              optional
              label={__('requests.duration_tracker.note_label')}
              placeholder={__('requests.duration_tracker.note_placeholder')}
              numberOfLines={4}
              maxLength={250}
              value={ownWork.message ?? ''}
              onChangeText={(message) => onChangeOwnWork({ message })}
            />
          ) : (
            <RequestFormSettings
              {...{ value, onChange, offered, wasSent }}
              expiryDuration={group.expiryDuration}
            />
          )}
          <WizardFooterInlineActionButton processing={isPublishing} onPress={publish}>
            {__('system.publish')}
          </WizardFooterInlineActionButton>
        </MainViewScroll>
      )}
    </WizardStep>
  );
}

/**
 * Room below the form, so that its end can scroll clear of the wizard's footer.
 */
const styles = StyleSheet.create({
  form: { paddingBottom: WIZARD_FOOTER_HEIGHT + 8 },
  tip: { marginHorizontal: 16, marginVertical: 12 },
});
