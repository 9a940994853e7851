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
// animations that neither fade nor zoom, a phone's styles and transitions, rules of recurrence in
// English, phone numbers formatted while they are typed, and a check of native code.
const unusedInBrowsers = new RegExp(
  [
    'web_hammer/',
    'layoutReanimation/(defaultAnimations|web/animation)/(?!Fade|Zoom|index|utils)',
    'css/native/',
    'screenTransition/',
    'rrule/dist/esm/nlp/',
    'AsYouType',
    'scripts/validate-worklets-version$',
  ].join('|'),
);

config.resolver.resolveRequest = (context, name, platform) => {
  const file = path.resolve(path.dirname(context.originModulePath), name);
  const isUnused = platform === 'web' && !context.dev && unusedInBrowsers.test(file);
  if (isUnused || workshop.test(file)) return { type: 'empty' };
  // Redux Toolkit asks for it in two ways, and would get two copies.
  const isESMImport = name === 'immer' || context.isESMImport;
  return context.resolveRequest({ ...context, isESMImport }, name, platform);
};

// All checkouts on a machine share Metro's cache, and a compiled 'use dom' file holds its own path.
config.cacheVersion = __dirname;

module.exports = config;
