// Draws the photos of the seed's places: npx tsx scripts/sample-photos.ts
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { launchBrowser } from './browser';

const OUT = 'backend/supabase/seed/files/discover-photos/samples';
const ICONS = join(
  createRequire(import.meta.url).resolve('@expo/vector-icons/package.json'),
  '../build/vendor/react-native-vector-icons',
);
const glyphs: Record<string, number> = JSON.parse(readFileSync(`${ICONS}/glyphmaps/Ionicons.json`, 'utf8'));
const [W, H] = [480, 360];

type Light = { sky: [string, string]; sun: string; ground: string; road: string; far: string };
const LIGHTS: Light[] = [
  { sky: ['#7fc4ea', '#e8f5fb'], sun: '#fff6d6', ground: '#cdbf9f', road: '#8d8a86', far: '#b9cfd8' },
  { sky: ['#f3a35c', '#fde3b8'], sun: '#fff0c9', ground: '#c9a27c', road: '#7e736f', far: '#d79b73' },
  { sky: ['#27345f', '#7a6a94'], sun: '#f7f1d8', ground: '#6b6478', road: '#4a4859', far: '#4a4c74' },
];

const rect = (x: number, y: number, w: number, h: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" ${more}/>`;
const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;
const shape = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
const icon = (name: string, x: number, y: number, size: number, fill: string) =>
  `<text x="${x}" y="${y + size * 0.36}" font-size="${size}" text-anchor="middle" font-family="Ionicons" fill="${fill}">${String.fromCodePoint(glyphs[name] ?? glyphs.help ?? 63)}</text>`;
const times = (count: number, draw: (i: number) => string) => Array.from({ length: count }, (_, i) => draw(i)).join('');

function outdoors({ sky, sun, ground, road, far }: Light, content: string, land = true) {
  const skyline = times(12, (i) => rect(i * 42 - 8, 190 - ((i * 37) % 52), 40, 120, far, 'opacity=".55"'));
  const clouds = [70, 300].map((x, i) =>
    [0, 22, 46]
      .map(
        (dx, j) =>
          `<ellipse cx="${x + dx}" cy="${58 + i * 26 - (j % 2) * 9}" rx="26" ry="12" fill="#fff" opacity=".5"/>`,
      )
      .join(''),
  );
  return `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/></linearGradient></defs>
    ${rect(0, 0, W, H, 'url(#sky)')}${circle(390, 70, 24, sun)}${clouds.join('')}${land ? skyline + rect(0, 268, W, 92, ground) + rect(0, 308, W, 52, road) + times(7, (i) => rect(i * 76 + 12, 331, 40, 4, '#fff', 'opacity=".6"')) : ''}${content}`;
}

const tree = (x: number, y: number, size: number) =>
  rect(x - size * 0.07, y - size * 0.5, size * 0.14, size * 0.5, '#7a5a3e') +
  circle(x, y - size * 0.75, size * 0.34, '#4c8a54') +
  circle(x - size * 0.22, y - size * 0.56, size * 0.24, '#5c9a5f') +
  circle(x + size * 0.22, y - size * 0.58, size * 0.25, '#3f7a4a');
const person = (x: number, y: number, shirt: string) =>
  circle(x, y - 40, 6, '#8a5a3c') +
  rect(x - 7, y - 33, 14, 19, shirt, 'rx="5"') +
  rect(x - 5, y - 15, 4, 15, '#3b3f52') +
  rect(x + 1, y - 15, 4, 15, '#3b3f52');

/** A shop at the roadside: its colours, what its sign shows and what lies in its window. */
const shop = (wall: string, cloth: string, sign: string, goods: string[]) => (light: Light) =>
  outdoors(
    light,
    rect(70, 96, 340, 196, wall) +
      rect(62, 86, 356, 14, '#5d4a40') +
      rect(98, 108, 284, 42, '#fffaf0', 'rx="5"') +
      icon(sign, 126, 129, 30, cloth) +
      rect(152, 117, 150, 9, cloth, 'rx="4"') +
      rect(152, 132, 96, 7, '#b9aea4', 'rx="3"') +
      times(12, (i) => shape(`M${78 + i * 27} 158h27v22q-13.500 14-27 0z`, i % 2 ? '#fffaf0' : cloth)) +
      rect(92, 200, 176, 72, '#fdf3d4') +
      times(4, (i) => icon(goods[i % goods.length] ?? sign, 116 + i * 43, 236, 32, i % 2 ? cloth : '#8a6f5a')) +
      rect(92, 260, 176, 8, '#8a6f5a') +
      rect(296, 196, 72, 96, '#6d5546') +
      rect(303, 204, 58, 60, '#cfe6ee') +
      circle(354, 276, 3, '#f2d57c') +
      tree(36, 296, 96) +
      person(430, 304, cloth) +
      person(284, 306, '#e9e2d8'),
  );

/** A house of several floors with its emblem over the door. */
const house =
  (wall: string, trim: string, emblem: string, floors = 4) =>
  (light: Light) => {
    const top = 276 - floors * 48;
    const lit = light === LIGHTS[2] ? '#ffe7a3' : '#d5ebf3';
    return outdoors(
      light,
      rect(86, top, 308, 292 - top, wall) +
        rect(78, top - 8, 324, 10, trim) +
        times(floors - 1, (row) =>
          times(6, (i) =>
            rect(
              102 + i * 48,
              top + 14 + row * 48,
              30,
              27,
              (row + i) % 4 ? lit : trim,
              `stroke="${trim}" stroke-width="2"`,
            ),
          ),
        ) +
        rect(86, 236, 308, 6, trim) +
        rect(196, 238, 88, 54, '#54616b') +
        rect(202, 244, 36, 48, '#bcd9e4') +
        rect(242, 244, 36, 48, '#bcd9e4') +
        circle(240, top + 34, 27, '#fff', `stroke="${trim}" stroke-width="4"`) +
        icon(emblem, 240, top + 34, 30, trim) +
        tree(48, 296, 110) +
        tree(432, 298, 90) +
        person(320, 304, trim) +
        person(166, 306, '#f4efe6'),
    );
  };

/** Things seen from above, on a table. */
const table = (cloth: string, plate: string, things: string[]) => () =>
  rect(0, 0, W, H, cloth) +
  times(9, (i) => rect(i * 56 - 12, 0, 22, H, '#fff', 'opacity=".07"')) +
  [
    [150, 190, 112],
    [356, 116, 76],
    [352, 282, 66],
  ]
    .map(([x = 0, y = 0, r = 0], i) =>
      [
        circle(x + 6, y + 9, r, '#000', 'opacity=".18"'),
        circle(x, y, r, plate),
        circle(x, y, r * 0.8, '#fff', 'opacity=".55"'),
        icon(things[i] ?? 'ellipse', x, y, r * 0.98, i ? '#7a5a3e' : cloth),
      ].join(''),
    )
    .join('');

const water = (y: number, color: string) =>
  rect(0, y, W, H - y, color) +
  times(16, (i) => rect((i * 97) % 460, y + 12 + ((i * 23) % (H - y - 16)), 34, 3, '#fff', 'opacity=".35" rx="1.5"'));
const boat = (x: number, y: number, color: string) =>
  shape(`M${x - 46} ${y}q46 30 92 0l-10 20h-72z`, '#6b4a34') +
  shape(`M${x - 22} ${y - 2}q22-34 44 0z`, color) +
  person(x + 28, y + 6, '#f2ede2');

const dome = (x: number, y: number, r: number, fill: string) =>
  shape(`M${x - r} ${y}q${-r * 0.25}${-r * 1.1} ${r}${-r * 1.5}q${r * 1.25} ${r * 0.4} ${r} ${r * 1.5}z`, fill) +
  rect(x - 1.5, y - r * 1.5 - 12, 3, 14, '#c99b3f');
const arch = (x: number, y: number, w: number, h: number, fill: string) =>
  shape(`M${x} ${y}v${-h * 0.6}q${w / 2}${-h * 0.7} ${w} 0v${h * 0.6}z`, fill);

const monument = (stone: string, shade: string) => (light: Light) =>
  outdoors(
    light,
    rect(0, 268, W, 92, '#8fae6c') +
      shape('M205 360l22-68h26l22 68z', '#d9c6a1') +
      rect(96, 190, 288, 102, stone) +
      rect(88, 182, 304, 10, shade) +
      arch(208, 292, 64, 84, '#4f3b33') +
      times(4, (i) => arch(112 + i * 24 + (i > 1 ? 114 : 0), 282, 18, 52, shade)) +
      dome(240, 182, 46, stone) +
      dome(124, 182, 20, shade) +
      dome(356, 182, 20, shade) +
      rect(66, 130, 20, 162, stone) +
      rect(394, 130, 20, 162, stone) +
      dome(76, 130, 12, shade) +
      dome(404, 130, 12, shade) +
      tree(30, 312, 90) +
      tree(452, 314, 96) +
      person(200, 330, '#c0504a') +
      person(284, 338, '#4c6fa5'),
  );
const clockTower = (light: Light) =>
  outdoors(
    light,
    rect(206, 92, 68, 204, '#c98b5e') +
      shape('M198 92l42-54 42 54z', '#8f4f3c') +
      circle(240, 126, 23, '#fffaf0', 'stroke="#6b4a34" stroke-width="4"') +
      shape('M240 110v16l11 7', 'none', 'stroke="#333" stroke-width="3"') +
      arch(222, 296, 36, 66, '#5a4036') +
      times(2, (i) => arch(224, 222 - i * 4, 32, 34, '#a96d48')) +
      rect(196, 286, 88, 12, '#8f6a50') +
      times(4, (i) =>
        shape(`M${20 + i * 42 + (i > 1 ? 240 : 0)} 296v-46l20-16 20 16v46z`, i % 2 ? '#e2b07c' : '#b9655a'),
      ) +
      person(150, 308, '#4c6fa5') +
      person(330, 306, '#d7a13a'),
  );
const bridge = (light: Light) =>
  outdoors(
    light,
    water(232, light === LIGHTS[2] ? '#3c4a78' : '#6da6bd') +
      rect(0, 214, W, 12, '#e9e6df') +
      [150, 340]
        .map(
          (x) =>
            shape(`M${x - 7} 300l4-240h6l4 240z`, '#f4f1ea') +
            times(7, (i) =>
              shape(
                `M${x} ${70 + i * 8}L${x - 24 - i * 18} 214M${x} ${70 + i * 8}L${x + 24 + i * 18} 214`,
                'none',
                'stroke="#f4f1ea" stroke-width="1.600"',
              ),
            ),
        )
        .join('') +
      boat(90, 302, '#d06b4a'),
    false,
  );
const river = (light: Light) =>
  outdoors(
    light,
    shape('M0 214q120-20 250-6t230-10v60h-480z', light.far) +
      water(218, light === LIGHTS[1] ? '#c98a5e' : '#74b0c4') +
      boat(132, 282, '#e0a33e') +
      boat(330, 250, '#c0504a') +
      times(9, (i) =>
        shape(
          `M${250 + i * 16} ${110 + ((i * 29) % 46)}q5-7 10 0q5-7 10 0`,
          'none',
          'stroke="#fff" stroke-width="2.500"',
        ),
      ),
    false,
  );
const garden = (light: Light) =>
  outdoors(
    light,
    rect(0, 226, W, 134, '#86b265') +
      shape('M190 360q20-80 50-134h12q20 60 60 134z', '#e3d2ab') +
      [40, 116, 356, 436].map((x, i) => tree(x, 256 + (i % 2) * 30, 130)).join('') +
      times(14, (i) => circle((i * 71) % W, 300 + ((i * 37) % 54), 5, ['#e5606c', '#f3c54b', '#fff'][i % 3] ?? '')) +
      rect(300, 286, 66, 6, '#7a5a3e') +
      rect(306, 292, 5, 16, '#5d4a40') +
      rect(354, 292, 5, 16, '#5d4a40') +
      person(236, 320, '#4c6fa5'),
    false,
  );

const temple = (light: Light) =>
  outdoors(
    light,
    rect(120, 226, 240, 66, '#f0d9b5') +
      shape('M190 226q10-120 50-168q40 48 50 168z', '#e08a4a') +
      times(6, (i) => rect(198 + i * 4, 206 - i * 22, 84 - i * 8, 5, '#c46a34')) +
      shape('M128 226q8-60 30-84q22 24 30 84zM292 226q8-60 30-84q22 24 30 84z', '#eaa264') +
      shape('M240 58v-30l26 9-26 9', '#d8432f', 'stroke="#7a5a3e" stroke-width="2"') +
      arch(218, 292, 44, 58, '#6d3f2c') +
      times(6, (i) => rect(134 + i * 16 + (i > 2 ? 116 : 0), 238, 8, 54, '#d9b98a')) +
      rect(104, 286, 272, 10, '#c9a27c') +
      person(160, 310, '#d8432f') +
      person(312, 312, '#f3c54b') +
      tree(50, 300, 110),
  );
const mosque = (light: Light) =>
  outdoors(
    light,
    rect(116, 200, 248, 92, '#f3efe4') +
      dome(240, 200, 52, '#5c9a7a') +
      dome(150, 200, 22, '#7bb394') +
      dome(330, 200, 22, '#7bb394') +
      times(3, (i) => arch(136 + i * 78, 292, 52, 70, '#5a7468')) +
      [92, 372]
        .map(
          (x) => rect(x, 96, 16, 196, '#f3efe4') + rect(x - 4, 140, 24, 6, '#5c9a7a') + dome(x + 8, 96, 11, '#5c9a7a'),
        )
        .join('') +
      person(222, 312, '#fff') +
      person(300, 308, '#4c6fa5'),
  );
const church = (light: Light) =>
  outdoors(
    light,
    rect(150, 178, 180, 114, '#e6d3b1') +
      shape('M142 178l98-66 98 66z', '#8f5a44') +
      rect(214, 84, 52, 208, '#d8c199') +
      shape('M208 84l32-58 32 58z', '#8f5a44') +
      rect(238, 8, 4, 24, '#6b4a34') +
      rect(231, 14, 18, 4, '#6b4a34') +
      circle(240, 124, 14, '#7fa8c9') +
      arch(222, 292, 36, 62, '#5d3d2e') +
      times(4, (i) => arch(160 + i * 26 + (i > 1 ? 78 : 0), 262, 16, 48, '#7fa8c9')) +
      tree(82, 300, 120) +
      tree(404, 300, 110),
  );

const bus = (x: number, y: number, color: string) =>
  rect(x, y, 176, 76, color, 'rx="10"') +
  times(4, (i) => rect(x + 12 + i * 38, y + 12, 30, 25, '#d5ebf3', 'rx="3"')) +
  rect(x, y + 46, 176, 8, '#fff', 'opacity=".8"') +
  [38, 138].map((dx) => circle(x + dx, y + 78, 15, '#333') + circle(x + dx, y + 78, 6, '#bbb')).join('');
const busStand = (light: Light) =>
  outdoors(
    light,
    rect(40, 150, 400, 14, '#4c6fa5') +
      [60, 236, 412].map((x) => rect(x, 164, 8, 128, '#7d8b99')).join('') +
      rect(150, 116, 180, 30, '#fffaf0', 'rx="4"') +
      icon('bus', 174, 131, 22, '#4c6fa5') +
      rect(194, 126, 110, 9, '#4c6fa5', 'rx="4"') +
      bus(70, 220, '#d8593f') +
      bus(284, 236, '#3f8a68') +
      person(262, 308, '#f3c54b'),
  );
const station = (light: Light) =>
  outdoors(
    light,
    rect(0, 268, W, 24, '#d8cbb2') +
      rect(0, 292, W, 68, '#6f6a66') +
      times(16, (i) => rect(i * 32, 318, 16, 34, '#57463a')) +
      rect(0, 322, W, 4, '#c9c9c9') +
      rect(0, 342, W, 4, '#c9c9c9') +
      rect(-10, 210, 330, 84, '#2f5f9e', 'rx="12"') +
      times(7, (i) => rect(10 + i * 42, 226, 30, 26, '#d5ebf3', 'rx="3"')) +
      rect(-10, 262, 330, 7, '#f3c54b') +
      rect(330, 140, 130, 12, '#a5503c') +
      rect(350, 152, 7, 116, '#7d8b99') +
      rect(436, 152, 7, 116, '#7d8b99') +
      rect(352, 164, 88, 28, '#f3c54b') +
      icon('train', 372, 178, 20, '#333') +
      rect(388, 174, 42, 8, '#333', 'rx="3"') +
      person(380, 284, '#c0504a') +
      person(412, 284, '#3f8a68'),
  );

const food = ['pizza', 'fish', 'restaurant'];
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
  heritage: [monument('#d8a06c', '#a86a45'), monument('#d9c9ac', '#a8957a'), monument('#c97f62', '#8f4f3c')],
  tourist_spot: [river, garden, garden],
  iconic_place: [clockTower, bridge, bridge],
  religious: [temple, mosque, church],
  hotel_lodge: [
    house('#eadbc6', '#8a4f2f', 'bed', 4),
    house('#d7e3ea', '#2f5f7f', 'star', 4),
    table('#8a6f9e', '#f6f1f8', ['bed', 'key', 'cafe']),
  ],
  gym_fitness: [
    shop('#d9dde3', '#c0392b', 'barbell', ['barbell', 'bicycle', 'stopwatch']),
    table('#3a4250', '#e9edf2', ['barbell', 'stopwatch', 'water']),
    garden,
  ],
  salon_spa: [
    shop('#f3dfe6', '#a5467a', 'cut', ['cut', 'flower', 'sparkles']),
    table('#b0728f', '#fdf4f7', ['cut', 'flower', 'sparkles']),
    shop('#dfe3ef', '#3f4f8a', 'cut', ['cut', 'man']),
  ],
  transport: [busStand, station, station],
  entertainment: [
    house('#e5cfe6', '#8a2f6f', 'film', 3),
    house('#d4d9ea', '#3a3f8a', 'game-controller', 3),
    table('#4a2f5f', '#f2eaf6', ['film', 'ticket', 'musical-notes']),
  ],
  service_repair: [
    shop('#dcdcd4', '#b5622f', 'construct', ['hammer', 'build', 'construct']),
    table('#5a6470', '#e9ecef', ['construct', 'hammer', 'settings']),
    shop('#d5e0e6', '#2f5f7f', 'phone-portrait', ['phone-portrait', 'laptop', 'headset']),
  ],
};

const browser = await launchBrowser();
const page = await browser.newPage({ viewport: { width: W, height: H } });
const font = readFileSync(`${ICONS}/Fonts/Ionicons.ttf`).toString('base64');
await page.setContent(
  `<style>@font-face{font-family:Ionicons;src:url(data:font/ttf;base64,${font})}</style><p style="font-family:Ionicons">.</p>`,
);
await page.evaluate(() => document.fonts.ready);
mkdirSync(OUT, { recursive: true });
for (const [category, scenes] of Object.entries(SCENES))
  for (const [i, scene] of scenes.entries()) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${W}" height="${H}">${scene(LIGHTS[i] as Light)}</svg>`;
    await page.evaluate((drawing) => {
      document.body.style.margin = '0';
      document.body.innerHTML = drawing;
    }, svg);
    writeFileSync(`${OUT}/${category}-${i + 1}.jpg`, await page.screenshot({ type: 'jpeg', quality: 62 }));
  }
await browser.close();
