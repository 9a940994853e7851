/*
 * Keeps the keyboard inside the topmost modal layer in a browser. Each layer joins a shared list
 * when it mounts, takes the focus unless something inside already has it, and listens for keys on
 * the document. Only the layer on top acts on Tab and Escape. When a layer unmounts it leaves the
 * list and gives the focus back to the control that opened it, or to what replaced that control.
 */
import { useEffect, useEffectEvent, useRef, useState, type CSSProperties } from 'react';
import type { ModalLayerProps } from './ModalLayer';
import { undoFocusScroll } from './undoFocusScroll.web';

const CONTROLS = 'a[href], button, input, textarea, select, [tabindex]';

/** Oldest first. The last one has the keyboard, an alert before any other. */
const layers: HTMLElement[] = [];
const topLayer = () => layers.findLast(({ role }) => role === 'alertdialog') ?? layers.at(-1);

/**
 * Steps in only at the edges. With controls A, B and C, Tab on C goes to A and Shift+Tab on A goes
 * to C, while on B the browser moves the focus itself. Without controls, Tab is swallowed and the
 * focus stays put.
 */
function keepTabInside(layer: HTMLElement, event: KeyboardEvent) {
  const controls = Array.from(layer.querySelectorAll<HTMLElement>(CONTROLS)).filter(
    (control) => control.tabIndex >= 0 && !control.matches(':disabled'),
  );
  // Reversed, the last control is the first one, so the lines below serve both directions.
  if (event.shiftKey) controls.reverse();
  const focused = document.activeElement;
  if (focused !== layer && layer.contains(focused) && focused !== controls.at(-1)) return;
  event.preventDefault();
  controls[0]?.focus();
}

/** What was chosen may have put something else where the opener stood, such as a day for "No date". */
function controlAt({ startContainer, startOffset }: Range) {
  // Once the opener is removed, its range shrinks to the gap where it stood, and the node at that
  // offset is its replacement.
  const successor = startContainer.childNodes[startOffset];
  const controls = document.querySelectorAll<HTMLElement>('[tabindex="0"]');
  return Array.from(controls).find((control) => successor?.contains(control));
}

export function ModalLayer({
  role = 'dialog',
  label,
  description,
  onEscape,
  children,
}: ModalLayerProps) {
  const ref = useRef<HTMLDivElement>(null);
  // Read during the first render, before an autofocused child or the effect below can move the
  // focus.
  const [opener] = useState(() => document.activeElement);
  const escape = useEffectEvent(onEscape);

  useEffect(() => {
    const layer = ref.current;
    if (!layer) return;
    layers.push(layer);
    const place = document.createRange();
    if (opener?.isConnected) place.selectNode(opener);
    // A field that focused itself keeps the focus, and a dialog opened beneath an alert does not
    // take it.
    if (topLayer() === layer && !layer.contains(document.activeElement)) {
      layer.focus({ preventScroll: true });
    }

    function onKeyDown(event: KeyboardEvent) {
      // An overlay is inert while a screen lies over it.
      if (!layer || topLayer() !== layer || layer.closest('[inert]') || event.defaultPrevented)
        return;
      if (event.key === 'Tab') keepTabInside(layer, event);
      // A held key must not close several layers in turn, and while text is being composed Escape
      // belongs to the input method.
      if (event.key === 'Escape' && !event.repeat && !event.isComposing) {
        event.preventDefault();
        escape();
      }
    }
    // While capturing, because text fields keep their key presses to themselves.
    document.addEventListener('keydown', onKeyDown, true);

    return () => {
      document.removeEventListener('keydown', onKeyDown, true);
      // Found by identity, as layers need not close in the order they opened.
      layers.splice(layers.indexOf(layer), 1);
      // The focus falls to the body when the focused element is removed. If it is anywhere else,
      // something has claimed it and keeps it.
      if (opener instanceof HTMLElement && document.activeElement === document.body) {
        const control = opener.isConnected ? opener : controlAt(place);
        control?.focus({ preventScroll: true });
      }
    };
  }, [opener]);

  return (
    <div
      ref={ref}
      role={role}
      aria-modal
      aria-label={label}
      aria-description={description}
      tabIndex={-1}
      onScrollCapture={undoFocusScroll}
      style={{ ...cover, zIndex: role === 'alertdialog' ? 200 : undefined }}
    >
      {children}
    </div>
  );
}

const cover: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
};
