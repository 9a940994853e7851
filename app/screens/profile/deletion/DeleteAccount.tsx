/*
 * Explains what a deletion means before anything is requested. A warning stands on top, the
 * consequences follow as a bulleted list built from one translated text, and the button at the end
 * merely opens the summary screen. Nothing is sent to the server from here.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { DeleteButton } from './DeleteButton';
import { deletionHeader } from './deletionHeader';

/** The first step: what a deletion means. */
export function DeleteAccount() {
  // One line of the translation becomes one bullet, so 'a\nb' gives two. The line is also the
  // React key, so a translation must not repeat a line, and a trailing line break would add an
  // empty bullet.
  const details = __('settings.delete_account.details').split('\n');
  return (
    <MainViewList>
      <TipBubble
        variant="Warning"
        icon="Warning"
        header={__('system.warning')}
        style={styles.block}
      >
        <Typography variant="Description">{__('settings.delete_account.description')}</Typography>
        <Typography variant="DescriptionBold" style={styles.warning}>
          {__('settings.delete_account.warning')}
        </Typography>
      </TipBubble>
      <View role="list" style={styles.details}>
        {details.map((line) => (
          <View key={line} role="listitem" style={styles.detail}>
            <Typography aria-hidden variant="Description">
              •
            </Typography>
            <Typography variant="Description" style={styles.line}>
              {line}
            </Typography>
          </View>
        ))}
      </View>
      <DeleteButton onPress={() => Navigate.to('DeleteAccountSummary')} style={styles.block}>
        {__('settings.delete_account.title')}
      </DeleteButton>
    </MainViewList>
  );
}

DeleteAccount.navigationOptions = deletionHeader;

/**
 * The flex on line lets a long text wrap beside its bullet instead of running past the edge.
 */
const styles = StyleSheet.create({
  block: { margin: 16 },
  warning: { marginTop: 8 },
  details: { gap: 12, marginHorizontal: 24, marginVertical: 8 },
  detail: { flexDirection: 'row', gap: 8 },
  line: { flex: 1 },
});
