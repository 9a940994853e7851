/*
 * Two round buttons for the bars around comments: one picks a picture, the other sends. Both are
 * built on `RoundButton`, which fixes size and shape, while variant and state choose the colours.
 * Neither keeps state: a picked image travels through `choosePicture` to `onChange`, and a press
 * on send goes to `onPress`.
 */
import type { PickedImage } from '@/api';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { accessibilityScale } from '@/utils';

import type { CommentsVariant } from '../data';
import { choosePicture } from '../pictures';

/**
 * The look of the picture button, and of the send button while it is disabled or processing. Only
 * a send button that is ready turns 'Primary'.
 */
const quietOn = { Default: 'Secondary', White: 'DarkGrey' } as const;

/**
 * The props are spread before `style`, so a caller can change `scale` and `hitSlop` but not the
 * shape: a style passed in is replaced.
 */
function RoundButton(props: TouchablePushProps) {
  const side = accessibilityScale(40);
  // Half the side as radius keeps it a circle at whatever size the scale gives, for example 20 for
  // a side of 40.
  const circle = { width: side, height: side, borderRadius: side / 2 };
  return (
    <TouchablePush
      scale={0.9}
      hitSlop={4}
      {...props}
      style={[circle, { alignItems: 'center', justifyContent: 'center' }]}
    />
  );
}

interface ButtonProps {
  variant?: CommentsVariant;
  disabled?: boolean;
}

export interface AddImageProps extends ButtonProps {
  onChange: (image: PickedImage) => void;
}

export function AddImage({ variant = 'White', disabled, onChange }: AddImageProps) {
  return (
    <RoundButton
      aria-label={__('system.add_image')}
      variant={quietOn[variant]}
      disabled={disabled}
      onPress={() => choosePicture(onChange)}
    >
      <Icons.Camera size={20} color={disabled ? 'Placeholder' : 'AlmostBlack'} />
    </RoundButton>
  );
}

interface SendButtonProps extends ButtonProps {
  processing?: boolean;
  onPress: () => void;
}

/**
 * The comment bar passes `disabled` during processing as well, so the spinner is decided by
 * `processing` alone and not by `disabled`.
 */
export function SendButton({ variant = 'White', disabled, processing, onPress }: SendButtonProps) {
  return (
    <RoundButton
      aria-label={__('system.send')}
      variant={disabled || processing ? quietOn[variant] : 'Primary'}
      {...{ disabled, processing, onPress }}
    >
      {processing ? (
        <ActivitySpinner />
      ) : (
        <Icons.Arrow direction="Up" size={18} color={disabled ? 'SecondaryGrey' : 'White'} />
      )}
    </RoundButton>
  );
}
