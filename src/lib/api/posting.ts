import type { ItemModule } from '@/constants/modules';
import { rpc } from '../rpc';
import { replyOf } from './result';

/** Whether the backend would take a post in a module now: the level, a day's limit, and the pause after the last one. */
export const mayPostNow = (module: ItemModule) => replyOf(rpc('may_post_now', { p_module: module }));
