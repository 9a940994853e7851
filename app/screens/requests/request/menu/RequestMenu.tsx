/*
 * Draws the dots menu in a request's header from the tree of elements that comes with the request.
 * Actions in the tree's 'sheet' are turned into menu items by the renderer table, then picked out,
 * filtered and mixed with entries made here: a copy, the backlog of changes and, for a repeating
 * request, ways to its other occurrences. Deletion is taken out of the row of actions and put back
 * at the very end.
 */
import type { RequestRecord } from '@protocol';

import { __ } from '@/i18n';
import { type ComposedProps, elementsOf, useModalAction } from '@/Interface/Composed';
import {
  ContextMenu,
  type ContextMenuEntryProps,
  ContextMenuItem,
  ContextMenuSeparator,
} from '@/Interface/ContextMenu';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';

import { ActionIcon, drawing, useRequestTree } from '../tree';
import { RequestChanges } from './RequestChanges';

/**
 * Made once for the module, so that every render hands over the same table. MenuAction is a
 * function declaration and therefore usable above its own definition.
 */
const renderers = drawing({ action: MenuAction });

/** What the server lets the viewer do with the request, with the app's own entries among it. */
export function RequestMenu({ request }: { request: RequestRecord }) {
  const { _id, changes } = request;
  const { children } = useRequestTree(request, renderers);
  const [sheet] = elementsOf(children, 'sheet');
  // Without a sheet there is no menu at all, not even for a request with changes or other
  // occurrences.
  if (!sheet) return null;

  const actions = elementsOf(sheet.props.children, 'action');
  // Kept as the element itself, because the filter below compares by identity.
  const deletion = actions.find(({ props }) => props.icon === 'delete');
  // One action may become none, one or two entries: edit, share and delete come out as copy, edit,
  // share. The copy stands before the edit action it is tied to, so a viewer without an edit
  // action gets no copy, and neither does one whose edit carries noCopy or is hidden. The false
  // left by other actions draws nothing.
  const entries = actions.flatMap((action) =>
    action === deletion || action.props.hide === true
      ? []
      : [
          action.props.icon === 'edit' && !action.props.noCopy && (
            <ContextMenuItem
              key="copy"
              icon={<Icons.Refresh />}
              onPress={() => Navigate.to('RequestSaveAsNew', { _id })}
            >
              {__('events.save_as_new.modal_title')}
            </ContextMenuItem>
          ),
          action,
        ],
  );

  return (
    <ContextMenu
      trigger={
        <StackHeaderAction>
          <Icons.Dots />
        </StackHeaderAction>
      }
    >
      {entries}
      {changes.length > 0 && (
        <ContextMenuItem
          icon={<Icons.Licenses />}
          onPress={() => Drawer.open(<RequestChanges changes={changes} />)}
        >
          {__('system.changes_backlog')}
        </ContextMenuItem>
      )}
      {request.isRepeating && occurrenceEntries(request)}
      {request.isRepeating && deletion && <ContextMenuSeparator />}
      {deletion}
    </ContextMenu>
  );
}

function occurrenceEntries(request: RequestRecord) {
  const { previousInstanceId, nextInstanceId, repeatId, startDate } = request;
  // At once, or the menu could be opened again here and would go with this occurrence.
  const show = (_id: string) => void Navigate.immediate('Request', { _id });
  // The entries are returned as an array, so each has a key. At either end of the series the
  // missing id leaves an empty value that draws nothing.
  return [
    <ContextMenuSeparator key="separator" />,
    previousInstanceId && (
      <ContextMenuItem
        key="previous"
        icon={<Icons.ArrowCircle direction="Left" />}
        onPress={() => show(previousInstanceId)}
      >
        {__('requests.details.previous_occurrence')}
      </ContextMenuItem>
    ),
    nextInstanceId && (
      <ContextMenuItem
        key="next"
        icon={<Icons.ArrowCircle direction="Right" />}
        onPress={() => show(nextInstanceId)}
      >
        {__('requests.details.next_occurrence')}
      </ContextMenuItem>
    ),
    <ContextMenuItem
      key="all"
      icon={<Icons.Repeat />}
      onPress={() =>
        Navigate.to('RequestsAgenda', {
          repeatId: repeatId ?? undefined,
          startDate: startDate ?? undefined,
        })
      }
    >
      {__('requests.details.view_all_occurrence')}
    </ContextMenuItem>,
  ];
}

interface MenuActionProps extends ComposedProps, ContextMenuEntryProps {
  icon?: string;
  mode?: string;
  /** On "Edit": the viewer cannot ask for help in this group themselves. */
  noCopy?: true;
}

/**
 * The props of a menu entry are taken out first, so that useModalAction receives what belongs to
 * the element itself.
 */
function MenuAction({ onPress: closeMenu, onClose, isFirst, isLast, ...element }: MenuActionProps) {
  const { icon, mode, children } = element;
  const { action } = useModalAction(element);
  // The handler passed in from outside runs before the action, so that the menu is dismissed
  // before the action opens anything. It is optional, as the entry may be drawn without one.
  function press() {
    closeMenu?.();
    action();
  }
  return (
    <ContextMenuItem
      variant={mode === 'negative' ? 'Error' : 'Default'}
      icon={<ActionIcon name={icon} />}
      isLast={isLast}
      onPress={press}
    >
      {children}
    </ContextMenuItem>
  );
}
