/*
 * Draws the event photos, two for each category, while the module loads. An entry of SCENES is a
 * function that takes a light and answers the inner SVG, and pictures calls it with the light that
 * matches its place in the list. Stages and tables ignore that light, while landmarks and houses
 * are drawn in it.
 */
import { bazaar, garden, pool, river, temple, tents } from '../landmarks';
import { house, LIGHTS, type Light, table } from '../scenes';
import { circle, H, icon, person, rect, shape, times, W } from '../shapes';

const BRIGHT = ['#f6c445', '#e8604c', '#4fb3a5', '#f4f0e6'];
/**
 * Wraps round the list, so an index past its end still finds a colour: 5 % 4 is 1, '#e8604c'.
 */
const bright = (i: number) => BRIGHT[i % BRIGHT.length] as string;

/** A lit stage under bunting, with its audience. */
const stage = (night: string, curtain: string, sign: string) => () =>
  rect(0, 0, W, H, night) +
  rect(60, 70, 360, 180, curtain) +
  circle(240, 165, 72, '#fff3c4', 'opacity="0.3"') +
  icon(sign, 240, 165, 90, '#fff8e6') +
  rect(40, 245, 400, 22, '#6b4a34') +
  times(16, (i) => shape(`M${i * 30} 52h30l-15 28z`, bright(i))) +
  times(15, (i) => person(16 + i * 32, 300 + (i % 3) * 12, bright(i)));

/**
 * Order sets both the number in the name and the light. With two scenes in each list, the first is
 * drawn by day and the second in the evening, so community-2 is the river with its evening water.
 */
const SCENES: Record<string, ((light: Light) => string)[]> = {
  religious: [river, temple],
  music: [stage('#241a3f', '#6a2f7f', 'musical-notes'), stage('#14283f', '#2f5f9e', 'mic')],
  cultural: [stage('#2f1a1f', '#a5312f', 'happy'), table('#7a3f5f', '#fbf1e4', ['color-palette', 'brush', 'book'])],
  festival: [tents, stage('#3a1f14', '#c9701f', 'sparkles')],
  food: [table('#d88a1f', '#fff1d3', ['fast-food', 'flame', 'ice-cream']), bazaar],
  sports: [table('#3f7f4a', '#f1f4df', ['football', 'trophy', 'bicycle']), pool],
  education: [table('#39546f', '#f4f2ea', ['book', 'bulb', 'pencil']), house('#f3dfa9', '#b5622f', 'school', 3)],
  health: [table('#5fa7a0', '#f4fbfa', ['heart', 'medkit', 'eye']), garden],
  business: [house('#d9e2ef', '#2f5f9e', 'briefcase', 4), stage('#1c2630', '#3a5a70', 'trending-up')],
  community: [garden, river],
};

export const bucket = 'event-photos';

/** Named after the category and counted from 1. */
export const pictures = Object.fromEntries(
  Object.entries(SCENES).flatMap(([category, scenes]) =>
    scenes.map((scene, i) => [`${category}-${i + 1}`, scene(LIGHTS[i % LIGHTS.length] as Light)]),
  ),
);
