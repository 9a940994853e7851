import { userServerActions } from '@/core/session';

import { TermsQuestion } from './TermsQuestion';

/** Stands between a member and the app until the terms are accepted. */
export function NewTerms() {
  return <TermsQuestion onAgree={userServerActions.agreeNewTerms} />;
}
