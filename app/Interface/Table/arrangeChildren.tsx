import { Children, cloneElement, Fragment, isValidElement, type ReactNode } from 'react';
import { getDisplayName } from '@/utils';
import type { RowPlace } from './TableItem';

type Kind = 'TableItem' | 'TableHeader' | 'TableNote' | 'TableDivider';

/** Children are recognised by their display names: a row's contains "TableItem". */
const is = (kind: Kind, child: ReactNode) => getDisplayName(child).includes(kind);

/** A child that is left out draws nothing, but still parts its neighbours. */
const keepPlace = (child: ReactNode) => child ?? <></>;

const openGroup = (child: ReactNode) =>
  isValidElement<{ children?: ReactNode }>(child) && child.type === Fragment
    ? Children.map(child.props.children, keepPlace)
    : keepPlace(child);

/**
 * Tells each child what follows from its neighbours. A child keeps the key that it was given, and
 * with it its state, when others come and go.
 */
export function arrangeChildren(children: ReactNode): ReactNode[] {
  const places: ReactNode[] = Children.map(children, openGroup) ?? [];

  return places.map((child, index) => {
    if (!isValidElement<RowPlace & { small?: boolean; smallBottomMargin?: boolean }>(child)) {
      return child;
    }
    const [previous, next] = [places[index - 1], places[index + 1]];

    if (is('TableItem', child)) {
      const { first = !is('TableItem', previous), last = !is('TableItem', next) } = child.props;
      return cloneElement(child, { first, last, rounded: true });
    }
    if (is('TableHeader', child) && index === 0) return cloneElement(child, { first: true });
    if (is('TableNote', child) && is('TableDivider', next)) {
      return cloneElement(child, { smallBottomMargin: true });
    }
    if (is('TableDivider', child) && is('TableNote', previous)) {
      return cloneElement(child, { small: true });
    }
    return child;
  });
}
