/*
 * Builds the dots menu in an event's header from the rights in the event record and from whether
 * the viewer wrote it. Items that lead to another screen pass on just the event's id. Reporting
 * and blocking call the server from here and hand a failure to alreadyTold. A viewer for whom no
 * item would remain gets no trigger either.
 */
import type { EventRecord } from '@protocol';

import { alreadyTold, coreApiActions } from '@/api';
import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { StackHeaderAction, type StackScheme } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Navigate, useLeave } from '@/navigation';

/** What the viewer can do with the event: its organisers change it, others can report it. */
export function EventMenu({ event, scheme }: { event: EventRecord; scheme: StackScheme }) {
  const { _id, canEdit, isParticipant } = event;
  const user = useUser();
  // Without a user this compares with undefined and is false, so the next line reads
  // user.canCreateEvent for a known author only.
  const isAuthor = event.author._id === user?._id;
  const canCopy = isAuthor && user.canCreateEvent;
  // Hooks must run on every render, so this stays above the early return.
  const leave = useLeave();
  // Nothing is left for an author who has left the group.
  if (isAuthor && !isParticipant && !canEdit && !canCopy) return null;

  const report = () => void coreApiActions.reportContent('Events', _id).catch(alreadyTold);
  // The screen is left only if the call resolves to something truthy; otherwise the viewer stays.
  // A rejection goes to the second handler of the same then.
  const block = () =>
    void coreApiActions
      .blockContent('Events', _id)
      .then((blocked) => blocked && leave(), alreadyTold);

  // Somebody who can edit but is not the author may report the event, yet not block it. Anyone but
  // the author has at least the report item, so an empty menu could arise for an author only.
  return (
    <ContextMenu
      trigger={
        <StackHeaderAction scheme={scheme}>
          <Icons.Dots />
        </StackHeaderAction>
      }
    >
      {isParticipant && (
        <ContextMenuItem
          icon={<Icons.QRCode />}
          onPress={() => Navigate.to('EventTicketsPreview', { _id })}
        >
          {__('events.tickets.action')}
        </ContextMenuItem>
      )}
      {canEdit && (
        <ContextMenuItem
          icon={<Icons.QRCodeScanner />}
          onPress={() => Navigate.to('EventCheckin', { _id })}
        >
          {__('events.check_in.label')}
        </ContextMenuItem>
      )}
      {canCopy && (
        <ContextMenuItem
          icon={<Icons.Refresh />}
          onPress={() => Navigate.to('EventSaveAsNew', { _id })}
        >
          {__('events.save_as_new.modal_title')}
        </ContextMenuItem>
      )}
      {canEdit && (
        <ContextMenuItem icon={<Icons.Edit />} onPress={() => Navigate.to('EventEdit', { _id })}>
          {__('system.edit')}
        </ContextMenuItem>
      )}
      {!isAuthor && (
        <ContextMenuItem icon={<Icons.Megaphone />} onPress={report}>
          {__('system.report')}
        </ContextMenuItem>
      )}
      {!isAuthor && !canEdit && (
        <ContextMenuItem icon={<Icons.EyeOff />} onPress={block}>
          {__('system.block')}
        </ContextMenuItem>
      )}
    </ContextMenu>
  );
}
