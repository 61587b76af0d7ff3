/*
 * Finds the position through the browser's geolocation, with the same function names as on the
 * phone. A refusal gives `undefined` from `locate()`, which rejects on other errors, while
 * `recentPosition()` turns a refusal or a failed lookup into null.
 */
import type { Place } from './MapView';

export const locate = (exact: boolean) =>
  new Promise<Place | undefined>((found, fail) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => found({ lat: coords.latitude, lng: coords.longitude }),
      (error) => (error.code === error.PERMISSION_DENIED ? found(undefined) : fail(new Error(error.message))),
      { enableHighAccuracy: exact },
    );
  });

type Found = { latitude: number; longitude: number; accuracy: number | null };

export async function recentPosition(askPermission: boolean): Promise<Found | null> {
  // Asking for the position could bring up the browser's question, so the permission is looked up
  // first.
  if (!askPermission && (await navigator.permissions.query({ name: 'geolocation' })).state !== 'granted') return null;
  return new Promise((found) => {
    // The browser's timeout begins with the permission, and its question may stay unanswered for ever.
    setTimeout(found, 20_000, null);
    // Any cached position will do, however old. Whichever calls `found` first decides.
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude, accuracy } }) => found({ latitude, longitude, accuracy: accuracy || null }),
      () => found(null),
      { maximumAge: Number.POSITIVE_INFINITY, timeout: 10_000 },
    );
  });
}

/** A browser knows no addresses. */
export const canFindAddresses = false;
export const addressAt = async () => undefined;
export const placeOf = async () => undefined;
