import './routes';

import { maybeCompleteAuthSession } from 'expo-web-browser';
import { Platform } from 'react-native';

import { registerScreens } from '@/navigation';

import { Welcome } from './welcome/Welcome';

registerScreens({ Welcome: () => Welcome });

// In the window that a provider has sent back here: hands its answer to the window that waits.
if (Platform.OS === 'web') maybeCompleteAuthSession();
