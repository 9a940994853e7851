import { StyleSheet } from 'react-native';
import { Illustration, type IllustrationProps } from '@/Interface/Illustrations';
import { placeholderHash } from '@/utils';

const NAMES = [
  'Brothers',
  'DoctorWithCoffee',
  'HandStand',
  'Papers',
  'Umbrella',
  'Wheelchair',
] as const;

/** Stands in for a missing cover: always the same drawing for the same title. */
export function CardPlaceholderImage({
  title,
  style,
  ...props
}: IllustrationProps & { title?: string }) {
  const Drawing = Illustration[NAMES[placeholderHash(title, [0, NAMES.length - 1])] ?? NAMES[0]];
  return <Drawing width="100%" height="100%" {...props} style={[StyleSheet.absoluteFill, style]} />;
}
