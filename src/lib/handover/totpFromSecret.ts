/*
 * Checks a handover secret and turns it into a generator of one-time codes. The secret's base32
 * text is decoded once, and each call then hashes the number of the current period with that key.
 * The time comes from the app's corrected clock unless the caller passes one in milliseconds.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { rightNow } from '../clock';

/** What the backend issues for one handover, of a rental or a sale. */
export type HandoffSecret = {
  secret_b32: string;
  algorithm?: string | null;
  digits?: number | null;
  period_seconds?: number | null;
  stage?: string | null;
};

const BASE32 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';

export function isHandoffSecret(value: unknown): value is HandoffSecret {
  const key = (value as Partial<HandoffSecret> | null | undefined)?.secret_b32;
  return typeof key === 'string' && /^[A-Z2-7]{16,}$/.test(key);
}

/**
 * Each letter gives five bits, and bits at the end that don't fill a byte are dropped: 16 letters
 * make 80 bits, so 10 bytes.
 */
function decodeBase32(text: string): Uint8Array {
  const bits = [...text].map((letter) => BASE32.indexOf(letter).toString(2).padStart(5, '0')).join('');
  return Uint8Array.from(bits.match(/.{8}/g) ?? [], (byte) => Number.parseInt(byte, 2));
}

/** The generator of a handover's time-based one-time codes (RFC 6238). */
export function totpFromSecret(secret: HandoffSecret) {
  if (typeof secret?.secret_b32 !== 'string') throw new Error('Invalid handoff secret (no b32 string).');
  const letters = secret.secret_b32.toUpperCase().replace(/=+$/, '');
  if (!/^[A-Z2-7]+$/.test(letters) || !/^SHA-?1$/i.test(secret.algorithm || 'SHA1'))
    throw new Error('Could not build TOTP from cached secret. Please retry; the cache will refresh.');

  const key = decodeBase32(letters);
  // Null and 0 fall back to the default as well, here and for the period.
  const digits = secret.digits || 6;
  const period = secret.period_seconds || 30;
  return {
    period,
    generate(at = rightNow()): string {
      // With a period of 30, 59,000 ms is step 1 and 60,000 ms is step 2.
      const step = Math.floor(at / 1000 / period);
      // Divides instead of shifting, because shifts work on 32 bits only; the array keeps the low
      // eight bits of each quotient.
      const counter = Uint8Array.from([7, 6, 5, 4, 3, 2, 1, 0], (place) => Math.floor(step / 256 ** place));
      const mac = new DataView(hmac(sha1, key, counter).buffer);
      // The last byte's low four bits give an offset from 0 to 15, so the four bytes read stay
      // within the 20 of the hash. The mask clears the top bit.
      const number = mac.getUint32(mac.getUint8(19) & 0xf) & 0x7fffffff;
      // Leading zeros belong to the code: 1234 becomes 001234.
      return String(number % 10 ** digits).padStart(digits, '0');
    },
  };
}
