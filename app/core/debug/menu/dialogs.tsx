/*
 * Holds the two small windows that the menu opens over itself: one takes an address to go to, the
 * other a day and time to store as the last avatar check. Both keep a draft in local state and
 * share a frame that supplies the title, the two buttons and the ways to cancel. Nothing leaves a
 * dialog until its action runs, so a cancel just drops the draft.
 */
import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { coreStateActions, useDispatch } from '@/core/store';
import { useBackHandler } from '@/hooks';
import { Button } from '@/Interface/Button';
import { dayKey, MonthCalendar } from '@/Interface/Calendar';
import { FormTextInput } from '@/Interface/Form';
import { KeyboardAvoidingView } from '@/Interface/Keyboard';
import { ModalLayer } from '@/Interface/Overlays';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { WheelPickerTime } from '@/Interface/WheelPicker';
import { createDateTime } from '@/utils';

interface DialogProps {
  title: string;
  action: string;
  onAction: () => void;
  onCancel: () => void;
  children: ReactNode;
}

/** A small window over the menu. The app's own overlays are routes, and would open beneath it. */
function Dialog({ title, action, onAction, onCancel, children }: DialogProps) {
  const styles = useStyles(themed);
  // Back cancels the dialog, and true reports the press as handled, so it need not close the menu
  // as well.
  useBackHandler(() => (onCancel(), true));

  // The padding lifts the box above the keyboard. Taps that a child of the scroll view handles
  // reach it at once, instead of being spent on hiding the keyboard.
  return (
    <ModalLayer label={title} onEscape={onCancel}>
      <KeyboardAvoidingView behavior="padding" style={styles.ground}>
        <View style={styles.box}>
          <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.title}>
            {title}
          </Typography>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            {children}
          </ScrollView>
          <View style={styles.buttons}>
            <Button variant="Cancel" onPress={onCancel} style={styles.half}>
              Cancel
            </Button>
            <Button variant="Primary" onPress={onAction} style={styles.half}>
              {action}
            </Button>
          </View>
        </View>
      </KeyboardAvoidingView>
    </ModalLayer>
  );
}

interface RedirectDialogProps {
  onRedirect: (address: string) => void;
  onCancel: () => void;
}

export function RedirectDialog({ onRedirect, onCancel }: RedirectDialogProps) {
  const [text, setText] = useState('');
  // Serves the button and the keyboard's submit key. ' /home ' goes out as '/home'; blank text
  // does nothing and leaves the dialog open. Closing is up to the receiver of onRedirect.
  function redirect() {
    if (text.trim()) onRedirect(text.trim());
  }

  return (
    <Dialog title="Redirect to screen" action="Redirect" onAction={redirect} onCancel={onCancel}>
      <FormTextInput
        placeholder="/home"
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        value={text}
        onChangeText={setText}
        onSubmitEditing={redirect}
      />
    </Dialog>
  );
}

export function TimestampDialog({ onClose }: { onClose: () => void }) {
  const dispatch = useDispatch();
  // The initialiser runs once, so the draft starts at the moment of opening and does not drift
  // with later draws.
  const [moment, setMoment] = useState(() => new Date());

  // Closing first is harmless, since this handler already holds the chosen moment.
  function confirm() {
    onClose();
    dispatch(coreStateActions.setAvatarCheck(moment));
  }

  // Calendar and wheel edit one shared date. A pressed day is joined with the time already chosen:
  // with 14:35 on the 3rd, pressing the 9th gives the 9th at 14:35.
  return (
    <Dialog
      title={'Set timestamp for "chooseAvatar" last check'}
      action="Confirm"
      onAction={confirm}
      onCancel={onClose}
    >
      <MonthCalendar
        selected={dayKey(moment)}
        onDayPress={(day) => setMoment(createDateTime(day, dayjs(moment).format('HH:mm')))}
      />
      <WheelPickerTime value={moment} onValueChange={setMoment} />
    </Dialog>
  );
}

/**
 * Insets are added to the margin here: 47 becomes 63. Both buttons have flex 1 and so share the
 * row equally, however long their labels.
 */
const themed = createStyles(({ theme, insets }) => ({
  ground: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: theme.palette.BlackOverlay,
  },
  box: {
    flexShrink: 1,
    marginTop: insets.top + 16,
    marginBottom: insets.bottom + 16,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: theme.main.darkBorderColor,
    backgroundColor: theme.drawer.default.background,
  },
  title: { margin: 20, marginBottom: 8, textAlign: 'center' },
  content: { paddingBottom: 8 },
  buttons: { flexDirection: 'row', gap: 8, padding: 16, paddingTop: 8 },
  half: { flex: 1, paddingHorizontal: 8 },
}));
