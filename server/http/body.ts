import type { IncomingMessage } from 'node:http';
import { invalid } from '../lib/errors';

const LARGEST_BODY = 1024 * 1024;

export async function readBody(incoming: IncomingMessage) {
  const chunks: Buffer[] = [];
  let size = 0;
  // What is too much is read and dropped: hanging up would keep the answer from the client.
  for await (const chunk of incoming)
    if ((size += chunk.length) <= LARGEST_BODY) chunks.push(chunk);
  if (size > LARGEST_BODY) throw invalid('The body is too large');
  return Buffer.concat(chunks).toString();
}
