/*
 * Small notes for a list of people: how many of them are shown, and which units hide theirs. Each
 * renders nothing when it has nothing to tell, so a list can place them without checking first.
 */
import { StyleSheet } from 'react-native';

import { __markup } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { TypographyMarkup } from '@/Interface/Typography';
import { smartJoin } from '@/utils';

/**
 * The keys name the tags of the translated text: main covers the sentence, b the bold parts in it.
 */
const countLooks = {
  main: { variant: 'Description', color: 'SecondaryGrey' },
  b: { variant: 'DescriptionBold', color: 'AlmostBlack' },
} as const;

/** How many of the people are left by the search and the filter. */
export function Viewing({ current, total }: { current: number; total?: number }) {
  // Zero passes this test, so a search without hits still gets its line, with 0 as current and
  // perhaps 25 as total.
  if (current < 0 || total === undefined) return null;
  return (
    <TypographyMarkup tags={countLooks} style={styles.line}>
      {__markup('groups.members.viewing', { current, total })}
    </TypographyMarkup>
  );
}

/** Some units keep their people to themselves. */
export function HiddenMembers({ units }: { units: readonly { name: string }[] }) {
  if (units.length === 0) return null;
  return (
    <TipBubble variant="Informative" style={styles.tip}>
      <TypographyMarkup tags={{ main: { variant: 'Description' } }}>
        {__markup('groups.members.hidden_members', {
          units: smartJoin(units, { key: 'name', wrapBold: true }),
        })}
      </TypographyMarkup>
    </TipBubble>
  );
}

const styles = StyleSheet.create({
  line: { marginHorizontal: 24, marginBottom: 12 },
  tip: { marginHorizontal: 16, marginBottom: 12 },
});
