/*
 * Shows the one picture whose address the route carries, and leaves the screen when the viewer
 * asks to be closed.
 */
import { Platform } from 'react-native';

import { ImageViewer } from '@/Interface/Pickers';
import { type ScreenProps, useLeave } from '@/navigation';

export function ImageModalPreview({ route }: ScreenProps<'ImageModalPreview'>) {
  const leave = useLeave();
  return <ImageViewer source={{ uri: route.params.source }} onRequestClose={leave} />;
}
ImageModalPreview.navigationOptions = {
  presentation: 'transparentModal',
  animation: Platform.OS === 'web' ? 'none' : 'fade',
};
