import type { Json } from '../../database';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

/** Stores a setting. A key that exists keeps its type: "3" for a number is stored as 3. */
export const adminSetConfig = (key: string, value?: Json) =>
  dataOf(rpc('admin_set_config', { p_key: key, p_value: value ?? {} }));

/** Stores some parts of a setting that has several, also within its objects. Null takes a part away. */
export const adminChangeConfig = (key: string, changes: { [part: string]: Json | undefined }) =>
  dataOf(rpc('admin_change_config', { p_key: key, p_changes: changes }));
