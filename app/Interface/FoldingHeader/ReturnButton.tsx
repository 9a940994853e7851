import { StyleSheet, View } from 'react-native';

import type { ListState } from '@/api';
import { Button } from '@/Interface/Button';
import { useIsStalled, useMainViewInsets } from '@/Interface/MainView';
import { Fade } from '@/Interface/Motion';

interface ReturnButtonProps {
  list: ListState;
  shown: boolean;
  onPress: () => void;
  children: string;
}

/** Floats over the foot of a list of dates, and leads back to today. */
export function ReturnButton({ list, shown, onPress, children }: ReturnButtonProps) {
  const { bottomContentInset } = useMainViewInsets();
  // A list that did not come has a button of its own there.
  const { isStalled } = useIsStalled(list.total < 0);
  return (
    <Fade
      shown={shown && !isStalled && !list.error}
      duration={120}
      hiddenScale={0.95}
      style={[styles.place, { bottom: bottomContentInset + 12 }]}
    >
      <Button size="Small" variant="Quaternary" onPress={onPress}>
        {children}
      </Button>
    </Fade>
  );
}

/** What lies under the button can be scrolled above it. */
export const ReturnButtonRoom = () => <View style={styles.room} />;

const styles = StyleSheet.create({
  place: { position: 'absolute', alignSelf: 'center' },
  room: { height: 48 },
});
