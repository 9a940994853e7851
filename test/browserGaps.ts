/*
 * Gives the test window inert substitutes that never report a change, plus Node's own
 * `TextEncoder`.
 */
import { TextEncoder } from 'node:util';

// What every browser has and jsdom lacks.
window.matchMedia = (media) =>
  Object.assign(new EventTarget(), {
    media,
    matches: false,
    onchange: null,
    addListener() {},
    removeListener() {},
  });

window.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

Object.assign(window, { TextEncoder });

// This signal never aborts, whatever time is given.
AbortSignal.timeout = () => new AbortController().signal;
