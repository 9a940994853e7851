/*
 * Builds a banded disc and line-drawn lettering as separate pieces in one 124 by 44 space, leaving
 * only the ring and letter colours to the caller.
 */
import { fill, line, oval, ovalPath, ring, type Art } from '../kit/shapes';

export const LOGO = { width: 124, height: 44 };
export const DISC = { x: 22.4, y: 22, radius: 20 };

export const logoColors = { mint: '#0adabb', blue: '#0078ff', cobalt: '#1360a1', white: '#ffffff' };
const { mint, blue, cobalt, white } = logoColors;

/** The point of the disc's edge at so many degrees clockwise from three o'clock. */
function rim(degrees: number) {
  const angle = (degrees * Math.PI) / 180;
  const x = DISC.x + DISC.radius * Math.cos(angle);
  const y = DISC.y + DISC.radius * Math.sin(angle);
  return `${x.toFixed(2)} ${y.toFixed(2)}`;
}

/**
 * Needs the pen already on the rim. The arc flags choose the short way clockwise, so a step must
 * stay under 180 degrees: from -8 to 184 is 192, hence the stop at 90. The radius of 20 repeats
 * DISC.radius.
 */
const alongRimTo = (degrees: number) => `A20 20 0 0 1 ${rim(degrees)}`;

/**
 * The ring is last and covers the bands' outer edges.
 */
export const emblem = (ringColor: string): Art => [
  oval(mint, DISC.x, DISC.y, DISC.radius),
  oval(blue, 15.2, 9.6, 3.5),
  fill(blue, `M${rim(184)}C10 14 18 22 24 25S36 20 ${rim(-8)}${alongRimTo(90)}${alongRimTo(184)}Z`),
  fill(
    white,
    `M${rim(190)}C8 14 14 15 19 18.5S30 24 34.5 20.5C37 18.6 39 16.5 ${rim(-18)}${alongRimTo(2)}` +
      `C38 25 35.5 31 28.5 31C19 31 15 19 ${rim(168)}${alongRimTo(190)}Z`,
  ),
  fill(mint, `M${rim(146)}C13 27 18 36.5 27 37C33.5 37.3 36.5 32.5 ${rim(24)}${alongRimTo(146)}Z`),
  fill(cobalt, `M${rim(-87)}${alongRimTo(-34)}C36 13.5 33 16 29.5 15C25 13.7 23 8 ${rim(-87)}Z`),
  ring(ringColor, 1, DISC.x, DISC.y, DISC.radius),
];

export const letters = (color: string): Art =>
  [
    'M56.2 11.6H72M64.1 11.6V32.4',
    'M73.6 19.4v7.5a5.6 5.6 0 0 0 11.2 0v-7.5',
    'M91.2 19.4l5.4 13 5.4-13',
    ovalPath(113.2, 25.9, 6.6),
  ].map((d) => line(color, 4.4, d));
