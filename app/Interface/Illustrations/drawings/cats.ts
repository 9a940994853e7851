import { palette } from '@/Interface/Theme/palette';
import { backdrop } from '../kit/scenery';
import { box, fill, line, oval, place, ring, soft, type Art, type Drawing } from '../kit/shapes';

type Coat = Record<'body' | 'head' | 'tail' | 'leftPaw' | 'rightPaw', string>;

const coat = (body: string, rest: string): Coat => ({
  body,
  head: rest,
  tail: rest,
  leftPaw: rest,
  rightPaw: rest,
});

/** The last four wear a costume, which brings its own colours. */
export const CatVariants = {
  LightBlue: coat(palette.BlueSky, palette.ActionBlue),
  ActionBlue: coat(palette.ActionBlue, palette.BlueSky),
  BeigeBlue: coat(palette.DarkBeige, palette.ContrastBlue),
  ContrastBlue: coat(palette.ContrastBlue, palette.DarkBeige),
  LightGreen: coat(palette.FreshMint, palette.Success),
  DarkGreen: coat(palette.Success, palette.FreshMint),
  DarkBeige: coat(palette.Salmon, palette.DarkBeige),
  LightBeige: coat(palette.DarkBeige, palette.Salmon),
  Rocket: {},
  Tanning: {},
  Disco: {},
  Farmer: {},
};

export type CatVariant = keyof typeof CatVariants;

export const catVariantNames = Object.keys(CatVariants) as CatVariant[];

export const randomVariant = () =>
  catVariantNames[Math.floor(Math.random() * catVariantNames.length)] ?? 'LightBlue';

const DARK_HEADS = [palette.ActionBlue, palette.ContrastBlue, palette.Success, '#bc5d00'];

function plain(colors: Coat, { pupils = '#1C629E', trousers = '' } = {}): Art {
  const muzzle = DARK_HEADS.includes(colors.head) ? '#F8FCFE' : pupils;
  return [
    fill(
      colors.body,
      'M11 58C12 48 22 46 36 45C50 44 58 38 72 38C90 38 100 50 100 67C100 84 92 94 76 94H24C8 94 7 74 11 58Z',
    ),
    !!trousers &&
      fill(
        trousers,
        'M50 42C57 40 63 37.6 72 37.6C90 37.6 100.4 50 100.4 67C100.4 84 92 94.4 76 94.4H48C55 78 55 58 50 42Z',
      ),
    soft(
      colors.head,
      1.5,
      'M2.5 44C1.5 38 1.5 31 3 25.5C7 27 10.5 30 13 33C16 32 19 31.6 22 31.8C24 28 27 24.5 31 22.5' +
        'C33.5 28 35 34 35 40C39 52 33 63 20 64.5C7 66-1 56 2.5 44Z',
    ),
    fill(
      colors.tail,
      'M96.4 53C105 53 107 47 104.5 37C100 19 106 3 121 .5C128-.5 129 9 122 10.2C113 12 112 22 115.5 35C120 53 114 67 99.3 69.5Q99.6 60 96.4 53Z',
    ),
    fill(colors.leftPaw, 'M5 95C-2 95-1 86 11 86C20 86 27 88 27 91.5S22 95 18 95Z'),
    fill(colors.rightPaw, 'M60 96C53 96 54 86 66 86C75 86 81 88.5 81 92S76 96 72 96Z'),
    oval('#F8FCFE', 9.8, 48, 4.5, 4.2),
    oval('#F8FCFE', 26.5, 46, 4.5, 4.2),
    oval(pupils, 9.6, 48.2, 3),
    oval(pupils, 26.3, 46, 3),
    oval('#F8FCFE', 8.7, 47, 0.9),
    oval('#F8FCFE', 25.4, 44.8, 0.9),
    soft(muzzle, 0.8, 'M17 53.2l3.4-.4-1.5 2Z'),
    line(muzzle, 1, 'M14.8 57.4q2.7 1.8 4.2-1.8q2.2 3 4.5.8'),
  ];
}

