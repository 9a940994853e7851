/*
 * Turns composition nodes into React elements by looking up each tag in a table of renderers.
 * `renderServerComposition` first has the tree prepared, which yields the tree to draw and its
 * full-screen steps; `renderComposition` makes a component of each step, and `draw` hands them to
 * every element as `screens`. A modal among an element's children is drawn into its `modal`
 * property instead of its children. `draw` calls itself for both, with another table for the
 * modal.
 */
import type { CompositionNode } from '@protocol';
import { useMemo, type ComponentType, type ReactNode } from 'react';
import { VerboseLog } from '@/core/base/VerboseLog';
import { prepareModals, type CompositionElement } from '@/utils';
import { DefaultRenderer } from './plainElements';
import { promptRenderers } from './promptElements';
import { fullscreenRenderers } from './steps/elements';
import { FullscreenModalScreen } from './steps/FullscreenModalScreen';
import type { ComposedProps, Renderers, Steps } from './types';

type Nodes = readonly CompositionNode[] | null | undefined;

const LOG = 'RenderServerComposition';

const isModal = (node: CompositionNode): node is CompositionElement =>
  node?.type === 'element' && node.name === 'modal';

/**
 * A `key` among the attributes would replace the key given in `drawNode` when spread into the
 * element.
 */
function attributesOf({ attributes }: CompositionElement) {
  const { key, ...others } = attributes ?? {};
  return others;
}

function componentOf(tag: string, renderers: Renderers) {
  // Own keys only: a tag such as `constructor` would otherwise find what every object inherits.
  const component = Object.hasOwn(renderers, tag) && renderers[tag];
  if (component) return component as ComponentType<ComposedProps>;
  VerboseLog.warn(LOG, `ComponentRenderer not defined for tag <${tag}>, using DefaultRenderer.`);
  return DefaultRenderer;
}

function draw(
  nodes: Nodes,
  renderers: Renderers,
  screens?: Steps,
  modalRenderers?: Renderers,
): ReactNode {
  function drawModal({ attributes, elements }: CompositionElement) {
    // Later tables win. In a full modal drawn here, `title` and `action` therefore still look as
    // in a prompt, and just `body` and `box` come from the step table.
    const table = {
      ...(!!attributes?.full && fullscreenRenderers),
      ...promptRenderers,
      ...modalRenderers,
    };
    return draw(elements, table, screens, modalRenderers);
  }

  function drawNode(node: CompositionNode, index: number) {
    // A null node ends up here as unsupported too, and is skipped with a warning.
    const type: unknown = node?.type;
    if (type !== 'text' && type !== 'element') {
      VerboseLog.warn(LOG, `Unsupported element type ${type}`);
      return undefined;
    }
    if (node.type === 'text') return node.text;

    const Component = componentOf(node.name, renderers);
    // The first modal counts; any others are left out of the children as well.
    const modal = node.elements?.find(isModal);
    const children = node.elements?.filter((child) => !isModal(child));
    return (
      <Component
        key={`${node.name}-${index}`}
        {...attributesOf(node)}
        _element={node.name}
        modal={modal && drawModal(modal)}
        screens={screens}
      >
        {draw(children, renderers, screens, modalRenderers)}
      </Component>
    );
  }

  // Drops skipped nodes and empty texts. The keys were made from the positions before that, so an
  // element keeps its key when a neighbour is dropped. A lone text is returned as a string, which
  // `DefaultRenderer` relies on.
  const drawn = (nodes ?? []).map(drawNode).filter(Boolean);
  return drawn.length > 1 ? drawn : drawn[0];
}

function stepOf(modal: CompositionElement, modalRenderers?: Renderers) {
  // Each call makes a new component type, which React treats as a different component: a mounted
  // step that is given the new one loses its state. No `screens` are passed on, so elements inside
  // a step get none from here.
  return function Step() {
    return (
      <FullscreenModalScreen {...attributesOf(modal)}>
        {draw(modal.elements, { ...fullscreenRenderers, ...modalRenderers })}
      </FullscreenModalScreen>
    );
  };
}

/**
 * Draws nodes as they are: nothing for none, a text or an element for one, else a list.
 * `modalRenderers` are laid over the tags that prompts and steps know by themselves.
 */
export function renderComposition(
  nodes: Nodes,
  renderers: Renderers,
  fullModals?: Record<string, CompositionElement>,
  modalRenderers?: Renderers,
) {
  const screens =
    fullModals &&
    Object.fromEntries(
      Object.entries(fullModals).map(([name, modal]) => [name, stepOf(modal, modalRenderers)]),
    );
  return draw(nodes, renderers, screens, modalRenderers);
}

/**
 * Keyed by the tree object, so drawing the same tree again gives its steps the same names, and an
 * entry goes when its tree does. A tree changed in place would still be drawn from the old
 * preparation.
 */
const preparedTrees = new WeakMap<object, ReturnType<typeof prepareModals<Nodes>>>();

/** Draws a tree whose elements may open its full-screen steps. */
export function renderServerComposition(
  nodes: Nodes,
  renderers: Renderers,
  modalRenderers?: Renderers,
) {
  // An empty list isn't caught here; it goes through and draws nothing.
  if (!nodes) {
    VerboseLog.info(LOG, 'No component tree to render');
    return undefined;
  }
  const prepared = preparedTrees.get(nodes) ?? prepareModals(nodes);
  preparedTrees.set(nodes, prepared);
  return renderComposition(prepared.componentTree, renderers, prepared.screens, modalRenderers);
}

/** Draws a tree again only when it or a table is another object: keep tables at module level. */
export function useServerComposition(
  nodes: Nodes,
  renderers: Renderers,
  modalRenderers?: Renderers,
) {
  return useMemo(
    () => renderServerComposition(nodes, renderers, modalRenderers),
    [nodes, renderers, modalRenderers],
  );
}
