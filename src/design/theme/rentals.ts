import { COLOR } from './theme';

export const RENTALS = {
  /** Behind a photo that fills the screen. */
  overlayDark: 'rgba(0, 0, 0, 0.92)',
  /** The days between a booking's first and last. */
  range: '#FFEDD5',
  /** How a running request stands. */
  request: { wait: COLOR.warn, good: COLOR.successDark, warn: COLOR.dangerDark },
};
