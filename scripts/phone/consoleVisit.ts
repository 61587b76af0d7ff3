import type { Visit } from './visit';

/** Opens the admin console, which begins on Today, and taps on from there. */
export const consoleVisit = (...taps: NonNullable<Visit['taps']>) =>
  ({ as: 'admin@nuvato.test', tab: 'Home', shows: 'Nuvato Admin', taps }) as const;
