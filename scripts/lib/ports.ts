import { connect } from 'node:net';

export function isListening(port: number) {
  return new Promise<boolean>((resolve) => {
    const socket = connect(port, '127.0.0.1');
    socket.once('error', () => resolve(false));
    socket.once('connect', () => {
      socket.destroy();
      resolve(true);
    });
  });
}

/**
 * Two free ports below the range that the system hands out, so that they are still free after a
 * restart. Processes that look at the same time take different lanes.
 */
export async function freePorts(lane = 0): Promise<{ TUVO_PORT: string; WEB_PORT: string }> {
  const port = 20_000 + (lane % 24) * 500 + Math.floor(Math.random() * 499);
  if ((await isListening(port)) || (await isListening(port + 1))) return freePorts(lane);
  return { TUVO_PORT: String(port), WEB_PORT: String(port + 1) };
}
