/*
 * Reads and writes the version settings, which lie under three config keys: one for each version
 * and one for the note in both languages. Reading flattens them into four strings for a form, and
 * saving folds the two note fields back into one entry.
 */
import { getAppConfig } from '@/lib/api/admin/appConfig';
import { adminChangeConfig, adminSetConfig } from '@/lib/api/admin/config';

export type VersionSettings = { min: string; rec: string; noteEn: string; noteHi: string };

const KEYS = { min: 'app_min_version_android', rec: 'app_recommended_version_android', note: 'app_update_note' };

const asText = (value: unknown) => String(value ?? '');

export async function readVersionSettings(): Promise<VersionSettings> {
  const config = await getAppConfig(Object.values(KEYS));
  // Object() turns a missing note into an empty object, so both languages read as empty text
  // instead of throwing.
  const note: { en?: unknown; hi?: unknown } = Object(config[KEYS.note]);
  return {
    min: asText(config[KEYS.min]) || '1.0.0',
    rec: asText(config[KEYS.rec]) || '1.0.0',
    noteEn: asText(note.en),
    noteHi: asText(note.hi),
  };
}

/** What is left out stays as it is. */
export async function saveVersionSettings({ min, rec, noteEn, noteHi }: Partial<VersionSettings>) {
  // The writes run one after another, so a rejected one stops those that follow.
  if (min !== undefined) await adminSetConfig(KEYS.min, min.trim());
  if (rec !== undefined) await adminSetConfig(KEYS.rec, rec.trim());
  if (noteEn !== undefined || noteHi !== undefined)
    await adminChangeConfig(KEYS.note, { en: noteEn?.trim(), hi: noteHi?.trim() });
}
