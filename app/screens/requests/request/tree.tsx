/*
 * Turns the element tree in a request's statusDetails into React elements for the parts of the
 * request screen. Each part makes its table with drawing, naming the elements it wants, and passes
 * it to useRequestTree to get the root's props, from which it picks its elements.
 */
import type { RequestRecord } from '@protocol';

import {
  elementsOf,
  NullRenderer,
  type Renderers,
  useServerComposition,
} from '@/Interface/Composed';
import { type IconComponent, Icons } from '@/Interface/Icons';

import { HelperSelect, type HelperSelectProps } from '../choosing/HelperSelect';
import { Option, Options, OptionSelect, type OptionSelectProps } from '../choosing/OptionSelect';

const icons: Partial<Record<string, IconComponent>> = {
  edit: Icons.Edit,
  tick: Icons.Checkmark,
  request: Icons.Wave,
  agree: Icons.Handshake,
  remove: Icons.Close,
  contact: Icons.Message,
  share: Icons.Share,
  delete: Icons.Trash,
  report: Icons.Megaphone,
  block: Icons.EyeOff,
  duration: Icons.Timer,
  chat: Icons.Message,
};

/** The icon that an action's attribute names. */
export function ActionIcon({ name = '', ...look }: { name?: string; size?: number }) {
  // A name outside the table, or none at all, finds no icon and draws nothing.
  const Icon = icons[name];
  return Icon && <Icon {...look} />;
}

/** Each part of the screen draws only some elements of the request's tree; these are the others. */
const notHere: Renderers = {
  offers: NullRenderer,
  offer: NullRenderer,
  sheet: NullRenderer,
  divider: NullRenderer,
  action: NullRenderer,
  box: NullRenderer,
  body: NullRenderer,
  user: NullRenderer,
  authors: NullRenderer,
  duration: NullRenderer,
};

/**
 * The caller's entries are spread last and so replace the null ones.
 */
export const drawing = (renderers: Renderers): Renderers => ({ ...notHere, ...renderers });

/**
 * A select with a source chooses among helpers; one without offers its own options.
 */
const Select = (props: HelperSelectProps & OptionSelectProps & { source?: string }) =>
  props.source ? <HelperSelect {...props} /> : <OptionSelect {...props} />;

const inSteps: Renderers = { select: Select, options: Options, option: Option };

/** The tree's root, whose children are drawn by the table. */
export function useRequestTree({ statusDetails }: RequestRecord, renderers: Renderers) {
  const drawn = useServerComposition(statusDetails.elements, renderers, inSteps);
  // Without an 'offers' root the result is an empty object, so callers can destructure it and find
  // their fields undefined.
  return elementsOf(drawn, 'offers')[0]?.props ?? {};
}
