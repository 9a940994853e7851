// Jest runs worklets as plain functions, so each is checked as the compiled code creates it.
import { readFileSync } from 'node:fs';

type Captured = Record<string, unknown>;

const { calledPaths, fault } = globalThis.outside;
/**
 * The same worklet code can be created many times, so each distinct text is parsed only once.
 */
const pathsByCode = new Map<string, string[][]>();

// Their phone forms are worklets or built in; the forms that Jest loads are not.
const NATIVE_ON_A_PHONE = [
  'scheduleOnRN',
  'runOnJS',
  'scrollTo',
  'measure',
  'dispatchCommand',
  'cancelAnimation',
];
const COPYABLE: unknown[] = [Object, Array, Map, Set, RegExp].map(({ prototype }) => prototype);

const isObject = (value: unknown): value is Captured => typeof value === 'object' && value !== null;

/**
 * Returns the path to the first value that cannot be copied, such as "closure.a.when, a Date" for
 * { a: { when: new Date() } }. Functions pass, as they are not objects here, and visited keeps
 * cycles from looping for ever.
 */
function findUncopyable(value: unknown, path: string, visited = new Set()): string | undefined {
  if (!isObject(value) || value._isReanimatedSharedValue || visited.has(value)) return undefined;
  visited.add(value);
  const prototype = Object.getPrototypeOf(value);
  if (prototype && !COPYABLE.includes(prototype)) return `${path}, a ${value.constructor.name}`;
  for (const [key, inner] of Object.entries(value)) {
    const found = findUncopyable(inner, `${path}.${key}`, visited);
    if (found) return found;
  }
  return undefined;
}

function check(closure: Captured, { code, location }: { code: string; location: string }) {
  if (location.includes('node_modules')) return;
  // The callbacks of such a gesture are compiled as worklets, but never leave the script thread.
  if (readFileSync(location, 'utf8').includes('.runOnJS(true)')) return;
  const name = `${/function (\w+)/.exec(code)?.[1]} of ${location}`;
  if (!pathsByCode.has(code)) pathsByCode.set(code, calledPaths(code));

  for (const path of pathsByCode.get(code)!) {
    const key = path.at(-1)!;
    // For ["Easing", "out"] the owner is closure.Easing and the key "out". For a single name the
    // owner is the closure itself.
    const owner = path
      .slice(0, -1)
      .reduce<unknown>((value, step) => (isObject(value) ? value[step] : undefined), closure);
    // Inherited methods, such as map on a captured array, are not the owner's own and are passed
    // over.
    if (!isObject(owner) || owner._isReanimatedSharedValue || !Object.hasOwn(owner, key)) continue;
    const called = owner[key] as { __workletHash?: number } | undefined;
    if (called?.__workletHash || NATIVE_ON_A_PHONE.includes(key)) continue;
    const what = called ? 'no worklet' : 'undefined when the worklet is made';
    fault(`Worklet ${name} calls ${path.join('.')}, which is ${what}`);
  }
  const found = findUncopyable(closure, 'closure');
  if (found) fault(`Worklet ${name} captures ${found}, which cannot be copied`);
}

// Catches the moment when compiled code assigns __initData to a worklet. It relies on __closure
// having been set before.
Object.defineProperty(Function.prototype, '__initData', {
  configurable: true,
  set(value) {
    const own = { value, enumerable: true, writable: true, configurable: true };
    // An own property shadows this setter, so the function afterwards reads and writes its data
    // normally.
    Object.defineProperty(this, '__initData', own);
    check(this.__closure, value);
  },
});

// Jest passes over CSS transitions and keyframes. A phone parses them, and throws.
jest.mock(
  'react-native-reanimated/src/css/native/proxy',
  () =>
    new Proxy({ __esModule: true }, { get: (own, name) => Reflect.get(own, name) ?? (() => {}) }),
);
const { CSSManager } = jest.requireActual('react-native-reanimated/src/css/native/managers');
const { prototype } = jest.requireActual(
  'react-native-reanimated/src/createAnimatedComponent/AnimatedComponent',
).default;
const updateStyles = prototype._updateStyles;
let viewTag = 0;
prototype._updateStyles = function (props: object) {
  updateStyles.call(this, props);
  try {
    // Made once for each component and kept on it, so later updates go to the same manager.
    this.phoneCss ??= new CSSManager({ viewTag: ++viewTag, shadowNodeWrapper: {} }, 'View');
    this.phoneCss.update(this._cssStyle);
  } catch (error) {
    // Reported as a fault rather than thrown, so the view still updates and the test fails at its
    // end.
    fault(`CSS of an animated view: ${error instanceof Error ? error.message : error}`);
  }
};
