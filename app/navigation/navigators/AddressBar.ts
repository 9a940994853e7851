import type { NavigationMode } from '../routes';
import type { StateRecord } from '../state';

/** A phone has no address bar; its links arrive through `followAppLinks`. */
export const AddressBar = {
  getInitialState: (_mode: NavigationMode): StateRecord | undefined => undefined,
  update(_mode: NavigationMode) {},
};
