// The floors of docs/architecture.md, from the ground up. A file belongs to the first that matches.
const floors = [
  '^(protocol|app/(assets|core/base|hooks|i18n|utils))/',
  '^app/core/store/',
  '^app/api/',
  '^app/navigation/(?!navigators/)',
  '^app/core/session/',
  '^app/Interface/',
  '^app/screens/',
  '^app/(navigation/navigators|core/(debug|shell|startup))/',
];

// What may import `Legacy`: the adapters, the older feed cards, the gallery that shows them, and the
// text editor, whose style sheet is written in the older text sizes.
const olderGeneration = [
  '^app/Interface/(Legacy|Lists|Table)/',
  '^app/screens/(gallery|home/older)/',
  '^app/screens/modals/longText/RichTextInput\\.tsx$',
];

const tests = '\\.test\\.tsx?$';

module.exports = {
  forbidden: [
    {
      name: 'no-circles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    ...floors.slice(0, -1).map((floor, index) => ({
      name: `floor-${index + 1}-imports-from-above`,
      severity: 'error',
      from: { path: floor, pathNot: tests },
      to: { path: floors.slice(index + 1) },
    })),
    {
      name: 'features-meet-at-their-doors',
      severity: 'error',
      from: { path: '^app/screens/([^/]+)/' },
      to: { path: '^app/screens/[^/]+/(?!index\\.ts$)', pathNot: '^app/screens/$1/' },
    },
    {
      name: 'nothing-new-on-the-older-generation',
      severity: 'error',
      from: { path: '^app/', pathNot: olderGeneration },
      to: { path: '^app/Interface/Legacy/' },
    },
    {
      name: 'app-and-server-meet-in-the-protocol',
      severity: 'error',
      from: { path: '^app/', pathNot: tests },
      to: { path: '^server/' },
    },
  ],
  options: {
    exclude: 'node_modules',
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
  },
};
