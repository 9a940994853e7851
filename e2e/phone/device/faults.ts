// Whatever the app logs as an error or a warning fails the test, and so does every other fault.
import { format } from 'node:util';

const { outside } = globalThis;

for (const level of ['error', 'warn'] as const) {
  console[level] = (...values: unknown[]) => {
    const text = format(...values);
    // Said on Android because of the stack navigator's own code.
    if (!text.startsWith('InteractionManager has been deprecated')) outside.fault(text);
  };
}

beforeEach(() => {
  outside.place = expect.getState().currentTestName ?? '';
});

afterEach(() => {
  const faults = [...outside.faults].map(([text, place]) => `${place}: ${text.slice(0, 2000)}`);
  outside.faults.clear();
  expect(faults).toEqual([]);
});
