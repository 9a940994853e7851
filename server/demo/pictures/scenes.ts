// Covers, photos for posts and chats, and the two emblems.
import {
  bench,
  bird,
  cloud,
  CREAM,
  garland,
  hill,
  house,
  meadow,
  mountains,
  paints,
  ripples,
  sailboat,
  spruce,
  strewn,
  sun,
  sunflower,
  tree,
  WOOD,
} from './props';
import {
  type Art,
  box,
  dot,
  type Drawing,
  faded,
  inTurn,
  line,
  oval,
  placed,
  shape,
  times,
  wash,
} from './shapes';

/**
 * The art stays behind a function, so loading the module doesn't draw the scenes. Coordinates
 * inside run from 0 to the width and height given here.
 */
const scene = (width: number, height: number, draw: () => Art): Drawing => ({
  width,
  height,
  draw,
});

/**
 * Painted from back to front, as in the other scenes. The hill reaches far below the picture, and
 * the water from 580 down cuts it off at the shore. Houses alternate between two floors and one,
 * and the quay comes after them and the piles to cover their feet and tops.
 */
const harbour = scene(1600, 900, () => [
  wash(0, 600, '#8CCBF0', '#FFE9CF'),
  placed(1250, 250, 1, sun('#FFD873')),
  [
    placed(300, 190, 1, cloud),
    placed(900, 150, 0.7, cloud),
    placed(1040, 250, 1, bird),
    placed(1110, 205, 0.7, bird),
  ],
  mountains(640, '#9DB9D9'),
  hill(520, 110, '#6FAF96'),
  wash(580, 320, '#6DBBDD', '#2A78B5'),
  ripples(640, 240),
  times(5, (n) => placed(100 + n * 172, 575, 0.92, house(inTurn(paints, n), 2 - (n % 2)))),
  [times(12, (n) => box(20 + n * 80, 590, 14, 48, '#5C392A')), box(0, 572, 930, 24, WOOD, 4)],
  [placed(1180, 690, 1.15, sailboat('#EF6461')), placed(1460, 610, 0.55, sailboat('#F3B63F'))],
]);

/**
 * Also used as a group's cover framed from row 320. At 19 / 46 of the width that shows rows 320 to
 * about 981, so houses and sun must stay within them; the cloud at 220 is lost there. The two
 * meadows are pushed apart to end near 540 and start near 1030, which leaves the path between them
 * free of flowers.
 */
const woodside = scene(1600, 1200, () => [
  wash(0, 800, '#7FC4EE', '#FFF1D6'),
  placed(1290, 400, 0.9, sun('#FFD873')),
  [placed(280, 400, 0.9, cloud), placed(850, 220, 1.1, cloud), placed(960, 400, 0.9, bird)],
  hill(640, 170, '#A5CFBC'),
  strewn(24, 690, 50, 0.7, () => spruce('#6FAF96')),
  hill(770, -90, '#8CCB7E'),
  [
    placed(420, 840, 1.25, house('#D9503F')),
    placed(800, 820, 1.2, house('#F3B63F', 2)),
    placed(1170, 830, 1.2, house(CREAM)),
  ],
  [
    placed(130, 900, 1.35, spruce('#2F7D5B')),
    placed(610, 840, 0.6, tree('#4FA56B')),
    placed(1450, 900, 1.1, tree('#3E9B6B', '#EF6461')),
  ],
  hill(960, 70, '#6DB868'),
  shape('M822 820h58c20 110-130 170 90 380H600c-40-210 230-260 222-380Z', '#F5E1B8'),
  faded(0.95, [placed(-1060, 0, 1, meadow(990, 180)), placed(1030, 0, 1, meadow(990, 180))]),
]);

/**
 * The path is painted after the lawn and the swings but before the benches, whose feet at 960 and
 * 945 stand on it.
 */
const park = scene(1600, 1200, () => [
  wash(0, 800, '#9AD4F5', '#F1FAEE'),
  [placed(520, 230, 1.2, cloud), placed(1150, 170, 0.8, cloud), placed(850, 320, 1, bird)],
  strewn(9, 700, 30, 0.9, () => tree('#A8D5B0')),
  hill(690, 70, '#8CCB7E'),
  [placed(190, 820, 1.8, tree('#3E9B6B')), placed(1440, 790, 1.5, tree('#F0A24A'))],
  line('M760 470v190M850 470v190M950 470v170M1040 470v170', '#59627A', 5),
  line('M745 662h120M935 642h120', '#3F7FC1', 16),
  line('M630 760l60-290 50 290M1060 760l50-290 60 290M690 470h420', '#EF6461', 17),
  shape('M0 960q800-130 1600-30v150Q800 980 0 1120Z', '#F5E1B8'),
  [placed(520, 960, 1.25, bench('#D98A48')), placed(1110, 945, 1.25, bench('#D98A48'))],
  meadow(1130, 70),
]);

