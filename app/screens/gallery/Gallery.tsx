/*
 * Lists the gallery's chapters, with a card for each and a row for each page in it. A row opens
 * GalleryPage with the page's id, by which that screen looks the page up again. The theme chosen
 * with the switch in Sheet is a preview, and this screen ends it when it unmounts.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles, useThemePreview } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { chapters, type Page } from './pages';
import { Sheet } from './Sheet';

export function Gallery({ navigation }: ScreenProps<'Gallery'>) {
  const styles = useStyles(themed);
  const preview = useThemePreview();
  // Nothing happens on mount; only the cleanup counts. It would also run if `preview` changed its
  // identity, and the chosen theme would then be lost, so the hook has to return a stable
  // function.
  useEffect(() => () => preview(undefined), [preview]);

  // Without a screen to go back to, onBack is undefined and Sheet leaves its button out. Chapters
  // without pages are filtered away, so no heading stands over an empty card.
  return (
    <Sheet
      title="Gallery"
      about="Every part that Tuvo is made of, in each variant and both themes."
      onBack={navigation.canGoBack() ? () => navigation.goBack() : undefined}
    >
      {Object.entries(chapters)
        .filter(([, pages]) => pages.length > 0)
        .map(([chapter, pages]) => (
          <View key={chapter} style={styles.chapter}>
            <Typography role="heading" aria-level={2} variant="HeaderS">
              {chapter}
            </Typography>
            <View style={styles.card}>
              {pages.map((page) => (
                <Entry key={page.id} page={page} />
              ))}
            </View>
          </View>
        ))}
    </Sheet>
  );
}

// Sheet draws a bar of its own, and the navigator's header would be a second one above it.
Gallery.navigationOptions = { headerShown: false };

/**
 * Only the id goes into the route: a page also holds functions, and navigation params should stay
 * plain data.
 */
function Entry({ page: { id, title, about, Icon } }: { page: Page }) {
  const styles = useStyles(themed);
  return (
    <TouchablePush
      role="link"
      variant="Tertiary"
      scale={0.98}
      onPress={() => Navigate.immediate('GalleryPage', { page: id })}
      style={styles.entry}
    >
      <View style={styles.tile}>
        <Icon color="ActionBlue" size={22} />
      </View>
      <View style={styles.words}>
        <Typography variant="Labels">{title}</Typography>
        <Typography variant="SmallDescription" color="SecondaryGrey">
          {about}
        </Typography>
      </View>
      <Icons.Chevron size={18} color="Placeholder" />
    </TouchablePush>
  );
}

/**
 * The card's radius of 16 is the row's 12 plus the padding of 4, which keeps the corners parallel.
 * An icon of 22 with 11 on each side makes a tile of 44.
 */
const themed = createStyles(({ theme }) => ({
  chapter: { gap: 8 },
  card: { padding: 4, borderRadius: 16, backgroundColor: theme.card.backgroundColor },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8, borderRadius: 12 },
  tile: { padding: 11, borderRadius: 12, backgroundColor: theme.pressable.Quaternary.normal },
  words: { flex: 1 },
}));
