import type { Locator } from '@playwright/test';

/** Puts a finger on an element and moves it. Gives the way to lift it. */
export async function slide(from: Locator, { x = 0, y = 0 }) {
  const device = await from.page().context().newCDPSession(from.page());
  const top = (await from.boundingBox())?.y ?? NaN;
  const at = (share: number) => [{ x: 180 + x * share, y: top + 10 + y * share }];
  await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (let step = 1; step <= 10; step++) {
    const touchPoints = at(step / 10);
    await device.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
  }
  return () => device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
