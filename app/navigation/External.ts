import * as Clipboard from 'expo-clipboard';
import { Linking, Platform } from 'react-native';

import { appSettings } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';
import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';

import { isSupportedHost } from './links/hosts';
import { dispatchRoute } from './links/RouteDispatcher';
import { getFullPath } from './links/shortLinks';
import { Navigate } from './Navigate';

const OPENED_SCHEME = /^(https?|tuvo|mailto|tel|sms):/i;
const BARE_HOST = /^[\p{L}\d][\p{L}\d.-]*(:\d+)?([/?#]|$)/u;

/** Addresses are written by other people: "javascript:", "file:" and the like lead nowhere. */
function openable(written: string) {
  const address = written.trim();
  if (OPENED_SCHEME.test(address)) {
    return address.replace(OPENED_SCHEME, (scheme) => scheme.toLowerCase());
  }
  if (/^www\./i.test(address)) return `https://${address}`;
  return BARE_HOST.test(address) ? `http://${address}` : undefined;
}

const warn = (what: string) => (error: unknown) => VerboseLog.warn('External', what, error);

function openOutside(address: string) {
  Linking.openURL(address).catch(warn('Could not open an address'));
}

async function openOwn(address: string) {
  const isSecure = appSettings.shortLinks.startsWith('https:');
  const path = await getFullPath(isSecure ? address.replace(/^http:/, 'https:') : address);
  if (path && dispatchRoute(path)) Navigate.navigateToUrl(path);
  else openOutside(address);
}

const dialable = (phoneNumber: string) => phoneNumber.replace(/[^\d+]/g, '');

/** The ways out of the screen: browser, mail, text message, dialler and clipboard. */
export const External = {
  /** Opens the address in the app when the app knows it, else with the system. */
  url(written: string) {
    const address = openable(written);
    if (!address) return;
    if (isSupportedHost(address)) void openOwn(address);
    else openOutside(address);
  },

  /** Leaves the app even with an address of its own. */
  outside: openOutside,

  email({ address = '', subject = '', body = '' }) {
    if (!address && !subject && !body) return;
    const recipient = encodeURIComponent(address).replace('%40', '@');
    const fields = Object.entries({ subject, body: body.replace(/\r?\n/g, '\r\n') })
      .filter(([, value]) => value)
      .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
      .join('&');
    openOutside(`mailto:${recipient}${fields && `?${fields}`}`);
  },

  sms({ phoneNumber = '', body = '' }) {
    if (!phoneNumber && !body) return;
    const text = body && `${Platform.OS === 'ios' ? '&' : '?'}body=${encodeURIComponent(body)}`;
    openOutside(`sms:${dialable(phoneNumber)}${text}`);
  },

  call({ phoneNumber = '' }) {
    if (phoneNumber) openOutside(`tel:${dialable(phoneNumber)}`);
  },

  /** Copies the text and says so, by default as a link. */
  clipboard(text = '', message?: string) {
    if (!text) return;
    Clipboard.setStringAsync(text).then((copied) => {
      if (copied) Snackbar.add({ body: message ?? __('system.link_copied'), variant: 'Success' });
    }, warn('Could not copy'));
  },
};
