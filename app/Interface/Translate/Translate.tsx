import { StyleSheet, View, type ViewProps } from 'react-native';
import { appSettings } from '@/core/base/config';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { External } from '@/navigation';

interface TranslateProps {
  canTranslate?: boolean;
  /** Whether the translation is being shown. */
  translated?: boolean;
  loading?: boolean;
  onTranslate: () => void;
  onShowOriginal: () => void;
  /** For a screen with a beige ground. */
  variant?: 'Beige';
}

/** Under a text in another language: asks for its translation, or goes back to the original. */
export function Translate(props: TranslateProps) {
  if (!props.canTranslate) return null;
  return props.translated ? (
    <Button
      size="Small"
      variant={props.variant === 'Beige' ? 'Secondary' : 'Cancel'}
      onPress={props.onShowOriginal}
      style={styles.button}
    >
      {__('system.show_original')}
    </Button>
  ) : (
    <Button
      size="Small"
      variant="Quaternary"
      processing={props.loading}
      onPress={props.onTranslate}
      style={styles.button}
    >
      {__('system.translate_with_google')}
    </Button>
  );
}

// The service prescribes the mark's words and colours.
const markColors = {
  light: { words: '#000000', name: '#757575' },
  dark: { words: '#ffffff', name: '#ffffff' },
};

/** The attribution that has to stand with a translated text. */
export function TranslatePoweredByGoogle({ style }: Pick<ViewProps, 'style'>) {
  const colors = markColors[useTheme().name === 'dark' ? 'dark' : 'light'];
  return (
    <View style={[styles.row, style]}>
      <TouchablePush
        role="link"
        hitSlop={8}
        onPress={() => External.url(appSettings.translation.site)}
        style={styles.mark}
      >
        <Typography variant="Mini" customColor={colors.words}>
          translated by
        </Typography>
        <Typography variant="DescriptionBold" customColor={colors.name} style={styles.name}>
          Google
        </Typography>
      </TouchablePush>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 8 },
  row: { flexDirection: 'row', marginVertical: 4 },
  mark: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  name: { lineHeight: 16 },
});
