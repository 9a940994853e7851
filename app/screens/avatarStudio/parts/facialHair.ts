/*
 * Draws the beards, whose layer decides how they meet the mouth on layer 11. Those on layer 12
 * cover it, so FacialHair5 needs a hole there; those on layer 10 lie under it and move it down
 * instead.
 */
import { band, beard, lightBeard, type Piece, symmetric, type Switchable } from './piece';

/**
 * A width turns the path into strokes, as for the short hairs of FacialHair2.
 */
const light = (layer: number, d: string, width?: number): Piece => ({
  layer,
  paint: lightBeard,
  d,
  width,
});

/**
 * Hair takes the place of the lines beside the nose.
 */
const moustache: Switchable[] = ['FaceMarks'];
/**
 * These reach the chin and also replace the line there.
 */
const fullBeard: Switchable[] = ['FaceMarks', 'NeckLine'];

/**
 * Shared by the two longest beards, in the darker-layered `beard` paint under their light piece.
 * Each right-hand point is mirrored: 220,110 also gives 100,110.
 */
const jaw: Piece = {
  layer: 9,
  paint: beard,
  d: band('220,110! 227,138 225,176 211,209 184,228', '211,112! 212,138 204,160 188,171 170,174'),
};

/** Wound the other way, so that it stays open. */
const mouth =
  'M160 172C146 172 132 174 132 183C132 193 146 198 160 198S188 193 188 183C188 174 174 172 160 172Z';

/** `lipsTransform` is by how much the mouth moves down. */
export const facialHair = {
  FacialHair1: { pieces: [] },
  FacialHair2: {
    disable: moustache,
    pieces: [
      light(
        12,
        'M106 149q0 6 2 11M116 161q1 6 4 10M111 176q2 6 6 10M127 184q4 5 8 8M214 149q0 6-2 11M204 161q-1 6-4 10M209 176q-2 6-6 10M193 184q-4 5-8 8',
        3.5,
      ),
    ],
  },
  FacialHair3: {
    disable: moustache,
    pieces: [light(12, symmetric('166,161 185,167 198,187! 183,196 167,197'))],
  },
  FacialHair4: {
    disable: moustache,
    lipsTransform: 4,
    pieces: [light(12, symmetric('164,168 176,163 190,167 203,154! 201,170 186,178 168,175'))],
  },
  FacialHair5: {
    disable: fullBeard,
    pieces: [light(12, symmetric('168,162 188,148 206,162 208,186 194,210 172,220') + mouth)],
  },
  FacialHair6: {
    disable: fullBeard,
    lipsTransform: 10,
    pieces: [jaw, light(10, symmetric('164,173 182,168 200,181 202,210 190,238 170,249'))],
  },
  FacialHair7: {
    disable: fullBeard,
    lipsTransform: 10,
    pieces: [jaw, light(10, symmetric('164,173 182,168 201,182 205,214 196,258 176,296 160,310'))],
  },
};
