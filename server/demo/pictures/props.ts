// What the scenes are made of. Each thing stands on its own origin.
import {
  type Art,
  box,
  dot,
  faded,
  inTurn,
  line,
  oval,
  placed,
  scatter,
  shape,
  times,
} from './shapes';

export const WOOD = '#7A4B35';
export const CREAM = '#FFF8EC';
/**
 * CREAM has to be the same string here as in house, which compares against it to choose the trim.
 */
export const paints = ['#D9503F', '#F3B63F', CREAM, '#3F7FC1', '#EE8A5A', '#5BA898'];

export const sun = (color: string): Art => [
  faded(0.18, dot(0, 0, 170, color)),
  faded(0.3, dot(0, 0, 120, color)),
  dot(0, 0, 76, color),
];

export const cloud = faded(0.85, [
  box(-130, -50, 260, 50, 'white', 25),
  dot(-45, -52, 44, 'white'),
  dot(25, -62, 60, 'white'),
]);

export const bird = line('M-26 0q14-16 26 4 12-20 26-4', '#44546F', 5);

/**
 * The second outline follows only the right half, laying a shadow on that side.
 */
export const spruce = (color: string): Art => [
  box(-9, -40, 18, 40, WOOD),
  shape('M0-300 50-200H28l50 88H48l52 82h-200l52-82h-30l50-88h-22Z', color),
  faded(0.12, shape('M0-300 50-200H28l50 88H48l52 82H0Z', 'black')),
];

/**
 * Each fruit is turned 2.4 radians, about 137.5 degrees, from the one before and set further out,
 * from 50 to 114 across, so that they spread over the crown without forming rows.
 */
export const tree = (color: string, fruit?: string): Art => [
  [
    dot(-70, -190, 80, color),
    dot(70, -185, 76, color),
    dot(0, -255, 96, color),
    dot(0, -170, 70, color),
  ],
  faded(0.14, dot(-28, -280, 52, 'white')),
  line('M0 0v-190M0-110l-44-52M0-135l40-44', WOOD, 17),
  fruit &&
    times(9, (n) =>
      dot(Math.cos(n * 2.4) * (50 + n * 8), -215 + Math.sin(n * 2.4) * (40 + n * 5), 11, fruit),
    ),
];

export function house(color: string, floors = 1, glass = '#BFE2F2'): Art {
  // The eaves, measured upwards from the ground at 0: -105 for one floor, -190 for two, -275 for
  // three. The roof's peak is 85 higher still.
  const top = -20 - floors * 85;
  // On a cream wall, cream frames would vanish, so they turn darker.
  const trim = color === CREAM ? '#D8C8B0' : CREAM;
  const window = (x: number, y: number) => [
    box(x - 22, y, 44, 52, trim, 3),
    box(x - 17, y + 5, 34, 42, glass),
    line(`M${x} ${y + 3}v46M${x - 19} ${y + 24}h38`, trim, 3),
  ];
  // The chimney comes first, so the gable hides its foot. The ground floor has a window on the
  // left only, because the door takes the right; floors above have both.
  return [
    box(38, top - 78, 24, 60, '#59474B'),
    shape(`M-90 0V${top}l90-85 90 85V0Z`, color),
    faded(
      0.07,
      times(8, (n) => line(`M${n * 20 - 70} -1V${top}`, 'black', 2)),
    ),
    line(`M-102 ${top + 8} 0 ${top - 88}l102 96`, '#3D4259', 17),
    [dot(0, top - 26, 17, trim), dot(0, top - 26, 12, glass)],
    times(floors, (n) => [window(-42, -88 - n * 85), n > 0 && window(42, -88 - n * 85)]),
    [box(18, -82, 48, 82, trim, 3), box(23, -77, 38, 77, '#34506E'), dot(53, -38, 3, '#F7C948')],
  ];
}

/**
 * The hull ends at 18, and the pale lines at 34 and 56 lie below it on the water. The boat
 * therefore needs water painted before it.
 */
export const sailboat = (color: string): Art => [
  line('M0-30v-230', WOOD, 7),
  shape('M-10-250v205h-112q30-120 112-205Z', 'white'),
  shape('M10-215q70 70 88 170H10Z', color),
  shape('M-130-30h250q-14 44-56 48H-84q-36-8-46-48Z', '#2D3F63'),
  line('M-116-14h222', CREAM, 5),
  faded(0.4, line('M-110 34h190M-60 56h110', 'white', 7)),
];

