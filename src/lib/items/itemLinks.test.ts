import { expect, test } from 'vitest';
import { itemRoute, itemShareText, itemShareUrl, parseItemLink } from './itemLinks';

const id = '0f8fad5b-d9cb-469f-a165-70867728950e';

test.each([
  [`https://nuvato.example/rental/${id}`, 'rentals', id],
  [`nuvato://rentals/${id}`, 'rentals', id],
  [`See rentals::${id}!`, 'rentals', id],
  [`marketplace/${id}`, 'market', id],
  [`(city_news/${id}0)`, 'news', id],
  [`nuvato://discover/${id}?utm_source=x`, 'discover', id],
  [`first jobs/${id}, then events/${id}`, 'jobs', id],
])('%s names an item', (text, module, found) => {
  expect(parseItemLink(text)).toEqual({ module, id: found });
});

test.each([
  `Rentals/${id}`,
  `myrentals/${id}`,
  `job/${id}`,
  `https://nuvato.example/chat/rental/${id}`,
  `nuvato://chat/marketplace/${id}`,
  `rentals/${id.slice(1)}`,
  `rentals ${id}`,
  'nuvato://auth/callback?code=1',
  '',
  null,
])('%s names none', (text) => {
  expect(parseItemLink(text)).toBeNull();
});

test('a shared link leads back to the same item, and strange modules nowhere', () => {
  expect(parseItemLink(itemShareUrl('market', id))).toEqual({ module: 'market', id });
  expect(itemRoute('news', id)).toEqual({ name: 'NewsDetail', params: { id, postId: id } });
  for (const module of ['feed', 'constructor']) {
    expect(itemShareUrl(module, id)).toBeNull();
    expect(itemRoute(module, id)).toBeNull();
  }
});

test('a share text has no empty lines but the one before its link', () => {
  expect(itemShareText(' 2 BHK ', [null, '', ' ₹12,000 '], 'https://x')).toBe('2 BHK\n₹12,000\n\nhttps://x');
  expect(itemShareText('')).toBe('On Nuvato');
});
