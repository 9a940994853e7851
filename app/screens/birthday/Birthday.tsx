/*
 * Holds the greeting and the team page in a stack of their own. The greeting gets its way to the
 * team page as a callback, so it needs to know nothing about the navigator.
 */
import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeaderBackButton } from '@/Interface/Header';
import { useLeave } from '@/navigation';

import { BirthdayTeam } from './BirthdayTeam';
import { BirthdayWelcome } from './BirthdayWelcome';

/**
 * Neither route takes parameters.
 */
const Stack = createHeaderStackNavigator<{
  BirthdayWelcome: undefined;
  BirthdayTeam: undefined;
}>();

/** A greeting for the app's anniversary, and the people who make it. */
export function Birthday() {
  // The greeting is the first screen of this inner stack, so its close button has to leave the
  // stack as a whole.
  const leave = useLeave();
  const welcome = {
    title: __('birthday.header'),
    leftComponent: <StackHeaderBackButton icon="Close" onPress={leave} />,
  };
  return (
    <Stack.Navigator screenOptions={{ alwaysShowTitle: true }}>
      <Stack.Screen name="BirthdayWelcome" options={welcome as object}>
        {({ navigation }) => <BirthdayWelcome onTeam={() => navigation.navigate('BirthdayTeam')} />}
      </Stack.Screen>
      <Stack.Screen
        name="BirthdayTeam"
        component={BirthdayTeam}
        options={{ title: __('birthday.team.title') }}
      />
    </Stack.Navigator>
  );
}
