import { MixColors } from '@/utils';
import { palette } from './palette';

/** Chooses between the light and the dark value, so that both themes are written as one. */
export type ByTheme = <const Light, const Dark>(light: Light, dark: Dark) => Light | Dark;

/** The colours that only the dark theme has. */
export const night = {
  ground: '#1C1C1C',
  raised: '#292929',
  line: '#3A3A3A',
  grey: '#969696',
  blue: palette.blue8,
  blueTint: '#2B578C',
  actionTint: MixColors(palette.ActionBlue, '#1C1C1C', 0.9),
  actionTintPressed: MixColors(palette.ActionBlue, '#1C1C1C', 0.85),
  success: '#00806E',
  successTint: '#16574d',
  warning: '#C97D02',
  warningTint: '#63420D',
  error: '#D63A3B',
  errorTint: '#782021',
  salmon: '#9A5939',
  mint: '#03A38C',
};

export const clear = 'rgba(255,255,255,0)';

export const darken = (color: string, weight = 0.1) => MixColors(color, palette.Black, weight);

export const fill = (backgroundColor: string) => ({ backgroundColor });

export const textOn = (backgroundColor: string, textColor: string) => ({
  backgroundColor,
  textColor,
});
