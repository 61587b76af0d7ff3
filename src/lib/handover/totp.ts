// Re-exports the handover codes of rentals, so that callers import from one place.

export {
  flushOfflineQueue,
  getOfflineQueueLength,
  type OfflineVerifyEntry,
  startTotpOfflineFlusher,
  verifyHandoffCode,
} from './handoffQueue';
export { clearCachedSecret, ensureHandoffSecret, getCurrentCode } from './handoffSecrets';
export { type HandoffSecret, totpFromSecret } from './totpFromSecret';
