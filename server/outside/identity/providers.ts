import type { Settings } from '../../settings';
import type { Provider } from '../../store';

interface Persona {
  subject: string;
  label: string;
  note: string;
  /** What the provider tells about them beyond their subject. */
  claims?: { given_name: string; family_name: string; email: string };
  /**
   * Such a person still gets a code, and is turned down when it is exchanged for a token.
   */
  isRefused?: boolean;
}

const refused: Persona = {
  subject: 'refused',
  label: 'Somebody who is refused',
  note: 'The login fails at its last step',
  isRefused: true,
};

/**
 * A subject is what a button sends and what the lookup goes by, so it must be unique within its
 * list. People without `claims` give userinfo no name or email, and `askProvider` then fills in
 * empty strings.
 */
export const standIns: Record<Provider, { path: string; name: string; people: Persona[] }> = {
  entra: {
    path: '/idp/entra',
    name: 'Entra ID',
    people: [
      {
        subject: 'jonas',
        label: 'Jonas Lund',
        note: 'Has an account, without a phone number',
        claims: { given_name: 'Jonas', family_name: 'Lund', email: 'jonas@example.org' },
      },
      {
        subject: 'vilde',
        label: 'An unknown person',
        note: 'Vilde Moe, new to Tuvo',
        claims: { given_name: 'Vilde', family_name: 'Moe', email: 'vilde@example.org' },
      },
      refused,
    ],
  },
  idPorten: {
    path: '/idp/idporten',
    name: 'ID-porten',
    people: [
      { subject: 'emil', label: 'Emil Holm', note: 'Has an account' },
      { subject: 'newcomer', label: 'An unknown person', note: 'New to Tuvo' },
      refused,
    ],
  },
};

/**
 * The path brings its own leading slash.
 */
export const standInAddress = ({ base }: Settings, provider: Provider) =>
  base + standIns[provider].path;

/** The one issuer that is trusted for a provider. */
export const issuerOf = (settings: Settings, provider: Provider) =>
  settings.providers[provider].issuer ?? standInAddress(settings, provider);
