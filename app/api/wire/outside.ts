// What the client takes from the platform it runs on.

/** The part of a web socket that browsers, React Native and the `ws` package have in common. */
export interface Socket {
  addEventListener(type: 'open' | 'close' | 'error', listener: () => void): void;
  addEventListener(type: 'message', listener: (event: { data: unknown }) => void): void;
  send(frame: string): void;
  close(): void;
}

export interface Clock {
  /** Runs `work` after `ms`; the answer cancels it. */
  after(ms: number, work: () => void): () => void;
}

export interface TokenStorage {
  read(): Promise<string | null>;
  /** `null` removes the token. */
  write(token: string | null): Promise<void>;
}

export const systemClock: Clock = {
  after(ms, work) {
    const timer = setTimeout(work, ms);
    return () => clearTimeout(timer);
  },
};

export function memoryStorage(token: string | null = null): TokenStorage {
  return {
    read: async () => token,
    write: async (next) => void (token = next),
  };
}
