import { expect, test } from 'vitest';
import { formatINRCompact } from './cityRewards';

test.each([
  [null, '₹0'],
  [99_999.6, '₹1,00,000'],
  [100_000, '₹1L'],
  [150_000, '₹1.50L'],
  [9_999_999, '₹100.00L'],
  [12_345_678, '₹1.23Cr'],
])('%s rupees are %s in short', (amount, text) => expect(formatINRCompact(amount)).toBe(text));
