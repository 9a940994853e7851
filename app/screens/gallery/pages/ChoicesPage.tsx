/*
 * Shows the controls for choosing: radio buttons, checkboxes, switches and segmented controls.
 * Three pieces of state drive the page, one for the chosen day, one for an on/off flag and one for
 * the segment index. Controls of different kinds share the flag, and the three segmented controls
 * share the index, so using one moves the others. The disabled samples take a fixed value and no
 * handler.
 */
import { useState } from 'react';
import { Checkbox, RadioButton, SegmentedControl, Switch } from '@/Interface/Controls';
import { Icons } from '@/Interface/Icons';
import { sleep } from '@/utils';
import { Section, Specimen } from '../kit';

/**
 * Each name serves as key, caption and stored value, so names must be unique. The initial day has
 * to be among them, or no radio button starts out selected.
 */
const DAYS = ['Monday', 'Tuesday', 'Friday'];

/**
 * Rejects after the wait, which gives the failing switch a change that is first pending and then
 * refused. That switch gets no `value` from the page, so nothing here resets it; it has to react
 * to the rejected promise itself.
 */
async function failSlowly() {
  await sleep(800);
  throw new Error('The change was refused.');
}

export function ChoicesPage() {
  const [day, setDay] = useState('Monday');
  const [isOn, setOn] = useState(true);
  const [tab, setTab] = useState(0);
  // For controls that report a press and leave the new value to the caller. The default switch
  // instead passes its next value straight to `setOn`. The grey checkbox overrides `value` after
  // the spread, so it always shows the opposite of its neighbour.
  const toggling = { value: isOn, onPress: () => setOn(!isOn) };
  // Index 2 is disabled in the control with icons, yet choosing 'Past' or 'Closed' in the others
  // still sets it, and the disabled segment is then the selected one.
  const tabs = { selectedIndex: tab, onChange: setTab };

  return (
    <>
      <Section title="Radio buttons" row>
        {DAYS.map((name) => (
          <Specimen key={name} caption={name} centred>
            <RadioButton aria-label={name} value={day === name} onPress={() => setDay(name)} />
          </Specimen>
        ))}
        <Specimen caption="Checkmark" centred>
          <RadioButton aria-label="Round check" indicator="Checkmark" {...toggling} />
        </Specimen>
        <Specimen caption="Disabled" centred>
          <RadioButton aria-label="Disabled choice" value disabled />
        </Specimen>
      </Section>
      <Section title="Checkboxes" note="The grey variant is for a white ground." row white>
        <Specimen caption="Default" centred>
          <Checkbox aria-label="Reminders" {...toggling} />
        </Specimen>
        <Specimen caption="Grey" centred>
          <Checkbox aria-label="Silence" variant="Grey" {...toggling} value={!isOn} />
        </Specimen>
        <Specimen caption="Disabled" centred>
          <Checkbox aria-label="Disabled box" value disabled />
        </Specimen>
      </Section>
      <Section title="Switches" note="A change that fails puts the switch back." row>
        <Specimen caption="Default" centred>
          <Switch aria-label="Notifications" value={isOn} onValueChange={setOn} />
        </Specimen>
        <Specimen caption="Failing" centred>
          <Switch aria-label="Failing" onValueChange={failSlowly} />
        </Specimen>
        <Specimen caption="Disabled" centred>
          <Switch aria-label="Disabled switch" value disabled />
        </Specimen>
      </Section>
      <Section title="Segments">
        <Specimen caption="Fading bubbles">
          <SegmentedControl values={['Upcoming', 'Attending', 'Past']} slider={false} {...tabs} />
        </Specimen>
        <Specimen caption="A sliding bubble, with badges">
          <SegmentedControl
            slider
            values={[
              { label: 'New', badge: 3, badgeVariant: 'Important' },
              { label: 'Open', badge: 12, badgeVariant: 'Informative' },
              'Closed',
            ]}
            {...tabs}
          />
        </Specimen>
        <Specimen caption="With icons, one disabled">
          <SegmentedControl
            values={[
              { label: 'Calendar', icon: <Icons.Calendar /> },
              { label: 'Map', icon: <Icons.Map /> },
              { label: 'Archive', icon: <Icons.Archive /> },
            ]}
            disabled={[2]}
            {...tabs}
          />
        </Specimen>
      </Section>
    </>
  );
}
