// Re-exports the handover codes of rentals, so that callers import from one place.
export { type HandoffSecret, totpFromSecret } from '../handover/totpFromSecret';
export * from './handoffQueue';
export * from './handoffSecrets';
