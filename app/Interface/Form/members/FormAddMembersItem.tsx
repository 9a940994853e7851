/*
 * Draws one invitee as a swipeable card and plays its exit before the parent drops it. Edits go
 * straight up through `onChange`, so the card stores no text of its own. Removal takes a detour:
 * the press clears the error, closes the swipe and starts a fade, and a timer of the same length
 * then calls `onRemove`. The parent may refuse that call, so the card must be able to show itself
 * again.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { FormItemError } from '../FormItem';
import { FormTextInput } from '../FormTextInput';
import { FormPhoneNumberInput } from '../phone/FormPhoneNumberInput';
import type { Invitee } from './invitees';

/**
 * Milliseconds, shared by the fade and the timer. A shorter timer would cut the fade off; a longer
 * one would leave an invisible row taking up space.
 */
const LEAVE_DURATION = 280;

interface FormAddMembersItemProps {
  invitee: Invitee;
  error?: string;
  /**
   * Set while this is the only row. It blocks the press, but a removal that has already started
   * goes on.
   */
  disableRemove: boolean;
  onChange: (change: Partial<Invitee>) => void;
  onCleanError: () => void;
  onRemove: () => void;
}

/** A phone number and a name as one card. A swipe to the left uncovers Remove. */
export function FormAddMembersItem({
  invitee,
  error,
  disableRemove,
  onChange,
  onCleanError,
  onRemove,
}: FormAddMembersItemProps) {
  const styles = useStyles(themed);
  const swipe = useRef<SwipeableMethods>(null);

  const [isLeaving, setIsLeaving] = useState(false);
  // An effect event, so that after the delay it calls the `onRemove` of the latest render, not the
  // one from the time of the press.
  const finishLeaving = useEffectEvent(() => {
    // It comes back if it has meanwhile become the last row, which stays.
    setIsLeaving(false);
    onRemove();
  });
  // `isLeaving` is the sole dependency, so edits and renders during the fade don't restart the
  // timer. The cleanup stops it if the card unmounts first, and `onRemove` is then not called.
  useEffect(() => {
    if (!isLeaving) return;
    const timer = setTimeout(finishLeaving, LEAVE_DURATION);
    return () => clearTimeout(timer);
  }, [isLeaving]);

  // The error has to go first: it is drawn inside the fading block and would otherwise fade along
  // with the card.
  function remove() {
    onCleanError();
    swipe.current?.close();
    setIsLeaving(true);
  }

  // Rendered by `Swipeable` behind the card's right edge. Focus opens the swipe and blur closes
  // it, so the button is in view while it is focused.
  const removeAction = () => (
    <TouchablePush
      variant="Error"
      disabled={disableRemove}
      onPress={remove}
      // A keyboard can't swipe.
      onFocus={() => swipe.current?.openRight()}
      onBlur={() => swipe.current?.close()}
      style={styles.remove}
    >
      <Icons.Trash color="White" />
      <Typography variant="Description" color="White">
        {__('system.remove')}
      </Typography>
    </TouchablePush>
  );

  // The phone field gets the error as a boolean, which marks it without a text; the message itself
  // stands below the whole card. Focusing either field clears it, since both belong to one
  // invitee.
  return (
    <Fade shown={!isLeaving} duration={LEAVE_DURATION} hiddenScale={0.75} style={styles.item}>
      <Swipeable
        ref={swipe}
        friction={2}
        rightThreshold={40}
        overshootLeft={false}
        overshootRight={false}
        renderRightActions={removeAction}
      >
        <View style={styles.card}>
          <FormPhoneNumberInput
            margin="None"
            value={invitee.phoneNumber}
            error={!!error}
            onChange={(phoneNumber) => onChange({ phoneNumber })}
            onFocus={onCleanError}
            containerStyle={styles.upper}
            outlineStyle={styles.upperOutline}
          />
          <FormTextInput
            margin="None"
            placeholder={__('system.name')}
            autoCapitalize="words"
            value={invitee.name}
            onChangeText={(name) => onChange({ name })}
            onFocus={onCleanError}
            containerStyle={styles.lower}
            outlineStyle={styles.lowerOutline}
          />
        </View>
      </Swipeable>
      {!!error && <FormItemError style={styles.error}>{error}</FormItemError>}
    </Fade>
  );
}

/**
 * Between two cards without an error, paddings of 16 and 12 less two margins of 6 leave a gap of
 * 16. The inner corners of the two fields are squared so that they read as one card.
 */
const themed = createStyles(({ theme }) => ({
  // The card's padding is room for its shadow, which the swiped row would cut off.
  item: { marginVertical: -6 },
  card: { paddingTop: 12, paddingBottom: 16 },
  upper: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  upperOutline: { borderBottomLeftRadius: 2, borderBottomRightRadius: 2 },
  lower: {
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    borderTopWidth: 1,
    borderColor: theme.form.outline.Separator,
  },
  lowerOutline: { borderTopLeftRadius: 2, borderTopRightRadius: 2 },
  error: { marginHorizontal: 24, marginTop: -8, marginBottom: 12 },
  remove: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: 96,
    marginTop: 16,
    marginRight: 20,
    padding: 16,
    borderRadius: 8,
  },
}));
