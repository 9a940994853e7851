/*
 * Lays out a step as a scrolling body, with a picture above the caller's words, and a footer that
 * stands outside the scroll area and so stays put while the body moves. The footer hands its
 * layout to the handler from useFootBar. Sizes come from one themed style sheet, which also reads
 * the safe area's insets.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IllustrationComponent } from '@/Interface/Illustrations';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { useFootBar } from '@/Interface/Snackbar';
import { createStyles, useStyles } from '@/Interface/Theme';

interface PictureScreenProps {
  Picture: IllustrationComponent;
  footer: ReactNode;
  children: ReactNode;
}

/** A step that says one thing: a picture, a few words, and the answers at the foot. */
export function PictureScreen({ Picture, footer, children }: PictureScreenProps) {
  const styles = useStyles(themed);
  const onLayout = useFootBar();
  // The picture fills its box absolutely, so the box alone, between 96 and 280 high, decides its
  // size.
  return (
    <MainView>
      <MainViewScroll contentContainerStyle={styles.content}>
        <View style={styles.picture}>
          <Picture width="100%" height="100%" style={StyleSheet.absoluteFill} />
        </View>
        {children}
      </MainViewScroll>
      <View onLayout={onLayout} style={styles.footer}>
        {footer}
      </View>
    </MainView>
  );
}

/**
 * The footer's lower padding includes the inset: an inset of 34 gives 50, and none gives 16.
 */
const themed = createStyles(({ insets }) => ({
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 16 },
  // It gives way to the words on a small screen.
  picture: {
    flexGrow: 1,
    minHeight: 96,
    maxHeight: 280,
    width: '80%',
    alignSelf: 'center',
    marginBottom: 24,
  },
  footer: { gap: 8, paddingHorizontal: 24, paddingTop: 8, paddingBottom: insets.bottom + 16 },
}));
