import { createHash, pbkdf2Sync } from 'node:crypto';
import { expect, test } from 'vitest';

const CHAT_SALT = 'A_SALT_FOR_THIS_TEST_ONLY';
Object.assign(globalThis, { nuvatoSettings: { CHAT_SALT } });
const { decrypt, encrypt, generateChatKey, hashSensitive } = await import('./chatCrypto');

test('hash and key agree with Node’s', () => {
  for (const text of ['abc', 'x'.repeat(55), 'x'.repeat(56), 'नमस्ते'.repeat(20)]) {
    expect(hashSensitive(text)).toBe(createHash('sha256').update(text).digest('hex'));
    expect(generateChatKey(text)).toBe(pbkdf2Sync(text, CHAT_SALT, 1000, 32, 'sha256').toString('hex'));
  }
});

test('a message is read that was stored before the app used a library for this', () => {
  const key = generateChatKey('46000000-0000-4000-9000-000000000003');
  const stored =
    'U2FsdGVkX1+l0wbPym8s7Sy4DdYYQlyx+tFglUf/wNzN4qvZGNeUam1hdj8rAXiWOlRRWJFVl6dJ0xo6IWoubtq2OBpnq6SGtgd/dTNGD9VWzYgMYxGI';
  expect(decrypt(stored, key)).toBe('कल सुबह 10 बजे मिलते हैं 🙏');
});

test('only the thread’s key gives the text back', () => {
  const stored = encrypt('हाँ 🙏', generateChatKey('one'));
  expect(decrypt(stored, generateChatKey('one'))).toBe('हाँ 🙏');
  expect(decrypt(stored, generateChatKey('other'))).toBe(stored);
  expect(decrypt('plain words', generateChatKey('one'))).toBe('plain words');
});
