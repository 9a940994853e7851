/*
 * Draws the picker: a button for a random avatar, then a row of cells for each kind of part or
 * colour it offers. A press sends one field to the `avatarStudio` store, and each cell reads from
 * that store whether it is chosen, so nothing is passed back up through the list. Parts are stored
 * by their `partName`, colours by their place in the palette. Part cells take their drawing from
 * the store too, because it can change with colours chosen in other rows.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration, Picture } from '@/Interface/Illustrations';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { ShadowStrength, Surface } from '@/Interface/Surface';
import { createStyles, palette, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { deepEqual } from '@/utils';

import { generateRandom } from './avatar';
import { type ColorType, palettes } from './colors';
import { drawThumbnail } from './compose';
import { type Part, parts, type PartType } from './parts';
import { avatarStudio } from './state';

const SIZE = 48;

/**
 * In the order of the rows on screen. The first name is both the avatar's field and the key into
 * `palettes` or `parts`. The second ends the translation key and can differ in more than its
 * spelling style, as `accessories` does from `accessory`.
 */
const rows = [
  ['headShape', 'head_shape'],
  ['skinTone', 'skin_tone'],
  ['eyes', 'eyes'],
  ['haircut', 'haircut'],
  ['hairColor', 'hair_color'],
  ['facialHair', 'facial_hair'],
  ['facialHairColor', 'facial_hair_color'],
  ['glasses', 'glasses'],
  ['accessory', 'accessories'],
  ['body', 'body'],
  ['bodyColor', 'body_color'],
  ['background', 'background'],
] as const;

/**
 * Narrows the type too, so that `palettes` and `parts` are each looked up only with keys of their
 * own.
 */
const isColor = (type: PartType | ColorType): type is ColorType => type in palettes;

/** Everything that makes an avatar. A cell follows the avatar by itself, so that few are redrawn. */
export function AvatarStudioThumbnails() {
  return (
    <View style={styles.list}>
      <Button variant="Quaternary" leftComponent={<Icons.Shuffle />} onPress={generateRandom}>
        {__('system.avatar_studio.generate_random_avatar')}
      </Button>
      {rows.map(([type, name]) => {
        // Names the group and, with a number counted from 1, each cell in it, as a picture or a
        // colour has no text for a screen reader. The visible heading is hidden from the reader,
        // or the name would be read twice.
        const label = __(`system.avatar_studio.parts.${name}`);
        return (
          <View key={type} role="radiogroup" aria-label={label} style={styles.row}>
            <Typography aria-hidden variant="Small">
              {label}
            </Typography>
            <Surface variant="Grey" style={styles.cells}>
              {isColor(type)
                ? palettes[type].map(({ primary }, index) => (
                    <ColorCell
                      key={index}
                      label={`${label} ${index + 1}`}
                      {...{ type, index, color: primary }}
                    />
                  ))
                : parts[type].map((part, index) => (
                    <PartCell
                      key={part.partName}
                      label={`${label} ${index + 1}`}
                      {...{ type, part }}
                    />
                  ))}
            </Surface>
          </View>
        );
      })}
      <Illustration.Cheering style={styles.cheering} />
    </View>
  );
}

interface CellProps extends Pick<TouchablePushProps, 'onPress' | 'children' | 'style'> {
  label: string;
  isChosen: boolean;
}

function Cell({ label, isChosen, children, style, onPress }: CellProps) {
  const themed = useStyles(borders);
  return (
    <TouchablePush
      role="radio"
      aria-checked={isChosen}
      aria-label={label}
      scale={0.9}
      onPress={onPress}
      style={[styles.cell, style]}
    >
      <View style={styles.clip}>{children}</View>
      <View style={[styles.border, isChosen && themed.chosen]} />
    </TouchablePush>
  );
}

function PartCell({ type, part, label }: { type: PartType; part: Part; label: string }) {
  const { choose } = avatarStudio.useActions();
  const isChosen = avatarStudio.useSelector((avatar) => avatar[type] === part.partName);
  // The selector builds a new drawing each time it runs, so a comparison by reference would redraw
  // the cell at every change of the avatar. With `deepEqual` the old drawing stays until a shape
  // or colour in it differs.
  const art = avatarStudio.useSelector((avatar) => drawThumbnail(type, part, avatar), deepEqual);
  return (
    <Cell {...{ label, isChosen }} onPress={() => choose({ [type]: part.partName })}>
      <Picture drawing={{ width: SIZE, height: SIZE, art: () => art }} />
    </Cell>
  );
}

interface ColorCellProps {
  type: ColorType;
  /**
   * The place in the palette, which is what the avatar stores; `color` serves only to paint the
   * cell.
   */
  index: number;
  color: string;
  label: string;
}

function ColorCell({ type, index, color, label }: ColorCellProps) {
  const { choose } = avatarStudio.useActions();
  const isChosen = avatarStudio.useSelector((avatar) => avatar[type] === index);
  return (
    <Cell
      {...{ label, isChosen }}
      onPress={() => choose({ [type]: index })}
      style={{ backgroundColor: color }}
    />
  );
}

const borders = createStyles(({ theme }) => ({
  chosen: { borderWidth: 3, borderColor: theme.typography.ActionBlue },
}));

/**
 * The clip is a view of its own, because hidden overflow on the cell itself would cut off its
 * shadow on iOS. The border lies over the picture, so that the thicker one of a chosen cell moves
 * nothing, and it lets touches through.
 */
const styles = StyleSheet.create({
  list: { gap: 16, paddingHorizontal: 16 },
  row: { gap: 8 },
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12 },
  cell: {
    width: SIZE,
    height: SIZE,
    borderRadius: 8,
    // In the dark theme too: dark hair must show on it.
    backgroundColor: palette.White,
    ...ShadowStrength[1],
  },
  clip: { overflow: 'hidden', borderRadius: 8 },
  border: {
    position: 'absolute',
    inset: 0,
    borderWidth: 1,
    borderColor: 'rgba(128, 128, 128, 0.2)',
    borderRadius: 8,
    pointerEvents: 'none',
  },
  cheering: { alignSelf: 'center' },
});
