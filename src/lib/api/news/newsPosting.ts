import { findText } from '@/design/texts/news';
import { uploadToR2 } from '../../r2Storage';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { safeErr } from '../result';
import { intoStorage } from '../uploads';
import { getCityNewsById, isUuid } from './newsReading';
import { type Reply, refused, replyOf } from './reply';

const BUCKET = 'city-news-media';
const LARGEST_MB = 100;

type NewPost = Record<'cityId' | 'authorId' | 'title' | 'description' | 'tag' | 'categoryKey', string> & {
  neighborhood?: string | null;
  tags?: string[];
  /** The same key leads to the same post. */
  formKey?: string;
  /** Of the sentence that says why it was not taken. */
  lang?: string;
} & Partial<Media>;

const sentenceOf = ({ error, needed_level = 2, used = 0, cap = 0 }: Extract<Reply, { ok: false }>, lang?: string) =>
  findText(`cnx_refused_${error}`, lang, { level: needed_level, used, cap }) ?? (error || 'Could not post.');

export async function createCityNewsPost(post: NewPost): Promise<Reply<{ post: { id: string; status?: string } }>> {
  if (!post.cityId.trim()) return refused(`City ID is missing. Got: "${post.cityId}"`);
  if (!isUuid(post.authorId)) return refused('Author ID is invalid (expected UUID).');
  const reply = await replyOf<{ post_id: string }>(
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
  if (!reply.ok) return { ok: false, error: sentenceOf(reply, post.lang) };
  const { video = null, thumbnailUrl = null, videoThumbnailUrl = null } = post;
  const images = post.images?.filter(Boolean) ?? [];
  if (images.length > 0 || video || thumbnailUrl) {
    const attached = await attachNewsMedia(reply.post_id, { images, video, thumbnailUrl, videoThumbnailUrl });
    if (!attached.ok) return attached;
  }
  return { ok: true, post: (await getCityNewsById(reply.post_id).catch(() => null)) ?? { id: reply.post_id } };
}

type Media = { images: string[] } & Record<'video' | 'thumbnailUrl' | 'videoThumbnailUrl', string | null>;

export async function attachNewsMedia(
  postId: string,
  { images, video, thumbnailUrl, videoThumbnailUrl }: Media,
): Promise<Reply> {
  const columns = { images, video, thumbnail_url: thumbnailUrl, video_thumbnail_url: videoThumbnailUrl };
  // An update that the policy lets touch no row is an error only through `single`.
  const { error } = await supabase.from('city_news_posts').update(columns).eq('id', postId).select('id').single();
  return error ? { ok: false, error: error.message } : { ok: true };
}

type MediaFile = Record<'cityId' | 'authorId' | 'postId' | 'filename', string> & {
  fileUri?: string;
  body?: Uint8Array;
  contentType?: string;
};

/** Through the upload worker; what that doesn't take, such as a long video, goes into the backend's own bucket. */
export async function uploadNewsMedia(
  file: MediaFile,
): Promise<Reply<{ url: string | null; path: string; store: 'r2' | 'supabase' }>> {
  const { cityId, authorId, postId, filename, fileUri, body, contentType = 'application/octet-stream' } = file;
  if (!(cityId && authorId && postId && filename && (fileUri || body)))
    return { ok: false, error: 'Missing media upload fields.' };
  const path = `${cityId.trim()}/${authorId}/${postId}/${Date.now()}-${filename.replace(/[^\w.-]/g, '_').slice(0, 80)}`;
  try {
    const sent = fileUri ? await uploadToR2({ bucket: BUCKET, path, fileUri, contentType }) : null;
    if (sent?.url) return { ok: true, url: sent.url, path, store: 'r2' };
  } catch (error) {
    console.warn('[cityNews] R2 upload failed, using Supabase Storage:', safeErr(error));
  }
  try {
    const kind = contentType.startsWith('video/') ? 'video' : 'photo';
    const url = await intoStorage({
      bucket: BUCKET,
      path,
      uri: fileUri,
      bytes: body,
      contentType,
      kind,
      megabytes: LARGEST_MB,
    });
    return { ok: true, url, path, store: 'supabase' };
  } catch (error) {
    return { ok: false, error: safeErr(error, 'Upload failed.') };
  }
}
