/*
 * Tells a visitor that the link they followed needs a login. The address from the route is put in
 * the store as the redirection to follow after onboarding, so it outlives this screen. The button
 * only goes back; the login itself happens elsewhere.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { redirectAfterOnboardingActions, useDispatch } from '@/core/store';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { type IconComponent, Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';

import { PictureScreen } from '../kit/PictureScreen';

/** Where a link leads a visitor who would have to be logged in for it. The login leads on to it. */
export function NotOnboarded({ route }: ScreenProps<'NotOnboarded'>) {
  const dispatch = useDispatch();
  // The screen can be opened without any params, and then there is no address to remember.
  const { address } = route.params ?? {};
  // Dispatched in an effect because a render must not change the store. It runs again if the
  // address changes while the screen is open. Without an address it does nothing, so a redirection
  // stored earlier stays as it is.
  useEffect(() => {
    if (address) dispatch(redirectAfterOnboardingActions.setRedirection(address));
  }, [address, dispatch]);

  return (
    <PictureScreen
      Picture={Illustration.Cat}
      footer={
        <Button
          variant="Primary"
          size="Large"
          leftComponent={<Icons.Arrow direction="Left" />}
          onPress={() => Navigate.back()}
        >
          {__('onboarding.not_onboarded.action')}
        </Button>
      }
    >
      <TalkBubble direction="Up">
        <Typography role="heading" variant="HeaderM">
          {__('onboarding.not_onboarded.title')}
        </Typography>
        <Hint Icon={Icons.User} text={__('onboarding.not_onboarded.has_user')} />
        <Hint Icon={Icons.Tuvo} text={__('onboarding.not_onboarded.no_user')} />
      </TalkBubble>
    </PictureScreen>
  );
}

/**
 * The text takes the width that the icon leaves, so a long one wraps beside it rather than running
 * out of the bubble.
 */
function Hint({ Icon, text }: { Icon: IconComponent; text: string }) {
  return (
    <View style={styles.hint}>
      <Icon size={32} color="ContrastBlue" />
      <Typography color="SecondaryGrey" style={styles.text}>
        {text}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  hint: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 16 },
  text: { flex: 1 },
});
