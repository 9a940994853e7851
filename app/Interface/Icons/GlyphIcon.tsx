import { useId } from 'react';
import { Defs, G, Mask, Rect } from 'react-native-svg';
import {
  ICON_SIZE,
  IconCanvas,
  LINE_WIDTH,
  PathFill,
  PathStroke,
  type IconColor,
  type IconProps,
} from './primitives';
import type { Glyph } from './types';

/** Draws a glyph. Without one the canvas stays empty and keeps its place in the layout. */
export function GlyphIcon({
  glyph = {},
  color,
  children,
  ...props
}: IconProps & { glyph?: Glyph }) {
  const { stroke, solid, cut, fill } = glyph;
  return (
    <IconCanvas {...props}>
      {solid && cut && <CutOut solid={solid} cut={cut} color={color} size={props.size} />}
      {solid && !cut && <PathStroke d={solid} color={color} fill />}
      {fill && <PathFill d={fill} color={color} />}
      {!!stroke && <PathStroke d={stroke} color={color} />}
      {children}
    </IconCanvas>
  );
}

type CutOutProps = { solid: string; cut: string; color?: IconColor; size?: number };

function CutOut({ solid, cut, color, size = ICON_SIZE }: CutOutProps) {
  // In a browser all icons share one document, so each needs a mask id of its own.
  const id = useId();
  // Phones draw masks off screen, where a non-scaling stroke is not reliable: scale it back by hand.
  const line = { vectorEffect: 'none', strokeWidth: (LINE_WIDTH * ICON_SIZE) / size } as const;
  const area = { x: 0, y: 0, width: ICON_SIZE, height: ICON_SIZE };
  return (
    <>
      <Defs>
        <Mask id={id} maskUnits="userSpaceOnUse" {...area}>
          <Rect fill="white" {...area} />
          <PathStroke d={cut} stroke="black" {...line} />
        </Mask>
      </Defs>
      <G mask={`url(#${id})`}>
        <PathStroke d={solid} color={color} fill {...line} />
      </G>
    </>
  );
}
