/*
 * Reads what the application screen needs to know about a person, and sends their application.
 * Sending uploads both photos first and then files the application with their URLs, so a failed
 * upload leaves no application behind. Each photo has a second way to storage in case the first
 * fails.
 */
import { getMyProfile } from '@/lib/api/myProfile';
import { safeErr } from '@/lib/api/result';
import { sendOnce, uploadPath } from '@/lib/api/uploads';
import { uploadToVerificationBucket } from '@/lib/api/verification/identityMedia';
import {
  applyForModeratorServerSide,
  checkModeratorEligibility,
  getMyModeratorApplicationStatus,
} from '@/lib/api/verification/moderatorApplications';
import { compressImage } from '@/lib/imageUtils';
import { uploadToR2 } from '@/lib/r2Storage';
import { sendEach } from '@/platform/sending';
import { type ApplicationForm, payloadOf } from './applicationForm';

/**
 * Derived from the reader, so a change to what it returns reaches the screen's props by itself.
 */
export type Applicant = Awaited<ReturnType<typeof readApplicant>>;

/** The signed-in person and, unless they are a moderator, their last application and whether they may apply. */
export async function readApplicant() {
  const profile = await getMyProfile();
  if (!profile) throw new Error('Not logged in.');
  // For a moderator the empty array leaves both values undefined and saves two requests. For
  // others the two run side by side, and if either fails the whole read fails.
  const [appRow, eligibility] = profile.is_moderator
    ? []
    : await Promise.all([getMyModeratorApplicationStatus(), checkModeratorEligibility()]);
  return { profile, appRow, eligibility };
}

/** Through the upload worker, and where that fails into the backend's own storage. */
const uploadPhoto = (uid: string, localUri: string, pathPrefix: string) =>
  sendOnce([pathPrefix, uid, localUri].join(' '), async () => {
    // A photo that can't be compressed isn't an error yet: null sends the original file straight
    // to the backend's storage.
    const small = await compressImage(localUri, { quality: 0.8 }).catch(() => null);
    if (!small) return uploadToVerificationBucket({ uid, localUri, pathPrefix });
    // Stated as JPEG to go with the "jpg" in the path, so a change of output format must touch
    // both.
    const [fileUri, contentType] = [small.uri, 'image/jpeg'];
    const path = `${pathPrefix}/${uploadPath(uid, 'jpg')}`;
    try {
      // The `await` has to stay: returning the bare promise would let a failed upload pass by the
      // `catch`, and the second way would never be tried.
      return (await uploadToR2({ bucket: 'verification-media', path, contentType, fileUri })).url;
    } catch (error) {
      console.warn('[ModeratorCenterScreen] R2 upload failed, falling back to Supabase:', safeErr(error));
      // Sends the compressed file, so the work isn't repeated. A failure here reaches the caller.
      return uploadToVerificationBucket({ uid, localUri: fileUri, pathPrefix, mimeType: contentType });
    }
  });

export async function sendApplication(userId: string, form: ApplicationForm) {
  // The results are taken apart by position, so the order of the names on both sides must match.
  // Each photo gets its own prefix, such as "moderators/selfie".
  const [selfie_url, passport_photo_url] = await sendEach(['selfie', 'passport'] as const, (photo) =>
    uploadPhoto(userId, form[photo], `moderators/${photo}`),
  );
  // The URLs are spread in last, so they win over anything of the same name in the payload.
  await applyForModeratorServerSide({ ...payloadOf(form), selfie_url, passport_photo_url });
}
