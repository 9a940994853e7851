import { appSettings } from '@/core/base/config';

const SCHEME = 'tuvo://';

/** The host with its port, and what follows it. React Native's own `URL` is not to be trusted. */
function parseWebAddress(address: string) {
  const [, host, rest = ''] = /^https?:\/\/([^/?#]+)(.*)$/.exec(address) ?? [];
  return { host, rest };
}

const shortLinkHost = parseWebAddress(appSettings.shortLinks).host;
const webAppHosts = ['', 'staging.', 'alpha.'].map(
  (label) => label + parseWebAddress(appSettings.webApp).host,
);

export const isShortLink = (address: string) => parseWebAddress(address).host === shortLinkHost;

/** A short link that says nothing about its target until the server is asked. */
export const isCodedLink = (address: string) =>
  isShortLink(address) && /^\/a(\/|$)/.test(parseWebAddress(address).rest);

/** Whether the address is the app's own: its scheme, its web app or a short link. */
export const isSupportedHost = (address: string) =>
  address.startsWith(SCHEME) ||
  isShortLink(address) ||
  webAppHosts.includes(parseWebAddress(address).host ?? '');

/** The path with its query and fragment. In the app's scheme the first word is no host. */
export function getUriPath(address: string) {
  if (address.startsWith(SCHEME)) return `/${address.slice(SCHEME.length).replace(/^\//, '')}`;
  const { host, rest } = parseWebAddress(address);
  if (!host) return address;
  return rest.startsWith('/') ? rest : `/${rest}`;
}

/** The same without the "/r" that links sent by text message carry. */
export const getAppPath = (address: string) => getUriPath(address).replace(/^\/r\//, '/');
