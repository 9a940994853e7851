/*
 * Shows the options form of a new event as the last step of the wizard, with the button that
 * publishes it at the form's end. A press first asks the form for its missing required options,
 * and only an empty answer reaches the publish function from outside. One ref to the scroll view
 * serves both the field positions and the wizard's wish to scroll to the end.
 */
import { useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { MainViewScroll } from '@/Interface/MainView';
import {
  WIZARD_FOOTER_HEIGHT,
  WizardFooterInlineActionButton,
  WizardStep,
} from '@/Interface/Wizard';

import { EventFormOptions, requiredOptions } from '../form/EventFormOptions';
import type { EventFormProps } from '../form/useEventForm';
import { useFieldTops } from '../form/useFieldTops';

interface EventCreateOptionsProps extends EventFormProps {
  isPublishing: boolean;
  publish: () => void;
}

/** The last step: when, where and how, and Publish. */
export function EventCreateOptions({ event, isPublishing, publish }: EventCreateOptionsProps) {
  const scroll = useRef<ScrollView>(null);
  const { measure, show } = useFieldTops(scroll);
  useTrackingWhenFocused(() => Tracking.NewEventViewed({ step: 'WhenWhere' }));

  function submit() {
    const missing = event.check(requiredOptions);
    // Any gap stops the publishing here: the list goes to the same helper whose measure function
    // the form was given.
    if (missing.length > 0) show(missing);
    else publish();
  }

  return (
    <WizardStep
      actionVariant="Publish"
      steps={[3, 4]}
      processing={isPublishing}
      onScrollToEnd={() => scroll.current?.scrollToEnd()}
    >
      {(scrolling) => (
        <MainViewScroll
          {...scrolling}
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.form}
        >
          <EventFormOptions event={event} measure={measure} />
          <WizardFooterInlineActionButton processing={isPublishing} onPress={submit}>
            {__('system.publish_event')}
          </WizardFooterInlineActionButton>
        </MainViewScroll>
      )}
    </WizardStep>
  );
}

/**
 * The footer's height and 8 more stay free below the last button.
 */
const styles = StyleSheet.create({ form: { paddingBottom: WIZARD_FOOTER_HEIGHT + 8 } });
