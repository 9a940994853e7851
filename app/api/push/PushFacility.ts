export interface PushNotification {
  data: Record<string, unknown> | undefined;
  /** The person tapped it. */
  userInteraction: boolean;
}

export interface PushPermissions {
  alert: boolean;
  badge: boolean;
  sound: boolean;
}

export const NO_PERMISSIONS: PushPermissions = { alert: false, badge: false, sound: false };

/** The platform's side of push notifications. */
export interface PushFacility {
  /** Starts listening; called once. */
  listen(to: {
    onToken: (token: string) => void;
    onNotification: (notification: PushNotification) => void;
  }): Promise<void>;
  /** Makes the platform hand out the device's token. */
  requestToken(): Promise<string | undefined>;
  abandonToken(): Promise<void>;
  checkPermissions(): Promise<PushPermissions>;
  requestPermissions(): Promise<PushPermissions>;
  popInitialNotification(): PushNotification | undefined;
  cancelAll(): Promise<void>;
  setIconBadge(count: number): Promise<void>;
  describeDevice(): Promise<Record<string, unknown>>;
}
