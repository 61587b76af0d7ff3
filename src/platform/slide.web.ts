import type { useSlide as onPhones } from './slide';

/** A browser's own transition. What has slid away is out of the way of the Tab key, too. */
export const useSlide: typeof onPhones = ({ shown, away, fades, inMs, outMs }) =>
  ({
    opacity: fades && !shown ? 0 : 1,
    transform: [{ translateY: shown ? 0 : away }],
    visibility: shown ? 'visible' : 'hidden',
    transitionProperty: 'opacity, transform, visibility',
    transitionDuration: `${shown ? inMs : outMs}ms`,
    transitionTimingFunction: shown ? 'cubic-bezier(0.33, 1, 0.68, 1)' : 'cubic-bezier(0.11, 0, 0.5, 0)',
  }) as ReturnType<typeof onPhones>;
