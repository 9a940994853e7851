/*
 * Takes the answer to an invitation to run a unit. A yes goes through join, which either sends it
 * at once or opens the unit's terms first, and both ways end in accept. A no goes through
 * AnswerBlock, which has a useAnswer of its own; both are given the same reread, so a withdrawn
 * invitation is fetched again whichever answer was tried.
 */
import type { UnitInviteRecord } from '@protocol';

import { __, __markup, escapeMarkup } from '@/i18n';
import { Drawer } from '@/Interface/Overlays';
import { TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { unitServerActions } from '@/screens/units';
import { displayName, smartJoin } from '@/utils';

import { AnswerBlock } from './AnswerBlock';
import { InviteTermsDrawer } from './InviteTermsDrawer';
import { useAnswer } from './useAnswer';

/**
 * The b style covers the account names, which smartJoin wraps in bold.
 */
const tags = {
  main: { variant: 'Description', color: 'SecondaryGrey' },
  b: { variant: 'DescriptionBold', color: 'SecondaryGrey' },
} as const;

interface UnitInviteAnswerProps {
  invite: UnitInviteRecord;
  title: string;
  reread: () => void;
}

/** Whose unit it is, who invites to run it, and the person's yes or no. */
export function UnitInviteAnswer({ invite, title, reread }: UnitInviteAnswerProps) {
  const { _id, team, accounts, invitedBy } = invite;
  const [isAccepting, send] = useAnswer(reread);
  // Shared by the page's button and the drawer's, so both call the step the same.
  const action = __('units.invite.action');

  // Only true or nothing can be passed: leaving it out means that the unit asked for no terms, so
  // a refusal cannot be sent by mistake.
  const accept = (agreedToTeamTerms?: true) =>
    send(async () => {
      await unitServerActions.acceptInvite(_id, { agreedToTeamTerms });
      // Follows a successful acceptance only; after a failure the person stays on the invitation.
      Drawer.close(() => Navigate.openUrl(`/units/${team._id}`));
    });

  function join() {
    if (!team.customAgreementRequired) return void accept();
    Drawer.open(
      <InviteTermsDrawer unitId={team._id} action={action} onAccept={() => accept(true)} />,
    );
  }

  return (
    <AnswerBlock
      {...{ title, action, isAccepting, reread }}
      subtitle={
        <>
          {accounts.length > 0 && (
            <TypographyMarkup tags={tags}>
              {__markup('units.invite.subtitle', {
                accountName: smartJoin(accounts, { key: 'name', wrapBold: true }),
              })}
            </TypographyMarkup>
          )}
          <TypographyMarkup tags={tags}>
            {__markup('groups.invite.invited_by', {
              invitedBy: escapeMarkup(displayName(invitedBy)),
            })}
          </TypographyMarkup>
        </>
      }
      onAccept={join}
      onDecline={() => unitServerActions.declineInvite(_id)}
    />
  );
}
