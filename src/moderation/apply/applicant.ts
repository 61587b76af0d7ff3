import { getMyProfile } from '@/lib/api/myProfile';
import { safeErr } from '@/lib/api/result';
import { uploadPath } from '@/lib/api/uploads';
import { uploadToVerificationBucket } from '@/lib/api/verification/identityMedia';
import {
  applyForModeratorServerSide,
  checkModeratorEligibility,
  getMyModeratorApplicationStatus,
} from '@/lib/api/verification/moderatorApplications';
import { compressImage } from '@/lib/imageUtils';
import { uploadToR2 } from '@/lib/r2Storage';
import { type ApplicationForm, payloadOf } from './applicationForm';

export type Applicant = Awaited<ReturnType<typeof readApplicant>>;

/** The signed-in person and, unless they are a moderator, their last application and whether they may apply. */
export async function readApplicant() {
  const profile = await getMyProfile();
  if (!profile) throw new Error('Not logged in.');
  const [appRow, eligibility] = profile.is_moderator
    ? []
    : await Promise.all([getMyModeratorApplicationStatus(), checkModeratorEligibility()]);
  return { profile, appRow, eligibility };
}

/** Through the upload worker, and where that fails into the backend's own storage. */
async function uploadPhoto(uid: string, localUri: string, pathPrefix: string) {
  try {
    const small = await compressImage(localUri, { quality: 0.8 });
    const path = `${pathPrefix}/${uploadPath(uid, 'jpg')}`;
    return (await uploadToR2({ bucket: 'verification-media', path, contentType: 'image/jpeg', fileUri: small.uri }))
      .url;
  } catch (error) {
    console.warn('[ModeratorCenterScreen] R2 upload failed, falling back to Supabase:', safeErr(error));
    return uploadToVerificationBucket({ uid, localUri, pathPrefix });
  }
}

export async function sendApplication(userId: string, form: ApplicationForm) {
  await applyForModeratorServerSide({
    ...payloadOf(form),
    selfie_url: await uploadPhoto(userId, form.selfie, 'moderators/selfie'),
    passport_photo_url: await uploadPhoto(userId, form.passport, 'moderators/passport'),
  });
}
