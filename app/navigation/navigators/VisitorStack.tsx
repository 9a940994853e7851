import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { NotBuilt } from './NotBuilt';
import { screenFor } from './screens';

const Stack = createNativeStackNavigator();

/** The routes that links lead visitors to, for as long as no `OnboardingNav` is registered. */
export function VisitorStack() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen {...screenFor('Welcome')} />
      <Stack.Screen {...screenFor('NotOnboarded')} />
      <Stack.Screen name="Event" component={NotBuilt} />
    </Stack.Navigator>
  );
}
