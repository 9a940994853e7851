/*
 * Asks where the person lives and keeps the answer as step 3 of 4. A place comes either from the
 * search screen or from the phone's current position, and both ways meet in `onChoice`, which asks
 * for a confirmation where that is still due. `save` then writes the place to the shared draft,
 * sends it with `saveStep` and moves on. The two processing flags are separate, so each button
 * shows only its own work.
 */
import type { MongoLocation } from '@protocol';
import { Keyboard, StyleSheet } from 'react-native';

import { getCurrentPlace } from '@/api';
import { appStore, NativeAlert } from '@/core/store';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { LocationSelect } from '@/Interface/Pickers';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { convertLocationToCommon, sleep } from '@/utils';

import { showFailure } from '../kit/outcomes';
import { PictureScreen } from '../kit/PictureScreen';
import { useStepTracking } from '../kit/tracking';
import { countriesToSearch } from './rules';
import { saveStep, stepOptions, useDraft } from './steps';

/** The time that the search screen takes to leave, and an alert. */
const SEARCH_CLOSES = 800;
/**
 * Both are in milliseconds. A place taken in the search screen waits 800 before the save and 400
 * after it, so at least 1200 pass before the next screen; one confirmed in the alert waits only
 * the 400.
 */
const ALERT_CLOSES = 400;

/**
 * The name is shown first, then the address, and an empty text if the place has neither.
 * Cancelling saves nothing, and since the alert is not cancelable, Android does not close it for a
 * touch outside.
 */
function confirmPlace({ name, formattedAddress }: MongoLocation, onConfirm: () => void) {
  Keyboard.dismiss();
  NativeAlert.alert(
    __('system.location_confirmation'),
    name || formattedAddress || '',
    [
      { text: __('system.confirm'), onPress: onConfirm },
      { text: __('system.cancel'), style: 'cancel' },
    ],
    { cancelable: false },
  );
}

/**
 * Read from the store when the save is done, not when the screen is drawn. Without a user, or with
 * one who still has to accept the terms, the answer is Terms.
 */
function nextStep() {
  const { user } = appStore.getState();
  return user && !user.requireAcceptTerms ? 'Notification' : 'Terms';
}

export function Location({ navigation }: ScreenProps<'Location'>) {
  const [draft, change] = useDraft();
  const [saving, runSave] = useProcessing();
  const [locating, runLocate] = useProcessing();
  useStepTracking('Location');

  const save = (location: MongoLocation, after = 0) =>
    runSave(async () => {
      // The draft changes before the request, so the button already shows the new address while it
      // is being saved, and keeps it if the request fails.
      await sleep(after);
      change({ location });
      await saveStep({ location });
      await sleep(ALERT_CLOSES);
      // The person may have gone back during the waits or the request. Moving on then would pull
      // them out of the screen they chose.
      if (navigation.isFocused()) await Navigate.immediate(nextStep(), {}, navigation);
    }, showFailure);

  // `currentLocation` is only a sign for this choice and is taken off, so it reaches neither the
  // draft nor the server.
  function onChoice({ currentLocation, ...place }: MongoLocation) {
    // The search screen has asked about the current place itself.
    if (currentLocation) void save(place, SEARCH_CLOSES);
    else confirmPlace(place, () => save(place));
  }

  const search = () =>
    LocationSelect.show({
      onChange: onChoice,
      types: '(regions)',
      countries: countriesToSearch(draft.country),
      initialLocation: draft.location,
      dismissKeyboard: true,
    });

  // `onChoice` is not waited for: `locating` ends when the alert is up, and the save that follows
  // shows on the other button. Without a place nothing happens.
  async function locate() {
    const place = await getCurrentPlace();
    if (place) onChoice(convertLocationToCommon(place));
  }

  return (
    <PictureScreen
      Picture={Illustration.PointCircle}
      footer={
        <>
          <Button
            variant="Primary"
            size="Large"
            processing={saving}
            onPress={search}
            style={styles.button}
          >
            {draft.location?.formattedAddress || __('onboarding.register.location.action')}
          </Button>
          <Button
            variant="Transparent"
            leftComponent={<Icons.MapPin2 />}
            processing={locating}
            onPress={() => runLocate(locate)}
            style={styles.button}
          >
            {__('onboarding.register.location.current_location')}
          </Button>
        </>
      }
    >
      <Typography role="heading" variant="HeaderL" style={styles.text}>
        {__('onboarding.register.location.label')}
      </Typography>
      <Typography color="SecondaryGrey" style={styles.text}>
        {__('onboarding.register.location.description')}
      </Typography>
    </PictureScreen>
  );
}

Location.navigationOptions = () => stepOptions(3);

const styles = StyleSheet.create({
  text: { marginBottom: 8, textAlign: 'center' },
  // Room for a long place name, and for German.
  button: { paddingHorizontal: 8 },
});
