/*
 * Shows one gallery page, found by the id in the route. Ordinary pages are set into a Sheet, while
 * those marked isScreen fill the view under the navigator's header and get a floating ThemeSwitch.
 * The component and its navigationOptions each look the page up and branch on isScreen, so a
 * change to one branch usually needs the other.
 */
import { createElement } from 'react';
import { View } from 'react-native';
import { ShadowStrength } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import type { ScreenProps } from '@/navigation';
import { findPage } from './pages';
import { Sheet } from './Sheet';
import { ThemeSwitch } from './ThemeSwitch';

type Props = ScreenProps<'GalleryPage'>;

export function GalleryPage(props: Props) {
  const styles = useStyles(themed);
  const page = findPage(props.route.params.page);
  // load() runs on each render and must return the same component every time, or React would
  // remount the page and lose its state. For an unknown id the content stays undefined.
  const content = page && createElement(page.load(), props);

  if (page?.isScreen) {
    return (
      <View style={styles.screen}>
        {content}
        <View style={[styles.floating, ShadowStrength[2]]}>
          <ThemeSwitch />
        </View>
      </View>
    );
  }
  return (
    <Sheet
      title={page?.title ?? 'No such page'}
      about={page?.about ?? 'Go back to see those that there are.'}
      onBack={() => props.navigation.goBack()}
    >
      {content}
    </Sheet>
  );
}

GalleryPage.navigationOptions = (props: Props) => {
  const page = findPage(props.route.params.page);
  if (!page?.isScreen) return { headerShown: false };
  // A screen's own options may be an object or a function of the props; without any, the page's
  // title fills the header.
  const options = page.load().navigationOptions ?? { title: page.title };
  return typeof options === 'function' ? options(props) : options;
};

const themed = createStyles(({ insets }) => ({
  screen: { flex: 1 },
  floating: { position: 'absolute', left: 16, bottom: insets.bottom + 16, borderRadius: 17 },
}));