export const bench = (color: string): Art => [
  faded(0.12, oval(0, 2, 175, 16, 'black')),
  line('M-115-160V0M115-160V0', '#38415A', 13),
  times(3, (n) => box(-150, -172 + n * 32, 300, 24, color, 7)),
  [box(-162, -72, 324, 24, color, 8), faded(0.18, box(-158, -56, 316, 8, 'black', 4))],
];

const flower = (color: string): Art => [
  line('M0 0v-52', '#2F7D5B', 5),
  times(5, (n) => placed(0, -58, 1, dot(0, -13, 10, color), n * 72)),
  dot(0, -58, 7, '#F7B32B'),
];

/**
 * Fourteen petals stand 360 / 14, about 25.7 degrees, apart, and the even number lets two colours
 * alternate all the way round. The disc covers their inner ends. Seeds move out with the square
 * root of n, which keeps them evenly dense; the last is about 43 from the centre, inside the
 * disc's 52.
 */
export const sunflower: Art = [
  line('M0 0q-14-170 0-340', '#2F7D5B', 14),
  shape('M-4-110q20-90 120-80-20 84-120 80ZM-8-180q-20-80-112-70 20 76 112 70Z', '#3E9B6B'),
  times(14, (n) =>
    placed(0, -360, 1, oval(0, -78, 20, 42, inTurn(['#FFC83D', '#F7B32B'], n)), (n * 360) / 14),
  ),
  dot(0, -360, 52, '#6B412C'),
  times(24, (n) =>
    dot(Math.cos(n * 2.4) * 9 * n ** 0.5, -360 + Math.sin(n * 2.4) * 9 * n ** 0.5, 3.5, '#A8703F'),
  ),
];

/** Many of a thing, strewn over a band of the picture. */
export const strewn = (
  count: number,
  top: number,
  depth: number,
  size: number,
  thing: (n: number) => Art,
) =>
  times(count, (n) => {
    // One number sets both height and size, so what stands lower in the band is also larger and
    // looks nearer. At 0 a thing has 0.75 of its size, at 1 it has 1.25.
    const near = scatter(n + top);
    // Each thing has its own slot of the width, 40 wide for a count of 40, and is shifted within
    // it. The band is laid out for 1600 whatever the picture's width.
    return placed(
      (n + scatter(n + 7)) * (1600 / count),
      top + near * depth,
      size * (0.75 + near / 2),
      thing(n),
    );
  });

export const meadow = (top: number, depth: number) =>
  strewn(26, top, depth, 0.7, (n) => flower(inTurn(['white', '#F7879A', '#FFE08A'], n)));

export const ripples = (top: number, depth: number) =>
  faded(
    0.35,
    strewn(22, top, depth, 1, () => line('M-40 0h80', 'white', 6)),
  );

/** Things on a string that hangs across the picture. */
export const garland = (top: number, sag: number, thing: (n: number) => Art): Art => [
  line(`M0 ${top}q800 ${sag * 2} 1600 0`, '#38415A', 4),
  times(16, (n) => {
    // Things hang at the middle of sixteen equal stretches, the first at x = 50 and the last at
    // 1550. The height used below is that of the string's own curve, lowest at top + sag halfway.
    const along = (n + 0.5) / 16;
    // The slope of the string as an angle in degrees, so things hang square to it. With a sag of
    // 130 the first is turned about 17 degrees, and the right half mirrors the left.
    const turn = (Math.atan((sag * (1 - 2 * along)) / 400) * 180) / Math.PI;
    return placed(along * 1600, top + 4 * sag * along * (1 - along), 1, thing(n), turn);
  }),
];

/** Ground from a rolling line down to the picture's foot. */
export const hill = (top: number, swing: number, color: string) =>
  shape(`M0 ${top}q400 ${-swing} 800 0t800 0V2000H0Z`, color);

/**
 * Drawn around a foot at 0 and moved down as a whole. The snow starts at the peaks' own points,
 * such as (660, -420), so a peak and its cap must be moved together. The rock goes on 400 below
 * the foot, and a scene has to paint over that.
 */
export const mountains = (foot: number, color: string): Art =>
  placed(0, foot, 1, [
    shape('M0-150 210-330l190 170 260-260 290 290 220-190 200 150 230-130V400H0Z', color),
    faded(
      0.75,
      shape(
        'M660-420l92 92-58-16-36 40-34-44-52 16ZM210-330l66 59-44-8-24 28-24-30-40 8ZM1170-320l72 54-48-4-26 26-22-30-36 4Z',
        'white',
      ),
    ),
  ]);
