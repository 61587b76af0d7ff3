/*
 * Draws each thing once before every backdrop and files the SVG under names such as car-1 to
 * car-3.
 */
import { circle, H, icon, rect, W } from '../shapes';

const BACKDROPS = [
  { wall: '#f3e7d3', floor: '#c9a67a', thing: '#6b4226' },
  { wall: '#dfeaf2', floor: '#9fb4c4', thing: '#24507a' },
  { wall: '#e6f0df', floor: '#a9c096', thing: '#a5312f' },
];

/**
 * These must be glyph names of the icon font, as icon draws a substitute for others. Without trim,
 * the leading line break would give an empty first name.
 */
const THINGS = `
  restaurant nutrition ice-cream book pencil bicycle car phone-portrait laptop camera headset snow tv cafe bed
  file-tray-stacked bulb shirt watch balloon baseball barbell musical-notes game-controller hammer briefcase home
  medkit gift print leaf water`
  .trim()
  .split(/\s+/);

/** One thing against a wall, as a seller photographs it at home. */
const posed = (thing: string, { wall, floor, thing: color }: (typeof BACKDROPS)[number], turn: number) =>
  rect(0, 0, W, H, wall) +
  rect(0, 265, W, H - 265, floor) +
  circle(400 - turn * 160, 90, 130, '#fff', 'opacity=".35"') +
  `<ellipse cx="240" cy="290" rx="125" ry="14" fill="#000" opacity=".15"/>` +
  icon(thing, 240, 180, 230 - turn * 15, color);

export const bucket = 'marketplace-photos';
/**
 * As turn goes from 0 to 2, the pale disc moves from x 400 to 240 to 80 and the icon shrinks from
 * 230 to 215 to 200.
 */
export const pictures = Object.fromEntries(
  THINGS.flatMap((thing) => BACKDROPS.map((backdrop, turn) => [`${thing}-${turn + 1}`, posed(thing, backdrop, turn)])),
);
