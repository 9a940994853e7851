/*
 * Offers a delete button outside the request's menu. It builds the request's element tree, picks
 * the delete action out of its sheet, and gives that action's props to a button whose press runs
 * it. What deletion asks and does therefore comes from the tree and is not repeated here.
 */
import type { RequestRecord } from '@protocol';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { type ComposedProps, elementsOf, useModalAction } from '@/Interface/Composed';
import { Icons } from '@/Interface/Icons';

import { drawing, useRequestTree } from '../request/tree';

interface DeleteRequestProps {
  request: RequestRecord;
  disabled: boolean;
}

/**
 * Created once for the module, so the hook gets the same object on every render.
 */
const renderers = drawing({ action: DeleteButton });

/** Asks with the server's own question, as the request's menu does. */
export function DeleteRequest({ request, disabled }: DeleteRequestProps) {
  const { children } = useRequestTree(request, renderers);
  const [sheet] = elementsOf(children, 'sheet');
  const actions = elementsOf(sheet?.props.children, 'action');
  // Actions are told apart by their icon. If there is no sheet or no such action, nothing is
  // drawn.
  const deletion = actions.find(({ props }) => props.icon === 'delete');
  return deletion && <DeleteButton {...deletion.props} disabled={disabled} />;
}

function DeleteButton({ disabled, ...element }: ComposedProps & { disabled?: boolean }) {
  // Gets the action's props without `disabled`, which concerns the button alone.
  const { action } = useModalAction(element);
  return (
    <Button
      variant="Error"
      size="Large"
      leftComponent={<Icons.Trash />}
      disabled={disabled}
      onPress={action}
    >
      {__('system.delete')}
    </Button>
  );
}
