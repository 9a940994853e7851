const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when it is imported: that is what keeps the screens
// and the translation tables out of the start-up.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// A build for the stores has no workshop.
const workshop = /screens\/(gallery|listTest)$/;
if (process.env.TUVO_RELEASE === '1') {
  config.resolver.resolveRequest = (context, name, platform) =>
    workshop.test(path.resolve(path.dirname(context.originModulePath), name))
      ? { type: 'empty' }
      : context.resolveRequest(context, name, platform);
}

// All checkouts on a machine share Metro's cache, and a compiled 'use dom' file holds its own path.
config.cacheVersion = __dirname;

module.exports = config;
