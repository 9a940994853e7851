/*
 * Shows the unit under which the viewer is looking at a person and, if there are several, opens a
 * drawer to pick another. The selection is owned by the parent: `unitId` comes in, the choice goes
 * out through `onChoose`, and no state is kept here.
 */
import type { MemberProfileRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Icons } from '@/Interface/Icons';
import { ChoiceDrawer, Drawer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';

import { MemberSection } from '../MemberSection';
import { administeredUnits } from './administration';

interface UnitSwitcherProps {
  /**
   * The units on offer are derived from this record, not fetched.
   */
  member: MemberProfileRecord;
  unitId: string;
  onChoose: (unitId: string) => void;
}

/** Says as whose admin the viewer sees what follows, and offers their other units. */
export function UnitSwitcher({ member, unitId, onChoose }: UnitSwitcherProps) {
  // Keeps units with `canViewDetails` and, besides that, either `canCreateInternalNote` or
  // `teamUserTags`. Viewing rights alone are not enough.
  const units = administeredUnits(member);
  const current = units.find(({ _id }) => _id === unitId);
  // A `unitId` outside the filtered list hides the whole section, even if other units would
  // qualify.
  if (!current) return null;

  const title = __('member.details.context.switch_context.title');
  // The current unit is itself in the list, so a choice needs at least two. With one, the card
  // stays as plain information: no press handler, no chevron and a lower surface.
  const hasChoice = units.length > 1;
  // The drawer's content is created on the press, from the units and selection of the render that
  // the handler belongs to.
  const choose = () =>
    Drawer.open(
      <ChoiceDrawer
        title={title}
        options={units.map((unit) => ({
          value: unit._id,
          label: unit.name,
          icon: <Avatar unit={unit} size={32} />,
        }))}
        selected={unitId}
        onChoose={onChoose}
      />,
    );

  return (
    <MemberSection label={__('member.details.context.title')}>
      <TouchablePush scale={0.98} onPress={hasChoice ? choose : undefined}>
        <Surface variant={hasChoice ? 'HighElevated' : 'Elevated'} style={styles.card}>
          <Avatar unit={current} size={40} />
          <View style={styles.texts}>
            <Typography variant="Small" color="SecondaryGrey">
              {title}
            </Typography>
            <Typography variant="Labels">{current.name}</Typography>
          </View>
          {hasChoice && <Icons.Chevron direction="Down" />}
        </Surface>
      </TouchablePush>
    </MemberSection>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  texts: { flex: 1 },
});
