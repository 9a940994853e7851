import { createEmitter } from './createEmitter';

/** Texts that outlive the app's process. It answers at once and never throws. */
export interface KeyValueStore {
  get(key: string): string | undefined;
  /** Answers whether there was room for it. */
  set(key: string, value: string): boolean;
  remove(key: string): void;
  keys(): string[];
  /**
   * Tells of a key that another tab of the browser has changed, or of none when all were removed.
   * Returns the function that ends it.
   */
  onChangedElsewhere(listener: (key?: string) => void): () => void;
}

/** Told when there was no room for something. */
export const storageIsFull = createEmitter();
