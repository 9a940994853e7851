/*
 * Drives the posts screens in a browser: archiving, swiping, publishing, editing, liking,
 * translating, deleting and blocking, along with what stays on the screen when the server stops or
 * says no. Tests log in with `open` or `logIn`, find posts through the accessible name of their
 * link, and act with the shared helpers. Server refusals are switched on by adding method names to
 * what `refusals` returns, and upload failures by a route that aborts one request; either must be
 * in place before the action it should hit. Several checks lean on the order of the demo posts,
 * the umbrella first and the benches after it.
 */
import type { Browser, Page } from '@playwright/test';

import { demoId } from '../server/demo/ids';
import { button, choose, expect, heading, logIn, open, press, shown, test } from './support';
import { pickPhoto } from './support/pickPhoto';
import { publish } from './support/publish';
import { refusals } from './support/refusals';
import { slide } from './support/slide';

/**
 * The text goes into the pattern unescaped, so a character such as `?` or `(` in it would change
 * what is matched. `.*` leaves room for the author's name.
 */
const card = (page: Page, text: string) =>
  page.getByRole('link', { name: new RegExp(`Post by .*${text}`) });
/**
 * An empty text leaves the pattern `Post by .*`, which fits a post by any author. Matches come in
 * page order, so `first()` and `nth(1)` also check the sorting.
 */
const cards = (page: Page) => card(page, '');
/** The one in the header has no text. */
const uncoveredArchive = (page: Page) =>
  page.getByRole('button', { name: 'Archive', exact: true }).filter({ hasText: 'Archive' });
/**
 * The placeholder stays as an attribute once something is typed, so this finds the field both
 * empty and filled.
 */
const textField = (page: Page) => page.getByPlaceholder('Write post text');

/**
 * Ends before the question mark that the post has: `card` would read `umbrella?` as a pattern with
 * an optional last letter.
 */
const UMBRELLA = 'Who has found a blue umbrella';
const UPLOADS = '**/image/upload';

/**
 * `browser.newPage` brings its own context, so this login shares no cookies or storage with the
 * other pages. Waiting for the Posts button means the person is in the app before the caller goes
 * on. The caller has to close the page.
 */
async function homeOf(browser: Browser, name: string) {
  const page = await browser.newPage();
  await logIn(page, name);
  await expect(button(page, /^Posts, /)).toBeVisible();
  return page;
}

test('an archived post is in the archive and nowhere else; a refused one comes back', async ({
  page,
  stage,
}) => {
  const refused = await refusals(page, stage.socketUrl);
  await logIn(page);
  await press(page, /^Posts, /);
  await expect(heading(page, 'Posts')).toBeVisible();
  await expect(cards(page).first()).toContainText(UMBRELLA);

  // Works on whichever card is on top. The second call can therefore only archive the umbrella
  // post if the refusal has put it back in first place.
  async function archiveFirst() {
    await page.getByRole('button', { name: 'Options', exact: true }).first().click();
    await uncoveredArchive(page).click();
  }
  refused.add('v2:notices.hide');
  await archiveFirst();
  // The error has to be awaited first. Checked straight after the click, the next line could pass
  // before the post had left the list at all.
  await expect(page.getByText('Some errors occurred.')).toBeVisible();
  await expect(cards(page).first()).toContainText(UMBRELLA);

  refused.clear();
  await archiveFirst();
  // A count of zero is stricter than hidden: no element in the document may still hold the text.
  await expect(page.getByText(UMBRELLA)).toHaveCount(0);

  await press(page, 'Archive');
  await expect(heading(page, 'Posts archive')).toBeVisible();
  // Given an array, `toContainText` wants these texts in this order but lets other cards stand
  // around them.
  await expect(cards(page)).toContainText([UMBRELLA, 'Old newspapers']);
  await expect(button(page, 'Options')).toHaveCount(0);

  // Reloading drops what the page held in memory and leads back to the plain list, so the archived
  // state must come from a lasting place.
  await page.reload();
  await expect(cards(page).first()).toContainText('New benches');
  await press(page, 'Archive');
  await expect(heading(page, 'Posts archive')).toBeVisible();
  await expect(card(page, UMBRELLA)).toBeVisible();
});

