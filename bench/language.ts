import type { Page } from '@playwright/test';

/** The settings' "Log out" button in the language chosen, and in English to end where it began. */
const CHOICES = [
  { label: 'Norsk (Bokmål)', row: /^Language/, sign: 'Logg ut' },
  { label: 'English', row: /^Språk/, sign: 'Log out' },
];

/**
 * Runs in the page: the ms from the moment the app takes the choice, which is when it stores the
 * language, until the frame with `sign` has been painted.
 */
function timeRedraw(sign: string) {
  return new Promise<number>((resolve) => {
    const { setItem } = Storage.prototype;
    Storage.prototype.setItem = function (key, value) {
      setItem.call(this, key, value);
      if (!key.endsWith('tuvo:language')) return;
      Storage.prototype.setItem = setItem;

      const start = performance.now();
      new MutationObserver((_, observer) => {
        if (!document.body.textContent.includes(sign)) return;
        observer.disconnect();
        requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
      }).observe(document.body, { childList: true, subtree: true, characterData: true });
    };
  });
}

/**
 * The ms from choosing another language until the settings are redrawn in it, for a person who is
 * logged in and reads English. The drawer's fixed time to slide away comes first and is not counted.
 */
export async function measureLanguageSwitch(page: Page, webUrl: string): Promise<number> {
  await page.goto(`${webUrl}/settings`);

  const times: number[] = [];
  for (const { label, row, sign } of CHOICES) {
    await page.getByRole('button', { name: row }).click();
    const [time] = await Promise.all([
      page.evaluate(timeRedraw, sign),
      page.getByRole('menuitem', { name: label }).click(),
    ]);
    times.push(time);
  }
  return Math.round(Math.max(...times));
}
