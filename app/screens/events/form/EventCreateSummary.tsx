/*
 * Ends the creation of an event with a full-size picture and two ways on: to the new event or to
 * another empty wizard. Each step is tracked under the same event with a different step name.
 */
import { StyleSheet } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { Picture } from '@/Interface/Illustrations';
import { SplashScreen } from '@/Interface/Overlays';
import { WizardSummary } from '@/Interface/Wizard';
import { Navigate } from '@/navigation';

import { cheeringCrowd } from './cheeringCrowd';

/** Celebrates a new event, and leads to it or to the next one. */
export function EventCreateSummary({ eventId }: { eventId: string }) {
  useTrackingWhenFocused(() => Tracking.NewEventViewed({ step: 'NewEventSuccess' }));

  // Navigation is handed to SplashScreen.close as a callback instead of being started beside it,
  // so the overlay decides when it runs. The same holds for createAnother.
  function goToEvent() {
    Tracking.NewEventViewed({ step: 'ViewNewEvent' });
    SplashScreen.close(() => void Navigate.to('Event', { _id: eventId }));
  }
  function createAnother() {
    Tracking.NewEventViewed({ step: 'CreateMoreEvent' });
    SplashScreen.close(() => void Navigate.to('EventCreate'));
  }

  // With "slice" the drawing covers the whole area and is cropped where the proportions differ.
  return (
    <WizardSummary
      text={__('events.create_wizard.summary.body')}
      picture={
        <Picture
          drawing={cheeringCrowd}
          width="100%"
          height="100%"
          preserveAspectRatio="xMidYMid slice"
        />
      }
      pictureStyle={StyleSheet.absoluteFill}
      done={{ label: __('system.go_to_event'), onPress: goToEvent }}
      another={{ label: __('system.create_another_event'), onPress: createAnother }}
    />
  );
}
