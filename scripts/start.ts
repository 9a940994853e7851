import { readSettings } from '@/core/base/settings';

import { portsOf, requireFreePorts, startLocalServer } from './lib/localServer';
import { endTogether, EXPO, startNode, untilListening } from './lib/processes';
import { printWelcome } from './lib/welcome';

/** The local server and the app with live reloading. */
export async function main() {
  const { WEB_PORT } = portsOf(process.env);
  endTogether();
  await requireFreePorts(process.env);
  await startLocalServer(process.env);

  const bundler = startNode(
    [EXPO, 'start', '--web', '--port', String(WEB_PORT)],
    { BROWSER: 'none', EXPO_PUBLIC_TUVO_SETTINGS: JSON.stringify(readSettings(process.env)) },
    ['ignore', 'inherit', 'inherit'],
  );
  await untilListening(bundler, WEB_PORT, 'The web app');
  printWelcome(process.env);
}
