import { StyleSheet, View } from 'react-native';

import { __, __markup, escapeMarkup } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { Typography, TypographyMarkup } from '@/Interface/Typography';

interface NoGroupFoundProps {
  /** What was searched for; nothing when there are simply no groups. */
  searchValue: string | undefined;
  onPressDiscover: () => void;
}

export function NoGroupFound({ searchValue, onPressDiscover }: NoGroupFoundProps) {
  return (
    <View style={styles.block}>
      <TalkBubble>
        {searchValue ? (
          <TypographyMarkup onLinkPress={onPressDiscover}>
            {__markup('groups.search_no_results', { searchValue: escapeMarkup(searchValue) })}
          </TypographyMarkup>
        ) : (
          <Typography>{__('groups.empty_discover_other')}</Typography>
        )}
      </TalkBubble>
      <Illustration.Cat width={180} height={133} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
});
