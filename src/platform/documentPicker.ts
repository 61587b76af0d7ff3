import { File } from 'expo-file-system';

export type PickedDocument = { uri: string; name: string };

/** One file of any type, or null if the person chooses none. */
export async function pickDocument(): Promise<PickedDocument | null> {
  const picked = await File.pickFileAsync({ mimeTypes: '*/*' });
  return picked.canceled ? null : { uri: picked.result.uri, name: picked.result.name };
}
