/** A video without a still has no `url`. */
export type NewsCover = { url: string | null; kind: 'image' | 'video' };

type Url = string | null;

/** A post's media, as a row of the table or as a `CityNewsPost`. */
type PostMedia = {
  images?: unknown;
  video?: Url;
  thumbnail_url?: Url;
  thumbnailUrl?: Url;
  video_thumbnail_url?: Url;
  videoThumbnailUrl?: Url;
};

const trimmed = (value: unknown) => String(value ?? '').trim();

/** The picture that stands for a post on cards and tiles. */
export function pickCover(post: PostMedia | null | undefined): NewsCover | null {
  if (!post) return null;
  const video = trimmed(post.video);
  const still = trimmed(post.video_thumbnail_url ?? post.videoThumbnailUrl);
  const thumbnail = trimmed(post.thumbnail_url ?? post.thumbnailUrl);
  const photo = Array.isArray(post.images) ? post.images.map(trimmed).find(Boolean) : undefined;
  if (video && still) return { url: still, kind: 'video' };
  if (thumbnail) return { url: thumbnail, kind: video ? 'video' : 'image' };
  if (photo) return { url: photo, kind: 'image' };
  return video ? { url: null, kind: 'video' } : null;
}