/**
 * At 1.12 a house wall is 201.6 wide, so a step of 202 makes a closed row. Colours start at the
 * fourth paint, and floors go 2, 3, 2 and round again. The pavement begins at 720, exactly where
 * the houses stand.
 */
const street = scene(1600, 900, () => [
  wash(0, 760, '#F9C9B6', '#FFF3DA'),
  [placed(420, 250, 0.9, sun('#FFF6D8')), placed(1250, 190, 0.9, cloud)],
  faded(0.45, [shape('M930 700V260l50-190 50 190v440Z', '#B98FA5'), hill(480, 120, '#C9A5B4')]),
  times(8, (n) =>
    placed(95 + n * 202, 720, 1.12, house(inTurn(paints, n + 3), inTurn([2, 3, 2], n))),
  ),
  [box(0, 720, 1600, 180, '#D9C3B0'), box(0, 720, 1600, 34, '#F1E2CE')],
  faded(
    0.3,
    strewn(44, 785, 100, 1, () => box(-22, 0, 44, 14, '#9C8272', 7)),
  ),
  [
    placed(400, 760, 0.7, tree('#4FA56B')),
    placed(1205, 760, 0.7, tree('#4FA56B')),
    placed(800, 780, 0.5, bench('#2F7D5B')),
  ],
  garland(150, 130, (n) => shape('M-30 0h60L0 66Z', inTurn(paints, n))),
]);

/**
 * Hangs down from its origin, which lies on the string: the cap just below it and the light at 34.
 * The number only picks the colour, shared by the lamp and its glow.
 */
const lantern = (n: number): Art => {
  const color = inTurn(['#FFD873', '#FF9E7A', '#FFF1C9'], n);
  return [
    faded(0.18, dot(0, 34, 50, color)),
    dot(0, 34, 25, color),
    box(-9, 2, 18, 11, '#38415A', 2),
  ];
};

/**
 * The house gets yellow glass for lit windows. Cake and glasses all end at 680, the table's top
 * edge, so moving the table means moving them as well. The lower string of lanterns is smaller and
 * starts one colour later, so that the two strings don't match.
 */
const party = scene(1600, 900, () => [
  wash(0, 700, '#232C66', '#7A5A9E', '#F7A57C'),
  strewn(40, 20, 300, 1, () => dot(0, 0, 3, CREAM)),
  strewn(20, 660, 30, 0.75, () => spruce('#3E3F75')),
  hill(630, 40, '#2D5560'),
  [placed(250, 720, 1.4, house('#A8443F', 1, '#FFD873')), placed(1430, 760, 1.4, tree('#22484F'))],
  faded(0.13, oval(880, 800, 480, 80, '#FFD873')),
  [line('M660 700v110M1100 700v110', WOOD, 16), box(610, 680, 540, 62, CREAM, 10)],
  times(9, (n) => faded(0.5, box(628 + n * 60, 680, 24, 62, '#EF6461'))),
  [
    box(820, 625, 120, 55, '#F7B9C4', 10),
    box(820, 625, 120, 18, 'white', 9),
    times(4, (n) => dot(841 + n * 26, 620, 9, '#D9503F')),
  ],
  times(4, (n) =>
    box(inTurn([670, 730, 1010, 1070], n), 642, 24, 38, inTurn(['#FFD873', '#8CCBF0'], n), 5),
  ),
  [garland(70, 150, lantern), garland(260, 130, (n) => placed(0, 0, 0.7, lantern(n + 1)))],
]);

/**
 * Pickets are 60 wide at a step of 86, and the hill hides their feet. Plants are rooted at 960,
 * the upper edge of the box, which is painted after them. The tallest sunflower comes last of the
 * three to stand in front. The meadow is laid out for 1600, so its right part falls outside this
 * narrower picture.
 */
const garden = scene(1200, 1200, () => [
  wash(0, 900, '#A5DAF3', '#FFF5DC'),
  [placed(980, 210, 1, sun('#FFD873')), placed(270, 210, 1, cloud)],
  placed(1050, 850, 1.4, tree('#6DB868', '#EF6461')),
  [
    box(0, 720, 1200, 22, '#EADBC4'),
    times(14, (n) => shape(`M${10 + n * 86} 900V680l30-36 30 36v220Z`, 'white')),
  ],
  hill(880, 30, '#7CC273'),
  [
    placed(210, 960, 1.15, sunflower, -5),
    placed(730, 960, 1.05, sunflower, 6),
    placed(470, 960, 1.45, sunflower),
  ],
  times(7, (n) =>
    placed(180 + n * 140, 960, 1, [
      times(5, (leaf) =>
        placed(0, 0, 1, oval(0, -44, 17, 44, inTurn(['#2F7D5B', '#4FA56B'], leaf)), leaf * 28 - 56),
      ),
      dot(0, 0, 27, inTurn(['#F08A3C', '#C9456B'], n)),
    ]),
  ),
  [box(90, 960, 1020, 130, '#B9773F', 10), faded(0.2, line('M94 1025h1012', 'black', 4))],
  meadow(1150, 50),
]);

