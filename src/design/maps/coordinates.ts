import type { Place } from '@/platform/MapView';
import type { Address } from '@/platform/position';

const toNumber = (value: unknown) =>
  value === null || typeof value === 'string' || typeof value === 'number' ? Number(value) : Number.NaN;

/** Whether coordinates are worth showing. Both are zero where nobody filled them in. */
export function hasValidCoords(lat: unknown, lng: unknown): boolean {
  const pair = [toNumber(lat), toNumber(lng)];
  return pair.every(Number.isFinite) && pair.some((number) => number !== 0);
}

/** Where Google Maps shows coordinates or an address. */
export const mapsLink = (place: Place | string): string => {
  const query = typeof place === 'string' ? place : `${place.lat},${place.lng}`;
  return `https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(query)}`;
};

const NUMBER = String.raw`(-?\d{1,3}\.\d+)`;
const WRITTEN = [
  // A link to a place in Google Maps names the middle of the picture first, then the place.
  new RegExp(`!3d${NUMBER}!4d${NUMBER}`),
  new RegExp(String.raw`${NUMBER}\s*(?:,|%2C|\s)\s*${NUMBER}`, 'i'),
];

/** Finds "25.4358, 81.8463" in what somebody typed or copied, such as a link to Google Maps. */
export function coordinatesIn(text: string): Place | undefined {
  const found = WRITTEN.map((pattern) => pattern.exec(text)).find(Boolean);
  const [lat, lng] = [Number(found?.[1]), Number(found?.[2])];
  return Math.abs(lat) <= 90 && Math.abs(lng) <= 180 ? { lat, lng } : undefined;
}

/** An address in one line, from the building to the postal code. */
export function inOneLine({ name, street, district, subregion, city, region, postalCode }: Address): string {
  return [name !== street && name, street, district, subregion, city, region, postalCode].filter(Boolean).join(', ');
}
