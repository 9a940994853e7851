/*
 * Draws the card of the unit the person is about to join through, and opens a drawer for swapping
 * it. The drawer gets the card's props as they were when it opened, marks the current unit and
 * disables those that can't be taken at this point. A pick closes the drawer and goes to
 * `onChangeUnit`. The card keeps no choice of its own: it changes when its parent passes another
 * `unit`.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { CardCover } from '@/Interface/Card';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { ReadMore } from '@/Interface/ReadMore';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { isPending } from '../joinable';

/**
 * The card hands all of these on to the drawer, so a prop added here reaches both.
 */
interface JoinUnitProps {
  group: GroupRecord;
  unit: GroupCollaboratorRecord;
  units: GroupCollaboratorRecord[];
  onChangeUnit: (unit: GroupCollaboratorRecord) => void;
}

/** The unit through which the person is about to join. */
export function JoinUnit(props: JoinUnitProps) {
  const { team, description } = props.unit;
  // Without a cover image the press handler is undefined and no preview opens; CardCover still
  // gets the team's name as its text.
  const source = team.coverImage?.secure_url;
  // ReadMore is given the colour of the surface it lies on. This has to name the same variant as
  // the Surface below.
  const { backgroundColor } = useTheme().surface.Elevated;
  // The button for changing unit needs at least two units, since the list includes the current
  // one.
  return (
    <Surface variant="Elevated" style={styles.card}>
      <TouchablePush
        scale={0.98}
        aria-label={__('system.photo')}
        onPress={source ? () => Navigate.to('ImageModalPreview', { source }) : undefined}
      >
        <CardCover image={team.coverImage} text={team.name} style={styles.cover} />
      </TouchablePush>
      <View style={styles.body}>
        <View style={styles.heading}>
          <Avatar unit={team} size={40} />
          <Typography variant="HeaderS" style={styles.name}>
            {team.name}
          </Typography>
        </View>
        {!!description && (
          <ReadMore
            mode="Linkify"
            variant="Description"
            color="SecondaryGrey"
            numberOfLines={2}
            backgroundColor={backgroundColor}
          >
            {description}
          </ReadMore>
        )}
        {props.units.length > 1 && (
          <Button
            size="Small"
            variant="Quaternary"
            leftComponent={<Icons.Switch />}
            onPress={() => Drawer.open(<ChooseUnitDrawer {...props} />)}
          >
            {__('system.change_partner')}
          </Button>
        )}
      </View>
    </Surface>
  );
}

/** Why a unit can't be chosen here. */
function obstacleOf(group: GroupRecord, unit: GroupCollaboratorRecord) {
  // A swap in the drawer stays on the last step and never passes the identity step, so units that
  // still require a check are barred here. The selecting step does let them be chosen, because it
  // can go on to the check. The check is also tested before a pending request, so a unit with both
  // shows the text about the check.
  if (unit.verifyByIdPortenRequired) {
    return __('groups.join.select_unit.verify_by_id_porten_required');
  }
  if (unit.verifyByEntraRequired) return __('groups.join.select_unit.verify_by_entra_required');
  // With nothing in the way the result is falsy rather than a text, and the drawer relies on that.
  return isPending(group, unit) && __('system.pending');
}

/**
 * Barred units stay in the list with their reason. The current one is found by `teamId` and not by
 * reference, so a fresh copy of its record still counts as selected.
 */
function ChooseUnitDrawer({ group, unit: chosen, units, onChangeUnit }: JoinUnitProps) {
  return (
    <ActionDrawer title={__('groups.join.select_unit.subtitle')} titleVariant="Small">
      {units.map((unit) => {
        // One value both disables the option and explains why, so no option is disabled without a
        // reason beside it.
        const obstacle = obstacleOf(group, unit);
        return (
          <ActionDrawerOption
            key={unit.teamId}
            selected={unit.teamId === chosen.teamId}
            disabled={!!obstacle}
            leftComponent={<Avatar unit={unit.team} size={32} />}
            onPress={() => Drawer.close(() => onChangeUnit(unit))}
          >
            <Typography variant="Labels">{unit.team.name}</Typography>
            {obstacle && (
              <Typography variant="Description" color="SecondaryGrey">
                {obstacle}
              </Typography>
            )}
          </ActionDrawerOption>
        );
      })}
    </ActionDrawer>
  );
}

/**
 * The cover is rounded at the top only, because the body follows straight beneath it.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16 },
  cover: { height: 96, borderRadius: 0, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  body: { gap: 8, padding: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