test('a swipe uncovers Archive without opening the post', async ({ page }) => {
  await open(page, '/posts');
  await card(page, 'New benches').hover();
  await page.mouse.down();
  const { y = 0, height = 0 } = (await card(page, 'New benches').boundingBox()) ?? {};
  // Keeps the height at which the button went down, so the drag is purely sideways: with y 300 and
  // height 120 the pointer stays at 360. The eight steps produce a series of move events instead
  // of one jump.
  await page.mouse.move(60, y + height / 2, { steps: 8 });
  await page.mouse.up();

  await uncoveredArchive(page).click();
  // With the benches archived, the third post moves up to second place. Had the release counted as
  // a click, the post would be open and the heading below would be missing.
  await expect(cards(page).nth(1)).toContainText('The tool shed');
  await expect(heading(page, 'Posts')).toBeVisible();
});

test.describe('on a narrow touch screen', () => {
  test.use({ hasTouch: true, viewport: { width: 320, height: 640 } });

  test('a finger opens and closes a card sideways, and scrolls the list upwards', async ({
    page,
  }) => {
    await open(page, '/posts');
    const first = cards(page).first();
    // A card without a box yields NaN, which `toBeLessThan` does not accept, so a vanished card
    // cannot pass for a scrolled one.
    const corner = async () => (await first.boundingBox()) ?? { x: NaN, y: NaN };
    const atRest = await corner();

    // `slide` resolves to a function that lifts the finger, hence the `then`. The finger travels
    // 80 pixels but the card must settle at 100, so it has to snap open by itself: from x 16 it
    // ends at -84.
    await slide(first, { x: -80 }).then((lift) => lift());
    await expect.poll(corner).toMatchObject({ x: atRest.x - 100 });
    await slide(first, { x: 80 }).then((lift) => lift());
    await expect.poll(corner).toEqual(atRest);

    // Mostly upwards with a slight drift to the left. The list has to move, and the 8 pixels
    // sideways must not uncover the button.
    await slide(first, { x: -8, y: -70 }).then((lift) => lift());
    await expect.poll(async () => (await corner()).y).toBeLessThan(atRest.y);
    await expect(uncoveredArchive(page)).toBeHidden();
  });

  test('offline, a post can still be read under the banner', async ({ page, stage }) => {
    await open(page, '/posts');
    await card(page, UMBRELLA).getByText(UMBRELLA).click();
    // Proves that the post has been loaded; only then may the server go.
    await expect(button(page, 'Like')).toBeVisible();
    await stage.stopServer();

    const banner = page.getByRole('status').filter({ hasText: 'No internet', visible: true });
    // NaN makes the comparison below fail if the banner has no box. With a banner at y 0 and 40
    // high, the text must start lower than 40.
    const { y = NaN, height = NaN } = (await banner.boundingBox()) ?? {};
    const text = page.getByText(UMBRELLA).filter({ visible: true });
    await expect.poll(async () => (await text.boundingBox())?.y).toBeGreaterThan(y + height);
  });
});

