import type { TextValues } from '@/design/language/text';
import type { TextKey } from '@/design/texts/rentals';

/** An owner's terms as they were written, under the backend's line about late returns in the reader's language. */
export const termsIn = (terms: string, t: (key: TextKey, values?: TextValues) => string): string =>
  terms.replace(/^Late return fee: ₹([\d,]+) a day/, (_, fee) => t('rm_late_fee', { fee }));
