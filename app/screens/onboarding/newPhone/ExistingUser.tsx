/*
 * Asks what to do when a proven number belongs to an existing account. The route brings that
 * account's user together with a merge token. The two rows only record a choice; the footer button
 * acts on it, by asking for one, going back, or running the merge. A failed merge ends in the
 * general login message and leaves the person here to try again.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountActions } from '@/core/session';
import { useProcessing } from '@/hooks';
import { __, __markup } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { RadioButton } from '@/Interface/Controls';
import { FormItemRow, RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { arrowKeys, TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { displayName } from '@/utils';

import { CircleButton } from '../kit/CircleButton';
import { showLoginFailure } from '../kit/outcomes';
import { Screen } from '../kit/Screen';
import { useOnboardingInternalTracking } from '../kit/tracking';
import { useIsSmall } from '../kit/useIsSmall';

const TEXTS = 'onboarding.register.existing_user';

/**
 * The values are also parts of the text keys that row builds, so renaming one means renaming its
 * texts.
 */
type Option = 'id_porten' | 'change_number';

/** The proven number has an account already: link the new identity to it, or take another number. */
export function ExistingUser({ route, navigation }: ScreenProps<'ExistingUser'>) {
  const { user } = route.params;
  const isSmall = useIsSmall();
  const [chosen, setChosen] = useState<Option>();
  // Set by a press without a choice and never reset. The error needs both this and an empty
  // choice, so picking either row clears it from both.
  const [wasAsked, setAsked] = useState(false);
  const [processing, run] = useProcessing();
  useOnboardingInternalTracking('StepExistingUser');

  // NewPhoneVerify puts this screen in its own place, so goBack passes over the spent code and
  // lands on the screen before it.
  function next() {
    if (!chosen) setAsked(true);
    else if (chosen === 'change_number') navigation.goBack();
    else
      void run(
        () => accountActions.mergeExternalWith(user._id, user.mergeExternalToken),
        showLoginFailure,
      );
  }

  // The whole row is the radio for assistive technology. The drawn RadioButton is hidden from it,
  // or each option would be announced twice.
  const row = (option: Option, icon: ReactNode) => (
    <TouchablePush
      role="radio"
      aria-checked={chosen === option}
      scale={0.98}
      onPress={() => setChosen(option)}
      style={styles.option}
    >
      <FormItemRow
        leftComponent={icon}
        rightComponent={<RadioButton aria-hidden variant="Grey" value={chosen === option} />}
        error={wasAsked && !chosen}
      >
        <Typography variant="Labels">
          {__(`${TEXTS}.options.${option}.title`, { name: displayName(user) })}
        </Typography>
        <RowValue>{__(`${TEXTS}.options.${option}.description`)}</RowValue>
      </FormItemRow>
    </TouchablePush>
  );

  // The arrow points left for the choice that goes back, and right otherwise, also before anything
  // is chosen.
  return (
    <Screen
      label={__(`${TEXTS}.title`, { name: user.firstname })}
      description={__markup(`${TEXTS}.description`)}
      footer={
        <CircleButton
          direction={chosen === 'change_number' ? 'Left' : 'Right'}
          processing={processing}
          onPress={next}
        />
      }
    >
      <View style={styles.face}>
        <Avatar user={user} size={isSmall ? 72 : 144} />
      </View>
      <View role="radiogroup" {...arrowKeys('column')} style={styles.options}>
        {row('id_porten', <Icons.Link />)}
        {row('change_number', <Icons.User variant="Remove" />)}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  face: { alignItems: 'center', marginBottom: 24 },
  options: { gap: 12, paddingHorizontal: 16 },
  option: { borderRadius: 12 },
});
