/*
 * Shows the text fields of a new event and lets the person go on once the required ones are
 * filled. The step's action and the button at the end of the fields run the same function, so
 * neither can bypass the check.
 */
import { useRef } from 'react';
import { Keyboard, type ScrollView } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { MainViewScroll } from '@/Interface/MainView';
import { WizardStep } from '@/Interface/Wizard';
import { roundToTime } from '@/utils';

import { EventFormTexts, requiredTexts } from '../form/EventFormTexts';
import type { EventFormProps } from '../form/useEventForm';
import { useFieldTops } from '../form/useFieldTops';
import { InlineNextButton } from './InlineNextButton';

const steps = [2, 4] as const;

/** The second step: picture, title and description. */
export function EventCreateDetails({ event, onNext }: EventFormProps & { onNext: () => void }) {
  const scroll = useRef<ScrollView>(null);
  // EventFormTexts reports where its fields lie through measure, and show uses this to bring the
  // missing ones into view.
  const { measure, show } = useFieldTops(scroll);
  useTrackingWhenFocused(() => Tracking.NewEventViewed({ step: 'PhotoTitleDescription' }));

  // Missing texts end the function early, before the start is touched. A start that has passed is
  // replaced before moving on, so the next step opens with the new one.
  function next() {
    Keyboard.dismiss();
    const missing = event.check(requiredTexts);
    if (missing.length > 0) return show(missing);
    // While somebody wrote, the start may have passed.
    if (event.form.start < new Date()) event.change({ start: roundToTime() });
    onNext();
  }

  return (
    <WizardStep steps={steps} actionVariant="Next" onActionPress={next}>
      {(scrolling) => (
        <MainViewScroll {...scrolling} ref={scroll} keyboardShouldPersistTaps="handled">
          <EventFormTexts event={event} measure={measure} />
          <InlineNextButton steps={steps} onPress={next} />
        </MainViewScroll>
      )}
    </WizardStep>
  );
}
