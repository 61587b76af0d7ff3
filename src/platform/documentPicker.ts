import { getDocumentAsync } from 'expo-document-picker';

export type PickedDocument = { uri: string; name: string; mimeType?: string };

/**
 * One file of any type, or null if the person chooses none. The picker gives the name that people know: the file's own
 * address may hold only a number among the downloads ("msf:1000000033").
 */
export async function pickDocument(): Promise<PickedDocument | null> {
  const { assets } = await getDocumentAsync();
  const [file] = assets ?? [];
  return file ? { uri: file.uri, name: file.name, mimeType: file.mimeType } : null;
}
