import { StyleSheet } from 'react-native';

import { ErrorAlert } from '@/api';
import { accountActions } from '@/core/session';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { type NavigatorHeaderProps, RootStackHeader } from '@/Interface/Header';
import { MainViewList } from '@/Interface/MainView';
import { SessionFacts } from '@/screens/onboarding';

export function HomeRoot() {
  return (
    <MainViewList contentContainerStyle={styles.content}>
      <SessionFacts />
      <Button onPress={() => accountActions.logout().catch(ErrorAlert)}>
        {__('settings.logout.title')}
      </Button>
    </MainViewList>
  );
}

HomeRoot.navigationOptions = () => ({
  title: __('system.home'),
  header: (props: NavigatorHeaderProps) => <RootStackHeader {...props} title={__('system.home')} />,
});

const styles = StyleSheet.create({ content: { paddingHorizontal: 16, paddingTop: 16, gap: 16 } });
