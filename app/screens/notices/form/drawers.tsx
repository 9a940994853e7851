/*
 * Holds what the group and unit fields share, chiefly a drawer for ticking several units. The
 * drawer keeps its ticks as ids in its own state, starting from the given selection, and turns
 * them back into units when confirmed. Closing it in another way reports nothing, so the parent's
 * selection stays.
 */
import type { ShortUnit } from '@protocol';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { Tuvo } from '@/Interface/Illustrations';
import { ActionDrawer, ActionDrawerChoice, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { toggleItem } from '@/utils';

/**
 * One size for logo and avatars, so a row keeps its shape when one takes the other's place.
 */
export const AVATAR_SIZE = 32;

/** Stands where no single group or unit does. */
export const Logo = () => <Tuvo noTypography width={AVATAR_SIZE} height={AVATAR_SIZE} />;

/** What a drawer says when it has nothing to offer. */
export const Remark = ({ children }: { children: ReactNode }) => (
  <Typography style={styles.remark}>{children}</Typography>
);

interface UnitsDrawerProps {
  title: string;
  units: ShortUnit[];
  selected: ShortUnit[];
  /** The name of a first row, which stands for choosing no unit. */
  noneLabel?: string;
  onChoose: (units: ShortUnit[]) => void;
}

/** The ticks count only once "Choose" is pressed. */
export function UnitsDrawer({ title, units, selected, noneLabel, onChoose }: UnitsDrawerProps) {
  // The selection is read at mount only; a later change of the prop does not move the ticks. Ids
  // are kept because the selected and the offered units can be different objects for the same
  // unit.
  const [ticked, setTicked] = useState(selected.map(({ _id }) => _id));
  const toggle = (id: string) => setTicked(toggleItem(ticked, id));

  function choose() {
    // Goes through the offered units, so the result has their order and drops an id that is not
    // among them. With A, B and C offered, ticking C and then A reports A, C. No ticks report an
    // empty list.
    onChoose(units.filter(({ _id }) => ticked.includes(_id)));
    Drawer.close();
  }

  // The none row is selected exactly when nothing is ticked: pressing it clears the ticks, and
  // ticking a unit deselects it. It is a choice in itself, so the remark about an empty list shows
  // only where that row is absent.
  return (
    <ActionDrawer
      title={title}
      titleVariant="Small"
      subtitle={__('notices.create_wizard.unit.drawer.subtitle')}
      footerAction={
        <Button variant="Primary" size="Large" onPress={choose}>
          {__('system.choose')}
        </Button>
      }
    >
      {!!noneLabel && (
        <ActionDrawerChoice
          role="radio"
          selected={ticked.length === 0}
          leftComponent={<Logo />}
          onPress={() => setTicked([])}
        >
          {noneLabel}
        </ActionDrawerChoice>
      )}
      {units.map((unit) => (
        <ActionDrawerChoice
          key={unit._id}
          role="checkbox"
          aria-label={unit.name}
          selected={ticked.includes(unit._id)}
          leftComponent={<Avatar unit={unit} size={AVATAR_SIZE} />}
          onPress={() => toggle(unit._id)}
        >
          {unit.name}
        </ActionDrawerChoice>
      ))}
      {!noneLabel && units.length === 0 && (
        <Remark>{__('notices.create_wizard.unit.empty')}</Remark>
      )}
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({ remark: { margin: 24, textAlign: 'center' } });
