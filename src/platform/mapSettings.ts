import { givenSettings as given } from './givenSettings';

const [lat = 0, lng = 0] = (given.MAP_CENTER ?? process.env.EXPO_PUBLIC_MAP_CENTER ?? '25.4358,81.8463')
  .split(',')
  .map(Number);
/** Where a map opens that is given no place. The setting is a latitude, a comma and a longitude. */
export const MAP_CENTER = { lat, lng };

/** Android's maps need a key of Google's. Without one the app has no maps there. */
export const GOOGLE_MAPS_KEY = process.env.EXPO_PUBLIC_GOOGLE_MAPS_KEY ?? '';

/**
 * Where browsers get the pictures of a map, such as `https://tiles.example/{z}/{x}/{y}.png`, and whom to name for them
 * (HTML). Nobody is asked by default: the free servers are not for an app with a city's worth of users, and whoever
 * serves the pictures learns where people look.
 */
export const MAP_TILES_URL = given.MAP_TILES_URL ?? process.env.EXPO_PUBLIC_MAP_TILES_URL ?? '';
export const MAP_TILES_ATTRIBUTION = given.MAP_TILES_ATTRIBUTION ?? process.env.EXPO_PUBLIC_MAP_TILES_ATTRIBUTION ?? '';
