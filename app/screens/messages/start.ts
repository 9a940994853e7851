import './actionLinks';

import { appStore, registerSlices, selectConnection, watchStore } from '@/core/store';

import { chats, sendingMessages } from './chats';
import { threadsSearch } from './search';
import { sendUnsent } from './sending';

registerSlices(chats, sendingMessages, threadsSearch);

// What people have written to each other does not stay on a device that nobody is logged in on.
watchStore(
  ({ user }) => !user,
  (isLoggedOut) => isLoggedOut && appStore.dispatch(chats.actions.forgetAll()),
);

watchStore(
  (state) => state.auth && selectConnection(state).state === true,
  (isOnline) => isOnline && sendUnsent(),
);
