import { expect, type Page } from '@playwright/test';
import { Resvg } from '@resvg/resvg-js';

/**
 * Takes a photo from the library, after a press on the button that asks for one, and keeps its frame where
 * it gets one.
 */
export async function pickPhoto(page: Page, way: string, isFramed = true) {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="900">
    <path d="M0 0h1200v900H0z" fill="teal"/></svg>`;
  const buffer = new Resvg(svg).render().asPng();

  await button(way).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Choose from library' }).click();
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
  if (isFramed) await button('Choose').click();
  await expect(page.locator('img[src^="blob:"], img[src^="data:"]').first()).toBeAttached();
  await expect(button('Choose')).toBeHidden();
}
