// Logins and checks through identity providers. Only what the provider itself tells us counts.
import type { Caller, Context, MethodHandlers } from '../../context';
import { conflict } from '../../lib/errors';
import { askProvider } from '../../outside/identity/askProvider';
import type { Provider } from '../../store';
import { createAccount, isEmail } from './people';
import { logIn } from './tokens';

/**
 * The patch carries just the field of the provider that was asked, so a check through one says
 * nothing about the other.
 */
export function markVerified({ db, now }: Context, userId: string, provider: Provider) {
  db.users.update(
    userId,
    provider === 'entra' ? { verifyByEntra: now } : { verifyByIdPorten: now },
  );
}

/**
 * Works in two steps: the provider is asked first, and the function returned does the database
 * work with the context it is then given. If askProvider throws, nothing has been looked up or
 * written here.
 */
async function logInVia(asking: Context, provider: Provider, token: string) {
  const person = await askProvider(asking, provider, token);

  function createAccountFor(context: Context) {
    const { given_name: firstname, family_name: lastname } = person;
    // An address proves nothing: it never links to the account that has it.
    const email = person.email.trim().toLowerCase();
    // A malformed or taken address doesn't stop the login. The account is made with null instead,
    // so two people can't end up with one address this way.
    const isFree = isEmail(email) && !context.db.users.has({ email });
    // One missing or empty name is enough to set requireNewName: a first name without a last name
    // still gives true.
    const { _id } = createAccount(context, {
      firstname,
      lastname,
      email: isFree ? email : null,
      requireNewName: !(firstname && lastname),
    });
    // This row is what the next login with the same provider and subject finds, so a second
    // account isn't made.
    return context.db.identities.insert({ provider, subject: person.sub, userId: _id });
  }

  // The lookup belongs here and not before the wait, so that it sees an identity stored while the
  // provider was answering.
  return (context: Context & { caller: Caller }) => {
    const known = context.db.identities.findOne({ provider, subject: person.sub });
    const { userId } = known ?? createAccountFor(context);
    markVerified(context, userId, provider);
    return logIn(context, userId);
  };
}

export const providerMethods: MethodHandlers = {
  loginViaAzure: (context, { token }) => logInVia(context, 'entra', token),
  loginViaIDPorten: (context, { token }) => logInVia(context, 'idPorten', token),

  async 'v2:users.verify'(asking, { token }) {
    const { sub } = await askProvider(asking, 'idPorten', token);
    return (context) => {
      const identity = { provider: 'idPorten', subject: sub } as const;
      const userId = context.user._id;
      const { identities } = context.db;
      // A first check links the identity to the caller, and passes the test below since the new
      // row has their id. An existing link keeps its owner: if it is another account, the call
      // ends in a conflict and no check is stamped.
      const linked = identities.findOne(identity) ?? identities.insert({ ...identity, userId });
      if (linked.userId !== userId) throw conflict('The identity belongs to another account');
      markVerified(context, userId, 'idPorten');
      return true;
    };
  },
};
