/*
 * Pairs each category of places with the drawings for its sample photos. shop, house, table,
 * monument and mansion are called here with their colours and, for the first three, their icons,
 * and give back a function that still waits for a light. Landmarks such as fort or river are
 * passed as they are, being such functions already. `pictures` calls each with a light and gets
 * the drawing as SVG text, which sample-photos.ts wraps in an svg element, shows in a browser and
 * saves as a JPEG.
 */
import {
  bazaar,
  bridge,
  busStand,
  church,
  clockTower,
  fort,
  garden,
  gurudwara,
  ironBridge,
  mansion,
  marbleTemple,
  monument,
  mosque,
  pillar,
  planetarium,
  pool,
  rickshawStand,
  river,
  station,
  temple,
  tents,
} from '../landmarks';
import { house, LIGHTS, type Light, shop, table } from '../scenes';

/**
 * Icon names, as in the lists below. sample-photos.ts loads the Ionicons font into the page before
 * it draws, so a new name has to be one that the scenes can find there.
 */
const food = ['pizza', 'fish', 'restaurant'];
/**
 * The place in a list decides both the number in the file name and the light. A scene put in the
 * middle therefore renumbers those after it, and the seed's `photo` would then show other
 * pictures, so new ones belong at the end. A scene may stand twice: garden is second and third
 * under tourist_spot and becomes tourist_spot-2 and tourist_spot-3, each with the light of its own
 * place. The keys go into the names too, so they have to stay equal to the seed's categories.
 */
