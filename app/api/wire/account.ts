import type { LoginResult } from '@protocol';

import type { Call } from './calls';
import { CallError, errorCode, isConnectionError } from './errors';
import type { TokenStorage } from './outside';

/** The server's answers to a token that will never work again. */
const REFUSALS: unknown[] = [400, 403];

interface AccountOptions {
  storage: TokenStorage;
  onLogin(): void;
  onRefused(error: unknown): void;
  onForget(): void;
  onStorageError(error: unknown): void;
}

/** Who is logged in, and the token that brings the login back on the next connection. */
export function createAccount(options: AccountOptions) {
  const { storage, onLogin, onRefused, onForget, onStorageError } = options;
  let token: string | null = null;
  let userId: string | null = null;
  let loginError: unknown;
  let loginsUnderWay = 0;
  /** Counts the logouts, so that the answer to a login from before one can be told and ignored. */
  let era = 0;

  const restored = storage.read().then((stored) => {
    if (era === 0) token = stored;
  }, onStorageError);
  let written = restored;

  function keep(next: string | null) {
    token = next;
    written = written.then(() => storage.write(next)).catch(onStorageError);
  }

  function forget() {
    era++;
    userId = null;
    loginError = undefined;
    keep(null);
    onForget();
  }

  /** Turns a call of any login method into one that installs its answer as the session. */
  function asLogin(call: Call): Call {
    const startedIn = era;
    loginsUnderWay++;
    return {
      ...call,
      resolve(answer) {
        loginsUnderWay--;
        if (startedIn !== era) {
          return call.reject(
            new CallError({ error: 'logged-out', reason: 'Logged out meanwhile' }),
          );
        }
        const login = answer as LoginResult;
        userId = login.id;
        loginError = undefined;
        if (login.token !== token) keep(login.token);
        call.resolve(login);
        onLogin();
      },
      reject(error) {
        loginsUnderWay--;
        call.reject(error);
      },
    };
  }

  /** The call that resumes the stored login, if there is one. */
  function resumeCall(onAnswered: () => void) {
    if (!token) return undefined;
    const startedIn = era;
    return asLogin({
      method: 'login',
      params: [{ resume: token }],
      resolve: onAnswered,
      reject(error) {
        if (isConnectionError(error)) return;
        if (startedIn === era) resumeFailed(error);
        onAnswered();
      },
    });
  }

  function resumeFailed(error: unknown) {
    // A server that merely stumbles must not cost the person their login.
    const refused = REFUSALS.includes(errorCode(error));
    if (refused) {
      userId = null;
      keep(null);
    }
    loginError = error;
    if (refused) onRefused(error);
  }

  return {
    restored,
    asLogin,
    resumeCall,
    forget,
    token: () => token,
    userId: () => userId,
    isLoggingIn: () => loginsUnderWay > 0,
    loginError: () => loginError,
  };
}