const rocket = (): Art => [
  // A white cat in a white rocket would vanish on the light ground.
  backdrop([0, 2, 122, 94]),
  place([5.97, 0], { scale: 0.798 }, plain(coat('#f5f5f4', '#d8d9d9'), { pupils: '#1360a1' })),
  place([20.5, 37], { turn: -7 }, box('rgba(0,0,0,0.5)', -15, -5, 30, 10, 5)),
  fill(
    '#fff',
    'M3 46C-2 30 5 17 19 16S42 26 39 42Q36 45 35 41C35 33 33 30 28 30.6L11 32.8C6.5 33.5 6 38 7 44Q6 48 3 46Z',
  ),
  soft('#0078ff', 1, 'M42 82L53 80C56 85 57 90 57 95C50 93 45 89 42 82Z'),
  soft('#e6e6e6', 0.6, 'M24 60.5C36 57.5 50 60 61 67L59.5 82C47 87 33 85 22 78.5Z'),
  fill('#fff', 'M24 60.5C36 57.5 50 60 61 67L59.5 82C47 87 33 85 22 78.5Z'),
  fill('#ebeceb', 'M53 62.9Q57 64.5 61 67L59.5 82C47 87 33 85 22 78.5L24 76C34 81 44 82 51 80Z'),
  fill('#ffebcc', 'M63 69C73 62 84 70 90 79C81 86 68 89 63 81Z'),
  fill('#febb9a', 'M63 71.5C70 66.5 78 72 83 78C76 83 67 84 63 79Z'),
  oval('#ebeceb', 36, 71.5, 7.2),
  oval(palette.BlueSky, 36, 71.5, 5.2),
  soft(
    '#0078ff',
    0.6,
    'M25 60.3C20 61.5 15.5 64.5 12.5 68C15 72.5 18.5 76.5 23 79C25.5 73 26 66 25 60.3Z',
  ),
  line('#ffebcc', 6, 'M84 89.5l27 3.5M86 63l25 3.5M97 78.5l26 3.5'),
];

const tanning = (): Art => [
  place([4.68, 1.68], { scale: 0.965 }, plain(coat('#7c3d00', '#bc5d00'))),
  place(
    [22, 46.5],
    { turn: -7 },
    fill(
      '#fc0',
      'M-22-6H22V-3H20C20 4 17 7 11 7C5 7 2.5 3 2-2H-2C-2.5 3-5 7-11 7C-17 7-20 4-20-3H-22Z',
    ),
    line('#fff', 1.4, 'M-14 1l4-4M8 1l4-4'),
  ),
];

const platformShoe = (x: number): Art => [
  box('#9300ff', x, 92, 28.5, 4, 2),
  box('#9300ff', x + 12, 85, 4.5, 9, 2),
];

const disco = (): Art => [
  place([3, 1.5], { scale: 0.975 }, plain(coat('#ffd4be', '#ffae86'), { trousers: '#d49aff' })),
  platformShoe(2),
  platformShoe(56),
  oval('#7900d1', 30, 45, 6.5),
  oval('#7900d1', 13, 47.5, 6.5),
  ring('#9300ff', 2, 30, 45, 6.8),
  ring('#9300ff', 2, 13, 47.5, 6.8),
  line('#9300ff', 2, 'M1.5 47l4.5.5M20 46l3-.5M37 43.5l4.5-1.5'),
  line('#d49aff', 1.4, 'M10 47l3-3M27 44.5l3-3'),
];

const farmer = (): Art => [
  place([15.05, 5.61], { scale: 0.883 }, plain(coat('#c49569', '#dec1a7'), { pupils: '#4a3d31' })),
  place(
    [29.5, 32.5],
    { turn: -14 },
    oval('#92775e', 0, 0, 28, 8),
    fill('#765f49', 'M-15-1C-15-13-10-18 1-18S16-13 16-1C8 3-7 3-15-1Z'),
  ),
  line('#fc0', 1.6, 'M30 57C18 58 9 65 3 77'),
  line('#fc0', 2.4, 'M6 66l6.5-1.5-.5 6.5M2.5 70.5l6.5-2 0 6.5M1.5 75l4.5-3 .3 6'),
  soft(
    '#00a890',
    0.8,
    'M78 90Q78 80 73 73Q81 76 84 83Q84 72 88 65Q92 73 92 83Q97 74 105 72Q100 81 100 90Z',
  ),
];

const costumes = { Rocket: rocket, Tanning: tanning, Disco: disco, Farmer: farmer };

const isCostume = (variant: CatVariant): variant is keyof typeof costumes => variant in costumes;

export const cat = (variant: CatVariant): Drawing => ({
  width: 127,
  height: 96,
  art: isCostume(variant) ? costumes[variant] : () => plain(CatVariants[variant]),
});
