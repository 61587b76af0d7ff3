import { Directory, File, Paths } from 'expo-file-system';
import { secureStore } from './secureStore';

const KEY = 'forms-aside';
const KEPT_MS = 60 * 60_000;

/** Whose the open screens are, and what the navigation takes to open them again. */
export type Place = {
  person: string;
  /** The key of the route in front. */
  route: string;
  screens: object;
};
type ReadPlace = (holdsForm: (route: string) => boolean) => Promise<Place | undefined>;
type Aside = Place & { since: number; values: Record<string, unknown>; photoFor?: string };

let readPlace: ReadPlace = async () => undefined;
/** Of the forms on screen, by route and name. */
const values = new Map<string, unknown>();
/** Of the forms that were open when Android ended the app. */
const before = new Map<string, unknown>();
let photo: { field: string; uri: string } | undefined;

export const tellPlace = (read: ReadPlace) => {
  readPlace = read;
};

/** From now on the value outlasts the camera, until the answer is called. */
export function holdValue(id: string, value: unknown): () => void {
  before.delete(id);
  values.set(id, value);
  return () => {
    values.delete(id);
  };
}

export const valueBefore = (id: string): unknown => before.get(id);

/** Gives the address of the photo that was taken for this field, once. */
export function photoBefore(field: string): string | undefined {
  if (photo?.field !== field) return undefined;
  const { uri } = photo;
  photo = undefined;
  return uri;
}

/**
 * On a phone with little memory Android ends the app while the camera or the gallery is open. So the open forms are put
 * aside before, encrypted, as identity numbers are among them.
 */
export async function putAside(field?: string): Promise<void> {
  try {
    const holdsForm = (route: string) => [...values.keys()].some((id) => id.startsWith(`${route}/`));
    const place = await readPlace(holdsForm);
    if (!place || !holdsForm(place.route)) return;
    const aside: Aside = {
      ...place,
      since: Date.now(),
      values: Object.fromEntries(values),
      photoFor: field && `${place.route}/${field}`,
    };
    await secureStore.set(KEY, JSON.stringify(aside, markDate));
  } catch (error) {
    // Without it the camera works as well.
    console.warn('[Forms] putting aside failed:', (error as Error).message);
  }
}

export const dropAside = (): Promise<void> => secureStore.remove(KEY).catch(() => {});

/** Once, the screens with the forms that this person had open when the app was ended, if that isn't long ago. */
export async function bringBack(person: string | undefined): Promise<object | undefined> {
  try {
    const text = await secureStore.get(KEY);
    if (!text) return undefined;
    const aside: Aside = JSON.parse(text, readDate);
    const age = Date.now() - aside.since;
    const isOld = age < 0 || age > KEPT_MS;
    // Without a connection the app may not know yet who is signed in.
    if (person || isOld) await dropAside();
    if (aside.person !== person || isOld) return undefined;
    for (const [id, value] of Object.entries(aside.values)) before.set(id, value);
    const uri = aside.photoFor && newestPhoto(aside.since);
    if (aside.photoFor && uri) photo = { field: aside.photoFor, uri };
    return aside.screens;
  } catch (error) {
    console.warn('[Forms] bringing back failed:', (error as Error).message);
    return undefined;
  }
}

/**
 * The camera writes into a file that the picker has made for it, and which stays empty if no photo is taken. The picker
 * itself has forgotten it: its `getPendingResultAsync` knows only of an activity that ended, not of the whole app.
 */
function newestPhoto(since: number): string | undefined {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (!folder.exists) return undefined;
  const ageOf = (file: File) => file.modificationTime ?? 0;
  const photos = folder.list().filter((file) => file instanceof File && file.size > 0 && ageOf(file) > since);
  return (photos as File[]).sort((one, other) => ageOf(other) - ageOf(one))[0]?.uri;
}

// JSON makes texts of dates, and an event's form reckons with them.
function markDate(this: Record<string, unknown>, key: string, value: unknown) {
  return this[key] instanceof Date ? { $date: value } : value;
}
const readDate = (_: string, value: { $date?: string } | null) => (value?.$date ? new Date(value.$date) : value);
