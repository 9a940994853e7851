/*
 * Shows the current record of the alert queue as a modal box with a title, a message, an optional
 * text field and buttons. The host reads the record and mounts one box for it. The box keeps just
 * the typed text, and sends each outcome back to `AlertQueue` as an answer or a dismissal. It
 * never hides itself: it goes when the store yields another record or none.
 */
import { useState } from 'react';
import { ScrollView, TextInput, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { AlertQueue, useAlertRecord, type AlertButton, type AlertRecord } from '@/core/store';
import { useBackHandler } from '@/hooks';
import { Button } from '@/Interface/Button';
import { KeyboardAvoidingView } from '@/Interface/Keyboard';
import { ShadowStrength } from '@/Interface/Surface';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography, useTypography } from '@/Interface/Typography';
import { Backdrop } from './Backdrop';
import { ModalLayer } from './ModalLayer';
import { useFade } from './useFade';

/**
 * Maps a button's style to the look of `Button`. A button without a style counts as `default`.
 */
const VARIANTS = { default: 'Primary', destructive: 'Error', cancel: 'Secondary' } as const;
const EASING = Easing.out(Easing.cubic);
/** Two buttons stand side by side while neither label is longer than this. */
const SHORT_LABEL = 10;

/** Draws, one at a time, the alerts and text prompts that the platform has no dialog for. */
export function AlertHost() {
  const alert = useAlertRecord();
  // The key mounts a new box for each alert. Without it a second prompt would keep the text typed
  // into the first, because the initial state is read only on mount.
  return alert ? <Alert key={alert.key} alert={alert} /> : null;
}

function Alert({ alert }: { alert: AlertRecord }) {
  const { title, message, buttons, input } = alert;
  const styles = useStyles(themed);
  const { name } = useTheme();
  const font = useTypography({ variant: 'Input' });
  const [text, setText] = useState(input?.defaultValue ?? '');
  // The first argument stays false, so this fade only brings the box in. The backdrop shares the
  // same progress.
  const progress = useFade(false, 160, EASING);
  // The box settles from slightly too large: scale 1.05 at progress 0, 1.025 at 0.5 and 1 at the
  // end.
  const appear = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ scale: 1.05 - 0.05 * progress.get() }],
  }));

  // The first button styled as cancel is drawn ahead of the rest, wherever the caller put it. A
  // second one would stay among the others.
  const cancel = buttons.find(({ style }) => style === 'cancel');
  const others = buttons.filter((button) => button !== cancel);
  // The last button that is not the cancel button answers when the keyboard's submit key is
  // pressed. It is undefined if there is no such button.
  const main = others.at(-1);
  // "Cancel" and "Delete" have 6 letters each and share a row. "Cancel" and "Delete everything"
  // stack, since 17 is over the limit. A label of exactly 10 still fits.
  const inRow =
    buttons.length === 2 && buttons.every((button) => button.text.length <= SHORT_LABEL);
  // Takes undefined so that submitting without a main button does nothing. The text goes along
  // with every answer, whichever button was pressed.
  const answer = (button?: AlertButton) => button && AlertQueue.answer(alert, button, text);

  // Serves both the back handler and the layer's Escape. An alert that is not cancelable but has a
  // cancel button is answered with that button, so its handler learns of it. In other cases the
  // queue is asked to dismiss the alert.
  function escape() {
    if (cancel && !alert.cancelable) answer(cancel);
    else AlertQueue.dismiss(alert);
    // By React Native's convention for back handlers, true means that the press was dealt with.
    return true;
  }
  useBackHandler(escape);

  return (
    <ModalLayer role="alertdialog" label={title} description={message} onEscape={escape}>
      <Backdrop progress={progress} onPress={() => AlertQueue.dismiss(alert)} />
      <KeyboardAvoidingView behavior="padding" style={styles.centre}>
        <Animated.View style={[styles.box, ShadowStrength[3], appear]}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            {!!title && (
              <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.centred}>
                {title}
              </Typography>
            )}
            {!!message && (
              <Typography variant="Description" style={styles.centred}>
                {message}
              </Typography>
            )}
            {input && (
              <TextInput
                aria-label={title}
                autoFocus
                selectTextOnFocus
                allowFontScaling={false}
                value={text}
                onChangeText={setText}
                onSubmitEditing={() => answer(main)}
                secureTextEntry={input.type === 'secure-text'}
                keyboardType={input.keyboardType}
                keyboardAppearance={name === 'dark' ? 'dark' : 'light'}
                style={[font, styles.field]}
              />
            )}
            <View style={[styles.buttons, inRow && styles.row]}>
              {[...(cancel ? [cancel] : []), ...others].map((button, index) => (
                <Button
                  key={index}
                  variant={VARIANTS[button.style ?? 'default']}
                  onPress={() => answer(button)}
                  style={[styles.button, inRow && styles.half]}
                >
                  {button.text}
                </Button>
              ))}
            </View>
          </ScrollView>
        </Animated.View>
      </KeyboardAvoidingView>
    </ModalLayer>
  );
}

/**
 * `centre` fills the layer above the backdrop. Its `box-none` lets touches beside the box fall
 * through, without which a press outside would never reach the backdrop.
 */
const themed = createStyles(({ theme }) => ({
  centre: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    margin: 24,
    pointerEvents: 'box-none',
  },
  box: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 320,
    borderRadius: 20,
    backgroundColor: theme.card.backgroundColor,
  },
  content: { padding: 20, paddingTop: 24, gap: 8 },
  centred: { textAlign: 'center' },
  field: {
    minHeight: 44,
    marginTop: 8,
    paddingHorizontal: 12,
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: theme.form.outline.Focused,
  },
  buttons: { marginTop: 12, gap: 8 },
  row: { flexDirection: 'row' },
  button: { paddingHorizontal: 12, paddingVertical: 8 },
  half: { flex: 1 },
}));
