/*
 * Starts the server as a child process on the port taken from the environment, or 3000.
 * `requireFreePorts` is a separate step for the caller to run first; starting does not include it.
 */
import { isListening } from './ports';
import { type Environment, startNode, untilListening } from './processes';
import { serverBuild } from './serverBuild';

export function portsOf(env: Environment) {
  return { TUVO_PORT: Number(env.TUVO_PORT ?? 3000), WEB_PORT: Number(env.WEB_PORT ?? 8081) };
}

export async function requireFreePorts(env: Environment) {
  for (const [setting, port] of Object.entries(portsOf(env))) {
    if (await isListening(port)) {
      throw new Error(
        `Port ${port} is busy. End the program that uses it, or set ${setting} to another port.`,
      );
    }
  }
}

/** Starts the Tuvo server and waits until it answers. */
export async function startLocalServer(env: Environment) {
  const { TUVO_PORT, WEB_PORT } = portsOf(env);
  // `env` is spread last, so a TUVO_WEBAPP of its own replaces the address built from WEB_PORT.
  const settings = { TUVO_WEBAPP: `http://localhost:${WEB_PORT}`, ...env };
  const server = startNode(serverBuild(), settings, ['ignore', 'ignore', 'inherit']);
  // Throws if the child exits before its port answers.
  await untilListening(server, TUVO_PORT, 'The server');
  return server;
}
