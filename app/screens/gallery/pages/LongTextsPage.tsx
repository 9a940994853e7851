/*
 * Opens LongTextInputForm from buttons in plain, single-line, rich and slowly saved variants, and
 * shows the last saved text below. The presets in ways differ only in their params and share
 * setAnswer as their save handler.
 */
import { useState } from 'react';
import { Button } from '@/Interface/Button';
import { LongTextInputForm, type LongTextInputFormParams } from '@/Interface/Pickers';
import { Typography } from '@/Interface/Typography';
import { sleep } from '@/utils';
import { Section } from '../kit';

const ways: Record<string, LongTextInputFormParams> = {
  Plain: { title: 'About the group', initialValue: 'We meet on Tuesdays.' },
  'One line': { title: 'Name', simple: true, initialValue: 'Reading friends' },
  Formatted: {
    title: 'Terms',
    subtitle: 'Shown to new members',
    rich: true,
    initialValue:
      '<h2>Welcome</h2><p>We promise to be <b>kind</b>.</p><ul><li>Come on time</li><li>Say when you cannot</li></ul>',
  },
};

export function LongTextsPage() {
  const [answer, setAnswer] = useState('Nothing saved');

  // Passed without closeOnSave, so this handler has to close the form itself. Processing starts
  // before the one-second wait so that the form is marked as busy throughout, and the answer is
  // set before closing so that the page has it when the form goes away.
  async function saveSlowly(text: string) {
    LongTextInputForm.startProcessing();
    await sleep(1000);
    setAnswer(text);
    LongTextInputForm.close();
  }

  return (
    <>
      <Section title="Write a text" row>
        {Object.entries(ways).map(([name, params]) => (
          <Button
            key={name}
            onPress={() =>
              LongTextInputForm.show({ ...params, closeOnSave: true, onSave: setAnswer })
            }
          >
            {name}
          </Button>
        ))}
        <Button onPress={() => LongTextInputForm.show({ title: 'Note', onSave: saveSlowly })}>
          Saved slowly
        </Button>
      </Section>
      <Section title="Answer">
        <Typography role="status">{answer}</Typography>
      </Section>
    </>
  );
}
