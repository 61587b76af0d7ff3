import { type CryptoDigestAlgorithm, digest, getRandomValues, randomUUID } from 'expo-crypto';

// The phone's script engine lacks Web Crypto, and without it the backend client would make guessable sign-in secrets.
globalThis.crypto ??= {
  getRandomValues,
  randomUUID,
  subtle: { digest: (algorithm: CryptoDigestAlgorithm, data: BufferSource) => digest(algorithm, data) },
} as unknown as Crypto;
