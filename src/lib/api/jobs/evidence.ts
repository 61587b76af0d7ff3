import { WordedError } from '@/design/language/friendlyError';
import { sendEach } from '@/platform/sending';
import { safeArr } from '../rowValues';
import { uploadPhoto } from '../uploads';
import { requireAuth } from './values';

const INCOMPLETE = {
  en: 'Not all photos could be uploaded, so nothing was sent. Try again, or remove them.',
  hi: 'सभी फ़ोटो अपलोड नहीं हुईं, इसलिए कुछ नहीं भेजा गया। फिर कोशिश करें, या उन्हें हटा दें।',
};

/**
 * The addresses of the first five photos, in their order. It fails where one doesn't arrive: nobody should pay for a
 * report that lacks its evidence.
 */
export async function v2UploadReportEvidence(photos: unknown): Promise<string[]> {
  const user = await requireAuth();
  return sendEach(safeArr<string>(photos).filter(Boolean).slice(0, 5), (uri) => {
    const name = `${user.id}/evidence/evidence_${Date.now()}_${Math.random().toString(36).slice(2, 8)}`;
    return uploadPhoto({ bucket: 'job-documents', name, uri });
  }).catch(() => {
    throw new WordedError(INCOMPLETE);
  });
}
