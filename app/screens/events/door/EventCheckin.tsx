/*
 * Joins the camera, the check-in state and the overlays of the door screen. A text read by the
 * scanner goes to the check-in hook, whose ticket, asking and refused states decide what lies over
 * the picture. A ticket stops the reading and replaces the hint and the torch button, until
 * another scan is asked for. The opening, the messages and the pass share one computed position.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDimensions, useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { ActivitySpinner, Loading } from '@/Interface/Loading';
import { Fade } from '@/Interface/Motion';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';

import { EventUnavailable } from '../event/EventPage';
import { useEvent } from '../event/useEvent';
import { DarkScreen } from '../passes/DarkScreen';
import { PassToCheckIn } from './PassToCheckIn';
import { hasTorch, offerCamera, Scanner } from './Scanner';
import { useCheckin } from './useCheckin';
import { Viewfinder } from './Viewfinder';

/** An organiser at the door reads people's passes with the camera, and lets them in. */
export function EventCheckin({ route }: ScreenProps<'EventCheckin'>) {
  const { _id } = route.params;
  const { event, error, isLoading, reload } = useEvent(_id);
  // The event is loaded anew after a check-in, also when the pass turns out to have been used by
  // then, but not when the request fails.
  const checkin = useCheckin(_id, reload);
  const { ticket, isScanning, isRefused } = checkin;
  // Holds only the wish for light: the scanner gets it as long as no pass is in hand.
  const [isTorchOn, setTorchOn] = useState(false);
  // Setting this takes the scanner off the screen, and clearing it mounts a new one.
  const [hasNoCamera, setNoCamera] = useState(false);
  const { width, height } = useDimensions();
  const { bottom } = useSafeAreaInsets();

  // An error replaces the screen only when there is no event to show. Both early returns stand
  // below the hooks, which React needs to run in the same order on every render.
  if (!event && !isLoading) return <EventUnavailable {...{ error, reload }} />;
  if (!event) {
    return (
      <DarkScreen>
        <Loading />
      </DarkScreen>
    );
  }

  // A little above the middle, and in a low window smaller than the width allows.
  const side = Math.min(width * 0.8, height / 2);
  // In a window of 400 by 800 the side is 320, left is 40 and top about 187, which puts the
  // square's middle some 53 above the window's. In one of 800 by 400 the height decides, and the
  // side is 200.
  const place = { left: (width - side) / 2, top: height / 2 - side / 1.5 };
  // Messages fill exactly the square. The pass takes only its place, because it may grow taller
  // and has a button below.
  const frame = { ...place, width: side, height: side };

  async function askAgain() {
    // The wait comes first, so that no new scanner looks for the camera before the settings were
    // offered.
    await offerCamera();
    // The scanner comes anew, and asks anew.
    setNoCamera(false);
  }

  // Later children lie over earlier ones, so the picture comes first. The scanner stays mounted
  // under a pass and is merely inactive, which spares a new start of the camera for the next one.
  // The spinner and the refusal exclude each other, as the hook reports no asking during a
  // refusal.
  return (
    <DarkScreen>
      {!hasNoCamera && (
        <Scanner
          active={isScanning}
          isTorchOn={isTorchOn && !ticket}
          onCode={(text) => void checkin.read(text)}
          onNoCamera={() => setNoCamera(true)}
        />
      )}
      <Viewfinder {...{ width, height }} square={{ ...place, side }} isAiming={!ticket} />
      {!ticket && (
        <Typography color="White" style={[styles.hint, { top: place.top - 44 }]}>
          {__('events.check_in.label')}
        </Typography>
      )}
      {hasNoCamera && (
        <View style={[styles.square, frame]}>
          <Typography color="White" style={styles.centred}>
            {__('settings.permissions.camera.title')}
          </Typography>
          <Button onPress={() => void askAgain()}>{__('system.try_again')}</Button>
        </View>
      )}
      {checkin.isAsking && (
        <View style={[styles.square, frame]}>
          <ActivitySpinner size="large" />
        </View>
      )}
      <Fade
        shown={isRefused}
        duration={200}
        role="alert"
        style={[styles.square, styles.refusal, frame]}
      >
        <Illustration.Cat width={180} height={133} />
        <Typography color="White" weight="600" style={styles.centred}>
          {__('events.check_in.not_valid')}
        </Typography>
      </Fade>
      {ticket && (
        <Fade appear shown duration={200} hiddenScale={0.9} style={[styles.pass, place]}>
          <PassToCheckIn
            {...{ event, ticket, side }}
            isCheckingIn={checkin.isCheckingIn}
            onCheckIn={checkin.checkIn}
          />
          <Button
            variant="Quaternary"
            rightComponent={<Icons.QRCode />}
            onPress={() => {
              // Without this the light would come back on as soon as the ticket is gone.
              setTorchOn(false);
              // Dropping the ticket is also what makes the scanner active again.
              checkin.scanAnother();
            }}
          >
            {__('system.scan_another')}
          </Button>
        </Fade>
      )}
      {hasTorch && !ticket && !hasNoCamera && (
        <Button
          variant="Dark"
          leftComponent={<Icons.FlashLight variant={isTorchOn ? 'Off' : 'Default'} />}
          onPress={() => setTorchOn(!isTorchOn)}
          style={[styles.torch, { bottom: bottom + 16 }]}
        >
          {__(isTorchOn ? 'system.turn_off_light' : 'system.turn_on_light')}
        </Button>
      )}
    </DarkScreen>
  );
}
EventCheckin.navigationOptions = { presentation: 'transparentModal' };

/**
 * The shared square style only centres and pads; its position and size come from the computed
 * frame.
 */
const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  hint: { position: 'absolute', left: 0, right: 0, textAlign: 'center' },
  square: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 12,
  },
  refusal: { backgroundColor: 'rgba(0, 0, 0, 0.7)', pointerEvents: 'none' },
  pass: { position: 'absolute', gap: 16 },
  torch: { position: 'absolute', right: 16 },
});
