// Written out, because a code must be there at once and without a network, and Android's script engine has no Web Crypto.

const BLOCK_BYTES = 64;
const rotate = (word: number, by: number) => (word << by) | (word >>> (32 - by));

/**
 * The sum can pass 32 bits; the caller cuts it back with `| 0`.
 */
function roundValue(round: number, b: number, c: number, d: number): number {
  if (round < 20) return ((b & c) | (~b & d)) + 0x5a827999;
  if (round < 40) return (b ^ c ^ d) + 0x6ed9eba1;
  if (round < 60) return ((b & c) | (b & d) | (c & d)) + 0x8f1bbcdc;
  return (b ^ c ^ d) + 0xca62c1d6;
}

/** RFC 3174. */
function sha1(message: number[]): number[] {
  // The 9 is the 0x80 byte and eight bytes of length: 55 bytes of message still fit one block of
  // 64, 56 need two.
  const padded = new Uint8Array(Math.ceil((message.length + 9) / BLOCK_BYTES) * BLOCK_BYTES);
  padded.set([...message, 0x80]);
  const blocks = new DataView(padded.buffer);
  // Only the lower half of the 64-bit length in bits is written; the upper half stays zero, so a
  // message must be shorter than 2^29 bytes.
  blocks.setUint32(padded.length - 4, message.length * 8);

  let state = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476, 0xc3d2e1f0];
  for (let start = 0; start < padded.length; start += BLOCK_BYTES) {
    const words: number[] = [];
    const back = (by: number) => words[words.length - by] ?? 0;
    let [a = 0, b = 0, c = 0, d = 0, e = 0] = state;
    for (let round = 0; round < 80; round++) {
      // DataView reads big-endian unless told otherwise, as SHA-1 requires.
      words.push(round < 16 ? blocks.getInt32(start + round * 4) : rotate(back(3) ^ back(8) ^ back(14) ^ back(16), 1));
      // `back(1)` is the word pushed just above, so the push must come first.
      [a, b, c, d, e] = [(rotate(a, 5) + roundValue(round, b, c, d) + e + back(1)) | 0, a, rotate(b, 30), c, d];
    }
    state = [a, b, c, d, e].map((word, index) => (word + (state[index] ?? 0)) | 0);
  }
  return state.flatMap((word) => [24, 16, 8, 0].map((shift) => (word >>> shift) & 0xff));
}

/** RFC 2104, over lists of bytes. */
export function hmacSha1(key: number[], message: number[]): number[] {
  // A key of more than 64 bytes is replaced by its 20-byte hash; the missing bytes of a short one
  // count as zero below.
  const shortKey = key.length > BLOCK_BYTES ? sha1(key) : key;
  const padded = (pad: number) => Array.from({ length: BLOCK_BYTES }, (_, index) => (shortKey[index] ?? 0) ^ pad);
  return sha1([...padded(0x5c), ...sha1([...padded(0x36), ...message])]);
}