test('a new post with a picture reaches the chosen unit at once, and no other', async ({
  page,
  browser,
}) => {
  // Triples the time limit, since three people log in and a picture is uploaded.
  test.slow();
  // The third entry logs in the writer on `page` and has no result to keep, so only two names are
  // taken.
  const [omar, emil] = await Promise.all([
    homeOf(browser, 'Omar Ali'),
    homeOf(browser, 'Emil Holm'),
    open(page, '/posts'),
  ]);
  await press(page, 'New post');
  await press(page, 'Members in a group');
  await expect(button(page, /Select group/)).toBeVisible();
  await publish(page);
  await expect(page.getByText('Description cannot be empty')).toBeVisible();

  await press(page, /Select group/);
  await page.getByRole('radio', { name: 'Woodside Neighbours' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  // Choosing a group first addresses all its members; this narrows it to one unit. Omar's and
  // Emil's pages later show who is reached.
  await press(page, /All members in Woodside Neighbours/);
  await page.getByRole('checkbox', { name: 'Harbour Volunteers' }).click();
  await press(page, 'Choose');
  await expect(page.getByRole('dialog')).toBeHidden();
  await textField(page).fill('Soup on Friday');
  await pickPhoto(page, 'Upload photo');

  // With something written, Cancel asks before leaving. That the draft outlives the question is
  // shown by the field value further down.
  await press(page, 'Cancel');
  await press(page, 'Keep editing');

  // Without its picture the post does not go out.
  await page.route(UPLOADS, (route) => route.abort(), { times: 1 });
  await publish(page);
  await expect(page.getByText('Unable to upload image.')).toBeVisible();
  await expect(textField(page)).toHaveValue('Soup on Friday');

  // The aborting route was good for one request and is used up, so the same draft now goes through
  // with its picture.
  await publish(page);
  await expect(cards(page).first()).toContainText('Soup on Friday');
  await expect(cards(page).nth(1)).toContainText(UMBRELLA);
  // Omar's page has not been reloaded, so the post must have been pushed to it. `toBeAttached`
  // accepts an image that is outside the view.
  await expect(card(omar, 'Soup on Friday').locator('img[src*="c_thumb"]').last()).toBeAttached();

  // Checked after Omar has the post, so Emil's lack of it is not merely a matter of delay. Loading
  // the list afresh then rules out that it was only not pushed.
  await expect(emil.getByText('Soup on Friday')).toHaveCount(0);
  await emil.goto('/posts');
  await expect(cards(emil).first()).toContainText(UMBRELLA);

  // The next post starts empty, and an empty one is left without a question.
  await press(page, 'New post');
  await press(page, 'Members in a unit');
  await expect(textField(page)).toHaveValue('');
  await press(page, 'Cancel');
  await expect(heading(page, 'Posts')).toBeVisible();
  await Promise.all([omar.close(), emil.close()]);
});

test('opened for a group, the wizard has one step and ends in that group', async ({ page }) => {
  await open(page, `/groups/${demoId('G1')}/posts`);
  await press(page, 'New post');
  await expect(button(page, /All members in Woodside Neighbours/)).toBeVisible();
  await textField(page).fill('Quiet, please');
  await press(page, /Post comments/);
  await page.getByRole('radio', { name: 'Comments are disabled' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await publish(page);

  // The `$` matters: an address that goes on after `/posts`, such as that of an editor, does not
  // count as having come back.
  await expect(page).toHaveURL(new RegExp(`/groups/${demoId('G1')}/posts$`));
  await expect(cards(page).first()).toContainText('Quiet, please');
  // An array in `toHaveText` fixes the number too: one button in the card and no other, so a
  // button for comments would fail here.
  await expect(cards(page).first().getByRole('button')).toHaveText([/Seen by/]);
});

test('a failed upload leaves the editor open and the stored picture in place', async ({
  page,
  context,
}) => {
  await open(page, `/posts/${demoId('N2')}`);
  // A locator is looked up anew at each use, so the same constant finds the old picture here and
  // its successor at the end.
  const picture = button(page, 'Photo').locator('img').last();
  const stored = (await picture.getAttribute('src')) ?? '';

  await press(page, 'Options');
  await choose(page, 'Edit post');
  await textField(page).fill('Six new benches');
  await pickPhoto(page, 'Change photo');

  // However the question is left, the editor can save again.
  for (const dismiss of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
    await press(page, 'Update');
    // The menu must have arrived on the screen, or Escape and going back could act before there is
    // a question to dismiss.
    await expect(page.getByRole('menuitem', { name: 'Save only' })).toBeInViewport();
    await dismiss();
  }
  // Set after the two dismissed rounds, so that the single abort is spent on the save that is
  // really confirmed.
  await page.route(UPLOADS, (route) => route.abort(), { times: 1 });
  await press(page, 'Update');
  await choose(page, 'Save only');
  await expect(page.getByText('Unable to upload image.')).toBeVisible();
  await expect(textField(page)).toHaveValue('Six new benches');

  // Shares the login of the first page but loads its data itself, which shows what is stored and
  // not what the editor holds. Text and picture must both be the old ones.
  const other = await context.newPage();
  await other.goto('/posts');
  await expect(card(other, 'New benches by the playground').locator('img').last()).toHaveAttribute(
    'src',
    stored,
  );
  await other.close();

  await press(page, 'Update');
  await choose(page, 'Save and notify');
  await expect(page.getByText('Post updated.')).toBeVisible();
  await expect(heading(page, 'Post in Woodside Neighbours')).toBeVisible();
  await expect(page.getByText('Six new benches').last()).toBeVisible();
  await expect(picture).not.toHaveAttribute('src', stored);
});

test('a post that the server fails to give is asked for again', async ({ page, stage }) => {
  const failing = await refusals(page, stage.socketUrl, 500);
  // The lists fail too: a post that has a card is shown as the card has it.
  failing.add('v2:notices.single').add('v2:notices.list').add('v2:users.feed');
  await open(page, `/posts/${demoId('N1')}`);
  await expect(button(page, 'Try again')).toBeVisible();

  // Has to come before the press, or the second attempt would fail like the first.
  failing.clear();
  await press(page, 'Try again');
  await expect(button(page, 'Like')).toBeVisible();
});

test('a refused like goes back, an accepted one is counted', async ({ page, stage }) => {
  const refused = await refusals(page, stage.socketUrl);
  await open(page, '/posts');
  await card(page, UMBRELLA).getByText(UMBRELLA).click();
  const like = button(page, 'Like');
  // The refusal is too quick to be watched from outside.
  const states = await like.evaluateHandle((element) => {
    // The array lives in the page and only a handle to it is returned, so later entries are seen
    // whenever `jsonValue` copies it. The observer adds one entry per batch of changes, with the
    // value at that moment; the starting value is not recorded.
    const seen: unknown[] = [];
    const observer = new MutationObserver(() => seen.push(element.ariaPressed));
    observer.observe(element, { attributeFilter: ['aria-pressed'] });
    return seen;
  });

  refused.add('v2:users.like');
  await like.click();
  // The button is pressed at once and released on refusal. Both steps must be there, in this
  // order.
  await expect.poll(() => states.jsonValue()).toEqual(['true', 'false']);
  await expect(button(page, 'No likes')).toBeVisible();

  refused.clear();
  await like.click();
  await expect(button(page, '1 like')).toBeVisible();
  await expect(like).toHaveAttribute('aria-pressed', 'true');
});

// One person deletes the post and another blocks it. The rest of the path is the same, so it is
// written once.
for (const [name, item, answer] of [
  ['Anna Berg', 'Delete post', 'Delete'],
  ['Omar Ali', 'Block post', 'Block'],
] as const) {
  test(`"${item}" leads back to a list without the post, whose link is dead`, async ({ page }) => {
    await open(page, '/posts', name);
    await card(page, UMBRELLA).getByText(UMBRELLA).click();
    await expect(button(page, 'Like')).toBeVisible();
    await press(page, 'Options');
    await choose(page, item);
    await press(page, answer);
    await expect(cards(page).first()).toContainText('New benches');

    // A full page load by address, so nothing remembered by the list can help to show the post.
    await page.goto(`/posts/${demoId('N1')}`);
    await expect(heading(page, 'Oops, not found')).toBeVisible();
  });
}

test.describe('with a key for translations', () => {
  test.use({ settings: { GOOGLE_MAPS_API: 'key' } });

  test('a post in another language is translated and taken back', async ({ page }) => {
    // Has the shape that the translation service answers with, so the request is fulfilled here
    // and does not leave the browser.
    const json = { data: { translations: [{ translatedText: 'To all who want to help' }] } };
    await page.route('**/language/translate/**', (route) => route.fulfill({ json }));
    await open(page, `/posts/${demoId('N13')}`);

    await press(page, 'Translate with Google');
    await expect(page.getByText('To all who want to help')).toBeVisible();
    await press(page, 'Show original');
    await expect(page.getByText(/Til alle som vil/).last()).toBeVisible();
  });
});

test('blocking the author of the open post leads back to a list without them', async ({ page }) => {
  await open(page, '/posts', 'Omar Ali');
  // Limited to visible matches and looked up anew each time, which lets the last check pass even
  // if a hidden copy remains in the document.
  const post = page.getByText('Who has found a blue umbrella?').filter({ visible: true });
  await post.click();
  await button(page, 'Kari Nordmann').click();
  // Posts have an Options button as well, so the person's page must be showing before it is
  // pressed.
  await expect(shown(page, /^Member of Tuvo since/)).toBeVisible();
  await button(page, 'Options').click();
  await page.getByRole('menuitem', { name: 'Block user' }).click();
  await button(page, 'Confirm').click();
  await button(page, 'OK').click();
  await expect(shown(page, 'New benches by the playground')).toBeVisible();
  await expect(post).toBeHidden();
});
