import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { systemClock } from '../../server/lib/clock';
import { startLocalServer } from './localServer';
import { freePorts } from './ports';
import { type Environment, stop } from './processes';
import { webBuild } from './webBuild';
import { serveWeb } from './webServer';

export type Stage = Awaited<ReturnType<typeof openStage>>;

/** A whole Tuvo of its own, for a journey or a measurement: free ports, fresh demo data. */
export async function openStage(settings: Environment = {}, lane = 0) {
  const dataFolder = fs.mkdtempSync(path.join(tmpdir(), 'tuvo-'));
  const env: Environment = { ...settings, ...(await freePorts(lane)), TUVO_DATA: dataFolder };
  let closeWeb = await serveWeb(await webBuild(), env);
  let server = await startLocalServer(env);

  return {
    dataFolder,
    webUrl: `http://localhost:${env.WEB_PORT}`,
    serverUrl: `http://localhost:${env.TUVO_PORT}`,
    clock: systemClock(Number(env.TUVO_CLOCK_AHEAD ?? 0)),
    socketUrl: `ws://localhost:${env.TUVO_PORT}/websocket`,
    /** Puts another build of the app in place of the one that open pages have. */
    async deploy(folder: string) {
      closeWeb();
      closeWeb = await serveWeb(folder, env);
    },
    stopServer: () => stop(server),
    /** Starts the server again on the same data, perhaps with other settings. */
    async restartServer(changes: Environment = {}) {
      await stop(server);
      server = await startLocalServer({ ...env, ...changes });
    },
    async close() {
      closeWeb();
      await stop(server);
      fs.rmSync(dataFolder, { recursive: true, force: true });
    },
  };
}
