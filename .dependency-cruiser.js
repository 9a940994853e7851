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

// The app's features, in the tiers of docs/architecture.md. The workshop on top may use them all.
const appTiers = [
  [
    'avatarStudio',
    'comments',
    'consent',
    'groups',
    'modals',
    'notifications',
    'recurrence',
    'units',
  ],
  ['birthday', 'events', 'inviteFlow', 'notices', 'onboarding', 'requests'],
  ['feed', 'groupInvites', 'groupJoin', 'members', 'myTime', 'search'],
  ['groupAdmin', 'groupPage', 'home', 'messages', 'profile', 'unitPage'],
  ['gallery', 'listTest'],
];

// The server's features, in their order. Whatever notifies people stands above `notifications`.
const serverTiers = [
  ['units'],
  ['groups'],
  ['accounts'],
  ['items'],
  ['notifications'],
  ['events', 'invites', 'messages', 'posts'],
  ['requests'],
  ['groupAdmin', 'home', 'profiles', 'system', 'unitAdmin'],
];

const tests = '\\.test\\.tsx?$';

/** Features meet at their doors, and import only from lower tiers. */
function featureRules(folder, tiers) {
  const within = (features) => `^${folder}/(${features.join('|')})/`;
  return [
    {
      name: `${folder}-meet-at-their-doors`,
      severity: 'error',
      from: { path: `^${folder}/([^/]+)/` },
      to: { path: `^${folder}/[^/]+/(?!index\\.ts$)`, pathNot: `^${folder}/$1/` },
    },
    {
      name: `${folder}-stand-in-a-tier`,
      severity: 'error',
      from: {},
      to: { path: `^${folder}/[^/]+/`, pathNot: within(tiers.flat()) },
    },
    ...tiers.map((tier, index) => ({
      name: `${folder}-tier-${index + 1}-imports-only-from-lower-tiers`,
      severity: 'error',
      from: { path: within(tier), pathNot: tests },
      to: { path: within(tiers.slice(index).flat()), pathNot: `^${folder}/$1/` },
    })),
  ];
}

module.exports = {
  forbidden: [
    {
      name: 'no-circles',
      severity: 'error',
      from: {},
      to: { circular: true },
    },
    ...floors.slice(0, -1).map((floor, index) => ({
      name: `floor-${index + 1}-imports-from-above`,
      severity: 'error',
      from: { path: floor, pathNot: tests },
      to: { path: floors.slice(index + 1) },
    })),
    ...featureRules('app/screens', appTiers),
    ...featureRules('server/features', serverTiers),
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
