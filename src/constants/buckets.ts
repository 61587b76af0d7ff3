const MB = 1024 * 1024;

export type Bucket = {
  megabytes: number;
  types: string[];
  /** Anybody may read its files at their address. Of the others only links with a token show something. */
  public: boolean;
};

/** Where uploads go. The app and the upload worker both hold to this table. */
export const R2_BUCKETS = {
  avatars: { megabytes: 5, types: ['image/jpeg', 'image/png', 'image/heic'], public: true },
  'city-news-media': {
    megabytes: 10,
    types: [
      'image/jpeg',
      'image/png',
      'image/webp',
      'image/gif',
      'video/mp4',
      'video/quicktime',
      'video/webm',
      'application/pdf',
    ],
    public: true,
  },
  'event-photos': {
    megabytes: 30,
    types: ['image/jpeg', 'image/png', 'image/webp', 'image/gif', 'video/mp4', 'video/quicktime', 'video/webm'],
    public: true,
  },
  'hire-chat-media': {
    megabytes: 5,
    types: ['application/pdf', 'image/jpeg', 'image/png', 'image/heic', 'video/mp4', 'video/quicktime'],
    public: false,
  },
  'job-documents': { megabytes: 30, types: ['image/jpeg', 'image/png', 'application/pdf'], public: false },
  'marketplace-photos': {
    megabytes: 10,
    types: ['image/jpeg', 'image/png', 'image/webp', 'video/mp4', 'video/quicktime', 'application/pdf'],
    public: true,
  },
  'profile-photos': { megabytes: 10, types: ['image/jpeg', 'image/png', 'image/webp', 'image/heic'], public: true },
  'rental-evidence': { megabytes: 5, types: ['image/jpeg', 'image/png', 'image/webp'], public: true },
  'rental-photos': { megabytes: 5, types: ['image/jpeg', 'image/png', 'image/webp'], public: true },
  'verification-media': {
    megabytes: 10,
    types: ['image/jpeg', 'image/png', 'image/webp', 'application/pdf'],
    public: false,
  },
  'discover-photos': {
    megabytes: 30,
    types: [
      'image/jpeg',
      'image/png',
      'image/webp',
      'image/gif',
      'image/heic',
      'image/heif',
      'video/mp4',
      'video/quicktime',
      'video/webm',
    ],
    public: true,
  },
  'offer-media': {
    megabytes: 5,
    types: ['image/jpeg', 'image/png', 'image/webp', 'image/heic', 'image/heif'],
    public: true,
  },
} satisfies Record<string, Bucket>;

const NEWS = R2_BUCKETS['city-news-media'];

/**
 * The project's own buckets, where uploads go while the worker can't take them. They keep the same rules, but have room
 * for the long videos of news. After a change: `npx vitest run -u --project node media/buckets`.
 */
export const PROJECT_BUCKETS: Record<keyof typeof R2_BUCKETS, Bucket> = {
  ...R2_BUCKETS,
  'city-news-media': { ...NEWS, megabytes: 100, types: [...NEWS.types, 'video/x-m4v'] },
};

/** The rules of a bucket, if there is one of that name. */
export const bucketOf = (name: string): Bucket | undefined =>
  Object.hasOwn(R2_BUCKETS, name) ? R2_BUCKETS[name as keyof typeof R2_BUCKETS] : undefined;

export const bytesIn = (megabytes: number) => megabytes * MB;

/**
 * Where the small copy of a photo lies, by the photo's path or address. It needs no mention of its own: it is kept and
 * deleted with the photo.
 */
export const thumbnailOf = (photo: string): string => photo.replace(/\.(jpg|png)(?=$|[?#])/, '-thumb.jpg');
