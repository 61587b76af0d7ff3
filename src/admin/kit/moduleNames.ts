import { MODULES } from '@/constants/modules';

/** What the console calls each module, by the name that reports use. */
export const MODULE_NAMES: Record<string, string> = Object.fromEntries(
  Object.values(MODULES).map(({ topic, name }) => [topic, name]),
);
