import {
  Accuracy,
  geocodeAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  type LocationGeocodedAddress,
  requestForegroundPermissionsAsync,
  reverseGeocodeAsync,
} from 'expo-location';
import type { Place } from './MapView';

export type Address = Partial<LocationGeocodedAddress>;

/** Where the phone is, or nothing if the person doesn't allow that. */
export async function locate(exact: boolean): Promise<Place | undefined> {
  const { granted } = await requestForegroundPermissionsAsync();
  if (!granted) return undefined;
  const { coords } = await getCurrentPositionAsync({ accuracy: exact ? Accuracy.High : Accuracy.Balanced });
  return { lat: coords.latitude, lng: coords.longitude };
}

const PATIENCE_MS = 10_000;

/** Where the phone was last or, if it doesn't know, is now. Nothing if the person hasn't allowed that. */
export async function recentPosition(askPermission: boolean) {
  const { granted } = await (askPermission ? requestForegroundPermissionsAsync() : getForegroundPermissionsAsync());
  if (!granted) return null;
  const tooLong = new Promise<null>((pass) => setTimeout(pass, PATIENCE_MS, null));
  const found =
    (await getLastKnownPositionAsync()) ??
    (await Promise.race([getCurrentPositionAsync({ accuracy: Accuracy.Balanced }), tooLong]));
  if (!found) return null;
  const { latitude, longitude, accuracy } = found.coords;
  return { latitude, longitude, accuracy: accuracy || null };
}

export async function addressAt({ lat, lng }: Place): Promise<Address | undefined> {
  const [first] = await reverseGeocodeAsync({ latitude: lat, longitude: lng });
  return first;
}

export const canFindAddresses = true;

/** Android looks up an address only for who allows their location. Null where they don't; fails without a connection. */
export async function placeOf(address: string): Promise<Place | undefined | null> {
  if (!(await requestForegroundPermissionsAsync()).granted) return null;
  const [first] = await geocodeAsync(address);
  return first && { lat: first.latitude, lng: first.longitude };
}
