/*
 * Draws the pin as an SVG shape with a round badge laid over it. Being selected changes the
 * colours of the shape, while going changes the badge, so the two can be combined freely.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { Icons } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';

interface EventPinProps {
  selected?: boolean;
  /** The viewer is going. */
  isParticipant?: boolean;
}

/** The browser's map library lifts a bare drawing over its neighbours. */
const underneath = { position: 'absolute', zIndex: 0 } as const;

/** An event on a map. Its tip is the middle of its bottom edge. */
export function EventPin({ selected, isParticipant }: EventPinProps) {
  const { mapView, typography } = useTheme();
  const { inactive, active } = mapView.pin;
  // A selected pin takes the active fill, but its outline is the fill of the unselected ones.
  const { backgroundColor, color } = selected ? active : inactive;
  // The tip must stay in the middle of the bottom edge if the shape changes. The view box is
  // centred on x = 3 + 42 / 2 = 24, where the tip lies, and ends at y = 46.5, about where the
  // outline does. It is scaled by 40 / 45, which puts the round part's centre some 18.4 down; the
  // badge's is at 6 + 12.5 = 18.5.
  return (
    <View style={{ width: 40, height: 40, alignItems: 'center' }}>
      <View style={underneath}>
        <Svg width={40} height={40} viewBox="3 1.5 42 45">
          <Path
            d="M18.1 41.3A20 20 0 1 1 29.9 41.3Q27.5 42.2 25.6 45Q24 46.6 22.4 45Q20.5 42.2 18.1 41.3z"
            fill={backgroundColor}
            stroke={selected ? inactive.backgroundColor : color}
            strokeWidth={1.5}
          />
        </Svg>
      </View>
      <View
        style={[
          { zIndex: 1, marginTop: 6, width: 25, height: 25, borderRadius: 13 },
          { alignItems: 'center', justifyContent: 'center' },
          isParticipant && { backgroundColor: typography.Success },
        ]}
      >
        {isParticipant ? (
          <Icons.Checkmark size={16} color="White" />
        ) : (
          <Icons.Calendar size={20} color={selected ? 'ActionBlue' : 'White'} />
        )}
      </View>
    </View>
  );
}
