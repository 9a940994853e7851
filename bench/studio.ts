import type { Page } from '@playwright/test';

import { repeat } from './figures';
import { slowedDown } from './page';

const cell = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });

async function openStudio(page: Page, webUrl: string) {
  await page.goto(`${webUrl}/me/myProfile/edit`);
  await page.getByRole('button', { name: 'Change image' }).last().click();
  await page.getByRole('menuitem', { name: 'Design your own avatar' }).click();
  await cell(page, 'Haircut 1').waitFor();
}

/**
 * Runs in the page: the ms from the next click until the frame in which the avatar has changed was
 * painted, and how many cells of the picker were painted anew with it.
 */
function followTap() {
  return new Promise<{ time: number; cells: number }>((resolve) => {
    let clicked = NaN;
    addEventListener('click', () => (clicked = performance.now()), { capture: true, once: true });

    const cells = new Set<Element>();
    let isSeen = false;
    const observer = new MutationObserver((changes) => {
      for (const { target } of changes) {
        const drawing = target instanceof Element ? target.closest('svg') : null;
        const owner = drawing?.closest('[role="radio"]');
        if (owner) cells.add(owner);
        else if (drawing && !isSeen) {
          isSeen = true;
          requestAnimationFrame(() =>
            setTimeout(() => {
              const time = performance.now() - clicked;
              // What a later frame still paints counts too.
              setTimeout(() => {
                observer.disconnect();
                resolve({ time, cells: cells.size });
              }, 200);
            }),
          );
        }
      }
    });
    observer.observe(document.body, { subtree: true, childList: true, attributes: true });
  });
}

/** Taps ten haircuts and two hair colours, on an avatar without a hat. */
export async function followTaps(page: Page, webUrl: string) {
  await openStudio(page, webUrl);
  await cell(page, 'Accessories 1').click();
  await cell(page, 'Skin tone 1').click();
  await cell(page, 'Hair color 3').click();
  await cell(page, 'Haircut 16').click();

  async function tap(name: string) {
    await cell(page, name).scrollIntoViewIfNeeded();
    const [result] = await Promise.all([page.evaluate(followTap), cell(page, name).click()]);
    return result;
  }
  return slowedDown(page, async () => {
    let haircut = 1;
    const haircuts = await repeat(10, () => tap(`Haircut ${++haircut}`));
    return { haircuts, color: await tap('Hair color 5') };
  });
}
