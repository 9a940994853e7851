// The yardstick for the start: the same framework, and nothing in it.
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

registerRootComponent(() => <Text>Nothing here</Text>);
