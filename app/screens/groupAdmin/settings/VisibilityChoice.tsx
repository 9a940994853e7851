/*
 * Presents the two possible visibilities as a pair of radio cards. The caller holds the value: a
 * card is drawn as selected by comparison with the prop, and a press passes the card's own
 * constant to `onChange`, so nothing moves until the caller hands the new value back. The
 * translated description of either card is broken into bullet points.
 */
import type { GroupVisibility } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { FormItemCheckbox } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';

interface VisibilityChoiceProps {
  value: GroupVisibility;
  onChange: (value: GroupVisibility) => void;
}

/** Whether the units of a group may recruit in public, with what follows from either. */
export const VisibilityChoice = ({ value, onChange }: VisibilityChoiceProps) => (
  <View role="radiogroup" style={styles.cards}>
    <FormItemCheckbox
      selected={value === 'PUBLIC'}
      leftComponent={<Icons.Tuvo />}
      onChange={() => onChange('PUBLIC')}
    >
      <Typography variant="Labels">{__('system.allow')}</Typography>
      <Points text={__('groups.general.privacy.public.description')} />
    </FormItemCheckbox>
    <FormItemCheckbox
      selected={value === 'PRIVATE'}
      leftComponent={<Icons.Lock />}
      onChange={() => onChange('PRIVATE')}
    >
      <Typography variant="Labels">{__('system.do_not_allow')}</Typography>
      <Points text={__('groups.general.privacy.private.description')} />
    </FormItemCheckbox>
  </View>
);

/**
 * Makes a row of every line that is not blank, so "A\n\nB" gives two points. The line itself is
 * the key, so the lines of one text must differ.
 */
const Points = ({ text }: { text: string }) =>
  text
    .split('\n')
    .filter((line) => line.trim())
    .map((line) => (
      <View key={line} style={styles.point}>
        <Typography aria-hidden variant="Description" color="SecondaryGrey">
          •
        </Typography>
        <Typography variant="Description" color="SecondaryGrey" style={styles.line}>
          {line}
        </Typography>
      </View>
    ));

/**
 * `flex: 1` keeps the wrapped lines of a point beside its bullet.
 */
const styles = StyleSheet.create({
  cards: { paddingTop: 8 },
  point: { flexDirection: 'row', gap: 8, marginTop: 4 },
  line: { flex: 1 },
});
