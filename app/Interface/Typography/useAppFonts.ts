import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_600SemiBold } from '@expo-google-fonts/figtree/600SemiBold';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { useFonts } from 'expo-font';

const fonts = {
  'MessinaSans-Regular': Figtree_400Regular,
  'MessinaSans-SemiBold': Figtree_600SemiBold,
  'MessinaSans-Bold': Figtree_700Bold,
};

/** Loads the app's fonts. True once text can be drawn: after a failure, in the system's font. */
export function useAppFonts() {
  const [loaded, error] = useFonts(fonts);
  return loaded || error !== null;
}
