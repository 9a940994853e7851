/*
 * Follows one pointer from press to release through window listeners, and moves the row with a CSS
 * transform. A press adds the listeners and one `AbortController` removes them all, on release or
 * when the movement turns out to be a scroll. Until the slack is crossed nothing moves and
 * `onChange` is not called.
 */
import { type PointerEvent, useState } from 'react';

import { EDGE, GLIDE, SLACK, SLIDE_DURATION, type SwipeRowProps, useOneOpenRow } from './swipe';

/** A mouse ends every drag with a click on what it held. */
function swallowClick() {
  const stop = (event: Event) => event.stopPropagation();
  // Capturing on the window stops the click before it reaches the row. The timeout takes the
  // listener off again, so that a later click gets through even if this drag produced none.
  addEventListener('click', stop, true);
  setTimeout(() => removeEventListener('click', stop, true));
}

/** Listens only while a pointer is down: a gesture handler on every row makes a list stutter. */
export function SwipeRow({ distance, isOpen, onChange, children }: SwipeRowProps) {
  // Undefined unless a swipe is under way; a number also turns the transition off, so the row
  // keeps up with the pointer.
  const [held, setHeld] = useState<number>();
  const atRest = isOpen ? -distance : 0;
  useOneOpenRow({ isOpen, onChange });

  function follow({ nativeEvent: down, currentTarget: row }: PointerEvent) {
    if (down.button !== 0 || down.clientX - row.getBoundingClientRect().left < EDGE) return;
    const following = new AbortController();
    let last: globalThis.PointerEvent | undefined;
    let velocity = 0;

    function onMove(move: globalThis.PointerEvent) {
      if (move.pointerId !== down.pointerId) return;
      const across = move.clientX - down.clientX;
      if (last) {
        // In pixels per millisecond. The minimum of 1 avoids dividing by zero when two events
        // share a time.
        velocity = (move.clientX - last.clientX) / Math.max(move.timeStamp - last.timeStamp, 1);
      } else {
        if (Math.abs(move.clientY - down.clientY) > SLACK) return following.abort();
        // A closed row answers only to movement to the left, an open one to either side.
        if ((isOpen ? Math.abs(across) : -across) < SLACK) return;
        onChange(true);
      }
      last = move;
      setHeld(Math.min(0, atRest + across));
    }

    function onEnd({ timeStamp }: globalThis.PointerEvent) {
      following.abort();
      // Without a move past the slack this was a press, and its click must go through.
      if (!last) return;
      // A finger that has come to rest flicks nothing.
      const glide = velocity * Math.max(0, GLIDE * 1000 - (timeStamp - last.timeStamp));
      swallowClick();
      setHeld(undefined);
      // At -0.5 pixels a millisecond, released 20 ms after the last move, the glide is -0.5 * 80 =
      // -40.
      onChange(atRest + last.clientX - down.clientX + glide < -distance / 2);
    }

    const { signal } = following;
    addEventListener('pointermove', onMove, { signal });
    addEventListener('pointerup', onEnd, { signal });
    addEventListener('pointercancel', onEnd, { signal });
  }

  const offset = held ?? atRest;
  return (
    <div
      onPointerDown={follow}
      style={{
        position: 'relative',
        display: 'flex',
        flexDirection: 'column',
        touchAction: 'pan-y',
        transform: offset ? `translateX(${offset}px)` : undefined,
        transition: held === undefined ? `transform ${SLIDE_DURATION}ms ease-in-out` : undefined,
      }}
    >
      {children}
    </div>
  );
}
