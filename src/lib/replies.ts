import type { SystemReplies } from './replies/system';

/**
 * What the procedures answer whose type the database knows only as JSON: a file an area, a line a procedure. `rpc` reads
 * it, so that a wrong field fails to compile in every caller.
 */
export interface Replies extends SystemReplies {}
