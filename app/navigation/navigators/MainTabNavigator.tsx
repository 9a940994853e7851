import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useNavigationState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Platform } from 'react-native';

import { useTransition } from '@/core/store';
import { useLocale } from '@/i18n';
import { InLanguage, screenFor } from '@/Interface/States';

import { sharedRoutes, TAB_BAR_HIDDEN_SCREENS, type TabName, tabNames, tabRoutes } from '../routes';
import { header } from './header';
import { Reachable } from './Reachable';
import { animation, contentLayout, transitionListeners } from './screens';
import { TabBar } from './TabBar';

const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

const WITHOUT_TAB_BAR = { tabVisibility: false };
const listeners = transitionListeners();

/** Every tab holds all shared routes, so that a person stays in the tab they started from. */
function TabStack({ tab }: { tab: TabName }) {
  const isInFront = useNavigationState(({ routes, index }) => routes[index]?.name === tab);
  const transition = animation(useTransition());
  // Having the language among its options makes the stack ask its screens for their titles again.
  const options = {
    header,
    // Phones read it for their own hidden header, which can't take a component.
    headerTitle: '',
    freezeOnBlur: true,
    animation: transition,
    language: useLocale(),
  } as const;

  return (
    <Reachable hidden={!isInFront}>
      <Stack.Navigator
        screenOptions={options}
        screenLayout={contentLayout}
        screenListeners={listeners}
      >
        {[...tabRoutes[tab], ...sharedRoutes].map((name) => (
          <Stack.Screen
            key={name}
            {...screenFor(name)}
            initialParams={TAB_BAR_HIDDEN_SCREENS.includes(name) ? WITHOUT_TAB_BAR : undefined}
          />
        ))}
      </Stack.Navigator>
    </Reachable>
  );
}

const tabBar = (props: BottomTabBarProps) => (
  <InLanguage>
    <TabBar {...props} />
  </InLanguage>
);

export function MainTabNavigator() {
  return (
    <Tabs.Navigator
      tabBar={tabBar}
      detachInactiveScreens={Platform.OS === 'ios'}
      screenOptions={{ headerShown: false }}
    >
      {tabNames.map((name) => (
        <Tabs.Screen key={name} name={name}>
          {() => <TabStack tab={name} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}
