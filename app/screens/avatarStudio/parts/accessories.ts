/*
 * Lists the accessories as pieces on the shared canvas. Layer 5 lies under the heads' own layers,
 * while Accessory2's last piece sits on layer 20, over the face. Its paints are functions of the
 * look, so it follows the body colour.
 */
import { darkened, getBodyColor, type Look } from '../colors';
import { curls, smooth, symmetric, type Switchable } from './piece';

/**
 * Turns a weight into a paint worked out for each look. The picker ignores it wherever `inPicker`
 * gives a fixed colour.
 */
const shade = (weight: number) => (look: Look) => darkened(getBodyColor(look), weight);

/**
 * Accessory2 covers these; head and nose stay, as its opening still shows the face.
 */
const disable: Switchable[] = ['Neck', 'Ears', 'Body', 'Haircut'];

/**
 * The keys become the stored part names, so renaming one orphans saved choices. Accessory1 draws
 * nothing and comes first, which makes it the default.
 */
export const accessories = {
  Accessory1: { pieces: [] },
  Accessory2: {
    disable,
    widens: true,
    disableFacialHairInRandom: true,
    pieces: [
      {
        layer: 5,
        paint: shade(0.2),
        inPicker: '#1a6299',
        d: 'M160 211.6C206 214 246 236 262 286C274 330 277 380 272.9 430H47.1C43 380 46 330 58 286C74 236 114 214 160 211.6Z',
      },
      { layer: 5, paint: shade(0.3), inPicker: '#1c5d84', d: 'M147 238.4H165V410H147Z' },
      {
        layer: 5,
        paint: shade(0.3),
        inPicker: '#1c5d84',
        d: 'M165 254C190 246 214 222 222 178C204 200 186 216 165 224Z',
      },
      {
        layer: 5,
        paint: getBodyColor,
        inPicker: '#3785b5',
        d: symmetric('176,26 216,48 238,96 236,160 214,214 178,250'),
      },
      {
        layer: 20,
        paint: shade(0.3),
        inPicker: '#1c5d84',
        d: smooth('96,123.6! 100,74 124,46 161,38.6 197,46 220,74 223,123! 204,96 159,80.3 116,96'),
      },
    ],
  },
  Accessory3: {
    isLow: true,
    pieces: [
      { layer: 5, paint: '#000', width: 4.75, d: 'M181 223C206 240 222 256 207 284' },
      { layer: 5, paint: '#e6e6e6', d: curls('115.08,312.726,17,16.5') },
      { layer: 5, paint: '#000', width: 4.75, d: 'M141.7 223C118 242 108 270 114 300' },
      {
        layer: 5,
        paint: '#e6e6e6',
        width: 4.75,
        d: 'M172.5 372.5V316Q172.5 284.7 207.4 284.7Q242.4 284.7 242.4 316V372.5',
      },
      { layer: 5, paint: '#b3b3b3', d: curls('115.08,312.726,7.75') },
    ],
  },
};
