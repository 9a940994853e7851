const fs = require('node:fs');
const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when it is imported: that is what keeps the screens
// and the translation tables out of the start-up.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// A build for the stores has no workshop.
const workshop =
  process.env.TUVO_RELEASE === '1' ? /screens\/(gallery|listTest)\/(start|screens)$/ : /^$/;

// What libraries bring along for browsers, and the app doesn't use there: an older gesture engine,
// menus that are drawn in from the side, animations that neither fade nor zoom, a phone's styles and
// transitions, rules of recurrence in English, phone numbers formatted while they are typed, and a check
// of native code.
const unusedInBrowsers = new RegExp(
  [
    'web_hammer/',
    'DrawerLayout$',
    'layoutReanimation/(defaultAnimations|web/animation)/(?!Fade|Zoom|index|utils)',
    'css/native/',
    'screenTransition/',
    'rrule/dist/esm/nlp/',
    'AsYouType',
    'scripts/validate-worklets-version$',
  ].join('|'),
);

const PASSED_ON = /^export (?:type )?(\*(?: as \w+)?|\{[^}]*\}) from '(.+)';$/gm;
const COMMENT = /\/\*[^]*?\*\/|\/\/.*/g;

/**
 * The file that holds what `file` exports as `thing`. A folder's `index.ts` passes on what its other
 * files hold, and those would all come along.
 */
function holderOf(thing, file, resolve) {
  const code = fs.readFileSync(file, 'utf8');
  const here = `((async )?(const|function|class) |\\* as |\\{[^}]*\\bas )${thing}\\b`;
  if (new RegExp(`^export ${here}`, 'm').test(code)) return file;
  for (const [, names, from] of code.matchAll(PASSED_ON)) {
    if (names !== '*' && !new RegExp(`\\b${thing}\\b`).test(names)) continue;
    const holder = holderOf(thing, resolve(file, from), resolve);
    if (!holder) continue;
    // A file that does anything else has to run.
    return code.replace(PASSED_ON, '').replace(COMMENT, '').trim() ? file : holder;
  }
}

config.resolver.resolveRequest = (context, request, platform) => {
  const [, name = request, thing] = /^(.+)#(\w+)$/.exec(request) ?? [];
  const file = path.resolve(path.dirname(context.originModulePath), name);
  const isUnused = platform === 'web' && !context.dev && unusedInBrowsers.test(file);
  if (isUnused || workshop.test(file)) return { type: 'empty' };
  // Redux Toolkit asks for it in two ways, and would get two copies.
  const isESMImport = name === 'immer' || context.isESMImport;
  const found = context.resolveRequest({ ...context, isESMImport }, name, platform);
  if (!thing || !/index\.tsx?$/.test(found.filePath)) return found;

  const resolve = (originModulePath, from) =>
    context.resolveRequest({ ...context, originModulePath }, from, platform).filePath;
  const filePath = holderOf(thing, found.filePath, resolve);
  if (filePath) return { ...found, filePath };
  throw new Error(`metro.config.js can't see which file holds ${thing} of ${found.filePath}`);
};

// With a single worker Metro builds in the process that answers, and pages wait for both.
config.maxWorkers = Math.max(2, config.maxWorkers);

// All checkouts on a machine share Metro's cache, and a compiled 'use dom' file holds its own path.
config.cacheVersion = __dirname;

module.exports = config;
