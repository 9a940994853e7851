import type { Provider } from './accounts';

/** `_id` names the part of the demo data that this file holds. */
export interface StoredDemoPart {
  _id: string;
  addedAt: Date;
}

/** `_id` is the name in its address; the sizes are in pixels. One that was removed has no row. */
export interface StoredPicture {
  _id: string;
  width: number;
  height: number;
}

/** `_id` names a secret that the server has made for itself. */
export interface StoredSecret {
  _id: string;
  value: string;
}

/** How the thing with this `_id` was last asked for: a hash of each field. */
export interface StoredTry {
  _id: string;
  sent: Record<string, string>;
  /** Missing in rows of earlier versions. */
  at?: Date;
}

/** `_id` is the code; it never changes its target. */
export interface StoredShortLink {
  _id: string;
  /** An app address, such as "/invites/ID". */
  path: string;
}

/** A code or an access token of a stand-in identity provider; `_id` is its hash. */
export interface StoredGrant {
  _id: string;
  kind: 'code' | 'token';
  provider: Provider;
  subject: string;
  clientId: string;
  redirectUri: string;
  challenge: string;
  nonce: string | null;
  expiresAt: Date;
}

export interface StoredUsageEvent {
  _id: string;
  itemType: string;
  itemId: string;
  sessionId: string;
  userId?: string;
  event?: string;
  at: Date;
}
