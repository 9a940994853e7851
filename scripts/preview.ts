/*
 * Runs the app as a finished build: ports are checked before the slow work, then build and server
 * start side by side, and the page is served once both are done.
 */
import { requireFreePorts, startLocalServer } from './lib/localServer';
import { endTogether } from './lib/processes';
import { webBuild } from './lib/webBuild';
import { serveWeb } from './lib/webServer';
import { printWelcome } from './lib/welcome';

/** The local server and the finished web build. */
export async function main() {
  endTogether();
  await requireFreePorts(process.env);
  const [folder] = await Promise.all([webBuild(), startLocalServer(process.env)]);
  await serveWeb(folder, process.env);
  printWelcome(process.env);
  console.log('ready');
}
