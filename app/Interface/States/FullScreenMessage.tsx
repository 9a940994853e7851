import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { __, type Markup } from '@/i18n';
import { Button } from '@/Interface/Button';
import { MainViewList } from '@/Interface/MainView';
import { Typography, TypographyMarkup } from '@/Interface/Typography';

interface FullScreenMessageProps {
  /** Gets the height that the texts leave: `<Illustration.Cat width="100%" height="100%" />`. */
  illustration: ReactNode;
  /** Also the title of the screen. */
  title: string;
  titleAbove?: boolean;
  description?: Markup;
  dismissLabel?: string;
  onDismiss: () => void;
}

/** A screen that only says how something went, or why it can't be done. */
export function FullScreenMessage({
  illustration,
  title,
  titleAbove,
  description,
  dismissLabel,
  onDismiss,
}: FullScreenMessageProps) {
  const heading = (
    <Typography role="heading" aria-level={1} variant="HeaderM" style={styles.centred}>
      {title}
    </Typography>
  );
  return (
    <MainViewList title={title} contentContainerStyle={styles.page}>
      {titleAbove && heading}
      <View style={styles.picture}>
        <View style={styles.drawing}>{illustration}</View>
      </View>
      {!titleAbove && heading}
      {!!description && (
        <TypographyMarkup
          tags={{ main: { variant: 'Description', color: 'SecondaryGrey' } }}
          mainStyle={styles.centred}
        >
          {description}
        </TypographyMarkup>
      )}
      <Button variant="Primary" size="Large" onPress={onDismiss} style={styles.button}>
        {dismissLabel ?? __('form.ok_close')}
      </Button>
    </MainViewList>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 12, paddingTop: 24, paddingHorizontal: 32 },
  centred: { textAlign: 'center' },
  picture: { flexGrow: 1, minHeight: 160 },
  // In a page that may scroll, only so does a share of the height count as a size.
  drawing: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  button: { marginVertical: 24 },
});
