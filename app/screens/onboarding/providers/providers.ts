/*
 * Decides which identity providers can be used and with what settings. The configurations are
 * built once when the module loads; the hooks then choose among them by feature flags, the
 * selected server, the tester state and the device's region. An undefined configuration means that
 * the provider is not available.
 */
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';

import { appSettings } from '@/core/base/config';
import type { ProviderSettings } from '@/core/base/settings';
import { useFeatures, useIsTester, useSelector } from '@/core/store';

export interface AuthConfig {
  issuer: string;
  clientId: string;
  redirectUri: string;
  scopes: string[];
}

/**
 * All three of issuer, client and redirect address are needed, or there is no configuration.
 * Platforms other than iOS and Android use the default address.
 */
function authConfig({ issuer, clientId, redirects }: ProviderSettings, scopes: string[]) {
  const { OS } = Platform;
  const redirectUri = redirects[OS === 'ios' || OS === 'android' ? OS : 'default'];
  return issuer && clientId && redirectUri ? { issuer, clientId, redirectUri, scopes } : undefined;
}

const { providers, production, remote } = appSettings;

const entraId = authConfig(providers.entra, ['user.read', 'openid', 'profile', 'email']);
const idPorten = authConfig(providers.idPorten, ['openid', 'profile']);
const idPortenTest = authConfig(providers.idPortenTest, ['openid', 'profile']);

/**
 * The word boundary lets "//localhost:3000" match but not "//localhosting". A production build is
 * never local.
 */
const isLocal =
  !production && /\/\/(localhost\b|192\.168\.|127\.0\.|10\.0\.)/.test(remote.DEVELOPER ?? '');

/** Only the production server trusts the real ID-porten. */
export function useIdPortenAuthConfig(): AuthConfig | undefined {
  // With no server chosen, the production configuration applies.
  const server = useSelector((state) => state.debug.server);
  return !server || server === 'PRODUCTION' ? idPorten : idPortenTest;
}

/** The ways in besides the phone number; a provider that is not offered has no configuration. */
export function useAvailableLoginOptions() {
  const { ENTRA_ID, ID_PORTEN } = useFeatures();
  const config = useIdPortenAuthConfig();
  const isTester = useIsTester();
  const hasUseForIdPorten = isTester || isLocal || getLocales()[0]?.regionCode === 'NO';
  return {
    entraId: ENTRA_ID ? entraId : undefined,
    idPorten: ID_PORTEN && hasUseForIdPorten ? config : undefined,
    isLocal,
  };
}
