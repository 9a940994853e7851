/*
 * Lays out a gallery screen: a fixed bar with the theme switch and an optional back button, and
 * below it a scrolling column with title, description and children. Gallery puts its list into it,
 * and GalleryPage those pages that aren't whole screens.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { ThemeSwitch } from './ThemeSwitch';

interface SheetProps {
  title: string;
  about: string;
  onBack?: () => void;
  children: ReactNode;
}

/** The paper of the gallery. It has a bar of its own, since the app's headers are exhibits here. */
export function Sheet({ title, about, onBack, children }: SheetProps) {
  const styles = useStyles(themed);
  // With "handled", a tap on a button inside the scroll view reaches it while the keyboard is
  // open, instead of only closing the keyboard.
  return (
    <View style={styles.screen}>
      <View style={styles.bar}>
        {onBack && (
          <TouchablePush
            variant="Secondary"
            scale={0.9}
            aria-label="Back"
            onPress={onBack}
            style={styles.back}
          >
            <Icons.Arrow direction="Left" size={20} />
          </TouchablePush>
        )}
        <ThemeSwitch />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <Typography role="heading" variant="HeaderXL">
            {title}
          </Typography>
          <Typography color="SecondaryGrey">{about}</Typography>
        </View>
        {children}
      </ScrollView>
    </View>
  );
}

/**
 * The auto margin of `back` takes up the free space of the bar, and flex-end does the same without
 * it, so the switch stays at the right either way. The content's padding of 16 is what `bleed` in
 * kit.tsx cancels with a margin of -16, so those two must change together.
 */
const themed = createStyles(({ theme, insets }) => ({
  screen: { flex: 1, paddingTop: insets.top, backgroundColor: theme.main.backgroundColor },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: 56,
    paddingHorizontal: 16,
  },
  back: { marginRight: 'auto', padding: 7, borderRadius: 17 },
  content: { gap: 32, padding: 16, paddingTop: 8, paddingBottom: insets.bottom + 48 },
  heading: { gap: 4 },
}));
