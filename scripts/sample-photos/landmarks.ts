// The city's sights, houses of worship and stations.
import { LIGHTS, type Light, outdoors } from './scenes';
import { arch, boat, circle, dome, icon, person, rect, shape, times, tree, W, water } from './shapes';

/**
 * Takes its colours first and the light later, so one drawing serves several buildings. The green
 * from 268 down covers the ground and road of outdoors but leaves the skyline. The side arches
 * stand at x 112, 136, 274 and 298: the extra 114 carries the last two past the doorway, which
 * spans 208 to 272.
 */
export const monument = (stone: string, shade: string) => (light: Light) =>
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
/**
 * The four houses start at x 20, 62, 344 and 386, each 40 wide; the jump of 240 leaves the middle
 * free for the tower. They are drawn after it and alternate between two colours.
 */
export const clockTower = (light: Light) =>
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
/**
 * Passes false for land, so that no skyline, ground or road shows behind the water. Night is
 * recognised by being the very object LIGHTS[2]; a copy with equal colours would get the lighter
 * water. The outermost cables end 24 + 6 * 18 = 132 from their tower, at x 18 and 472 on the outer
 * sides, still inside the picture.
 */
export const bridge = (light: Light) =>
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
/**
 * The far bank takes its colour from the light, while the water changes only for the evening
 * object. The remainder scatters the birds without chance, so each run draws the same picture: the
 * first four fly at y 110, 139, 122 and 151.
 */
export const river = (light: Light) =>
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
/**
 * Flowers are scattered by remainders, the same on each run: number 7 lands at x 497 % 480 = 17
 * and y 300 + 259 % 54 = 343. The remainder of 54 keeps them at y 353 or above, so that their
 * radius of 5 fits in the picture. The pillar is drawn on top of this scene.
 */
export const garden = (light: Light) =>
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

/**
 * The bands of the tower narrow as they rise but stay centred on x 240: the lowest runs from 198
 * to 282, the highest from 218 to 262. The columns leave out the doorway by jumping 116 after the
 * third. marbleTemple finds five of these colours by their text, so a colour changed here must be
 * changed there too.
 */
export const temple = (light: Light) =>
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
/**
 * The domes rest on y 200, the top edge of the wall. The two towers, 16 wide at x 92 and 372,
 * stand just outside the wall and mirror each other about x 240.
 */
export const mosque = (light: Light) =>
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
/**
 * The tower comes after the gable so that it covers the gable's middle. The windows stand at x
 * 160, 186, 290 and 316; the extra 78 takes the last two past the tower, which spans 214 to 266.
 */
export const church = (light: Light) =>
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

/**
 * x and y are the top left corner of the body, which is 176 wide. The wheels hang below it and
 * reach y + 93, so a bus at y 220 touches the road at 313.
 */
const bus = (x: number, y: number, color: string) =>
  rect(x, y, 176, 76, color, 'rx="10"') +
  times(4, (i) => rect(x + 12 + i * 38, y + 12, 30, 25, '#d5ebf3', 'rx="3"')) +
  rect(x, y + 46, 176, 8, '#fff', 'opacity=".8"') +
  [38, 138].map((dx) => circle(x + dx, y + 78, 15, '#333') + circle(x + dx, y + 78, 6, '#bbb')).join('');
/**
 * The buses are drawn after the roof and its posts, so they stand in front of them. The first ends
 * at x 246 and the second starts at 284, which leaves a gap for the person at 262.
 */
export const busStand = (light: Light) =>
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
/**
 * The train starts at x -10, so its rounded left end is cut off and it seems to run on beyond the
 * picture. It ends at 320, just before the shelter at 330. Being drawn after platform and rails,
 * it covers both where they meet.
 */
export const station = (light: Light) =>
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

/**
 * Only the middle one of the five lower arches, i = 2, gets the darker colour, which marks it as
 * the door. The small dome at 196, 270 is headwear: person puts its head 40 above the feet, here
 * at y 272. The dome has to follow that person and move with it.
 */
