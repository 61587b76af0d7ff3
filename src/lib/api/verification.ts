// Re-exports, so that callers import from one place. The PAN and DigiLocker have modules of their own in the folder.
export { signRowKyc, signRowsKyc, uploadToVerificationBucket } from './verification/identityMedia';
export * from './verification/level1';
export * from './verification/level2';
export * from './verification/moderatorApplications';