/**
 * The sea starts at 1080 and is painted over the sun, which reaches down to about 1109 and so
 * seems to be setting. The tower widens by 10 on each side for every 120 down, and the red bands
 * follow the same slope; a change to one needs the other. Rock and grass come after the tower and
 * the house and cover their feet.
 */
const lighthouse = scene(1200, 1600, () => [
  wash(0, 1100, '#5B8FD6', '#F9C9B6', '#FFE3AE'),
  [
    placed(260, 1010, 1.3, sun('#FFF6D8')),
    placed(270, 400, 1.2, cloud),
    placed(1030, 240, 0.8, cloud),
    placed(380, 620, 1.3, bird),
    placed(470, 560, 0.9, bird),
  ],
  wash(1080, 520, '#7DB7D6', '#255F9E'),
  ripples(1110, 460),
  shape('M680 560h160l50 600H630Z', CREAM),
  shape('M670 680h180l10 120H660ZM650 920h220l10 120H640Z', '#D9503F'),
  [
    faded(0.3, dot(760, 500, 130, '#FFF1C9')),
    box(705, 450, 110, 100, '#FFD873'),
    line('M705 450v100M760 450v100M815 450v100', '#3D4259', 8),
  ],
  [
    shape('M680 455l80-85 80 85Z', '#D9503F'),
    box(655, 545, 210, 24, '#3D4259', 8),
    box(742, 835, 36, 54, '#34506E', 18),
  ],
  placed(1010, 1160, 0.95, house('#D9503F')),
  shape('M400 1330l90-130 110-55h600v235l-380 20Z', '#59627A'),
  shape('M500 1195l100-55h600v60q-380 50-700-5Z', '#6FAF96'),
  placed(220, 1290, 0.7, sailboat('#F3B63F')),
]);

/**
 * The water from 560 down hides the lower part of the mountains and the feet of the small spruces
 * along the far shore. The two banks are painted over the water, and the near trees and the house
 * stand on them.
 */
const lake = scene(1600, 900, () => [
  wash(0, 600, '#A9D3F2', '#FFE4D1'),
  [
    placed(1010, 290, 0.9, sun('#FFF6D8')),
    placed(330, 150, 0.9, cloud),
    placed(1380, 200, 0.7, cloud),
  ],
  mountains(560, '#8AA6D1'),
  strewn(40, 560, 14, 0.36, () => spruce('#4C8C86')),
  wash(560, 340, '#A5D8E3', '#3E93BD'),
  ripples(600, 260),
  placed(880, 690, 0.75, sailboat('#EF6461')),
  shape('M0 680q330-30 560 220H0ZM1600 740q-240 10-360 160h360Z', '#5FAE72'),
  [
    placed(100, 790, 1.4, spruce('#2F7D5B')),
    placed(290, 830, 0.9, house('#D9503F')),
    placed(1520, 860, 1.1, spruce('#2F7D5B')),
  ],
]);

/**
 * Eight arcs of 80, alternately up and down because t mirrors the bend before it. They run from
 * -20 to 620, so both ends lie outside a picture 600 wide.
 */
const wave = (y: number, color: string, width: number) =>
  line(`M-20 ${y}q40-36 80 0t80 0 80 0 80 0 80 0 80 0 80 0 80 0`, color, width);

/**
 * The curved arms meet the stem's foot at (300, 460). The heart comes after them and covers the
 * top of the stem.
 */
const logo = scene(600, 600, () => [
  box(0, 0, 600, 600, '#17407C'),
  line('M300 190v270M225 260h150M165 350c10 80 80 110 135 110s125-30 135-110', CREAM, 32),
  line('M135 378l28-40 44 22M465 378l-28-40-44 22', CREAM, 26),
  shape('M300 215c-120-70-60-160 0-104 60-56 120 34 0 104Z', '#FF7A70'),
  wave(545, '#4FB4E8', 22),
]);

/**
 * No ground is painted, so the corners around the shield stay empty. The flag makes demoPicture
 * name the format png instead of jpg.
 */
const coatOfArms = {
  ...scene(600, 600, () => [
    shape('M130 110h340v200c0 120-100 180-170 210-70-30-170-90-170-210Z', '#168A74'),
    placed(305, 375, 0.88, sailboat('#FFD873')),
  ]),
  isTransparent: true,
};

/**
 * The keys are the names pictures are asked for by, and they become part of the addresses stored
 * with people, units and groups. Renaming one leaves addresses already stored without a drawing.
 */
export const scenes = {
  harbour,
  woodside,
  park,
  street,
  party,
  garden,
  lighthouse,
  lake,
  logo,
  coatOfArms,
};
