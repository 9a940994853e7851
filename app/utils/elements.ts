import { Children, cloneElement, isValidElement, type ReactNode } from 'react';

const UNKNOWN = 'Unknown';

export function extractType(element: ReactNode) {
  return isValidElement(element) ? element.type : undefined;
}

export function extractDisplayName(component: unknown): string {
  if (typeof component !== 'function') return UNKNOWN;
  const declared = 'displayName' in component ? component.displayName : undefined;
  return (typeof declared === 'string' && declared) || component.name || UNKNOWN;
}

/**
 * The name of an element's component. Built bundles shorten function names, so a component that
 * others recognise this way is a plain function that sets its own `displayName`.
 */
export function getDisplayName(element: ReactNode): string {
  return extractDisplayName(extractType(element));
}

/** Lays `props` over those of an element, or of each element in a list. The rest is unchanged. */
export function injectProps(node: ReactNode, props: object): ReactNode {
  const inject = (child: ReactNode) => (isValidElement(child) ? cloneElement(child, props) : child);
  return Array.isArray(node) ? Children.map(node, inject) : inject(node);
}

// Flattening children copies each element to give it a key; the copy shares the original's props.
const identity = (node: ReactNode) => (isValidElement(node) ? node.props : node);

/** The children, as a flat list, without those that are drawn in a place of their own. */
export function filterChildren(children: ReactNode, leaveOut: readonly ReactNode[]): ReactNode[] {
  const unwanted = new Set(Children.toArray(leaveOut).map(identity));
  return Children.toArray(children).filter((child) => !unwanted.has(identity(child)));
}

/** Gathers neighbours that belong together into runs; a child on its own is a run of one. */
export function groupChildren<T>(
  children: readonly T[],
  belongTogether: (previous: T, next: T) => boolean,
): T[][] {
  const runs: T[][] = [];
  for (const child of children) {
    const run = runs.at(-1);
    const previous = run?.at(-1);
    if (run && previous !== undefined && belongTogether(previous, child)) run.push(child);
    else runs.push([child]);
  }
  return runs;
}
