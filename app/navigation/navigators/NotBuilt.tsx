/*
 * Draws a centred notice with an icon, a title, a text and, where possible, a way back. It takes
 * no props but reads the name of its route, so one component serves many routes: a tab's route
 * lends its own icon and label, and others get the clock and a general title.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { tabAt } from './tabs';

/** Stands in for every route that no feature has registered a screen for. */
export function NotBuilt() {
  const styles = useStyles(themed);
  // `canGoBack` also asks the parent navigators, so the button can appear on the first screen of a
  // nested stack.
  const navigation = useNavigation();
  const { name } = useRoute();
  const tab = tabAt(name);
  const Icon = tab?.Icon ?? Icons.Clock;

  return (
    <View style={styles.page}>
      <View style={styles.disc}>
        <Icon size={40} />
      </View>
      <Typography role="heading" variant="HeaderL" style={styles.text}>
        {__(tab?.label ?? 'under_development.alert.title')}
      </Typography>
      <Typography color="SecondaryGrey" style={styles.text}>
        {__('under_development.alert.body')}
      </Typography>
      {navigation.canGoBack() && (
        <Button style={styles.back} onPress={() => navigation.goBack()}>
          {__('system.back')}
        </Button>
      )}
    </View>
  );
}

/**
 * The radius is half of 88, which makes the disc round; change them together.
 */
const themed = createStyles(({ theme }) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 32,
    backgroundColor: theme.main.backgroundColor,
  },
  disc: {
    width: 88,
    height: 88,
    marginBottom: 12,
    borderRadius: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.badge.Informative.backgroundColor,
  },
  text: { maxWidth: 230, textAlign: 'center' },
  back: { marginTop: 16, alignSelf: 'center' },
}));
