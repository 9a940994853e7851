/*
 * Shapes the large button into a circle with an arrow in place of text. The caller's other props
 * come last, so a given `variant` or `aria-label` replaces the one set here, while `style` is
 * added to the round shape.
 */
import { __ } from '@/i18n';
import { Button, type ButtonProps, ButtonSize } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';

interface CircleButtonProps extends Omit<ButtonProps, 'size' | 'children'> {
  direction?: 'Left' | 'Right';
}

const { height } = ButtonSize.Large;
/**
 * Equal sides and a radius of half the height make the circle, so it follows the size of the large
 * button.
 */
const round = { width: height, height, borderRadius: height / 2, paddingHorizontal: 0 };

/** The round arrow that takes a step. */
export function CircleButton({ direction = 'Right', style, ...props }: CircleButtonProps) {
  return (
    <Button
      variant="Primary"
      size="Large"
      aria-label={__('system.next')}
      leftComponent={<Icons.Arrow direction={direction} />}
      style={[round, style]}
      {...props}
    />
  );
}
