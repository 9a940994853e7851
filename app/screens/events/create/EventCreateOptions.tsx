import { useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { MainView, MainViewScroll, useOwnScrollValue } from '@/Interface/MainView';
import {
  WIZARD_FOOTER_HEIGHT,
  WizardFooter,
  WizardFooterInlineActionButton,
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
  const scrollValue = useOwnScrollValue();
  useTrackingWhenFocused(() => Tracking.NewEventViewed({ step: 'WhenWhere' }));

  function submit() {
    const missing = event.check(requiredOptions);
    if (missing.length > 0) show(missing);
    else publish();
  }

  return (
    <MainView animatedValue={scrollValue}>
      <MainViewScroll
        ref={scroll}
        animatedValue={scrollValue}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <EventFormOptions event={event} measure={measure} />
        <WizardFooterInlineActionButton processing={isPublishing} onPress={submit}>
          {__('system.publish_event')}
        </WizardFooterInlineActionButton>
      </MainViewScroll>
      <WizardFooter
        actionVariant="Publish"
        steps={[3, 4]}
        processing={isPublishing}
        onScrollToEnd={() => scroll.current?.scrollToEnd()}
      />
    </MainView>
  );
}

const styles = StyleSheet.create({ form: { paddingBottom: WIZARD_FOOTER_HEIGHT + 8 } });
