import './actionLinks';

import {
  appStore,
  forgetAtLogout,
  persistor,
  registerSlices,
  type RootState,
  selectConnection,
  watchStore,
} from '@/core/store';

import { chats, sendingMessages } from './chats';
import { threadsSearch } from './search';
import { sendUnsent } from './sending';

registerSlices(chats, sendingMessages, threadsSearch);
forgetAtLogout(chats);

const isOnline = (state: RootState) => state.auth && selectConnection(state).state === true;
watchStore(isOnline, (isBack) => isBack && sendUnsent());
// Another tab may have been closed before it got round to it. The server keeps each text once.
persistor.onTakenOver(() => isOnline(appStore.getState()) && sendUnsent());