const SCENES: Record<string, ((light: Light) => string)[]> = {
  restaurant: [
    shop('#e9c9a1', '#b5412f', 'restaurant', food),
    table('#b5412f', '#f6ecd9', ['restaurant', 'leaf', 'wine']),
    shop('#d7dcc4', '#4f7a4a', 'restaurant', ['leaf', 'restaurant', 'flame']),
  ],
  cafe: [
    shop('#e4d5c3', '#6b4a34', 'cafe', ['cafe', 'beer', 'book']),
    table('#7a5a46', '#f3e6d2', ['cafe', 'book', 'musical-notes']),
    shop('#cfdcd9', '#2f6f73', 'cafe', ['cafe', 'ice-cream']),
  ],
  fast_food: [
    shop('#f6d99a', '#d8432f', 'fast-food', ['fast-food', 'pizza']),
    table('#d88a1f', '#fff1d3', ['fast-food', 'pizza', 'flame']),
    shop('#f2b9a0', '#7a2f5a', 'fast-food', ['flame', 'fast-food']),
  ],
  bakery_sweets: [
    shop('#f6d5dc', '#b5467a', 'ice-cream', ['ice-cream', 'heart', 'gift']),
    table('#c9718e', '#fff3ea', ['ice-cream', 'gift', 'heart']),
    shop('#f7e3b0', '#b8742a', 'gift', ['gift', 'star']),
  ],
  grocery: [
    shop('#dfe8c9', '#3f8a4a', 'basket', ['nutrition', 'leaf', 'egg']),
    table('#5f8f4c', '#f1f4df', ['nutrition', 'leaf', 'egg']),
    shop('#f1dcc0', '#a5622a', 'cart', ['nutrition', 'basket']),
  ],
  shopping: [
    house('#e6e0ef', '#6a4c93', 'bag-handle', 4),
    shop('#e8d6ea', '#8a3f8f', 'shirt', ['shirt', 'watch', 'bag']),
    house('#d9e6ea', '#2f6f8a', 'storefront', 4),
  ],
  hospital: [
    house('#f4f6f7', '#c0392b', 'medkit', 4),
    house('#dcebf0', '#2f7f9e', 'medkit', 3),
    house('#eef0e2', '#3f8a68', 'pulse', 4),
  ],
  clinic: [
    shop('#e2f0ee', '#2f8a83', 'medkit', ['medkit', 'pulse', 'eye']),
    table('#5fa7a0', '#f4fbfa', ['pulse', 'medkit', 'heart']),
    shop('#eee6f3', '#6a5aa5', 'pulse', ['heart', 'medkit']),
  ],
  pharmacy: [
    shop('#e1f0dc', '#2f8a4f', 'medical', ['flask', 'medkit', 'bandage']),
    table('#4f9a6a', '#f2faf3', ['medical', 'flask', 'bandage']),
    shop('#f3ead2', '#b5412f', 'medical', ['flask', 'bandage']),
  ],
  school: [
    house('#f3dfa9', '#b5622f', 'school', 3),
    house('#f0cbb8', '#a5412f', 'school', 3),
    table('#3f6f5a', '#f3efe0', ['school', 'pencil', 'book']),
  ],
  college: [
    house('#d8a583', '#7a3f2f', 'library', 4),
    monument('#d9b08a', '#a5714f'),
    house('#e7dfd0', '#5a5f8a', 'school', 4),
  ],
  coaching: [
    house('#d9e2ef', '#2f5f9e', 'book', 4),
    table('#39546f', '#f4f2ea', ['book', 'calculator', 'pencil']),
    house('#f1e1c2', '#a5622a', 'bulb', 3),
  ],
  govt_office: [
    house('#ecdcb8', '#8a6a2f', 'business', 3),
    house('#e3d3c0', '#6f4f3a', 'document-text', 3),
    house('#dfe3d5', '#5a6f4a', 'business', 4),
  ],
  police_fire: [
    house('#f1e3d0', '#2f4f8a', 'shield', 3),
    house('#f0c9bd', '#c0392b', 'flame', 3),
    house('#dfe6ee', '#3a4f6f', 'shield-checkmark', 3),
  ],
  bank: [
    house('#e2eaf1', '#2f5f9e', 'cash', 3),
    shop('#dde7ec', '#1f4f7f', 'card', ['card', 'cash', 'wallet']),
    house('#efe6d5', '#a5622a', 'wallet', 3),
  ],
  heritage: [
    monument('#d8a06c', '#a86a45'),
    monument('#d9c9ac', '#a8957a'),
    monument('#c97f62', '#8f4f3c'),
    fort,
    pillar,
    mansion('#f6efdc', '#b8935f'),
  ],
  tourist_spot: [river, garden, garden, mansion('#e9c9a1', '#8f5a44'), river, planetarium],
  iconic_place: [clockTower, bridge, ironBridge, bazaar, mansion('#e3d3c0', '#8f4f3c')],
  religious: [temple, mosque, church, gurudwara, marbleTemple],
  hotel_lodge: [
    house('#eadbc6', '#8a4f2f', 'bed', 4),
    house('#d7e3ea', '#2f5f7f', 'star', 4),
    table('#8a6f9e', '#f6f1f8', ['bed', 'key', 'cafe']),
    tents,
  ],
  gym_fitness: [
    shop('#d9dde3', '#c0392b', 'barbell', ['barbell', 'bicycle', 'stopwatch']),
    table('#3a4250', '#e9edf2', ['barbell', 'stopwatch', 'water']),
    garden,
    pool,
  ],
  salon_spa: [
    shop('#f3dfe6', '#a5467a', 'cut', ['cut', 'flower', 'sparkles']),
    table('#b0728f', '#fdf4f7', ['cut', 'flower', 'sparkles']),
    shop('#dfe3ef', '#3f4f8a', 'cut', ['cut', 'man']),
  ],
  transport: [busStand, station, station, rickshawStand],
  entertainment: [
    house('#e5cfe6', '#8a2f6f', 'film', 3),
    house('#d4d9ea', '#3a3f8a', 'game-controller', 3),
    table('#4a2f5f', '#f2eaf6', ['film', 'ticket', 'musical-notes']),
    pool,
    mansion('#e5cfe6', '#8a2f6f'),
  ],
  service_repair: [
    shop('#dcdcd4', '#b5622f', 'construct', ['hammer', 'build', 'construct']),
    table('#5a6470', '#e9ecef', ['construct', 'hammer', 'settings']),
    shop('#d5e0e6', '#2f5f7f', 'phone-portrait', ['phone-portrait', 'laptop', 'headset']),
  ],
};

/**
 * Names the folder for the files: the first restaurant scene ends up in
 * backend/supabase/seed/files/discover-photos/samples/restaurant-1.jpg. The seed has to use the
 * same bucket, or its photos are not found.
 */
export const bucket = 'discover-photos';

/** Named after the category and counted from 1, as the seed's column `photo` does. */
export const pictures = Object.fromEntries(
  Object.entries(SCENES).flatMap(([category, scenes]) =>
    scenes.map((scene, i) => [`${category}-${i + 1}`, scene(LIGHTS[i % LIGHTS.length] as Light)]),
  ),
);
