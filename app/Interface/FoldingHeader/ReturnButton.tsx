import { StyleSheet } from 'react-native';

import { Button } from '@/Interface/Button';
import { useMainViewInsets } from '@/Interface/MainView';
import { Fade } from '@/Interface/Motion';

interface ReturnButtonProps {
  shown: boolean;
  onPress: () => void;
  children: string;
}

/** Floats over the foot of a list of dates, and leads back to today. */
export function ReturnButton({ shown, onPress, children }: ReturnButtonProps) {
  const { bottomContentInset } = useMainViewInsets();
  return (
    <Fade
      shown={shown}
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

const styles = StyleSheet.create({ place: { position: 'absolute', alignSelf: 'center' } });
