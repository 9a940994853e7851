// Writes the licences screen's notices from the installed packages. Run it when dependencies change.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const ROOT = join(__dirname, '..');
const TARGET = join(ROOT, 'app/screens/modals/licenses/attributionNotices.json');

/** Development packages whose drawings are in the app: Tabler Icons, Lucide and the flags. */
const ARTWORK = ['@tabler/icons', 'lucide-static', 'circle-flags'];

const INTRODUCTION =
  "THE FOLLOWING ARE ATTRIBUTION NOTICES FOR OTHER PARTIES' SOFTWARE THAT MAY BE CONTAINED IN PORTIONS OF THE TUVO PRODUCT.\n";

interface Manifest {
  name: string;
  license?: string;
  homepage?: string;
  repository?: string | { url?: string };
  dependencies?: Record<string, string>;
}

const manifestIn = (folder: string): Manifest =>
  JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));

/** Looks for a package as Node does: beside its user, then further up. */
function locate(name: string, from: string): string {
  const folder = join(from, 'node_modules', name);
  if (existsSync(join(folder, 'package.json'))) return folder;
  // The climb ends at the project's root, so `from` has to lie within it. For a user in
  // `node_modules/a` it tries that package's own folder, then `node_modules`, then the root.
  if (from === ROOT) throw new Error(`${name} is not installed`);
  return locate(name, dirname(from));
}

/** Optional dependencies are left out: they are build tools' binaries, which differ by machine. */
function includedFolders() {
  const folders = new Set([ROOT]);
  // A Set's loop also reaches what is added while it runs, and adding a folder twice changes
  // nothing. So this finds the dependencies of dependencies, and ends even where packages need
  // each other in a circle.
  for (const folder of folders) {
    const needed = Object.keys(manifestIn(folder).dependencies ?? {});
    for (const name of needed) folders.add(locate(name, folder));
  }
  folders.delete(ROOT);
  return [...folders, ...ARTWORK.map((name) => locate(name, ROOT))];
}

/**
 * The text is the key by which packages are grouped, so spaces and carriage returns at the ends of
 * lines go: the same licence with Windows or Unix line ends then counts once. A package without
 * such a file gets a line like `License: MIT`.
 */
function licenceOf(folder: string, { license = 'not stated' }: Manifest) {
  const texts = readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile() && /^((un)?licen[cs]e|copying|notice)/i.test(entry.name))
    .map(({ name }) =>
      readFileSync(join(folder, name), 'utf8')
        .replace(/[ \t\r]+$/gm, '')
        .trim(),
    );
  return texts.join('\n\n') || `License: ${license}`;
}

function sourceOf({ repository, homepage }: Manifest) {
  const address = (typeof repository === 'string' ? repository : repository?.url) ?? homepage;
  // The shorthand `user/repo` gets GitHub's host first; otherwise the next step, which takes what
  // stands before the first colon or slash for the host, would take `user`. The last step drops
  // `.git`, along with a branch after `#`.
  return address
    ?.replace(/^(github:)?(?=[\w.-]+\/[\w.-]+$)/, 'https://github.com/')
    .replace(/^(git\+)?((ssh|git|https?):\/\/)?(git@)?([\w.-]+)[:/]/, 'https://$5/')
    .replace(/\.git(#.*)?$/, '');
}

function headOf(sources: Map<string, string | undefined>) {
  // A package without an address is skipped here, but the first sentence still names it. Where
  // several share a licence, the name in brackets tells whose address it is.
  const addresses = [...sources].flatMap(([name, address]) =>
    address ? (sources.size > 1 ? `${address} (${name})` : address) : [],
  );
  return [
    `The following software may be included in this product: ${[...sources.keys()].join(', ')}.`,
    addresses.length > 0 &&
      `A copy of the source code may be downloaded from ${addresses.join(', ')}.`,
    'This software contains the following license and notice below:',
  ]
    .filter(Boolean)
    .join(' ');
}

/**
 * The fixed locale keeps the order independent of the machine's language. Maps keep the order of
 * insertion, so a licence will stand where the first package with it does.
 */
const packages = includedFolders()
  .map((folder) => ({ folder, manifest: manifestIn(folder) }))
  .sort((a, b) => a.manifest.name.localeCompare(b.manifest.name, 'en'));

const sourcesByLicence = new Map<string, Map<string, string | undefined>>();
for (const { folder, manifest } of packages) {
  const licence = licenceOf(folder, manifest);
  const sources = sourcesByLicence.get(licence) ?? new Map();
  // Two installed versions with the same licence text share one entry, and the later address
  // replaces the earlier.
  sourcesByLicence.set(licence, sources.set(manifest.name, sourceOf(manifest)));
}

const rows = [
  { head: INTRODUCTION },
  ...[...sourcesByLicence].map(([text, sources]) => ({ head: headOf(sources), body: `\n${text}` })),
];
writeFileSync(TARGET, `${JSON.stringify({ rows }, null, 2)}\n`);
