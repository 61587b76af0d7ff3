/*
 * Draws two work photos for each trade when the module loads. The first shows the trade's three
 * things on a table, and the second a place in the trade's colour, with the first thing as its
 * sign.
 */
import { house, LIGHTS, type Light, shop, table } from '../scenes';

/** A colour and three things of each trade. */
const TRADES: Record<string, [colour: string, things: [string, string, string]]> = {
  repairs: ['#2f5f9e', ['flash', 'bulb', 'build']],
  building: ['#b5622f', ['hammer', 'construct', 'color-fill']],
  tailoring: ['#7a3f7f', ['shirt', 'cut', 'ribbon']],
  cooking: ['#c9701f', ['restaurant', 'flame', 'cafe']],
  beauty: ['#b03a72', ['rose', 'brush', 'sparkles']],
  driving: ['#1f7a70', ['car', 'bicycle', 'navigate']],
  teaching: ['#39546f', ['book', 'pencil', 'calculator']],
  photos: ['#4a3a7f', ['camera', 'videocam', 'images']],
};

export const bucket = 'profile-photos';

/** Work photos, named after the trade and counted from 1. */
export const pictures = Object.fromEntries(
  Object.entries(TRADES).flatMap(([trade, [colour, things]], i) => {
    // Building gets a house of three floors; the other trades get a shop that also shows their
    // things in its window.
    const place =
      trade === 'building' ? house('#f3dfa9', colour, things[0], 3) : shop('#f4ead8', colour, things[0], things);
    // The light follows the trade's position, not the picture's number: repairs is drawn by day,
    // building in the evening, tailoring at night, and cooking by day again.
    return [
      [`${trade}-1`, table(colour, '#fbf6ec', things)()],
      [`${trade}-2`, place(LIGHTS[i % LIGHTS.length] as Light)],
    ];
  }),
);
