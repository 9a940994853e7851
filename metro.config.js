const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when it is imported: that is what keeps the screens
// and the translation tables out of the start-up.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// All checkouts on a machine share Metro's cache, and a compiled 'use dom' file holds its own path.
config.cacheVersion = __dirname;

module.exports = config;
