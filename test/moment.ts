/*
 * Passes `TUVO_CLOCK_AHEAD`, as a number, to `moveClock` upon import.
 */
import { moveClock } from '../scripts/lib/moveClock';

moveClock(Number(process.env.TUVO_CLOCK_AHEAD));
