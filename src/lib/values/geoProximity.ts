import { recentPosition } from '@/platform/position';
import { hasRefused } from '../api/notice';
import { supabase } from '../supabase';

/** Degrees, and the accuracy in metres where the phone tells it. */
export type Position = { latitude: number; longitude: number; accuracy: number | null };
type Center = { lat: number; lng: number };
export type Proximity = {
  /** Null where it can't be told. */
  isNearby: boolean | null;
  distanceKm: number | null;
  geoVerified: boolean;
  coords: Position | null;
};

const UNKNOWN: Proximity = { isNearby: null, distanceKm: null, geoVerified: false, coords: null };
const EARTH_KM = 12_742;

const centers = new Map<string, Center | null>();

export const clearGeoCache = () => centers.clear();

async function getCityCenterCoords(cityId: string | null | undefined): Promise<Center | null> {
  if (!cityId) return null;
  const known = centers.get(cityId);
  if (known !== undefined) return known;
  const read = supabase.from('cities').select('center_lat, center_lng').eq('id', cityId).maybeSingle();
  const { data } = await read.then(
    (reply) => reply,
    () => ({ data: null }),
  );
  const hasCenter = data?.center_lat != null && data.center_lng != null;
  const center = hasCenter ? { lat: Number(data.center_lat), lng: Number(data.center_lng) } : null;
  centers.set(cityId, center);
  return center;
}

/**
 * Where the phone is or was last, for all that sends it to the backend: nothing where the phone's permission or the consent
 * in the privacy settings is missing. Only with `askPermission` does the phone ask for the former.
 */
export async function getCurrentPosition({ askPermission = false } = {}): Promise<Position | null> {
  try {
    return (await hasRefused('location')) ? null : await recentPosition(askPermission);
  } catch {
    return null;
  }
}

/** As the crow flies. */
export function distanceKm(lat1: number, lng1: number, lat2: number, lng2: number): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const a =
    Math.sin(radians(lat2 - lat1) / 2) ** 2 +
    Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * Math.sin(radians(lng2 - lng1) / 2) ** 2;
  return EARTH_KM * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

/** Whether the phone is within so many kilometres of a city's centre. It never fails. */
export async function checkCityProximity(
  cityId: string | null | undefined,
  radiusKm = 50,
  { askPermission = true } = {},
): Promise<Proximity> {
  const center = await getCityCenterCoords(cityId);
  const coords = center && (await getCurrentPosition({ askPermission }));
  if (!coords) return UNKNOWN;
  const distance = distanceKm(coords.latitude, coords.longitude, center.lat, center.lng);
  return { isNearby: distance <= radiusKm, distanceKm: Math.round(distance * 10) / 10, geoVerified: true, coords };
}