export const gurudwara = (light: Light) =>
  outdoors(
    light,
    rect(120, 196, 250, 96, '#fbfaf5') +
      rect(112, 188, 266, 9, '#e3b23c') +
      rect(204, 150, 82, 40, '#fbfaf5') +
      dome(245, 150, 40, '#e3b23c') +
      [138, 352].map((x) => rect(x - 14, 162, 28, 27, '#fbfaf5') + dome(x, 162, 16, '#e3b23c')).join('') +
      times(3, (i) => arch(214 + i * 23, 186, 16, 28, '#c9c2ae')) +
      times(5, (i) => arch(136 + i * 46, 292, 34, 66, i === 2 ? '#8a6a2f' : '#d9d3c0')) +
      rect(66, 40, 6, 256, '#f08a1f') +
      shape('M72 46l52 40h-52z', '#f08a1f') +
      circle(86, 73, 6, '#27345f') +
      person(196, 312, '#fff') +
      dome(196, 270, 6, '#f08a1f') +
      person(300, 314, '#4c6fa5') +
      tree(424, 300, 110),
  );
/**
 * Recolours the finished SVG of temple as text: three wall colours turn white and two trims grey.
 * The replacement runs over the whole picture, so a sky, tree or person in one of these colours
 * would change as well; none uses them now.
 */
