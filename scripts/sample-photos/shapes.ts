// What every sample photo is drawn from. Each function answers a piece of SVG.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

/**
 * Resolving package.json finds the package wherever it is installed; the leading '..' then drops
 * the file name from the path.
 */
export const ICONS = join(
  createRequire(import.meta.url).resolve('@expo/vector-icons/package.json'),
  '../build/vendor/react-native-vector-icons',
);
/**
 * Read once on import, so a missing font package fails there and not while drawing.
 */
const glyphs: Record<string, number> = JSON.parse(readFileSync(`${ICONS}/glyphmaps/Ionicons.json`, 'utf8'));
/**
 * The coordinate space that all scenes are laid out in.
 */
export const [W, H] = [480, 360];

export const rect = (x: number, y: number, w: number, h: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" ${more}/>`;
export const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;
export const shape = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
/**
 * x and y mean the centre: the baseline is set 0.36 of the size lower, so size 90 at y 165 is
 * written at 197.4. An unknown name gives the help glyph, or a question mark if that is missing
 * too. The renderer must have the Ionicons font.
 */
export const icon = (name: string, x: number, y: number, size: number, fill: string) =>
  `<text x="${x}" y="${y + size * 0.36}" font-size="${size}" text-anchor="middle" font-family="Ionicons" fill="${fill}">${String.fromCodePoint(glyphs[name] ?? glyphs.help ?? 63)}</text>`;
export const times = (count: number, draw: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

/**
 * y is the foot of the trunk. The crown reaches 1.09 times the size above it.
 */
export const tree = (x: number, y: number, size: number) =>
  rect(x - size * 0.07, y - size * 0.5, size * 0.14, size * 0.5, '#7a5a3e') +
  circle(x, y - size * 0.75, size * 0.34, '#4c8a54') +
  circle(x - size * 0.22, y - size * 0.56, size * 0.24, '#5c9a5f') +
  circle(x + size * 0.22, y - size * 0.58, size * 0.25, '#3f7a4a');
/**
 * y is where the feet stand; the figure is 46 high.
 */
export const person = (x: number, y: number, shirt: string) =>
  circle(x, y - 40, 6, '#8a5a3c') +
  rect(x - 7, y - 33, 14, 19, shirt, 'rx="5"') +
  rect(x - 5, y - 15, 4, 15, '#3b3f52') +
  rect(x + 1, y - 15, 4, 15, '#3b3f52');

/**
 * Fills from y down to the lower edge. y must stay below 344, since the remainder divides by H - y
 * - 16.
 */
export const water = (y: number, color: string) =>
  rect(0, y, W, H - y, color) +
  times(16, (i) => rect((i * 97) % 460, y + 12 + ((i * 23) % (H - y - 16)), 34, 3, '#fff', 'opacity=".35" rx="1.5"'));
export const boat = (x: number, y: number, color: string) =>
  shape(`M${x - 46} ${y}q46 30 92 0l-10 20h-72z`, '#6b4a34') +
  shape(`M${x - 22} ${y - 2}q22-34 44 0z`, color) +
  person(x + 28, y + 6, '#f2ede2');

/**
 * y is the base and the peak lies 1.5 r above it. r must be positive, because the minus sign alone
 * parts the first two numbers: r = 10 gives q-2.5-11.
 */
export const dome = (x: number, y: number, r: number, fill: string) =>
  shape(`M${x - r} ${y}q${-r * 0.25}${-r * 1.1} ${r}${-r * 1.5}q${r * 1.25} ${r * 0.4} ${r} ${r * 1.5}z`, fill) +
  rect(x - 1.5, y - r * 1.5 - 12, 3, 14, '#c99b3f');
/**
 * y is the foot. The curve rises to half its control point, so the arch is 0.95 h high.
 */
export const arch = (x: number, y: number, w: number, h: number, fill: string) =>
  shape(`M${x} ${y}v${-h * 0.6}q${w / 2}${-h * 0.7} ${w} 0v${h * 0.6}z`, fill);
