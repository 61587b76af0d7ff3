/*
 * Takes a complete form through posting: level check, creation of the post, upload of its files,
 * then attaching their addresses. The post must exist before the uploads, because they need its
 * id. Too low a level comes back as a value the caller can act on, while a refused creation or
 * attachment is thrown as an error.
 */
import { getMyProfile } from '@/lib/api/myProfile';
import { attachNewsMedia, createCityNewsPost } from '@/lib/api/news/newsPosting';
import { getPostGates } from '@/lib/items/postGates';
import type { NewsForm } from './newsForm';
import type { NewsMedia } from './newsMedia';
import { type UploadContext, uploadAllMedia } from './uploadAllMedia';

type Draft = { form: NewsForm; media: NewsMedia; cityId: string; authorId: string; formKey: string; lang: string };
type Outcome = { postId: string; live: boolean } | { neededLevel: number };

/**
 * Creates the post, uploads its files under its id, and writes their addresses onto it. After a failure the same
 * `formKey` leads to the same post.
 */
export async function submitNews(
  { form, media, cityId, authorId, formKey, lang }: Draft,
  context: UploadContext & { onCreated(): void },
): Promise<Outcome> {
  const { t } = context;
  const [profile, { levels }] = await Promise.all([getMyProfile(), getPostGates()]);
  // A missing profile counts as level 0, and a level equal to the needed one passes. With 2
  // needed, level 1 returns { neededLevel: 2 } and nothing is created.
  if ((profile?.verification_level ?? 0) < levels.news) return { neededLevel: levels.news };

  const created = await createCityNewsPost({
    cityId,
    authorId,
    formKey,
    lang,
    title: form.title.trim(),
    description: form.description.trim(),
    neighborhood: form.locality.trim(),
    tag: form.categoryKey,
    categoryKey: form.categoryKey,
  });
  if (!created.ok) throw new Error(created.error || t('createFailed'));
  const { id: postId, status } = created.post;
  // Comes before the uploads, so a caller that catches an upload error already knows that the post
  // exists.
  context.onCreated();

  const files = await uploadAllMedia({ cityId, authorId, postId }, media, context);
  // A post without files skips this step. Otherwise the first photo is the thumbnail, and the
  // video's still steps in only when there are no photos.
  if (files.uploadedImages.length > 0 || files.uploadedVideoUrl) {
    const attached = await attachNewsMedia(postId, {
      images: files.uploadedImages,
      video: files.uploadedVideoUrl,
      thumbnailUrl: files.uploadedImages[0] ?? files.videoThumbUrl,
      videoThumbnailUrl: files.videoThumbUrl,
    });
    if (!attached.ok) {
      console.warn('[CreateNews] media attach failed:', attached.error);
      throw new Error(t('mediaSaveFailed'));
    }
  }
  // A missing status counts as live; a status other than 'active' does not.
  return { postId, live: !status || status === 'active' };
}
