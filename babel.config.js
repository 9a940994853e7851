// In a build for browsers `import { A, B } from './some'` becomes one import for each name, from
// './some#A' and './some#B', so that metro.config.js can take each from the file that holds it.
const importByName = ({ types }) => ({
  visitor: {
    ImportDeclaration(path) {
      const { specifiers, source, importKind } = path.node;
      const isOurs = /^(@|\.\.?)\/[^#]+$/.test(source.value);
      if (importKind === 'type' || !isOurs || !specifiers.every(types.isImportSpecifier)) return;
      const values = specifiers.filter((specifier) => specifier.importKind !== 'type');
      const importOne = (one) =>
        types.importDeclaration([one], types.stringLiteral(`${source.value}#${one.imported.name}`));
      if (values.length > 0) path.replaceWithMultiple(values.map(importOne));
    },
  },
});

// A browser runs worklets as plain functions, and needs no second copy of their code as text.
// The plugin must follow the React Compiler, and presets run from last to first.
const web = [
  { plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] },
  ['babel-preset-expo', { worklets: false, reanimated: false }],
];

const isForBrowsers = (caller) => caller?.platform === 'web';
const isFinished = (caller) => caller?.isDev === false;

module.exports = (api) => ({
  presets: api.caller(isForBrowsers) ? web : ['babel-preset-expo'],
  plugins: api.caller(isForBrowsers) && api.caller(isFinished) ? [importByName] : [],
});
