/*
 * Shows a country's bundled flag image, looked up by its two-letter code.
 */
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import at from '@/assets/flags/at.png';
import au from '@/assets/flags/au.png';
import ca from '@/assets/flags/ca.png';
import de from '@/assets/flags/de.png';
import dk from '@/assets/flags/dk.png';
import gb from '@/assets/flags/gb.png';
import no from '@/assets/flags/no.png';
import pl from '@/assets/flags/pl.png';
import se from '@/assets/flags/se.png';
import ua from '@/assets/flags/ua.png';
import us from '@/assets/flags/us.png';

/**
 * The keys must equal the `iso2` codes of `CountriesList`, in lower case. With `string` as the key
 * type, the compiler doesn't report a missing flag.
 */
const flags: Record<string, number> = { at, au, ca, de, dk, gb, no, pl, se, ua, us };

interface CountryFlagProps {
  iso2: string;
  size?: number;
  style?: StyleProp<ImageStyle>;
}

/** A round flag. It always stands beside a name, so screen readers skip it. */
export function CountryFlag({ iso2, size = 24, style }: CountryFlagProps) {
  const flag = flags[iso2];
  // A code without a flag draws nothing and takes up no space.
  if (!flag) return null;
  return <Image aria-hidden source={flag} style={[{ width: size, height: size }, style]} />;
}
