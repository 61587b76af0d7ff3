import type { Json } from '../../database';
import { adminCall } from './adminCall';

/** Stores a setting. A key that exists keeps its type: "3" for a number is stored as 3. */
export const adminSetConfig = (key: string, value?: Json) =>
  adminCall<{ ok: true; key: string; value: Json }>('admin_set_config', { p_key: key, p_value: value ?? {} });
