/*
 * Opens the app's dialogs and messages from buttons: alerts, a text prompt, a popup, a dialog, a
 * splash screen and snackbars. Several answers report back through a short snackbar, so one can
 * see that the chosen handler ran. `Message` provides the same picture, title and text for the
 * popup and the splash screen.
 */
import { StyleSheet, View } from 'react-native';
import { ConfirmPrompt } from '@/api';
import { NativeAlert, Snackbar } from '@/core/store';
import { Button } from '@/Interface/Button';
import { Illustration } from '@/Interface/Illustrations';
import { Popup, PopupFooter, SplashScreen } from '@/Interface/Overlays';
import { SnackbarItem } from '@/Interface/Snackbar';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { namesOf, Section } from '../kit';

const say = (body: string) => Snackbar.add({ body, variant: 'Info' });

/**
 * Both answers have a handler, so either one leaves a snackbar behind. The cancel action passes no
 * label of its own.
 */
const confirm = () =>
  ConfirmPrompt({
    title: 'Delete this post?',
    body: 'Its comments go with it. This cannot be undone.',
    actions: [
      { variant: 'Cancel', onPress: () => say('Kept') },
      { variant: 'Destructive', label: 'Delete', onPress: () => say('Deleted') },
    ],
  });

/**
 * These actions carry no `onPress`, so choosing one leaves no snackbar; the sample is about how
 * three answers are laid out.
 */
const askAboutChanges = () =>
  ConfirmPrompt({
    title: 'You have unsaved changes',
    actions: [
      { label: 'Save changes' },
      { variant: 'Destructive', label: 'Discard' },
      { variant: 'Cancel' },
    ],
  });

/**
 * The last two arguments are the kind of input and the text it starts with. Saving without typing
 * therefore reports 'Named Drivers'.
 */
const rename = () =>
  NativeAlert.prompt(
    'Name of the tag',
    'Only admins see it.',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Save', onPress: (name) => say(`Named ${name}`) },
    ],
    'plain-text',
    'Drivers',
  );

/**
 * The snackbar is passed to `Popup.close` as a callback instead of being added beside it, which
 * ties the message to the closing.
 */
const Notice = () => (
  <>
    <Message title="One more step" body="The other units of this member have to agree first." />
    <PopupFooter>
      <Button variant="Primary" onPress={() => Popup.close(() => say('Asked'))}>
        Ask them
      </Button>
    </PopupFooter>
  </>
);

export function DialogsPage() {
  // Each snackbar variant of the theme is drawn in the page itself. Dismissing one adds a real
  // snackbar of the same variant, so the two can be compared.
  const variants = namesOf(useTheme().snackbar);
  const success = (
    <View style={styles.page}>
      <Message title="Your event is out" body="Everyone in the group has been told." />
    </View>
  );
  const box = <Typography>Anything may stand in a dialog.</Typography>;

  return (
    <>
      <Section title="Alerts" note="On a phone, the platform's own where it has one." row>
        <Button onPress={confirm}>Confirmation</Button>
        <Button onPress={askAboutChanges}>Three answers</Button>
        <Button onPress={rename}>Text prompt</Button>
      </Section>
      <Section title="Over the screen" row>
        <Button onPress={() => Popup.open(<Notice />)}>Popup</Button>
        <Button onPress={() => Navigate.immediate('Dialog', { children: box })}>Dialog</Button>
        <Button onPress={() => SplashScreen.open(success)}>Splash screen</Button>
      </Section>
      <Section title="Snackbars" note="Tap one to see it in its place.">
        {variants.map((variant) => (
          <SnackbarItem
            key={variant}
            variant={variant}
            onDismiss={() => Snackbar.add({ variant, body: 'Gone in four seconds' })}
          >
            {variant}
          </SnackbarItem>
        ))}
      </Section>
    </>
  );
}

function Message({ title, body }: { title: string; body: string }) {
  return (
    <View style={styles.message}>
      <Illustration.HandsUp />
      <Typography variant="HeaderL">{title}</Typography>
      <Typography style={styles.centred}>{body}</Typography>
    </View>
  );
}

/**
 * `alignItems` centres the text box but not the lines inside it, so a body that wraps needs
 * `textAlign` as well.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 32 },
  message: { alignItems: 'center', gap: 8 },
  centred: { textAlign: 'center' },
});
