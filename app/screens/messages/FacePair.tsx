import { Children, isValidElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/Interface/Avatar';
import type { ComposedProps } from '@/Interface/Composed';
import { useTheme } from '@/Interface/Theme';

/** A person of a composed tree: the full name, and the picture's address. */
interface ComposedPerson {
  name?: string;
  avatar?: string;
}

const SIZE_IN_PAIR = 24;

interface FacePairProps extends ComposedProps {
  side: number;
  /** The size of a person alone. */
  single: number;
}

/** The first two of the people that stand in a tree, overlapping; a person alone is larger. */
export function FacePair({ side, single, children }: FacePairProps) {
  const { main } = useTheme();
  const people = Children.toArray(children)
    .flatMap((child) => (isValidElement<ComposedPerson>(child) ? [child.props] : []))
    .slice(0, 2);
  const isPair = people.length > 1;

  return (
    <View style={[styles.box, { width: side, height: side }]}>
      {people.map(({ name = '', avatar }, index) => {
        const words = name.split(' ');
        return (
          <Avatar
            key={index}
            user={{ firstname: words[0], lastname: words.length > 1 ? words.at(-1) : '' }}
            image={avatar}
            size={isPair ? SIZE_IN_PAIR : single}
            border={main.backgroundColor}
            style={isPair && (index ? styles.second : styles.first)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  first: { position: 'absolute', top: 0, right: 0 },
  second: { position: 'absolute', bottom: 0, left: 0 },
});
