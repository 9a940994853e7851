/*
 * Offers one action of the request's tree as a link in a collapsible section. The tree is read
 * with a renderer for actions alone, and the press runs what useModalAction derives from the
 * action's props.
 */
import type { RequestRecord } from '@protocol';

import { __ } from '@/i18n';
import { CollapsibleSection } from '@/Interface/Collapsible';
import { type ComposedProps, elementsOf, useModalAction } from '@/Interface/Composed';
import { FormItemLink } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';

import { drawing, useRequestTree } from './tree';

const renderers = drawing({ action: Shortcut });

/** The way to register hours, for those who may. */
export function RequestShortcuts({ request }: { request: RequestRecord }) {
  const { children } = useRequestTree(request, renderers);
  // The action is recognised by its icon name; if several carry it, the first is used.
  const [shortcut] = elementsOf(children, 'action').filter(
    ({ props }) => props.icon === 'duration',
  );
  // Nothing but a hide of exactly true suppresses the link, so a missing value leaves it visible.
  if (!shortcut || shortcut.props.hide === true) return null;
  return <CollapsibleSection title={__('system.shortcuts')}>{shortcut}</CollapsibleSection>;
}

function Shortcut(props: ComposedProps) {
  const { action } = useModalAction(props);
  return (
    <FormItemLink leftComponent={<Icons.Timer />} margin="Small" onPress={action}>
      <Typography variant="Labels">{props.children}</Typography>
    </FormItemLink>
  );
}
