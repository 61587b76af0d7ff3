import type { Json } from '../../database';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

/** Stores a setting. A key that exists keeps its type: "3" for a number is stored as 3. */
export const adminSetConfig = (key: string, value?: Json) =>
  dataOf(rpc('admin_set_config', { p_key: key, p_value: value ?? {} }));
