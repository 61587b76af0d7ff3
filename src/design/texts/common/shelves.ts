/*
 * Short English and Hindi labels for shelves; word order differs between them, so placeholders are
 * filled by name.
 */
import type { Texts } from '../../language/text';

export const shelves = {
  shelf_see_all: { en: 'See all', hi: 'सब देखें' },
  shelf_see_all_n: { en: 'See all {n}', hi: 'सभी {n} देखें' },
  shelf_open_module: { en: 'Open {module}', hi: '{module} खोलें' },
  feed_hiring: { en: 'Hiring', hi: 'भर्ती' },
  feed_km_away: { en: '{n} km away', hi: '{n} किमी दूर' },
} satisfies Texts;
