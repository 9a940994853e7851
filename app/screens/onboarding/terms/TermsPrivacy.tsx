/*
 * Shows the terms page of the website inside the app, under a header of its own. The address is
 * built from the language and the theme, and a loading cover lies over the frame until it reports
 * back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { appSettings } from '@/core/base/config';
import { __, Localization } from '@/i18n';
import { StackHeader } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainView } from '@/Interface/MainView';
import { useTheme } from '@/Interface/Theme';
import { WebFrame } from '@/Interface/WebFrame';
import type { ScreenProps } from '@/navigation';

/**
 * A language without a national site falls back to the product site but is still passed on: for
 * "sv" without an entry, the address is the product site followed by
 * `/terms/?compact=1&locale=sv&theme=dark`.
 */
function termsAddress(theme: 'light' | 'dark') {
  const { language } = Localization;
  const site = appSettings.nationalSites[language] ?? appSettings.productSite;
  return `${site}/terms/?compact=1&locale=${language}&theme=${theme}`;
}

export function TermsPrivacy({ navigation }: ScreenProps<'TermsPrivacy'>) {
  const [isLoading, setLoading] = useState(true);
  const scrolled = useSharedValue(0);
  // The page is told one of two themes, so every theme not named dark counts as light.
  const theme = useTheme().name === 'dark' ? 'dark' : 'light';
  const title = __('system.tuvo_terms_and_privacy');
  useTrackingWhenFocused(() => Tracking.OnboardingViewed({ step: 'TermsPrivacy' }));

  // The page's scrolling cannot be followed, so the header takes on its scrolled look for good.
  function onLoad() {
    // The frame calls this for an error too; otherwise the loading cover would stay over a page
    // that failed.
    setLoading(false);
    scrolled.set(withTiming(60, { duration: 1000 }));
  }

  return (
    <MainView>
      <StackHeader
        title={title}
        alwaysShowTitle
        leftComponent="Back"
        backAction={() => navigation.goBack()}
        animatedValue={scrolled}
      />
      <View style={styles.page}>
        <WebFrame
          uri={termsAddress(theme)}
          title={title}
          scripts={false}
          onLoad={onLoad}
          onError={onLoad}
        />
        {isLoading && (
          <MainView style={StyleSheet.absoluteFill}>
            <Loading />
          </MainView>
        )}
      </View>
    </MainView>
  );
}

TermsPrivacy.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({ page: { flex: 1 } });
