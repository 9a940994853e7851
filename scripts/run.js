// The door to every npm script. Plain JavaScript without packages, since it installs them.
const { spawnSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const fs = require('node:fs');
const path = require('node:path');

const { engines } = require('../package.json');

function fail(sentence) {
  console.error(sentence);
  process.exit(1);
}

function checkNode() {
  const needed = engines.node.replace('>=', '');
  // Compared as numbers, since as plain text 9 would come after 22 and pass for newer.
  if (process.versions.node.localeCompare(needed, 'en', { numeric: true }) < 0) {
    fail(
      `Tuvo needs Node.js ${needed} or newer, and this is ${process.versions.node}. ` +
        'Install a newer one from https://nodejs.org and try again.',
    );
  }
}

function installWhatIsMissing() {
  // The stamp holds the hash of the lock file that was last installed, so a changed lock file
  // leads to a new install. It is written only after success, and a failed install is tried again
  // next time.
  const stamp = 'node_modules/.installed';
  const wanted = createHash('sha1').update(fs.readFileSync('package-lock.json')).digest('hex');
  if (fs.existsSync(stamp) && fs.readFileSync(stamp, 'utf8') === wanted) return;

  console.log('Installing packages ...');
  const { status } = spawnSync('npm install --no-save --include=dev', {
    stdio: 'inherit',
    shell: true,
  });
  if (status !== 0) fail('The packages could not be installed. Check the network and try again.');
  fs.writeFileSync(stamp, wanted);
}

// The paths here, such as `package-lock.json`, are relative to the project's root, wherever the
// command was called.
process.chdir(path.join(__dirname, '..'));
// An empty setting counts as none, for the server, the app and the scripts alike.
for (const name of Object.keys(process.env)) {
  if (/^(TUVO_|WEB_PORT$)/.test(name) && !process.env[name]) delete process.env[name];
}
process.env.EXPO_NO_TELEMETRY = '1';
process.env.EXPO_OFFLINE = '1';
checkNode();
installWhatIsMissing();

// From here on `require` can load TypeScript. It has to follow the install, which brings this
// package.
require('tsx/cjs');
// The first argument names the script, the rest go to its `main`, which has to return a promise
// for `catch` to work on.
require(`./${process.argv[2]}.ts`)
  .main(process.argv.slice(3))
  .catch((error) => fail(error.message));
