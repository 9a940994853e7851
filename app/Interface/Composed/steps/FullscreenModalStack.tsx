/*
 * Builds one screen for each entry of `screens` and starts at `initialRouteName`. The opener's
 * data goes into every step's initial params, and the way out reaches the steps through context.
 */
import { createHeaderStackNavigator } from '@/Interface/Header';
import { useLeave, type ScreenProps } from '@/navigation';
import { LeaveSteps } from './leaveSteps';
import type { StepRoutes } from './useStep';

const Stack = createHeaderStackNavigator<StepRoutes>();

/** The steps of a tree as a stack of their own. Each draws its header from its elements. */
export function FullscreenModalStack({ route }: ScreenProps<'FullscreenModal'>) {
  const { screens = {}, initialRouteName, params } = route.params;
  // Taken outside the inner stack, so it leaves all steps at once, whichever step calls it.
  const leave = useLeave();

  return (
    <LeaveSteps value={leave}>
      <Stack.Navigator
        initialRouteName={initialRouteName}
        screenOptions={{ alwaysShowTitle: true }}
      >
        {Object.entries(screens).map(([name, Step]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={Step}
            initialParams={{ isFullscreenModal: true, isModal: true, params }}
          />
        ))}
      </Stack.Navigator>
    </LeaveSteps>
  );
}

// Each step brings its own header; the outer one would be a second bar above it.
FullscreenModalStack.navigationOptions = { headerShown: false };
