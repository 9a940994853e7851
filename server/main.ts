/*
 * Starts the server with settings from the environment and closes it on SIGTERM or SIGINT. A
 * failed start exits with 1, and a `StartFailure` prints its message without a stack.
 */
import { Refusal, StartFailure } from './lib/errors';
import { readSettings } from './settings';
import { startServer } from './startServer';

async function main() {
  const server = await startServer(readSettings(process.env));
  let closing: Promise<void> | undefined;
  // A second signal joins the close under way.
  const stop = () => (closing ??= server.close().then(() => process.exit(0)));
  process.on('SIGTERM', stop).on('SIGINT', stop);
  console.log(`listening on ${server.url}`);
}

main().catch((error) => {
  // The store has logged by itself what a full disk refuses.
  if (!(error instanceof Refusal)) {
    console.error(error instanceof StartFailure ? error.message : error);
  }
  process.exit(1);
});
