/*
 * Turns a tip's icon source into an element: three names draw built-in icons, and an element
 * handed in is returned as it is or recoloured and resized. The names are tested first, so what
 * reaches the last two statements can only be an element.
 */
import type { ReactElement } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { Icons } from '@/Interface/Icons';
import { palette } from '@/Interface/Theme';
import { getDisplayName, injectProps } from '@/utils';

export type TipIconSource = 'Idea' | 'Info' | 'Warning' | ReactElement;

interface Props {
  icon: TipIconSource;
  size: number;
  /**
   * Reaches Idea and Warning alone: Info keeps its fixed blue and white.
   */
  color?: string;
}

export function TipIcon({ icon, size, color }: Props) {
  if (icon === 'Idea') return <Icons.Idea size={size} color={color} />;
  if (icon === 'Warning') return <Icons.Attention variant="Warning" size={size} color={color} />;
  if (icon === 'Info') {
    return (
      <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24">
        <Circle cx={12} cy={12} r={10.75} fill={palette.ActionBlue} />
        <Path
          d="M11.5 8a.5 .5 0 1 0 1 0a.5 .5 0 1 0-1 0M12.5 16v-5H11M10 16h4"
          fill="none"
          stroke={palette.White}
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    );
  }
  // A substring match on the display name: an element without "Icon" in it keeps its own size and
  // colour.
  const isIcon = getDisplayName(icon).includes('Icon');
  return isIcon ? injectProps(icon, { color: 'ContrastBlue', size }) : icon;
}
