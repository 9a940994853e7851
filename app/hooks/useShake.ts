import { Accelerometer } from 'expo-sensors';
import { useEffect } from 'react';
import { Platform } from 'react-native';

import { useThrottle } from './timing';

interface ShakeOptions {
  /** The force that counts as shaking, in g; a phone at rest feels 1. */
  threshold?: number;
  /** How often the sensor is read, in ms. */
  interval?: number;
  /** The least time between two shakes, in ms. */
  pause?: number;
}

/** Calls the handler when the phone has been shaken and comes to rest. Never in a browser. */
export function useShake(
  handler: () => void,
  { threshold = 3, interval = 200, pause = 1000 }: ShakeOptions = {},
): void {
  const report = useThrottle(handler, pause, { trailing: false });

  useEffect(() => {
    if (Platform.OS === 'web') return;
    let wasShaking = false;
    Accelerometer.setUpdateInterval(interval);
    const listener = Accelerometer.addListener(({ x, y, z }) => {
      const isShaking = Math.hypot(x, y, z) >= threshold;
      if (wasShaking && !isShaking) report();
      wasShaking = isShaking;
    });
    return () => listener.remove();
  }, [threshold, interval, report]);
}
