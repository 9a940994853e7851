import { useState } from 'react';
import { View } from 'react-native';
import { Avatar, type AvatarProps } from './Avatar';

export interface AvatarPairProps extends Omit<AvatarProps, 'border'> {
  sources?: readonly (AvatarProps['source'] | false)[];
  /** Shows any two of the sources: the same two for as long as it is shown. */
  shuffle?: boolean;
  /** The second sits small at the first's corner, like a person's unit. */
  secondTiny?: boolean;
  border?: string;
}

function pickTwo<Item>(items: Item[], dice: number[]) {
  const rest = [...items];
  return dice.map((roll) => rest.splice(Math.floor(roll * rest.length), 1)[0]);
}

/** Two avatars in the room of one. */
export function AvatarPair({
  sources = [],
  shuffle,
  size = 40,
  secondTiny,
  border,
  borderWidth = 2,
  style,
  ...props
}: AvatarPairProps) {
  const [dice] = useState(() => [Math.random(), Math.random()]);
  const usable = sources.flatMap((source) => (source ? [source] : []));
  const edge = border ? -borderWidth : 0;
  if (usable.length === 1) {
    const place = { margin: edge };
    return <Avatar {...props} source={usable[0]} size={size} border={border} style={place} />;
  }

  const faces = shuffle ? pickTwo(usable, dice) : usable;
  const twoThirds = Math.ceil((size * 2) / 3);
  const places = secondTiny
    ? [
        { side: size, top: edge, left: edge },
        { side: size / 2, bottom: edge, right: edge - 4 },
      ]
    : [
        { side: twoThirds, top: edge, right: edge },
        { side: twoThirds, bottom: edge, left: edge },
      ];

  return (
    <View style={[{ width: size, height: size }, style]}>
      {places.map(({ side, ...corner }, index) => (
        <Avatar
          key={index}
          source={faces[index]}
          size={side}
          border={border}
          style={{ position: 'absolute', ...corner }}
        />
      ))}
    </View>
  );
}
