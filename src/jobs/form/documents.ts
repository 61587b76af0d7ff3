/*
 * Sorts a job form's documents into known kinds, each with English and Hindi labels and a shape,
 * and uploads one to R2. The upload normalises the type first, so the check on identity documents
 * and the stored path both work from the same known kind.
 */
import { uploadToR2 } from '@/lib/r2Storage';

type Kind = { en: string; hi: string; shape: [width: number, height: number] };
const CARD: Kind['shape'] = [85, 54];

export const DOC_TYPES = {
  aadhaar: { en: 'Aadhaar', hi: 'आधार', shape: CARD },
  pan: { en: 'PAN', hi: 'पैन', shape: CARD },
  license: { en: 'Driving licence', hi: 'ड्राइविंग लाइसेंस', shape: CARD },
  rc: { en: 'RC book', hi: 'RC बुक', shape: CARD },
  cert: { en: 'Certificate', hi: 'प्रमाणपत्र', shape: [210, 297] },
  other: { en: 'Document', hi: 'दस्तावेज़', shape: [4, 3] },
} satisfies Record<string, Kind>;

/**
 * Object.hasOwn looks at the table's own keys, so 'toString' becomes 'other' instead of matching
 * something inherited.
 */
export const kindOf = (docType = 'other') =>
  (Object.hasOwn(DOC_TYPES, docType) ? docType : 'other') as keyof typeof DOC_TYPES;

type Upload = { fileUri?: string; docType?: string; userId?: string | null; bucket?: string; contentType?: string };

export async function uploadDocImage({
  fileUri,
  docType,
  userId,
  bucket = 'job-documents',
  contentType = 'image/jpeg',
}: Upload) {
  if (!fileUri) throw new Error('fileUri is required');
  if (!userId) throw new Error('userId is required');
  const kind = kindOf(docType);
  if (kind === 'aadhaar' || kind === 'pan') throw new Error('Identity documents are uploaded through Verify Account.');
  // A JPEG of kind 'rc' for user u1 goes to u1/rc/<milliseconds>.jpg.
  const path = `${userId}/${kind}/${Date.now()}.${contentType === 'application/pdf' ? 'pdf' : 'jpg'}`;
  return uploadToR2({ bucket, path, contentType, fileUri });
}
