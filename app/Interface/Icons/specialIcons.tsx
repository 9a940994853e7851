/*
 * Defines the icons that need more than a plain choice by variant name: flags that select a glyph,
 * text drawn on top, default colours that depend on direction, or fixed brand colours. Except for
 * the brand mark, they pick an entry from the glyph data and leave the drawing to `GlyphIcon`.
 */
import { Path, Text } from 'react-native-svg';
import { FontFamily } from '@/Interface/Typography';
import { createIcon } from './createIcon';
import { GlyphIcon } from './GlyphIcon';
import glyphs from './glyphs.json';
import { IconCanvas, useIconColor, type IconColor } from './primitives';

const { varied } = glyphs;

/**
 * Any falsy value, such as 0 or an empty string, shows the days; 7 or '0' gets the blank sheet
 * with the text on it.
 */
export const CalendarGroup = createIcon<{ value?: string | number }>(
  'CalendarGroup',
  ({ value, ...props }) => (
    <GlyphIcon glyph={varied.CalendarGroup[value ? 'Blank' : 'Days']} {...props}>
      {!!value && <CalendarText text={String(value)} color={props.color} />}
    </GlyphIcon>
  ),
);

/**
 * Sizes are in units of the 24-unit grid, so the text grows with the icon: 10 units become 20
 * points at size 48.
 */
function CalendarText({ text, color }: { text: string; color?: IconColor }) {
  // Resolved as the glyph's strokes are, so text and outline match, also when no colour is given.
  const fill = useIconColor(color);
  return (
    <Text
      x={12}
      y={17}
      textAnchor="middle"
      fontSize={10}
      fontFamily={FontFamily.MessinaSansBold}
      fill={fill}
    >
      {text}
    </Text>
  );
}

/**
 * Filled unless `filled` is explicitly false.
 */
export const House = createIcon<{ filled?: boolean }>('House', ({ filled = true, ...props }) => (
  <GlyphIcon glyph={varied.House[filled ? 'Filled' : 'Outline']} {...props} />
));

export const Lock = createIcon<{ open?: boolean }>('Lock', ({ open, ...props }) => (
  <GlyphIcon glyph={varied.Lock[open ? 'Open' : 'Closed']} {...props} />
));

/** A brand mark: it keeps its own colours. */
export const MSLogo = createIcon('MSLogo', ({ color: _color, ...props }) => (
  <IconCanvas viewBox="0 0 23 23" {...props}>
    <Path d="M1 1h10v10H1z" fill="#f35325" />
    <Path d="M12 1h10v10H12z" fill="#81bc06" />
    <Path d="M1 12h10v10H1z" fill="#05a6f0" />
    <Path d="M12 12h10v10H12z" fill="#ffba08" />
  </IconCanvas>
));

export const PublicPages = createIcon<{ active?: boolean }>(
  'PublicPages',
  ({ active = true, ...props }) => (
    <GlyphIcon glyph={varied.PublicPages[active ? 'On' : 'Off']} {...props} />
  ),
);

/**
 * Every direction but 'Down' draws the rising trend. `color` is taken out of `props` because an
 * undefined one spread last would erase the default.
 */
export const Trend = createIcon<{ direction?: keyof typeof varied.Trend }>(
  'Trend',
  ({ direction, color, ...props }) =>
    direction === 'Down' ? (
      <GlyphIcon glyph={varied.Trend.Down} color={color ?? 'Error'} {...props} />
    ) : (
      <GlyphIcon glyph={varied.Trend.Up} color={color ?? 'Success'} {...props} />
    ),
);
