import { expect, test } from 'vitest';
import { pickCover } from './pickCover';

test.each([
  [{ video: 'v', video_thumbnail_url: 's', thumbnail_url: 't' }, 's', 'video'],
  [{ video: 'v', thumbnailUrl: 't', images: ['a'] }, 't', 'video'],
  [{ videoThumbnailUrl: 's', thumbnail_url: ' t ' }, 't', 'image'],
  [{ video: 'v', images: [' ', null, 'a'] }, 'a', 'image'],
  [{ video: 'v' }, null, 'video'],
])('pickCover of %j is %s', (post, url, kind) => {
  expect(pickCover(post)).toEqual({ url, kind });
});

test('pickCover never takes a still whose video is gone', () => {
  expect(pickCover({ video_thumbnail_url: 's', images: 'no list' })).toBeNull();
});
