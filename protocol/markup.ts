// What tells a formatted text from a plain one. This file must stay free of imports: the app ships
// it.

const elements = `a abbr address area article aside audio b base bdi bdo blockquote body br button
  canvas caption center cite code col colgroup data datalist dd del details dfn dialog div dl dt em
  embed fieldset figcaption figure font footer form frame frameset h1 h2 h3 h4 h5 h6 head header
  hgroup hr html i iframe img input ins kbd label legend li link main map mark marquee math menu meta
  meter nav noscript object ol optgroup option output p param picture pre progress q rp rt ruby s
  samp script search section select slot small source span strike strong style sub summary sup svg
  table tbody td template textarea tfoot th thead time title tr track tt u ul var video wbr`;

/**
 * A tag, with its slash, its name and its attributes. Only the name of an element makes one, and a
 * bare word after it is no attribute: "<your name>", "a<b" and "<a friend>" are what a person wrote.
 */
export const HTML_TAG = new RegExp(
  String.raw`<(/?)(${elements.split(/\s+/).join('|')})(?=\s*/?>|[\s/][^<>]*=)((?:"[^"<]*"|'[^'<]*'|[^"'<>])*)>`,
  'gi',
);

/** Whether a text holds tags; one that doesn't is stored and shown just as it was typed. */
export const isFormatted = (text: string) => text.search(HTML_TAG) >= 0;
