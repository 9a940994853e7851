/*
 * Shows a foldable section with up to two links, one to the invitations and one to the membership
 * requests, and nothing at all when neither waits. The two counts have different sources:
 * invitations come with the home cards passed in, requests from the badges in the store. Either
 * one can therefore change without the other.
 */
import { useSelector } from '@/core/store';
import { __ } from '@/i18n';
import { CollapsibleSection } from '@/Interface/Collapsible';
import { FormItemLink, RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import type { FeedCards } from '../cards';
import { LinkRows } from './LinkRows';

/** Invitations and requests to join that wait for the person's answer. */
export function FeedNotifications({ cards }: { cards: FeedCards }) {
  // No card, as before the first load, counts as no invitations.
  const invites = cards.invitesCard?.invitesCount ?? 0;
  const requests = useSelector(({ badges }) => badges.groupsRequestsToJoin.total);
  // This return has to stay below the useSelector call, since hooks must run in the same order on
  // every render. Past it at least one row exists, so the card is not empty; 2 invitations and 3
  // requests give a badge of 5.
  if (invites + requests === 0) return null;

  return (
    <CollapsibleSection
      title={__('home.dashboard.awaiting_actions.title')}
      collapsedTitle={__('home.dashboard.awaiting_actions.collapsed_title')}
      badge={invites + requests}
      badgeVariant="Push"
    >
      <LinkRows>
        {invites > 0 && (
          <FormItemLink
            simplified
            margin="None"
            leftComponent={<Icons.Invite />}
            onPress={() => Navigate.to('Invites')}
          >
            <Typography>{__('home.dashboard.invites.title')}</Typography>
            <RowValue>{__('home.dashboard.invites.shortLabel', { count: invites })}</RowValue>
          </FormItemLink>
        )}
        {requests > 0 && (
          <FormItemLink
            simplified
            margin="None"
            leftComponent={<Icons.User variant="Request" />}
            onPress={() => Navigate.to('GroupsMembershipRequests')}
          >
            <Typography>{__('home.dashboard.membership_and_invitation.title')}</Typography>
            <RowValue>
              {__('home.dashboard.membership_and_invitation.shortLabel', { count: requests })}
            </RowValue>
          </FormItemLink>
        )}
      </LinkRows>
    </CollapsibleSection>
  );
}
