/**
 * Builds a new object per call, stamped with the current UTC time.
 */
export const deviceMeta = () => ({ platform: 'android', ts: new Date().toISOString() });
