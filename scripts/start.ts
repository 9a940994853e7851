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

/** The bundler builds a script when it is first asked for. What it can't build, the page will tell. */
const textAt = (port: number, address = '/') =>
  fetch(`http://localhost:${port}${address}`)
    .then((answer) => answer.text())
    .catch(() => '');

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
  const bundlerIsUp = () => untilListening(bundler, WEB_PORT, 'The web app', bundlerAnswers);
  await bundlerIsUp();

  // Each text holds the address of the next, just as the page will ask for it.
  const page = await textAt(WEB_PORT);
  const firstScript = await textAt(WEB_PORT, /\/index\.[^"]+/.exec(page)?.[0]);
  // It may have ended over that.
  await bundlerIsUp();
  printWelcome(process.env);
  // A login opens the other screens, and would have to wait for them.
  await textAt(WEB_PORT, /\/app\/screens\/allScreens\.bundle[^"]+/.exec(firstScript)?.[0]);
}
