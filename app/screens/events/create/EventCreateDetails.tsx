import { useRef } from 'react';
import { Keyboard, type ScrollView } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { MainView, MainViewScroll, useOwnScrollValue } from '@/Interface/MainView';
import { roundToTime } from '@/utils';

import { EventFormTexts, requiredTexts } from '../form/EventFormTexts';
import type { EventFormProps } from '../form/useEventForm';
import { useFieldTops } from '../form/useFieldTops';
import { InlineNextButton, NextButton } from './NextButton';

const steps = [2, 4] as const;

/** The second step: picture, title and description. */
export function EventCreateDetails({ event, onNext }: EventFormProps & { onNext: () => void }) {
  const scroll = useRef<ScrollView>(null);
  const { measure, show } = useFieldTops(scroll);
  const scrollValue = useOwnScrollValue();
  useTrackingWhenFocused(() => Tracking.NewEventViewed({ step: 'PhotoTitleDescription' }));

  function next() {
    Keyboard.dismiss();
    const missing = event.check(requiredTexts);
    if (missing.length > 0) return show(missing);
    // While somebody wrote, the start may have passed.
    if (event.form.start < new Date()) event.change({ start: roundToTime() });
    onNext();
  }

  return (
    <MainView animatedValue={scrollValue}>
      <MainViewScroll ref={scroll} animatedValue={scrollValue} keyboardShouldPersistTaps="handled">
        <EventFormTexts event={event} measure={measure} />
        <InlineNextButton steps={steps} onPress={next} />
      </MainViewScroll>
      <NextButton steps={steps} onPress={next} />
    </MainView>
  );
}
