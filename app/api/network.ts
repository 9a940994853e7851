import NetInfo from '@react-native-community/netinfo';

// iOS tells nothing of the internet behind its network, and the library would ask a stranger's server
// once a minute. Whether ours can be reached shows by its own connection.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** The device's own network, whatever the server does. */
export const Network = {
  isOnline: () => NetInfo.fetch().then(({ isConnected }) => isConnected === true),
  onChange: (listener: (connected: boolean) => void): (() => void) =>
    NetInfo.addEventListener((state) => listener(state.isConnected !== false)),
};
