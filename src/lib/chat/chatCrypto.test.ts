import { createCipheriv, createHash, pbkdf2Sync, randomBytes } from 'node:crypto';
import { expect, test } from 'vitest';
import { aesCtr } from './ciphers';

const CHAT_SALT = 'A_SALT_FOR_THIS_TEST_ONLY';
Object.assign(globalThis, { nuvatoSettings: { CHAT_SALT } });
const { decrypt, encrypt, generateChatKey, hashSensitive } = await import('./chatCrypto');

test('hash, key and cipher agree with Node’s', () => {
  for (const text of ['abc', 'x'.repeat(55), 'x'.repeat(56), 'नमस्ते'.repeat(20)]) {
    expect(hashSensitive(text)).toBe(createHash('sha256').update(text).digest('hex'));
    expect(generateChatKey(text)).toBe(pbkdf2Sync(text, CHAT_SALT, 1000, 32, 'sha256').toString('hex'));
  }
  const [bytes, key, counter] = [
    new Uint8Array(100),
    Uint8Array.from(randomBytes(32)),
    new Uint8Array(16).fill(255, 8),
  ];
  expect(Buffer.from(aesCtr(bytes, key, counter))).toEqual(createCipheriv('aes-256-ctr', key, counter).update(bytes));
});

test('only the thread’s key gives the text back', () => {
  const stored = encrypt('हाँ 🙏', generateChatKey('one'));
  expect(decrypt(stored, generateChatKey('one'))).toBe('हाँ 🙏');
  expect(decrypt(stored, generateChatKey('other'))).toBe(stored);
  expect(decrypt('plain words', generateChatKey('one'))).toBe('plain words');
});
