/*
 * Pins down the rules of three pure helpers: which coordinates are worth showing, which are found
 * in a text, and how an address is joined.
 */
import { expect, it, test } from 'vitest';
import { coordinatesIn, hasValidCoords, inOneLine } from './coordinates';

// A single zero is a real place, as on the equator; only two zeros count as unfilled. Empty
// strings and null turn into 0, undefined and 'north' into NaN.
it.each([
  [25.4, 81.8, true],
  ['25.4', ' 81.8 ', true],
  [0, 81.8, true],
  [0, 0, false],
  ['', '', false],
  [null, null, false],
  [undefined, 81.8, false],
  ['north', 81.8, false],
  [Number.POSITIVE_INFINITY, 81.8, false],
])('%o and %o are worth showing: %o', (lat, lng, worth) => {
  expect(hasValidCoords(lat, lng)).toBe(worth);
});

// The place link holds two pairs, and the one after !3d must win over the one after @. 125.4358 is
// beyond 90 degrees of latitude, and 'House 25' has no decimals.
it.each([
  ['25.43580, 81.84630', { lat: 25.4358, lng: 81.8463 }],
  ['यहाँ आइए: 25.4358 81.8463', { lat: 25.4358, lng: 81.8463 }],
  ['https://www.google.com/maps/search/?api=1&query=25.4358%2C81.8463', { lat: 25.4358, lng: 81.8463 }],
  [
    'https://www.google.com/maps/place/X/@25.1,81.1,17z/data=!3m1!8m2!3d25.4358!4d81.8463',
    { lat: 25.4358, lng: 81.8463 },
  ],
  ['-33.8568, 151.2153', { lat: -33.8568, lng: 151.2153 }],
  ['125.4358, 81.8463', undefined],
  ['https://maps.app.goo.gl/abc123', undefined],
  ['House 25, Civil Lines', undefined],
  ['', undefined],
])('in %o there is %o', (text, place) => {
  expect(coordinatesIn(text)).toEqual(place);
});

// A name equal to the street is dropped, and null or empty parts leave no stray comma.
test('an address says everything once', () => {
  const address = { street: 'MG Marg', district: null, subregion: 'Prayagraj', city: '', postalCode: '211001' };
  expect(inOneLine({ ...address, name: 'MG Marg' })).toBe('MG Marg, Prayagraj, 211001');
  expect(inOneLine({ ...address, name: 'Hotel Raj' })).toBe('Hotel Raj, MG Marg, Prayagraj, 211001');
  expect(inOneLine({})).toBe('');
});
