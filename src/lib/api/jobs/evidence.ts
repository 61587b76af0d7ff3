import { safeArr } from '../rowValues';
import { uploadPhoto } from '../uploads';
import { requireAuth } from './values';

/** The addresses of the first five photos, in their order; one that fails is left out. */
export async function v2UploadReportEvidence(photos: unknown): Promise<string[]> {
  const user = await requireAuth();
  const urls: string[] = [];
  for (const uri of safeArr<string>(photos).slice(0, 5)) {
    const name = `${user.id}/evidence/evidence_${Date.now()}_${Math.random().toString(36).slice(2, 8)}`;
    const url = await uploadPhoto({ bucket: 'job-documents', name, uri }).catch(() => null);
    if (url) urls.push(url);
  }
  return urls;
}
