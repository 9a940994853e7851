import { readSettings } from '@/core/base/settings';

import { portsOf, requireFreePorts, startLocalServer } from './lib/localServer';
import { endTogether, EXPO, startNode, untilListening } from './lib/processes';
import { printWelcome } from './lib/welcome';

/** An open port proves nothing: Expo opens it for a moment beforehand, to see that it is free. */
const bundlerAnswers = (port: number) =>
  fetch(`http://localhost:${port}/status`, { signal: AbortSignal.timeout(2000) }).then(
    () => true,
    () => false,
  );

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
  await untilListening(bundler, WEB_PORT, 'The web app', bundlerAnswers);
  printWelcome(process.env);
}
