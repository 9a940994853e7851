/*
 * Holds the questions asked before a repeating request is changed or stopped. They share Question,
 * which spreads the caller's props first and then sets its own onConfirm, so the caller's callback
 * runs through Drawer.close and not directly on the press. None of them talks to the server: each
 * reports the answer through its callback, and the form that opened it acts on that.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __, __markup } from '@/i18n';
import { Illustration, Picture, seriesEnd } from '@/Interface/Illustrations';
import { Label } from '@/Interface/Label';
import { ActionDrawerChoice, Drawer, QuestionDrawer } from '@/Interface/Overlays';
import { Typography, TypographyMarkup } from '@/Interface/Typography';

/** Confirms once the drawer has gone. */
const Question = ({ onConfirm, ...props }: ComponentProps<typeof QuestionDrawer>) => (
  <QuestionDrawer {...props} titleVariant="Small" onConfirm={() => Drawer.close(onConfirm)} />
);

/** Is the change for this occurrence alone? */
export function UpdateDrawer({ onSave }: { onSave: (withUpcoming: boolean) => void }) {
  // False is the narrow choice, so confirming without touching the options changes this occurrence
  // alone.
  const [withUpcoming, setWithUpcoming] = useState(false);
  // Both options read the same boolean, one of them negated, so exactly one is selected at a time.
  // The answer leaves the drawer only on confirming; dismissing it saves nothing.
  return (
    <Question
      title={__('requests.wizard.update.confirm_repeating_title')}
      action={__('system.update')}
      onConfirm={() => onSave(withUpcoming)}
    >
      <ActionDrawerChoice
        role="radio"
        selected={!withUpcoming}
        onPress={() => setWithUpcoming(false)}
      >
        {__('requests.wizard.update.instance_only')}
      </ActionDrawerChoice>
      <ActionDrawerChoice
        role="radio"
        selected={withUpcoming}
        onPress={() => setWithUpcoming(true)}
      >
        {__('requests.wizard.update.instance_and_upcoming')}
      </ActionDrawerChoice>
    </Question>
  );
}

/** New dates take an occurrence out of its series. */
export const UpdateSplitDrawer = ({ onSave }: { onSave: () => void }) => (
  <Question
    title={__('requests.wizard.update.confirm_repeating_title')}
    action={__('system.update')}
    onConfirm={onSave}
  >
    <View style={styles.picture}>
      <Illustration.RequestsSplit />
    </View>
    <TypographyMarkup>
      {__markup('requests.wizard.update.confirm_repeating_start_date_change')}
    </TypographyMarkup>
  </Question>
);

/**
 * The two rows of text stand above and below the picture as its left and right halves: past
 * occurrences on the left stay, future ones on the right are removed. Changing the order in one
 * row means changing it in the other.
 */
export const StopRepeatingDrawer = ({ onStop }: { onStop: () => void }) => (
  <Question
    title={__('requests.wizard.update.stop_repeating_title')}
    action={__('system.stop_repeating')}
    variant="ErrorTint"
    onConfirm={onStop}
  >
    <View style={styles.sides}>
      <Label variant="Grey">{__('requests.wizard.update.stop_repeating_past_instances')}</Label>
      <Label variant="BlueTint">
        {__('requests.wizard.update.stop_repeating_future_instances')}
      </Label>
    </View>
    <Picture drawing={seriesEnd} width="100%" height={84} />
    <View style={styles.sides}>
      <Typography variant="Description" color="ActionBlue" style={styles.side}>
        {__('requests.wizard.update.stop_repeating_unaffected')}
      </Typography>
      <Typography variant="Description" color="SecondaryGrey" style={styles.side}>
        {__('requests.wizard.update.stop_repeating_rest_removed')}
      </Typography>
    </View>
    <TypographyMarkup>{__markup('requests.wizard.update.stop_repeating_body')}</TypographyMarkup>
  </Question>
);

const styles = StyleSheet.create({
  picture: { alignItems: 'center', marginBottom: 16 },
  sides: { flexDirection: 'row', justifyContent: 'space-around', gap: 16, marginVertical: 8 },
  side: { flex: 1, textAlign: 'center' },
});