export const marbleTemple = (light: Light) =>
  temple(light)
    .replace(/#e08a4a|#eaa264|#f0d9b5/g, '#fbfaf5')
    .replace(/#c46a34|#d9b98a/g, '#d9d3c0');
/**
 * The row of small arches in the wall's own colour makes the battlements. Their feet at y 161 lie
 * one unit inside the wall, which starts at 160, so no seam shows. The water from 272 is drawn
 * after the walls and the gate and covers their feet, which end at 276.
 */
export const fort = (light: Light) =>
  outdoors(
    light,
    rect(0, 160, W, 116, '#b9774f') +
      times(20, (i) => arch(i * 24 + 3, 161, 18, 20, '#b9774f')) +
      [30, 150, 270, 390].map((x) => rect(x, 130, 60, 146, '#a5643f') + dome(x + 30, 130, 18, '#c98b5e')).join('') +
      arch(218, 276, 44, 80, '#4f3b33') +
      water(272, '#74b0c4') +
      boat(340, 314, '#e0a33e'),
    false,
  );
/**
 * garden already brings sky and frame through outdoors, so the pillar is simply added behind it in
 * the string and thus painted over it. Shaft and base cover the person that garden puts at 236,
 * 320.
 */
export const pillar = (light: Light) =>
  garden(light) +
  shape('M228 290l5-230h14l5 230z', '#d9b98a') +
  rect(228, 52, 24, 10, '#b8935f') +
  times(7, (i) => rect(235, 150 + i * 10, 10, 2, '#8f6a50')) +
  rect(204, 288, 72, 40, '#b8935f');
/** A hall or a court with a row of columns. */
export const mansion = (wall: string, trim: string) => (light: Light) =>
  outdoors(
    light,
    rect(0, 268, W, 92, '#8fae6c') +
      rect(76, 166, 328, 126, wall) +
      dome(240, 160, 30, wall) +
      [222, 290].map((y) => times(9, (i) => arch(90 + i * 34.5, y, 24, 50, trim))).join('') +
      rect(68, 158, 344, 9, trim) +
      rect(68, 224, 344, 7, trim) +
      tree(34, 306, 110) +
      tree(446, 306, 100) +
      person(210, 330, '#c0504a'),
  );
/**
 * The arc of radius 104 spans 136 to 344, exactly its diameter, so it is a half circle whose top
 * lies at y 226 - 104 = 122.
 */
export const planetarium = (light: Light) =>
  outdoors(
    light,
    shape('M136 226a104 104 0 0 1 208 0z', '#dfe6ee') +
      rect(110, 226, 260, 76, '#8a9ab8') +
      icon('planet', 240, 180, 56, '#3a4f6f') +
      arch(218, 302, 44, 60, '#27345f') +
      tree(60, 300, 110) +
      person(310, 314, '#f3c54b'),
  );
/**
 * One path draws a crossed panel 40 wide: down, up, then back along the other diagonal, and twelve
 * of them fill the width of 480. The carriages end at 132 + 26 = 158, where the upper girder
 * starts, so they ride on it.
 */
export const ironBridge = (light: Light) =>
  outdoors(
    light,
    water(232, '#6da6bd') +
      times(4, (i) => rect(44 + i * 124, 210, 26, 84, '#a5714f')) +
      times(12, (i) => shape(`M${i * 40} 164l40 44v-44l-40 44`, 'none', 'stroke="#7a3f2f" stroke-width="3"')) +
      rect(0, 158, W, 8, '#7a3f2f') +
      rect(0, 206, W, 9, '#7a3f2f') +
      times(4, (i) => rect(60 + i * 78, 132, 74, 26, '#2f5f9e', 'rx="4"')) +
      boat(240, 316, '#d06b4a'),
    false,
  );
/**
 * x and y are the top left corner of the roof. The wheels reach y + 70 and the body is 90 wide, so
 * the spacing of 112 in rickshawStand leaves gaps of 22.
 */
const rickshaw = (x: number, y: number) =>
  rect(x, y, 84, 34, '#f3c54b', 'rx="14"') +
  rect(x, y + 28, 90, 30, '#3f8a4a', 'rx="7"') +
  rect(x + 12, y + 10, 34, 26, '#3b3f52', 'rx="4"') +
  rect(x + 54, y + 10, 24, 18, '#d5ebf3', 'rx="4"') +
  circle(x + 20, y + 60, 10, '#333') +
  circle(x + 76, y + 60, 10, '#333');
export const rickshawStand = (light: Light) =>
  outdoors(light, tree(70, 290, 170) + times(3, (i) => rickshaw(96 + i * 112, 244)) + person(446, 308, '#4c6fa5'));
/**
 * Every second shop starts 26 lower and is 26 shorter, so that all stand on the same line: 120 +
 * 172 and 146 + 146 are both 292. The stride of 120 leaves 2 between the walls.
 */
export const bazaar = (light: Light) =>
  outdoors(
    light,
    ['#e9c9a1', '#cfdcd9', '#f2b9a0', '#f6d99a']
      .map(
        (wall, i) =>
          rect(i * 120, 120 + (i % 2) * 26, 118, 172 - (i % 2) * 26, wall) +
          times(3, (j) => arch(i * 120 + 16 + j * 32, 196, 22, 36, '#8a6f5a')) +
          rect(i * 120 + 12, 226, 94, 66, '#6d5546') +
          rect(i * 120 + 4, 210, 110, 20, i % 2 ? '#2f6f73' : '#b5412f', 'rx="5"'),
      )
      .join('') +
      rickshaw(290, 272) +
      person(90, 312, '#f3c54b') +
      person(170, 316, '#c0504a'),
  );
/**
 * The sand is laid over the lower part of the water and makes the shore at y 246. The tents are
 * 132 wide at a stride of 150, and their peaks at y 220 rise above that shore.
 */
export const tents = (light: Light) =>
  outdoors(
    light,
    water(200, '#74b0c4') +
      rect(0, 246, W, 114, '#e3d2ab') +
      times(
        3,
        (i) =>
          shape(`M${24 + i * 150} 316v-40l66-56 66 56v40z`, i % 2 ? '#e08a4a' : '#fffaf0') +
          shape(`M${70 + i * 150} 316l20-62 20 62z`, '#6d5546'),
      ),
    false,
  );
/**
 * The paving goes down first and the pool covers it from 232, so only a strip remains, where the
 * trees and the person at y 228 stand. The lane ropes must follow the water, or it would hide
 * them.
 */
export const pool = (light: Light) =>
  outdoors(
    light,
    rect(0, 206, W, 154, '#e9e2d8') +
      tree(60, 214, 120) +
      tree(420, 214, 100) +
      water(232, '#4fb3d9') +
      times(3, (i) => rect(0, 262 + i * 32, W, 3, '#d8432f')) +
      person(250, 228, '#d8432f'),
    false,
  );
