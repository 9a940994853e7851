/*
 * Lets a person pick a profile picture and save it, or put it off. The chosen path is the state
 * that steers the screen: without one the main button opens the picker, and with one it saves. The
 * picture is previewed before it is uploaded, and the screen is left after a successful save or by
 * the second button.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { userServerActions } from '@/core/session';
import { useUser } from '@/core/store';
import { useDimensions } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ActivitySpinner } from '@/Interface/Loading';
import { MainView } from '@/Interface/MainView';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { useLeave } from '@/navigation';

import { choosePortrait } from './choosePortrait';
import { Portrait } from './Portrait';

/** Asks somebody without a picture for one. */
export function ProfileChooseAvatar() {
  const user = useUser();
  const leave = useLeave();
  // Grows with the screen up to 120, which it reaches at a width of 375. At 320 it is 0.4 * 320 -
  // 30 = 98.
  const size = Math.min(0.4 * useDimensions().width - 30, 120);
  const styles = useStyles(themed, { size });
  // Null means that nothing has been chosen. Portrait takes null as no picture at all, so a stored
  // avatar wouldn't be shown either.
  const [path, setPath] = useState<string | null>(null);
  const [processing, setProcessing] = useState(false);

  // Also bound to the picture itself, so a person can choose again after the main button has
  // turned into save.
  const choose = () => choosePortrait(setPath);
  // Reached only with a path, since the main button falls back to choose without one.
  function save() {
    setProcessing(true);
    // On success processing stays true, so the buttons remain blocked while the screen closes. On
    // failure it is reset and the path is kept, so the same picture can be saved again.
    userServerActions.update({ avatar: path }).then(leave, () => setProcessing(false));
  }

  return (
    <MainView style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Typography role="heading" variant="HeaderL" style={styles.title}>
          {__('onboarding.register.avatar.label')}
        </Typography>
        <Typography variant="Paragraph" color="SecondaryGrey" style={styles.description}>
          {__('onboarding.register.avatar.description')}
        </Typography>
        <TouchablePush
          aria-label={__('system.select_avatar')}
          processing={processing}
          onPress={choose}
          style={styles.area}
        >
          <View style={styles.outerHalo} />
          <View style={styles.innerHalo} />
          <View style={styles.plate} />
          <View style={processing && styles.busy}>
            {user && <Portrait {...{ user, path, size }} />}
          </View>
          {processing && <ActivitySpinner size="large" style={styles.spinner} />}
        </TouchablePush>
      </ScrollView>
      <View style={styles.buttons}>
        <Button
          variant="Primary"
          size="Large"
          processing={processing}
          onPress={path ? save : choose}
        >
          {__(`onboarding.register.avatar.${path ? 'use_image' : 'choose_image'}`)}
        </Button>
        <Button variant="Transparent" size="Large" disabled={processing} onPress={leave}>
          {__(path ? 'system.cancel' : 'onboarding.register.avatar.later')}
        </Button>
      </View>
    </MainView>
  );
}

/**
 * The size comes in as a parameter because the circles are measured from the portrait outwards.
 * With a size of 120 they are 156, 192 and 228 wide, which leaves rings of 18 around the picture.
 */
const themed = createStyles(({ theme, insets }, { size }: { size: number }) => {
  // Half the width as radius makes the square a full circle.
  const circle = (width: number) => ({ width, height: width, borderRadius: width / 2 });
  // Both halos are translucent and lie on top of each other, so the inner ring looks stronger than
  // the outer one. Being absolute, they take no space and are centred by the area's own alignment.
  const halo = {
    position: 'absolute',
    opacity: 0.35,
    backgroundColor: theme.main.darkBorderColor,
  } as const;
  return {
    screen: { paddingTop: insets.top, paddingBottom: insets.bottom },
    content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
    title: { marginHorizontal: 24, textAlign: 'center' },
    description: { marginTop: 8, marginHorizontal: '15%', textAlign: 'center' },
    area: { ...circle(size + 108), marginTop: 32, alignItems: 'center', justifyContent: 'center' },
    outerHalo: { ...halo, ...circle(size + 108) },
    innerHalo: { ...halo, ...circle(size + 72) },
    plate: {
      position: 'absolute',
      ...circle(size + 36),
      backgroundColor: theme.card.backgroundColor,
    },
    busy: { opacity: 0.425 },
    spinner: { position: 'absolute' },
    buttons: { gap: 8, padding: 16 },
  };
});
