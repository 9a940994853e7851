/*
 * Collects the form rows that are pressed, switched or filled from somewhere else, in three
 * sections. The links are static, while the switches and the chosen values sit in components of
 * their own, so a change there renders that section again and not the whole page. Within a
 * section, several rows share one value on purpose: a single press shows how the different looks
 * follow the same state.
 */
import type { MongoLocation } from '@protocol';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/Interface/Button';
import {
  FormItemAvatar,
  FormItemCheckbox,
  FormItemContacts,
  FormItemLink,
  FormItemLocation,
  FormItemLongText,
  FormItemOptions,
  FormItemOptionsItem,
  FormItemSelect,
  FormItemSwitch,
  FormLabel,
  RowValue,
} from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import type { ChosenContact } from '@/Interface/Pickers';
import { Typography } from '@/Interface/Typography';
import { nothing, Section } from '../kit';
import { people } from '../samples';

/**
 * Gives the rows a common label style, since they take their titles as children.
 */
const title = (text: string) => <Typography variant="Labels">{text}</Typography>;

/**
 * Fills in the fields that a chosen contact needs beyond those of a sample person. The spread
 * comes first, so the blanks and the shared number win over anything the person brings.
 */
const contacts: ChosenContact[] = people
  .slice(0, 3)
  .map((person) => ({ ...person, company: '', middlename: '', phoneNumber: '+4741234567' }));

export function FormRowsPage() {
  return (
    <>
      <Section title="Links" bleed>
        <View>
          <FormItemLink margin="Small" leftComponent={<Icons.Users />} onPress={nothing}>
            {title('Members')}
            <RowValue>24 people</RowValue>
          </FormItemLink>
          <FormItemLink margin="Small" presentation="Dark" disabled>
            {title('Disabled, on a dark row')}
          </FormItemLink>
          <FormItemLink margin="Small" simplified onPress={nothing}>
            {title('Simplified')}
          </FormItemLink>
          <FormItemSelect label="Group" required error="Choose a group first." onPress={nothing}>
            {title('Select group')}
          </FormItemSelect>
          <FormItemOptions label="Invite people" description="They get a text message.">
            <FormItemOptionsItem leftComponent={<Icons.Message />} onPress={nothing}>
              {title('By phone number')}
            </FormItemOptionsItem>
            <FormItemOptionsItem leftComponent={<Icons.Share />} onPress={nothing}>
              {title('With a link')}
            </FormItemOptionsItem>
          </FormItemOptions>
        </View>
      </Section>
      <Section title="Switches and choices" bleed>
        <Choices />
      </Section>
      <Section title="Chosen elsewhere" bleed>
        <Chosen />
      </Section>
    </>
  );
}

function Choices() {
  // One value behind all the switches, whatever their variant, so they flip together, and the
  // disabled one shows the new position too.
  const [isOn, setIsOn] = useState(true);
  const [isPublic, setIsPublic] = useState(false);
  // Without "as const", margin would widen to string and no longer fit a prop that takes certain
  // names.
  const toggle = { margin: 'Small', value: isOn, onChange: () => setIsOn(!isOn) } as const;
  // Goes back to Private, the starting choice, and leaves the switches as they are.
  const reset = (
    <Button size="Small" variant="Quaternary" onPress={() => setIsPublic(false)}>
      Reset
    </Button>
  );

  // The two checkboxes behave like radio buttons: one boolean drives both, so exactly one is
  // selected. Each sets a fixed value and does not toggle, so pressing the selected one changes
  // nothing. Of the switches, RadioCheck alone turns to the Active presentation, and just while it
  // is on.
  return (
    <View>
      <FormItemSwitch {...toggle} verticalAlign="Top">
        {title('Comments')}
        <RowValue>Members can answer under each post.</RowValue>
      </FormItemSwitch>
      <FormItemSwitch {...toggle} disabled>
        {title('Disabled')}
      </FormItemSwitch>
      {(['Checkbox', 'Radio', 'RadioCheck'] as const).map((variant) => (
        <FormItemSwitch
          key={variant}
          {...toggle}
          variant={variant}
          presentation={variant === 'RadioCheck' && isOn ? 'Active' : 'Default'}
        >
          {title(variant)}
        </FormItemSwitch>
      ))}
      <FormLabel margin="Large" subLabel="Who can find the group?" rightComponent={reset}>
        Visibility
      </FormLabel>
      <FormItemCheckbox
        leftComponent={<Icons.EyeOff />}
        selected={!isPublic}
        onChange={() => setIsPublic(false)}
      >
        {title('Private')}
        <RowValue>Only those who are invited.</RowValue>
      </FormItemCheckbox>
      <FormItemCheckbox
        leftComponent={<Icons.Eye />}
        selected={isPublic}
        onChange={() => setIsPublic(true)}
      >
        {title('Public')}
        <RowValue>Anybody who lives nearby.</RowValue>
      </FormItemCheckbox>
    </View>
  );
}

/**
 * Keeps a separate value for the picture, the place, the contacts and the long text, and hands
 * each setter directly to its row as onChange.
 */
function Chosen() {
  const [picture, setPicture] = useState<string>();
  // Null stands for no place, so the type must allow it next to a location; the picture uses
  // undefined for the same purpose.
  const [place, setPlace] = useState<MongoLocation | null>(null);
  const [chosen, setChosen] = useState(contacts);
  const [about, setAbout] = useState('');
  // The contact row appears with a list, with a single person and with null. All three write to
  // the same list, so a choice made in any of them changes the first two, while the third stays
  // empty. Their number and order are fixed, which makes the index good enough as key.
  return (
    <View>
      <FormItemAvatar shape="Square" value={picture} onChange={setPicture} />
      <FormItemLocation
        margin="Small"
        any
        removable
        leftComponent={<Icons.MapPin />}
        value={place}
        onChange={setPlace}
      >
        {title('Location')}
      </FormItemLocation>
      <FormItemLongText
        margin="Small"
        allowEmpty
        title="About the group"
        value={about}
        onChange={setAbout}
      />
      {[chosen, chosen[0], null].map((value, index) => (
        <FormItemContacts key={index} margin="Small" value={value} onChange={setChosen}>
          {title('From your contacts')}
        </FormItemContacts>
      ))}
    </View>
  );
}
