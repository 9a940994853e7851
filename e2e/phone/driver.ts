import { createElement, type ReactElement } from 'react';
import { Alert, AppRegistry, StyleSheet } from 'react-native';
import { create, type ReactTestRenderer } from 'react-test-renderer';

import { checkView } from './views';

export interface HostNode {
  type: string;
  props: Record<string, any>; // eslint-disable-line @typescript-eslint/no-explicit-any -- any view's
  children: (HostNode | { text: string })[];
  /** Set aside by React, as a suspended screen is. */
  isHidden: boolean;
  parent?: HostNode;
  isOutOfSight?: boolean;
}
type Name = string | RegExp;

/** In turns of the app, which take as long as they need: the first ones compile whole screens. */
const PATIENCE = 750;
const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

interface Renderer extends ReactTestRenderer {
  unstable_flushSync(work: () => void): void;
}
let renderer: Renderer;
let views: HostNode[] | undefined;

const nativeView = () => ({
  measure: (tell: (...frame: number[]) => void) => tell(0, 0, 100, 40, 20, 200),
  measureInWindow: (tell: (...frame: number[]) => void) => tell(20, 200, 100, 40),
  measureLayout: (_: unknown, tell: (...frame: number[]) => void) => tell(0, 0, 100, 40),
  getBoundingClientRect: () => ({ x: 0, y: 0, left: 0, top: 0, width: 100, height: 40 }),
  setNativeProps() {},
  focus() {},
  blur() {},
});

function draw(element: ReactElement) {
  const options = { createNodeMock: nativeView, unstable_isConcurrent: true };
  views = undefined;
  renderer = create(element, options) as Renderer;
}

interface Fiber {
  return: Fiber | null;
  stateNode: { containerInfo: { children: HostNode[] } };
}

/** The renderer's own list of views. The copy that it offers takes longer than drawing. */
function findViews() {
  let { _fiber: fiber } = renderer.root as unknown as { _fiber: Fiber };
  while (fiber.return) fiber = fiber.return;
  return fiber.stateNode.containerInfo.children;
}

const register = jest.spyOn(AppRegistry, 'registerComponent');

/** Runs the entry file and draws what it registers. */
export function startApp() {
  jest.requireActual('../../index');
  draw(createElement(register.mock.lastCall![1]()));
}

/** Draws the app anew after a crash, so that the next test can tell of its own faults. */
export function reviveApp() {
  if (views?.length === 0) startApp();
}

/** At once, since what an app tidies up later would find the test gone. */
export function endApp() {
  renderer.unstable_flushSync(() => renderer.unmount());
}

function* hosts(parent?: HostNode): Generator<HostNode> {
  for (const node of parent?.children ?? views ?? []) {
    if ('text' in node || node.isHidden) continue;
    const { props } = node;
    node.isOutOfSight =
      parent?.isOutOfSight ||
      props['aria-hidden'] ||
      props.accessibilityElementsHidden ||
      props.importantForAccessibility === 'no-hide-descendants' ||
      StyleSheet.flatten(props.style)?.display === 'none';
    node.parent = parent;
    yield node;
    yield* hosts(node);
  }
}

const textOf = (node: HostNode['children'][number]): string =>
  'text' in node ? node.text : node.children.map(textOf).join('');
const isText = ({ type }: HostNode) => type.endsWith('Text');

/** The texts that a person sees, from back to front. */
export const texts = () =>
  [...hosts()].filter((node) => !node.isOutOfSight && isText(node)).map(textOf);

const laidOut = new WeakSet<HostNode>();
const bottoms = new WeakMap<HostNode, number>();

/**
 * There is no layout here: each view that asks is told its given size, or a likely one, and stands
 * beneath the one before. Otherwise a long list would draw all its rows.
 */
function layOut() {
  for (const node of [...hosts()]) {
    if (!node.props.onLayout || laidOut.has(node)) continue;
    laidOut.add(node);
    const style = StyleSheet.flatten(node.props.style) ?? {};
    const size = (value: unknown, likely: number) => (typeof value === 'number' ? value : likely);
    const fills = style.flex || style.flexGrow || (style.bottom === 0 && style.top === 0);
    const column = node.parent ?? node;
    const y = bottoms.get(column) ?? 0;
    const height = size(style.height, fills ? 700 : 60);
    bottoms.set(column, y + height);
    const layout = { x: 0, y, width: size(style.width, 390), height };
    node.props.onLayout({ nativeEvent: { layout }, currentTarget: nativeView(), persist() {} });
  }
}

/** Lets the app draw, and looks at all that it has drawn. */
export async function drawMore() {
  await sleep(40);
  if (!views && renderer.toJSON()) views = findViews();
  if (views?.length === 0) throw new Error('The app has crashed');
  layOut();
}

/** Draws until there is what one looks for. */
async function until<Found>(what: Name, look: () => Found | undefined) {
  for (let turn = 0; turn < PATIENCE; turn++) {
    await drawMore();
    const found = look();
    if (found) return found;
  }
  throw new Error(`No ${what} among: ${texts().join(' | ')}`);
}

/** Waits until the server has answered everything and the texts stay the same. */
export async function rest() {
  let before = '';
  let calm = 0;
  await until('rest', () => {
    const now = texts().join(' | ');
    calm = now === before && !outside.isWaiting() ? calm + 1 : 0;
    before = now;
    return calm === 3;
  });
  for (const node of hosts()) checkView(node);
}

function find(name: Name, fits: (node: HostNode) => unknown = () => true) {
  const isNamed = (node: HostNode) =>
    [node.props.accessibilityLabel, node.props.placeholder, isText(node) && textOf(node)].some(
      (own) => own && (typeof name === 'string' ? own === name : name.test(own)),
    );
  return until(name, () =>
    [...hosts()].findLast((node) => !node.isOutOfSight && isNamed(node) && fits(node)),
  );
}

const isField = ({ type }: HostNode) => type.includes('TextInput');
const pressableOf = (node?: HostNode): HostNode | undefined =>
  node?.props.onClick ? node : node && pressableOf(node.parent);
/** Like a person, a press waits for a button that is still disabled. */
function takesPress(node: HostNode) {
  const pressable = pressableOf(node);
  return pressable && !pressable.props.accessibilityState?.disabled;
}

/** Waits for a text, a label or a placeholder; of several the one in front. */
export const see = (name: Name) => find(name);

export async function press(name: Name) {
  const { props } = pressableOf(await find(name, takesPress))!;
  const target = {};
  props.onClick({
    target,
    currentTarget: target,
    nativeEvent: { pageX: 50, pageY: 200 },
    persist() {},
    stopPropagation() {},
    preventDefault() {},
  });
}

let eventCount = 0;

export async function write(name: Name, text: string) {
  const { props } = await find(name, isField);
  props.onChange({ nativeEvent: { text, eventCount: ++eventCount } });
  await drawMore();
}

export async function submit(name: Name) {
  const { props } = await find(name, isField);
  props.onSubmitEditing({ nativeEvent: { text: props.text } });
}

/** Holds a QR code before the camera, once that reads. */
export async function scan(data: string) {
  const isReading = (node: HostNode) => node.props.onBarcodeScanned;
  const { props } = await until('reading camera', () => [...hosts()].findLast(isReading));
  props.onBarcodeScanned({ data });
}

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

/** Alerts are the platform's own, and stand outside the tree. */
export async function answerAlert(answer: string) {
  const [, , buttons] = await until('alert', () => alert.mock.lastCall);
  buttons!.find(({ text }) => text === answer)!.onPress!();
  alert.mockClear();
}
