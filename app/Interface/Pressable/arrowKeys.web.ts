/*
 * Moves the focus among the focusable controls inside a view by arrow keys, Home and End.
 */
import type { KeyboardEvent } from 'react';

const KEYS = { row: ['ArrowLeft', 'ArrowRight'], column: ['ArrowUp', 'ArrowDown'] } as const;

export const arrowKeys = (direction: 'row' | 'column'): object => ({
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const controls = [...event.currentTarget.querySelectorAll<HTMLElement>('[tabindex="0"]')];
    const at = controls.findIndex((control) => control === event.target);
    const [back, forth] = KEYS[direction];
    const moves: Record<string, number> = { [back]: at - 1, [forth]: at + 1, Home: 0, End: -1 };
    const next = moves[event.key];
    if (next === undefined) return;
    event.preventDefault();
    // Wraps around: of three controls, 3 % 3 gives the first and -1 the last. With none, nothing
    // is focused.
    controls.at(next % controls.length)?.focus();
  },
});
