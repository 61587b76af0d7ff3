// SHA-256 and AES-256 for `chatCrypto`, which has to answer at once: the platform offers both only asynchronously.
// They keep no secret there, and are not hardened to keep one anywhere else.

export const join = (...parts: ArrayLike<number>[]) => Uint8Array.from(parts.flatMap((part) => Array.from(part)));

const PRIMES: number[] = [];
for (let n = 2; PRIMES.length < 64; n++) if (PRIMES.every((prime) => n % prime)) PRIMES.push(n);
const fraction = (root: number) => ((root % 1) * 2 ** 32) | 0;
const ROUND_CONSTANTS = PRIMES.map((prime) => fraction(Math.cbrt(prime)));
const FIRST_STATE = PRIMES.slice(0, 8).map((prime) => fraction(Math.sqrt(prime)));
const turn = (word: number, by: number) => (word >>> by) | (word << (32 - by));

export function sha256(bytes: Uint8Array): Uint8Array {
  const padded = new Uint8Array(Math.ceil((bytes.length + 9) / 64) * 64);
  padded.set(bytes);
  padded[bytes.length] = 0x80;
  const input = new DataView(padded.buffer);
  input.setUint32(padded.length - 4, bytes.length * 8);

  let state = FIRST_STATE;
  for (let start = 0; start < padded.length; start += 64) {
    const words: number[] = [];
    const back = (by: number) => words[words.length - by] ?? 0;
    const mixed = (word: number, x: number, y: number, shift: number) =>
      turn(word, x) ^ turn(word, y) ^ (word >>> shift);
    let working = state;
    for (const [round, constant] of ROUND_CONSTANTS.entries()) {
      const word =
        round < 16
          ? input.getInt32(start + round * 4)
          : (back(16) + mixed(back(15), 7, 18, 3) + back(7) + mixed(back(2), 17, 19, 10)) | 0;
      words.push(word);
      const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0, g = 0, h = 0] = working;
      const first = h + (turn(e, 6) ^ turn(e, 11) ^ turn(e, 25)) + ((e & f) ^ (~e & g)) + constant + word;
      const second = (turn(a, 2) ^ turn(a, 13) ^ turn(a, 22)) + ((a & b) ^ (a & c) ^ (b & c));
      working = [(first + second) | 0, a, b, c, (d + first) | 0, e, f, g];
    }
    state = state.map((word, place) => (word + (working[place] ?? 0)) | 0);
  }
  return Uint8Array.from(state.flatMap((word) => [word >>> 24, word >>> 16, word >>> 8, word]));
}

const xor = (bytes: Uint8Array, mask: ArrayLike<number>) => bytes.map((byte, place) => byte ^ (mask[place] ?? 0));

/** PBKDF2 with HMAC-SHA-256, for a key of 32 bytes. */
export function pbkdf2(password: Uint8Array, salt: Uint8Array, iterations: number): Uint8Array {
  const secret = password.length > 64 ? sha256(password) : password;
  const [inner, outer] = [0x36, 0x5c].map((pad) => xor(new Uint8Array(64).fill(pad), secret)) as [
    Uint8Array,
    Uint8Array,
  ];
  let block: Uint8Array = join(salt, [0, 0, 0, 1]);
  let key: Uint8Array = new Uint8Array(32);
  for (let round = 0; round < iterations; round++) {
    block = sha256(join(outer, sha256(join(inner, block))));
    key = xor(key, block);
  }
  return key;
}

const double = (byte: number) => ((byte << 1) ^ (byte & 0x80 ? 0x1b : 0)) & 0xff;
const POWERS_OF_THREE = [1];
for (let power = 3; power !== 1; power ^= double(power)) POWERS_OF_THREE.push(power);
const S_BOX = Array.from({ length: 256 }, (_, byte) => {
  const inverse = byte && (POWERS_OF_THREE[(255 - POWERS_OF_THREE.indexOf(byte)) % 255] ?? 0);
  const spread = inverse ^ (inverse << 1) ^ (inverse << 2) ^ (inverse << 3) ^ (inverse << 4);
  return (spread ^ (spread >> 8) ^ 0x63) & 0xff;
});
const substitute = (byte = 0) => S_BOX[byte] ?? 0;

function roundKeys(key: Uint8Array): number[] {
  const bytes = Array.from(key);
  while (bytes.length < 240) {
    let word = bytes.slice(-4);
    if (bytes.length % 16 === 0) word = word.map(substitute);
    if (bytes.length % 32 === 0)
      word = [(word[1] ?? 0) ^ (1 << (bytes.length / 32 - 1)), ...word.slice(2), word[0] ?? 0];
    bytes.push(...xor(Uint8Array.from(word), bytes.slice(-32)));
  }
  return bytes;
}

function encryptBlock(block: Uint8Array, keys: number[]): Uint8Array {
  let state = xor(block, keys);
  for (let round = 1; round <= 14; round++) {
    const shifted = state.map((_, place, bytes) => substitute(bytes[(place + (place % 4) * 4) % 16]));
    const below = (place: number, by: number) => shifted[(place & 12) + ((place + by) % 4)] ?? 0;
    const mixed = shifted.map((byte, at) => double(byte ^ below(at, 1)) ^ below(at, 1) ^ below(at, 2) ^ below(at, 3));
    state = xor(round < 14 ? mixed : shifted, keys.slice(round * 16));
  }
  return state;
}

/** AES-256 in counter mode, which is its own inverse. */
export function aesCtr(bytes: Uint8Array, key: Uint8Array, firstCounter: Uint8Array): Uint8Array {
  const keys = roundKeys(key);
  const counter = firstCounter.slice(0, 16);
  const stream: number[] = [];
  while (stream.length < bytes.length) {
    stream.push(...encryptBlock(counter, keys));
    for (let place = 15; place >= 0; place--) {
      counter[place] = (counter[place] ?? 0) + 1;
      if (counter[place]) break;
    }
  }
  return xor(bytes, stream);
}
