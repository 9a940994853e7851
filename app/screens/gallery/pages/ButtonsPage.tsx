/*
 * Shows the app's buttons side by side: variants, sizes, a long wrapping label, resting,
 * processing and disabled states, the close button and the sharing actions. Outside the last
 * section, presses go to the kit's `nothing` handler and change no state of the page. The last
 * section puts a button inside a pressable card and gives each its own handler. Those handlers
 * write to one piece of state, which the caption above the card reads back.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  Button,
  ButtonSize,
  CloseButton,
  GroupInviteMemberRecruitmentLinkAction as ShareAction,
} from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { namesOf, nothing, Section, Specimen } from '../kit';

export function ButtonsPage() {
  // The names come from the theme's button table, so the variants follow the theme rather than a
  // list kept here; `Transparent` is appended by hand. The `as const` keeps its literal type,
  // without which the array would widen to plain strings and no longer suit the `variant` prop.
  // Names must stay unique because they double as React keys.
  const variants = [...namesOf(useTheme().button), 'Transparent' as const];
  // Holds the text 'nothing', not the imported handler of the same name. Each handler overwrites
  // it, so the caption tells which one ran last: holding the card gives 'the card, held', and
  // pressing Join gives 'the button'.
  const [lastPress, setLastPress] = useState('nothing');

  // In the first section a basis of 40% lets two buttons take 80% of a row, while a third would
  // need 120%. `flexGrow` then shares out the space left over, so a button alone on its row can
  // stretch across it.
  return (
    <>
      <Section title="Variants" row>
        {variants.map((variant) => (
          <Button
            key={variant}
            variant={variant}
            onPress={nothing}
            style={{ flexGrow: 1, flexBasis: '40%', paddingHorizontal: 8 }}
          >
            {variant}
          </Button>
        ))}
      </Section>
      <Section title="Sizes" row>
        {namesOf(ButtonSize).map((size) => (
          <Button
            key={size}
            size={size}
            variant="Primary"
            leftComponent={<Icons.Add />}
            onPress={nothing}
          >
            {size}
          </Button>
        ))}
      </Section>
      <Section title="A long label" note="It wraps, and the button grows.">
        <Button variant="Primary" size="Large" onPress={nothing}>
          Send the invitation to everybody in the neighbourhood
        </Button>
      </Section>
      <Section title="States" row>
        <Specimen caption="at rest" centred>
          <Button variant="Primary" rightComponent={<Icons.Arrow />} onPress={nothing}>
            Next
          </Button>
        </Specimen>
        <Specimen caption="processing" centred>
          <Button variant="Primary" rightComponent={<Icons.Arrow />} processing onPress={nothing}>
            Next
          </Button>
        </Specimen>
        <Specimen caption="disabled" centred>
          <Button variant="Primary" rightComponent={<Icons.Arrow />} disabled onPress={nothing}>
            Next
          </Button>
        </Specimen>
        <Specimen caption="close" centred>
          <CloseButton onPress={nothing} />
        </Specimen>
      </Section>
      <Section title="Ways to share">
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <ShareAction type="QRCODE" processing onPress={nothing} />
          <ShareAction type="MAIL" onPress={nothing} />
          <ShareAction type="MESSAGE" onPress={nothing} />
          <ShareAction type="CLIPBOARD" onPress={nothing} />
        </View>
      </Section>
      <Section title="Anything can be pressed">
        <Specimen caption={`Last press: ${lastPress}`}>
          <TouchablePush
            variant="Tertiary"
            scale={0.98}
            onPress={() => setLastPress('the card')}
            onLongPress={() => setLastPress('the card, held')}
            style={{ flexDirection: 'row', alignItems: 'center', padding: 16, borderRadius: 12 }}
          >
            <Typography variant="Labels" style={{ flex: 1 }}>
              A card with a button
            </Typography>
            <Button size="Small" variant="Quaternary" onPress={() => setLastPress('the button')}>
              Join
            </Button>
          </TouchablePush>
        </Specimen>
      </Section>
    </>
  );
}
