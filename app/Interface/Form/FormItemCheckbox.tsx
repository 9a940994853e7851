/*
 * Draws a selectable card that acts as a radio button for screen readers. The caller owns the
 * selection: a press only calls onChange, and the border, tint and checkmark fade in once selected
 * comes back as true. Both fading layers are positioned absolutely, so the content does not move
 * when the choice changes.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icons } from '@/Interface/Icons';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowView } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';

interface FormItemCheckboxProps {
  selected?: boolean;
  disabled?: boolean;
  leftComponent?: ReactNode;
  /**
   * Called without a value, also when the card is already selected. The caller has to know which
   * card it belongs to and clear the others.
   */
  onChange?: () => void;
  children?: ReactNode;
}

/** A card that is one choice of a few. */
export function FormItemCheckbox({
  selected = false,
  disabled,
  leftComponent,
  onChange,
  children,
}: FormItemCheckboxProps) {
  const styles = useStyles(themed);

  // The press handler is wrapped so that the press event is not handed to onChange. The tinted
  // layer is the first child of the card and so lies beneath the content.
  return (
    <TouchablePush
      role="radio"
      aria-checked={selected}
      scale={0.975}
      disabled={disabled}
      onPress={() => onChange?.()}
      style={[styles.frame, disabled && styles.dimmed]}
    >
      <ShadowView strength={selected ? 0 : 1} style={styles.card}>
        <Fade shown={selected} hiddenScale={1.0195} style={styles.selection} />
        {!!leftComponent && <View>{leftComponent}</View>}
        <View style={styles.content}>{children}</View>
        <Fade shown={selected} hiddenScale={0.85} style={styles.mark}>
          <Icons.Checkmark color="ActionBlue" size={24} />
        </Fade>
      </ShadowView>
    </TouchablePush>
  );
}

/**
 * The checkmark is 24 wide and 12 from the right, so it reaches 36 into the card. The card's
 * padding of 16 and the content's 24 keep 40 free, which leaves 4 between them.
 */
const themed = createStyles(({ theme: { form, palette } }) => ({
  frame: { marginHorizontal: 16, marginVertical: 8, borderRadius: 12 },
  dimmed: { opacity: 0.5 },
  card: {
    flexDirection: 'row',
    gap: 16,
    minHeight: 52,
    padding: 16,
    borderRadius: 12,
    backgroundColor: form.Default.backgroundColor,
  },
  selection: {
    position: 'absolute',
    inset: 0,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: palette.ActionBlue,
    backgroundColor: form.Active.backgroundColor,
  },
  content: { flex: 1, paddingRight: 24 },
  mark: { position: 'absolute', top: 12, right: 12 },
}));
