/*
 * Builds the heads from neck, ears, face and nose on rising layers, so that each covers the joint
 * of the one before, and adds the only mouth. The ids let other parts leave single pieces out, as
 * Accessory2 does with neck and ears. HeadShape5 and HeadShape6 start one layer lower because
 * their lines lie on layer 9 and must come out above the face.
 */
import { ovalPath } from '@/Interface/Illustrations/kit/shapes';

import { getLipsColor } from '../colors';
import { type Piece, skin, skinShade } from './piece';

/**
 * Four edges on the canvas, not a position and a size.
 */
type Box = readonly [left: number, top: number, right: number, bottom: number];

/** A bar that ends in a half-round. */
const neck = (layer: number, [left, top, right, bottom]: Box): Piece => {
  // For HeadShape1, from 124 to 196, this is 36.
  const radius = (right - left) / 2;
  // Where the straight sides stop. The round end is at most 30 high, so HeadShape1 stops at 266 -
  // 30 = 236, and its wide neck ends in a flattened oval rather than a half-circle.
  const end = bottom - Math.min(radius, 30);
  // The height of the arc is what is left below `end`: A36 30 for HeadShape1. The last flag, 0,
  // makes it bulge downwards on the way from left to right.
  const round = `A${radius} ${bottom - end} 0 0 0 ${right} ${end}`;
  const d = `M${left} ${top}V${end}${round}V${top}Z`;
  // The layer also decides the colour in the picker: necks on layer 6 show there in plain skin,
  // others in the shade. Moving a neck to another layer can change its cell.
  return { layer, id: 'Neck', paint: skinShade, inPicker: layer === 6 ? skin : undefined, d };
};

/**
 * Both ears are one piece, so switching off 'Ears' removes the pair.
 */
const ears = (layer: number, [left, top, right, bottom]: Box): Piece => {
  // Half the height serves as the radius. The box 82, 109, 238, 141 gives a radius of 16 at y =
  // 125.
  const [ry, y] = [(bottom - top) / 2, (bottom + top) / 2];
  // Moved in by the radius, so that the circles touch the box's outer edges: centres at 98 and 222
  // in that example.
  const d = ovalPath(left + ry, y, ry) + ovalPath(right - ry, y, ry);
  return { layer, id: 'Ears', paint: skinShade, d };
};

const head = (layer: number, d: string): Piece => ({ layer, id: 'Head', paint: skin, d });
/**
 * Layer 14 keeps it above every beard, the highest of which is on 12.
 */
const nose = (d: string): Piece => ({ layer: 14, id: 'Nose', paint: skinShade, d });
/**
 * Lines, not filled shapes. Their fixed layer suits a face on layer 8.
 */
const mark = (id: 'NeckLine' | 'FaceMarks' | 'Marks', width: number, d: string): Piece => ({
  layer: 9,
  id,
  paint: skinShade,
  width,
  d,
});

/** `haircutTransform` is by how much hair, beards and the hijab widen to fit the head. */
export const headShapes = {
  HeadShape1: {
    haircutTransform: 1.04,
    pieces: [
      neck(7, [124, 188, 196, 266]),
      ears(8, [82, 109, 238, 141]),
      head(
        9,
        'M160 42C200 42 226 68 226 108C226 160 206 219 160 219S94 160 94 108C94 68 120 42 160 42Z',
      ),
      nose(
        'M160 137C167 137 172 145 172 154C172 164 168 169 160 169S148 164 148 154C148 145 153 137 160 137Z',
      ),
    ],
  },
  HeadShape2: {
    haircutTransform: 1,
    pieces: [
      neck(7, [133, 202, 187, 266]),
      ears(8, [85, 109, 235, 147]),
      head(9, 'M98 104a62 62 0 0 1 124 0V157a62 62 0 0 1-124 0Z'),
      nose(
        'M160 131C166 131 173 147 173 156C173 162 168 164 160 164S147 162 147 156C147 147 154 131 160 131Z',
      ),
    ],
  },
  HeadShape3: {
    haircutTransform: 1.07,
    pieces: [
      neck(7, [127, 185, 193, 266]),
      ears(8, [76, 109, 244, 146]),
      head(
        9,
        'M160 42C204 42 226 66 226 104L227 172C227 206 204 219 160 219S93 206 93 172L94 104C94 66 116 42 160 42Z',
      ),
      nose(
        'M160 131C165 131 167 138 169 147C171 154 175 156 175 162C175 169 168 172 160 172S145 169 145 162C145 156 149 154 151 147C153 138 155 131 160 131Z',
      ),
    ],
  },
  HeadShape4: {
    haircutTransform: 1,
    pieces: [
      neck(7, [124, 192, 196, 266]),
      ears(8, [84, 113, 236, 144]),
      head(
        9,
        'M160 42C199 42 222 68 222 108C222 146 214 174 194 200C183 213 173 219 160 219S137 213 126 200C106 174 98 146 98 108C98 68 121 42 160 42Z',
      ),
      nose(
        'M160 136C165 136 172 148 172 157C172 164 167 167 160 167S148 164 148 157C148 148 155 136 160 136Z',
      ),
    ],
  },
  HeadShape5: {
    haircutTransform: 1.09,
    pieces: [
      neck(6, [125, 195, 195, 266]),
      ears(7, [83, 115, 237, 147]),
      head(
        8,
        'M160 42C200 42 222 64 225 102C227 124 228 144 228 166C228 204 200 223 160 223S92 204 92 166C92 144 93 124 95 102C98 64 120 42 160 42Z',
      ),
      mark('NeckLine', 4, 'M143 204Q160 210 177 204'),
      nose(
        'M160 130C167 130 172 138 172 147C172 157 168 162 160 162S148 157 148 147C148 138 153 130 160 130Z',
      ),
    ],
  },
  HeadShape6: {
    haircutTransform: 1.24,
    pieces: [
      neck(6, [107, 188, 213, 255]),
      ears(7, [69, 108, 251, 139]),
      head(
        8,
        'M160 43C212 43 245 80 245 134C245 192 212 230 160 230S75 192 75 134C75 80 108 43 160 43Z',
      ),
      mark('NeckLine', 4, 'M132 209Q160 217 188 209'),
      mark('FaceMarks', 4, 'M140 152C130 158 119 166 115 180M180 152C190 158 201 166 205 180'),
      mark('Marks', 4, 'M132 101Q160 95 188 101'),
      nose(
        'M162 131C169 131 177 147 177 155C177 162 171 164 162 164S147 162 147 155C147 147 155 131 162 131Z',
      ),
    ],
  },
};

/**
 * It has no id, so no `disable` list can name it.
 */
export const lips = {
  Lips1: {
    pieces: [
      {
        layer: 11,
        paint: getLipsColor,
        d: 'M140 179.2Q160 190.5 180 179.2C182.5 178 184 181 182 183Q160 199 138 183C136 181 137.5 178 140 179.2Z',
      },
    ],
  },
};
