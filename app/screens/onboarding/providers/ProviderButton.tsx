/*
 * Draws the login button for one identity provider and carries the login through. The provider's
 * name picks a row in a table, and that row leads to its configuration, label, icon, login call
 * and tracking step. A press gets a token from authorize and exchanges it for a session, under a
 * screen cover.
 */
import { VerboseLog } from '@/core/base/VerboseLog';
import { accountActions } from '@/core/session';
import { appStore, lastUsedLoginOptionActions, ScreenCover } from '@/core/store';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';

import { showLoginFailure } from '../kit/outcomes';
import { trackStep } from '../kit/tracking';
import { authorize, useDiscovery } from './authorize';
import { type AuthConfig, useAvailableLoginOptions } from './providers';

/**
 * The keys are also what is stored as the last used login option, and each option names a field of
 * useAvailableLoginOptions.
 */
const PROVIDERS = {
  EntraId: {
    option: 'entraId',
    label: 'system.login_with_microsoft',
    Icon: Icons.MSLogo,
    logIn: accountActions.loginViaAdzure,
    step: 'StepLoginViaEntraID',
  },
  IDporten: {
    option: 'idPorten',
    label: 'system.login_with_id_porten',
    Icon: Icons.IdPorten,
    logIn: accountActions.loginViaIDPorten,
    step: 'StepLoginViaIDPorten',
  },
} as const;

type Provider = keyof typeof PROVIDERS;

/**
 * Cancelling gives no token and ends quietly. Only a login that succeeded is remembered and
 * tracked, and the cover goes away on each path because that happens in finally.
 */
async function logInThrough(provider: Provider, config: AuthConfig) {
  ScreenCover.show();
  try {
    const token = await authorize(config);
    if (!token) return;
    await PROVIDERS[provider].logIn(token);
    appStore.dispatch(lastUsedLoginOptionActions.setLastUsedLoginOption(provider));
    trackStep(PROVIDERS[provider].step);
  } catch (error) {
    VerboseLog.warn('Onboarding', `The login with ${provider} failed`, error);
    showLoginFailure(error);
  } finally {
    ScreenCover.hide();
  }
}

/** Logs in through an identity provider. Nothing is drawn where that one is not offered. */
export function ProviderButton({ provider }: { provider: Provider }) {
  const { option, label, Icon } = PROVIDERS[provider];
  const config = useAvailableLoginOptions()[option];
  // Must stay above the early return, since hooks have to run in the same order on each render; it
  // accepts a missing configuration.
  useDiscovery(config);
  if (!config) return null;

  return (
    <Button leftComponent={<Icon />} onPress={() => logInThrough(provider, config)}>
      {__(label)}
    </Button>
  );
}
