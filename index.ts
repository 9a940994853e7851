/*
 * Loads gesture handling before anything else, then registers the root component.
 */
import 'react-native-gesture-handler';

import { registerRootComponent } from 'expo';

import { App } from '@/core/startup';

registerRootComponent(App);
