import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

/** An internet that has not been probed yet counts as reachable. */
const isUsable = (state: NetInfoState) =>
  state.isConnected === true && state.isInternetReachable !== false;

/** The device's own network, whatever the server does. */
export const Network = {
  isOnline: () => NetInfo.fetch().then(isUsable),
  onChange: (listener: (connected: boolean) => void): (() => void) =>
    NetInfo.addEventListener((state) => listener(state.isConnected !== false)),
};
