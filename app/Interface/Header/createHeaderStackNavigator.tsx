import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';

import { useLayoutParams } from './scrollValue';
import { type HeaderOptions, type NavigatorHeaderProps, StackHeaderComp } from './StackHeaderComp';

/**
 * A stack for the steps of a wizard. Each step has the app's header, drawn from its options; inside
 * a modal it is a modal's header.
 *
 *     const Stack = createHeaderStackNavigator<{ Who: undefined; When: { day: Date } }>();
 *
 *     <Stack.Navigator screenOptions={{ title: __('events.create') }}>
 *       <Stack.Screen name="Who" component={Who} options={Who.navigationOptions} />
 */
export function createHeaderStackNavigator<Steps extends ParamListBase>() {
  const { Navigator, Screen, Group } = createNativeStackNavigator<Steps>();
  type Props = Omit<ComponentProps<typeof Navigator>, 'screenOptions'> & {
    screenOptions?: HeaderOptions & { headerShown?: boolean };
  };

  function HeaderStackNavigator({ screenOptions, ...props }: Props) {
    const { isModal } = useLayoutParams();
    const options = {
      header: (header: NavigatorHeaderProps) => <StackHeaderComp {...header} isModal={isModal} />,
      ...screenOptions,
    };
    return <Navigator {...props} screenOptions={options as object} />;
  }

  return { Navigator: HeaderStackNavigator, Screen, Group };
}
