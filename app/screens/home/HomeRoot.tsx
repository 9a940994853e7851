import { ScrollView } from 'react-native';

import { ErrorAlert } from '@/api';
import { accountActions } from '@/core/session';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { createStyles, useStyles } from '@/Interface/Theme';
import { SessionFacts } from '@/screens/onboarding';

export function HomeRoot() {
  const styles = useStyles(themed);

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <SessionFacts />
      <Button onPress={() => accountActions.logout().catch(ErrorAlert)}>
        {__('settings.logout.title')}
      </Button>
    </ScrollView>
  );
}

HomeRoot.navigationOptions = () => ({ title: __('system.home') });

const themed = createStyles(({ theme }) => ({
  page: { backgroundColor: theme.main.backgroundColor },
  content: { padding: 16, gap: 16 },
}));
