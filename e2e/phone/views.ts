/*
 * Checks one drawn view for things that a browser forgives and a phone does not: loose text,
 * browser elements, unknown roles and bad styles. checkView handles the view as a whole and asks
 * styleFault about each style entry. Findings go to the shared fault list instead of being thrown,
 * so one pass over the tree can collect many of them.
 */
import { StyleSheet } from 'react-native';

import type { HostNode } from './driver';

/**
 * React Native's own table of style names, some with a function that parses the value. Being the
 * library's, it decides what counts as known.
 */
const attributes = jest.requireActual(
  'react-native/Libraries/Components/View/ReactNativeStyleAttributes',
).default;

/**
 * Style keys that hold a length. As text they may only be auto or a percentage: '50%' passes,
 * '12px' does not.
 */
const SIZE =
  /^(width|height|(min|max)(Width|Height)|top|left|right|bottom|margin.*|padding.*|.*[gG]ap|flexBasis|fontSize|lineHeight|.*Radius|border.*Width)$/;
const CHOICES: Record<string, string[]> = {
  position: ['absolute', 'relative', 'static'],
  display: ['none', 'flex', 'contents'],
  overflow: ['visible', 'hidden', 'scroll'],
  cursor: ['auto', 'pointer'],
  outlineStyle: ['solid', 'dotted', 'dashed'],
};
// Native code of Android throws at a name that it does not know.
const ROLES = (
  'none button dropdownlist togglebutton link search image imagebutton keyboardkey text adjustable ' +
  'summary header alert checkbox combobox menu menubar menuitem progressbar radio radiogroup ' +
  'scrollbar spinbutton switch tab tablist timer list grid pager scrollview horizontalscrollview ' +
  'viewgroup webview drawerlayout slidingdrawer iconmenu toolbar'
).split(' ');

/**
 * Returns the end of a sentence that checkView begins, or undefined for a sound value. The order
 * matters: the table is asked first, since the parsing below relies on an entry for the key.
 */
function styleFault(key: string, value: unknown) {
  // Passed over without harm; the stack navigator sets it too.
  if (key === 'visibility') return undefined;
  if (!(key in attributes)) return 'is unknown on phones';
  // The comparison with false is needed: a key without a list of choices gives undefined, and must
  // pass.
  if (typeof value === 'string' && CHOICES[key]?.includes(value) === false) return 'is no choice';
  if (typeof value === 'number' && !Number.isFinite(value)) return 'is not finite';
  if (typeof value === 'string' && SIZE.test(key) && !/^(auto|-?[\d.]+%)$/.test(value)) {
    return 'is no size on phones';
  }
  try {
    const parsed = attributes[key].process ? attributes[key].process(value) : value;
    // Some parsers answer text that they cannot read with an empty list instead of an error. Only
    // an empty value may rightly give one.
    const isLost = Array.isArray(parsed) && parsed.length === 0 && String(value) !== '';
    return parsed == null || isLost ? 'cannot be parsed' : undefined;
  } catch (error) {
    return String(error);
  }
}

/** Reports what the native renderer would refuse, or pass over in silence. */
export function checkView({ type, props, children }: HostNode) {
  // Can be taken off its object, as it finds the place through a closure and not through this. It
  // keeps each text once, so a fault repeated in every row of a list is told once.
  const { fault } = globalThis.outside;
  const raw = children.find((child) => 'text' in child);
  if (raw && !/Text/.test(type)) fault(`Raw text "${raw.text}" in a ${type}`);
  if (/^[a-z]/.test(type)) fault(`<${type}> is a browser's element`);
  if (props.accessibilityRole && !ROLES.includes(props.accessibilityRole)) {
    fault(`Role ${props.accessibilityRole} on a ${type}`);
  }
  // A missing title is allowed and counts as an empty one; an element or a number is not.
  if (type === 'RNSScreenStackHeaderConfig' && typeof (props.title ?? '') !== 'string') {
    fault(`The native header gets a ${typeof props.title} as its title`);
  }
  const style: Record<string, unknown> = StyleSheet.flatten(props.style) ?? {};
  // The app's text styles are scaled already.
  if (/TextInput/.test(type) && props.allowFontScaling && style.fontFamily) {
    fault(`The field "${props.accessibilityLabel}" is scaled twice by the device's text size`);
  }
  // Drawing views of the SVG library are spared the style check, but not the checks above.
  if (type.startsWith('RNSVG')) return;
  for (const [key, value] of Object.entries(style)) {
    const what = value != null && styleFault(key, value);
    if (what) fault(`Style ${key}: ${JSON.stringify(value)} of a ${type} ${what}`);
  }
}
