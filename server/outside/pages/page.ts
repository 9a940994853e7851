/*
 * Turns a title and ready-made markup into a complete HTML reply, with one inline stylesheet
 * shared by the callers. The caller picks looks and framing through optional settings, which end
 * up as a class, a style attribute, a meta tag or a response header. Nothing is kept between
 * calls, and the reply forbids storing it.
 */
import type { Reply } from '../../http/routes';
import { html, Html } from '../../lib/html';

/**
 * Each light-dark() colour follows the color-scheme in force. The root rule allows both, and the
 * style attribute that page() puts on the html element overrides it, so a forced theme needs no
 * second set of colours.
 */
const STYLE = new Html(`<style>
  :root {
    color-scheme: light dark;
    --ground: light-dark(#fff7f0, #1c1c1c); --card: light-dark(#fff, #2a2a2c); --line: light-dark(#e9e1d9, #3c3c40);
    --ink: light-dark(#292929, #fff); --soft: light-dark(#707070, #969696); --accent: light-dark(#0068e0, #3393ff);
  }
  * { box-sizing: border-box }
  body { margin: 0; background: var(--ground); color: var(--ink); font: 16px/1.5 system-ui, sans-serif; overflow-wrap: break-word }
  main { max-width: 40rem; margin: auto; padding: 2rem 1.25rem }
  h1 { margin: 0 0 .5rem; font-size: 1.75rem; line-height: 1.2 }
  h2 { margin: 1.75rem 0 .5rem; font-size: 1.1rem }
  p { margin: 0 0 .75rem }
  small, .soft { color: var(--soft) }
  small { display: block; font-size: .875rem }
  .compact main { padding: 1rem 1.25rem }
  .compact h1 { font-size: 1.25rem }
  .narrow h1 { font-size: 1.4rem }
  .narrow main { max-width: 26rem }
  .card { display: flex; align-items: center; gap: 1rem; width: 100%; margin: .6rem 0; padding: .85rem 1rem; border: 1px solid var(--line); border-radius: 1rem; background: var(--card); text-align: left }
  .card > div { flex: 1; min-width: 0 }
  .code { color: var(--accent); font: 700 1.6rem ui-monospace, monospace; letter-spacing: .1em; user-select: all }
  .initial { display: grid; flex: none; place-items: center; width: 2.75rem; height: 2.75rem; border-radius: 50%; background: var(--accent); color: var(--card); font-weight: 700 }
  button { color: inherit; font: inherit; cursor: pointer }
  button.card:hover { border-color: var(--accent) }
  .plain { width: 100%; padding: .85rem; border: 0; background: none; color: var(--accent); font-weight: 600 }
</style>`);

interface Page {
  title: string;
  content: Html;
  language?: string;
  /**
   * Becomes the class of the body, so a new value needs rules of its own in STYLE.
   */
  layout?: 'compact' | 'narrow';
  /** That of the browser by default. */
  theme?: 'light' | 'dark';
  /** Whether other pages may show it in a frame. */
  isFramed?: boolean;
  /**
   * A meta tag does this, because the policy forbids scripts. 0 adds no tag.
   */
  reloadAfterSeconds?: number;
  status?: number;
}

/** A page of the server's own. It runs no script and loads nothing. */
export function page({ title, content, language = 'en', status = 200, ...more }: Page): Reply {
  // The inline styles and the data: icon are the two exceptions the markup needs. frame-ancestors
  // does not fall back to default-src, so it has to be added by itself below.
  const policy = `default-src 'none'; style-src 'unsafe-inline'; img-src data:`;
  const reload = more.reloadAfterSeconds;
  return {
    status,
    headers: {
      'Content-Type': 'text/html; charset=utf-8',
      'Content-Security-Policy': more.isFramed ? policy : `${policy}; frame-ancestors 'none'`,
      'Cache-Control': 'no-store',
    },
    body: html`<!doctype html>
      <html lang="${language}" style="color-scheme: ${more.theme ?? 'light dark'}">
        <head>
          <meta name="viewport" content="width=device-width, initial-scale=1" />
          ${reload && html`<meta http-equiv="refresh" content="${reload}" />`}
          <link rel="icon" href="data:," />
          <title>${title}</title>
          ${STYLE}
        </head>
        <body class="${more.layout}">
          <main>
            <h1>${title}</h1>
            ${content}
          </main>
        </body>
      </html>`.text,
  };
}
