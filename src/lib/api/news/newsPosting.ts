/*
 * Creates city news posts and uploads their photos and videos. A post is created first, its media
 * addresses are written in a second request, and then it is read back. Files go up separately
 * through `uploadNewsMedia`, whose `url` can then be handed to `createCityNewsPost` or
 * `attachNewsMedia`. Failures of uploads and writes come back as refusals that hold a sentence.
 */
import { findText } from '@/design/texts/news';
import { uploadToR2 } from '../../r2Storage';
import type { Replies } from '../../replies';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { type Refusal, refusal, resultOf, safeErr } from '../result';
import { intoStorage } from '../uploads';
import { getCityNewsById, isUuid } from './newsReading';

const BUCKET = 'city-news-media';

type NewPost = Record<'cityId' | 'authorId' | 'title' | 'description' | 'tag' | 'categoryKey', string> & {
  neighborhood?: string | null;
  tags?: string[];
  /** The same key leads to the same post. */
  formKey?: string;
  /** Of the sentence that says why it was not taken. */
  lang?: string;
} & Partial<Media>;

type Refused = Extract<Replies['create_news_post_v2'], { ok: false }>;
/**
 * Looks for a text named after the error and fills in the level and the numbers; the defaults
 * stand in for those that the reply leaves out. An error without such a text is shown as it is,
 * and an empty one becomes 'Could not post.'
 */
const sentenceOf = ({ error, needed_level = 2, used = 0, cap = 0 }: Refused, lang?: string) =>
  findText(`cnx_refused_${error}`, lang, { level: needed_level, used, cap }) ?? (error || 'Could not post.');

export async function createCityNewsPost(
  post: NewPost,
): Promise<{ ok: true; post: { id: string; status?: string } } | Refusal> {
  if (!post.cityId.trim()) return refusal(`City ID is missing. Got: "${post.cityId}"`);
  if (!isUuid(post.authorId)) return refusal('Author ID is invalid (expected UUID).');
  // The post is given 1080 hours, which is 45 days (1080 / 24).
  const reply = await resultOf(
    rpc('create_news_post_v2', {
      p_city_id: post.cityId.trim(),
      p_author_id: post.authorId,
      p_title: post.title,
      p_description: post.description,
      p_tag: post.tag,
      p_category_key: post.categoryKey,
      p_neighborhood: post.neighborhood ?? null,
      p_tags: post.tags ?? [],
      p_expires_hours: 1080,
      p_form_key: post.formKey ?? null,
    }),
    'Failed to create post.',
  );
  if (!reply.ok) return refusal(sentenceOf(reply, post.lang));
  const { video = null, thumbnailUrl = null, videoThumbnailUrl = null } = post;
  const images = post.images?.filter(Boolean) ?? [];
  // Without media the second request is saved. Empty addresses are already gone, so a list holding
  // only '' counts as no images.
  if (images.length > 0 || video || thumbnailUrl) {
    const attached = await attachNewsMedia(reply.post_id, { images, video, thumbnailUrl, videoThumbnailUrl });
    // The post exists by now and only its media are missing. Trying again with the same `formKey`
    // leads back to it; without a key nothing ties the two attempts together.
    if (!attached.ok) return attached;
  }
  // A failed read must not make a created post look refused, so an error or a missing row still
  // answers with the id alone. That is why `status` is optional.
  return { ok: true, post: (await getCityNewsById(reply.post_id).catch(() => null)) ?? { id: reply.post_id } };
}

type Media = { images: string[] } & Record<'video' | 'thumbnailUrl' | 'videoThumbnailUrl', string | null>;

/**
 * Writes all four columns at once: whoever adds one photo has to pass everything that is to stay,
 * as null or an empty list clears the rest.
 */
export async function attachNewsMedia(postId: string, { images, video, thumbnailUrl, videoThumbnailUrl }: Media) {
  const columns = { images, video, thumbnail_url: thumbnailUrl, video_thumbnail_url: videoThumbnailUrl };
  // An update that the policy lets touch no row is an error only through `single`.
  return resultOf(supabase.from('city_news_posts').update(columns).eq('id', postId).select('id').single());
}

type MediaFile = Record<'cityId' | 'authorId' | 'postId' | 'filename', string> & {
  fileUri?: string;
  body?: Uint8Array;
  contentType?: string;
};

/** Through the upload worker; what that doesn't take, such as a long video, goes into the backend's own bucket. */
export async function uploadNewsMedia(
  file: MediaFile,
): Promise<{ ok: true; url: string | null; path: string; store: 'r2' | 'supabase' } | Refusal> {
  const { cityId, authorId, postId, filename, fileUri, body, contentType = 'application/octet-stream' } = file;
  if (!(cityId && authorId && postId && filename && (fileUri || body))) return refusal('Missing media upload fields.');
  // Characters other than ASCII letters, digits, `_`, `.` and `-` become `_`, so 'my photo.jpg'
  // ends up as 'my_photo.jpg' behind the time. The time keeps files of the same name apart, and
  // the 80 characters are counted without it.
  const path = `${cityId.trim()}/${authorId}/${postId}/${Date.now()}-${filename.replace(/[^\w.-]/g, '_').slice(0, 80)}`;
  try {
    const sent = fileUri ? await uploadToR2({ bucket: BUCKET, path, fileUri, contentType }) : null;
    // An answer without a `url` falls through to the bucket below, just as a thrown error does.
    if (sent?.url) return { ok: true, url: sent.url, path, store: 'r2' };
  } catch (error) {
    // Only a warning, since the same path is tried in the other store next; the caller gets a
    // refusal only if that fails too.
    console.warn('[cityNews] R2 upload failed, using Supabase Storage:', safeErr(error));
  }
  try {
    const url = await intoStorage({ bucket: BUCKET, path, uri: fileUri, bytes: body, contentType });
    return { ok: true, url, path, store: 'supabase' };
  } catch (error) {
    return refusal(safeErr(error, 'Upload failed.'));
  }
}
