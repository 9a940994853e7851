/*
 * Offers ready-made prompts as cards and hands the prompt of a tapped one to onSearch. A spinner
 * holds their place until the request ends or counts as stalled; without a result nothing is
 * drawn.
 */
import type { SearchSample } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useMethod } from '@/api';
import { useDimensions, useSafeAreaInsets } from '@/hooks';
import { Localization } from '@/i18n';
import { ActivitySpinner } from '@/Interface/Loading';
import { useIsStalled } from '@/Interface/MainView';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';

/** In the device's language, whichever the app has. They are a help only: a failure shows none. */
function useMagicSearchExamples() {
  // Keeps the language and drops the region: "de-AT" becomes "de". If nothing stands before the
  // first hyphen, "en" is used.
  const locale = Localization.getLocale().split('-')[0] || 'en';
  const { result, loading } = useMethod('v2:users.recommendSamples', { locale }, { cache: true });
  // Once stalled, the wait is over for the caller, who then gets whatever result there is, or an
  // empty list.
  const { isStalled } = useIsStalled(loading);
  return { examples: result ?? [], examplesLoading: loading && !isStalled };
}

interface Searching {
  onSearch: (prompt: string) => void;
}

export function MagicSearchExamples({ onSearch }: Searching) {
  const { examples, examplesLoading } = useMagicSearchExamples();
  const { top, bottom } = useSafeAreaInsets();
  // Sets the height in which the spinner is centred: a window of 800 with insets of 50 and 34
  // leaves 604.
  const height = useDimensions().height - top - bottom - 112;

  if (examplesLoading) {
    return (
      <View style={[styles.waiting, { height }]}>
        <ActivitySpinner />
      </View>
    );
  }
  // The prompt serves as the key, so no two examples may have the same one.
  return examples.map((example) => (
    <MagicSearchListExampleItem key={example.prompt} {...example} onSearch={onSearch} />
  ));
}

/**
 * Icon and title are left out when empty, while the body is drawn in any case. The icon is hidden
 * from screen readers.
 */
function MagicSearchListExampleItem({
  icon,
  prompt,
  title,
  body,
  onSearch,
}: SearchSample & Searching) {
  return (
    <TouchablePush scale={0.98} onPress={() => onSearch(prompt)} style={styles.pressable}>
      <Surface variant="Elevated" style={styles.card}>
        {!!icon && (
          <Typography aria-hidden variant="HeaderL">
            {icon}
          </Typography>
        )}
        {!!title && <Typography variant="HeaderM">{title}</Typography>}
        <Typography variant="Description" color="SecondaryGrey">
          {body}
        </Typography>
      </Surface>
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', justifyContent: 'center' },
  pressable: { borderRadius: 12 },
  card: { gap: 4, padding: 16 },
});
