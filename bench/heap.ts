import type { Page } from '@playwright/test';

interface Snapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  /** The fields of all objects in a row, each beginning with its type. */
  nodes: number[];
}

function sizeOfCode({ snapshot: { meta }, nodes }: Snapshot) {
  const [code, size] = [meta.node_types[0].indexOf('code'), meta.node_fields.indexOf('self_size')];
  let sum = 0;
  for (let start = 0; start < nodes.length; start += meta.node_fields.length) {
    if (nodes[start] === code) sum += nodes[start + size] ?? 0;
  }
  return sum;
}

/**
 * The page's script heap in MB, garbage collected, and without compiled code: that grows as the engine
 * warms up, whatever the app lets go of.
 */
export async function weighHeap(page: Page) {
  const tools = await page.context().newCDPSession(page);
  await tools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await tools.send('Runtime.getHeapUsage');

  let snapshot = '';
  tools.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => (snapshot += chunk));
  await tools.send('HeapProfiler.takeHeapSnapshot');
  await tools.detach();
  return (usedSize - sizeOfCode(JSON.parse(snapshot))) / 1e6;
}
