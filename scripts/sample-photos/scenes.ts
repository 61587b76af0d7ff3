// Whole pictures that suit any area.
import { circle, H, icon, person, rect, shape, times, tree, W } from './shapes';

/**
 * sky holds the top and the bottom colour of the gradient. far is for what lies in the distance,
 * such as the skyline.
 */
export type Light = { sky: [string, string]; sun: string; ground: string; road: string; far: string };
/** Day, evening, night. */
export const LIGHTS: Light[] = [
  { sky: ['#7fc4ea', '#e8f5fb'], sun: '#fff6d6', ground: '#cdbf9f', road: '#8d8a86', far: '#b9cfd8' },
  { sky: ['#f3a35c', '#fde3b8'], sun: '#fff0c9', ground: '#c9a27c', road: '#7e736f', far: '#d79b73' },
  { sky: ['#27345f', '#7a6a94'], sun: '#f7f1d8', ground: '#6b6478', road: '#4a4859', far: '#4a4c74' },
];

/**
 * Layers the picture from back to front: sky, sun, clouds, then skyline, ground and road if land
 * is true, and content on top of them all. Scenes with water or a floor of their own pass false.
 * The result is a run of SVG elements without the enclosing svg tag.
 */
export function outdoors({ sky, sun, ground, road, far }: Light, content: string, land = true) {
  // The remainder gives heights that look random but are the same on each run: the first three
  // tops lie at y 190, 153 and 168. The row starts at x -8 and runs past the right edge, so
  // neither side shows a gap.
  const skyline = times(12, (i) => rect(i * 42 - 8, 190 - ((i * 37) % 52), 40, 120, far, 'opacity=".55"'));
  // Each cloud is three overlapping ellipses with the middle one 9 higher; the second cloud hangs
  // 26 lower than the first.
  const clouds = [70, 300].map((x, i) =>
    [0, 22, 46]
      .map(
        (dx, j) =>
          `<ellipse cx="${x + dx}" cy="${58 + i * 26 - (j % 2) * 9}" rx="26" ry="12" fill="#fff" opacity=".5"/>`,
      )
      .join(''),
  );
  // Each picture defines its gradient under the same id, sky, so two pictures placed in one
  // document would clash over it. The road lies on the lower part of the ground and has to follow
  // it.
  return `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/></linearGradient></defs>
    ${rect(0, 0, W, H, 'url(#sky)')}${circle(390, 70, 24, sun)}${clouds.join('')}${land ? skyline + rect(0, 268, W, 92, ground) + rect(0, 308, W, 52, road) + times(7, (i) => rect(i * 76 + 12, 331, 40, 4, '#fff', 'opacity=".6"')) : ''}${content}`;
}

/** A shop at the roadside: its colours, what its sign shows and what lies in its window. */
export const shop = (wall: string, cloth: string, sign: string, goods: string[]) => (light: Light) =>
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
export const house =
  (wall: string, trim: string, emblem: string, floors = 4) =>
  (light: Light) => {
    // Each floor takes 48, counted up from 276: three floors give a top of 132, four give 84.
    // Windows fill all floors but the lowest, which holds the doors, so three floors have window
    // rows at y 146 and 194. The emblem is drawn later and covers the windows behind it.
    const top = 276 - floors * 48;
    // Windows glow only for the very object LIGHTS[2]. Where row + i divides by 4, a window takes
    // the trim colour instead, as if dark: numbers 0 and 4 in the top row.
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
export const table = (cloth: string, plate: string, things: string[]) => () =>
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
