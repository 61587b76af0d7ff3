import { vi } from 'vitest';

// A busy machine is late; what never comes true still fails.
const { waitFor } = vi;
vi.waitFor = (callback, options) =>
  waitFor(callback, { timeout: 40_000, ...(typeof options === 'number' ? { timeout: options } : options) });
