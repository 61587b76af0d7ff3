/*
 * Draws the rental photos in three groups and merges them into one map of name to SVG when the
 * module loads. Category scenes are named with a number, such as residential-1, while vehicles and
 * single things go by their bare icon name. The groups share the paints and the two lights, both
 * picked by index, so moving an entry in a list changes how it looks.
 */
import { tents } from '../landmarks';
import { house, LIGHTS, type Light, outdoors, shop, table } from '../scenes';
import { circle, H, icon, rect, shape, W } from '../shapes';

const PAINTS = [
  ['#dfeaf2', '#2f5f9e'],
  ['#f6e7cf', '#b5622f'],
  ['#e3efdf', '#3f7a4a'],
  ['#f3e1e6', '#8f2f57'],
  ['#e8e4f2', '#57408f'],
] as const;
/**
 * Starts over after the fifth pair, so paint(5) is paint(0). The fallback never applies to an
 * index from 0 up; it rules out undefined for the type checker.
 */
const paint = (i: number) => PAINTS[i % PAINTS.length] ?? PAINTS[0];

/** One thing on a floor, before a plain wall. */
const alone = (thing: string, [wall, colour]: readonly [string, string]) =>
  rect(0, 0, W, H, wall) +
  circle(240, 165, 128, '#fff', 'opacity=".55"') +
  rect(0, 272, W, 88, '#c9ab86') +
  shape('M140 288q100-26 200 0q-100 26-200 0z', '#000', 'opacity=".16"') +
  icon(thing, 240, 185, 200, colour);

/**
 * Wall and floor come first, then the window, with the curtain over its left edge, and the
 * furniture last, so that nothing hides it.
 */
const room = (furniture: string, [wall, colour]: readonly [string, string]) =>
  rect(0, 0, W, H, wall) +
  rect(0, 272, W, 88, '#c9ab86') +
  rect(320, 60, 110, 120, '#bfe1f3', 'stroke="#fff" stroke-width="8"') +
  rect(304, 52, 26, 150, colour, 'opacity=".6"') +
  icon(furniture, 170, 220, 190, colour) +
  icon('leaf', 410, 255, 60, '#4c8a54');

/**
 * The icon's baseline falls at 255 + 190 * 0.36 = 323.4, inside the road that outdoors draws from
 * 308 down, so the vehicle stands on the road.
 */
const parked = (vehicle: string) => (light: Light) => outdoors(light, icon(vehicle, 240, 255, 190, '#a5312f'));
/**
 * Makes two tables from one set of things; reversing moves the last thing to the large plate. The
 * copy matters: table reads its list only when drawn, so reversing in place would turn round the
 * first picture too. For i = 4 the cloths are paint 4 and, wrapping, paint 0.
 */
const laidOut = (i: number, ...things: string[]) => [
  table(paint(i)[1], '#fbf6ec', things),
  table(paint(i + 1)[1], '#fbf6ec', [...things].reverse()),
];

/** The first two follow each listing's cover; those after them are the covers of homes and shops. */
const SCENES: Record<string, ((light: Light) => string)[]> = {
  residential: [
    () => room('bed', paint(0)),
    () => room('tv', paint(1)),
    house('#f3dfa9', '#b5622f', 'home', 3),
    house('#f3e1e6', '#8f2f57', 'key', 2),
    house('#d9e2ef', '#2f5f9e', 'bed', 4),
  ],
  commercial: [
    () => room('desktop', paint(2)),
    () => room('file-tray-stacked', paint(4)),
    shop('#f1e3c8', '#3f7a4a', 'storefront', ['key', 'cube', 'pricetag']),
    house('#e3e6ea', '#3a5a70', 'briefcase', 4),
    shop('#e4dcd2', '#b5622f', 'cube', ['cube', 'car', 'key']),
  ],
  vehicles: [
    table('#39546f', '#f4f2ea', ['key', 'speedometer', 'map']),
    table('#3f7a4a', '#f4f2ea', ['document-text', 'shield-checkmark', 'key']),
  ],
  electronics: laidOut(0, 'battery-full', 'headset', 'briefcase'),
  event_gear: [tents, table('#8f2f57', '#fbf1e4', ['sparkles', 'flower', 'mic'])],
  construction: laidOut(1, 'hammer', 'construct', 'build'),
  furniture: [() => room('home', paint(3)), () => room('cube', paint(2))],
  fashion: laidOut(3, 'shirt', 'diamond', 'rose'),
  medical: laidOut(2, 'medkit', 'pulse', 'heart'),
  manpower: laidOut(1, 'construct', 'time', 'people'),
  books_study: laidOut(4, 'book', 'pencil', 'library'),
  sports: laidOut(2, 'football', 'trophy', 'compass'),
  baby_kids: laidOut(3, 'happy', 'balloon', 'extension-puzzle'),
  other: laidOut(1, 'cube', 'flame', 'restaurant'),
};

/** The covers, by the icon of the listing's item type. */
const VEHICLES = ['bicycle', 'car', 'car-sport', 'bus'];
const THINGS = `accessibility airplane aperture barbell baseball bed bonfire book bulb business camera cog color-palette
  construct cube cut diamond fitness flame flash game-controller hammer happy home laptop man musical-note musical-notes
  person restaurant snow sparkles umbrella videocam volume-high water woman`.split(/\s+/);

/**
 * Alternates day and evening and never reaches night, the third light.
 */
const light = (i: number) => LIGHTS[i % 2] as Light;

export const bucket = 'rental-photos';

/**
 * Later entries would replace earlier ones of the same name. The numbered suffix keeps categories
 * apart from icons, and VEHICLES and THINGS must not share a name.
 */
export const pictures = Object.fromEntries([
  ...Object.entries(SCENES).flatMap(([category, scenes]) =>
    scenes.map((scene, i) => [`${category}-${i + 1}`, scene(light(i))]),
  ),
  ...VEHICLES.map((vehicle, i) => [vehicle, parked(vehicle)(light(i))]),
  ...THINGS.map((thing, i) => [thing, alone(thing, paint(i))]),
]);
