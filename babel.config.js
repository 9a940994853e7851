// A browser runs worklets as plain functions, and needs no second copy of their code as text.
// The plugin must follow the React Compiler, and presets run from last to first.
const web = [
  { plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] },
  ['babel-preset-expo', { worklets: false, reanimated: false }],
];

module.exports = (api) => ({
  presets: api.caller((caller) => caller?.platform === 'web') ? web : ['babel-preset-expo'],
});
