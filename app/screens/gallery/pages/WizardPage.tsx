/*
 * Runs a three-step form that ends in a confirmation screen. The step index drives everything: it
 * picks the question, the footer's progress and the button variant, and an index past the last
 * step means the form is done. Answers are stored by question text in one record, held above the
 * steps so that they last from one step to the next. Publishing is simulated with a short wait
 * before the index moves past the end.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { RadioButton } from '@/Interface/Controls';
import { Illustration } from '@/Interface/Illustrations';
import { ListItem } from '@/Interface/ListItem';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import {
  WIZARD_FOOTER_HEIGHT,
  WizardFooter,
  WizardFooterInlineActionButton,
  WizardSimpleFooter,
} from '@/Interface/Wizard';
import { sleep } from '@/utils';

/**
 * The question is both the heading and the key of its answer in `choices`, so each has to be
 * unique, as does each answer within its step. The 16 times run from 7:00 to 22:00, since the last
 * index is 15 and 15 + 7 = 22.
 */
const STEPS = [
  { question: 'What shall we do?', answers: ['A walk', 'A coffee', 'A board game'] },
  { question: 'On which day?', answers: ['Friday', 'Saturday', 'Sunday'] },
  { question: 'At what time?', answers: Array.from({ length: 16 }, (_, at) => `${at + 7}:00`) },
];

export function WizardPage() {
  const form = useRef<ScrollView>(null);
  // Ranges from 0 to `STEPS.length`. The values 0 to 2 are steps, and 3 stands for the published
  // state.
  const [index, setIndex] = useState(0);
  // Filled only by a press. Starting again resets the index alone, so earlier answers are still
  // marked the second time round.
  const [choices, setChoices] = useState<Record<string, string>>({});
  const [isPublishing, setPublishing] = useState(false);

  // The progress flag is cleared before the index moves on, so the inline button is no longer
  // processing if the viewer starts again and returns to the last step.
  async function publish() {
    setPublishing(true);
    await sleep(600);
    setPublishing(false);
    setIndex(STEPS.length);
  }

  const step = STEPS[index];
  // Stands below all the hooks, because a return above any of them would change the number of hook
  // calls between renders. It also narrows `step`, so the code below can use it without further
  // checks.
  if (!step) return <Published onRestart={() => setIndex(0)} />;
  const isLast = index === STEPS.length - 1;
  // Until something is pressed, the first answer counts as chosen. This default is only shown and
  // not written to `choices`, so a question passed without a press has no entry there.
  const chosen = choices[step.question] ?? step.answers[0];

  return (
    <MainView alwaysShowTitle>
      <MainViewScroll ref={form} contentContainerStyle={styles.form}>
        <TalkBubble style={styles.question}>
          <Typography role="heading" aria-level={2} variant="HeaderM">
            {step.question}
          </Typography>
        </TalkBubble>
        <View role="radiogroup" aria-label={step.question}>
          {step.answers.map((answer) => (
            <ListItem
              key={answer}
              role="radio"
              aria-checked={answer === chosen}
              border={{ bottom: true }}
              rightComponent={<RadioButton aria-hidden value={answer === chosen} />}
              onPress={() => setChoices({ ...choices, [step.question]: answer })}
            >
              <Typography variant="Labels">{answer}</Typography>
            </ListItem>
          ))}
        </View>
        {isLast && (
          <WizardFooterInlineActionButton processing={isPublishing} onPress={() => void publish()}>
            Publish
          </WizardFooterInlineActionButton>
        )}
      </MainViewScroll>
      <WizardFooter
        steps={[index + 1, STEPS.length]}
        actionVariant={isLast ? 'Publish' : 'Next'}
        onActionPress={() => setIndex(index + 1)}
        onScrollToEnd={() => form.current?.scrollToEnd()}
      />
    </MainView>
  );
}

/**
 * Holds no state of its own; `onRestart` sets the index in the parent to 0, which replaces this
 * screen with the first step.
 */
function Published({ onRestart }: { onRestart: () => void }) {
  return (
    <MainView alwaysShowTitle>
      <View style={styles.done}>
        <Illustration.HandsUp />
        <Typography role="heading" aria-level={2} variant="HeaderL">
          Published
        </Typography>
      </View>
      <WizardSimpleFooter style={styles.aboveThemeSwitch}>
        <Button variant="Primary" size="Large" onPress={onRestart}>
          Start again
        </Button>
      </WizardSimpleFooter>
    </MainView>
  );
}

/**
 * The form's bottom padding is the footer's height plus 8, so that the last answer and the inline
 * button can scroll clear of the footer.
 */
const styles = StyleSheet.create({
  form: { paddingBottom: WIZARD_FOOTER_HEIGHT + 8 },
  question: { margin: 16, marginBottom: 24 },
  done: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  aboveThemeSwitch: { marginBottom: 48 },
});
