import { expect, type Page } from '@playwright/test';

/** Presses the button at the end of a wizard's last form. */
export async function publish(page: Page, what: 'post' | 'event' | 'request' = 'post') {
  // A dialog that is still leaving would take the wheel.
  await expect(page.locator('[aria-modal]')).toHaveCount(0);
  await page.mouse.move(190, 300);
  const name = what === 'request' ? 'Publish' : `Publish ${what}`;
  const button = page.getByRole('button', { name, exact: true });
  // The button is only there at the very end, which may still move away as the form fills.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(button).toBeInViewport({ timeout: 500 });
  }).toPass();
  // A click's own scrolling may leave the end.
  await button.click({ scroll: 'none' });
}
