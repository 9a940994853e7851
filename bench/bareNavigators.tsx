// How much of a start is spent before Tuvo has done anything: tabs, a stack, and a list of one row.
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { FlatList, Text } from 'react-native';

const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

const Home = () => (
  <FlatList data={['Nothing here']} renderItem={({ item }) => <Text>{item}</Text>} />
);

const Tab = () => (
  <Stack.Navigator>
    <Stack.Screen name="Feed" component={Home} />
  </Stack.Navigator>
);

registerRootComponent(() => (
  <NavigationContainer>
    <Tabs.Navigator>
      <Tabs.Screen name="Home" component={Tab} />
    </Tabs.Navigator>
  </NavigationContainer>
));
