import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const ITEM = 'nuvato.example/discover/40000000-0000-4000-8000-000000000001';

/** Each text with what is left of it where contacts are taken out; the others hold none. */
const FOUND: [text: string, left: string][] = [
  ['Call 9876543210 or +91 98765-43211', 'Call ••• or •••'],
  ['०९८७६५४३२१०', '•••'],
  ['98765 - 43210', '•••'],
  ['98765,43210', '•••'],
  ['98765/43210', '•••'],
  ['98765_43210', '•••'],
  ['98765\n43210', '•••'],
  ['9️⃣8️⃣7️⃣6️⃣5️⃣ 4 3   2 1 0.', '•••.'],
  ['₹98765-43200 only', '₹••• only'],
  ['0532-2460123', '•••'],
  ['15000-20000 a month, 98765 43210', '15000-20000 a month, •••'],
  ['ravi@example.com', '•••'],
  ['pay asha @ ybl', 'pay •••'],
  ['Mail ravi at gmail dot com', 'Mail •••'],
  ['ravi (at) the-shop (dot) in', '•••'],
  ['ravi at the rate gmail', '•••'],
  ['insta @ravi_99', '•••'],
  ['Telegram id: ravi99', '•••'],
  ['on wa.me/ravi today', 'on ••• today'],
  ['see example.com', 'see example.com'],
  [`https://evil.example/${ITEM}`, `https://evil.example/${ITEM}`],
];
const FREE = [
  '60000-80000',
  '₹60,000 - 80,000, ₹1,20,000 - 1,50,000',
  '6499/7499/8499',
  '६०००० - ८००००',
  '7/12/2026 9.30-18.30, 500',
  '2026-12-26 10:30',
  '2024-2025-2026',
  '800001, 211002',
  'Sizes 6, 7, 8, 9, 10, 11, 12',
  'a room@rs5000, @ 6000 with food',
  'Instagram and Facebook work, 2 years',
  'At the gate. In an hour',
  `https://${ITEM}`,
];

test.each([
  ...FOUND.map(([text, left]) => [text, true, left] as const),
  ...FREE.map((text) => [text, false, text] as const),
])('“%s” lets others be reached: %s', async (text, reaches, left) => {
  const { rows } = await backend.db.query('select has_contact($1) as reaches, without_contacts($1) as left', [text]);
  expect(rows).toEqual([{ reaches, left }]);
});
