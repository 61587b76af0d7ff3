import { rpc } from '../../rpc';
import { dataOf } from '../result';

type Person = Record<'id' | 'role' | 'full_name', string> &
  Record<'avatar_url' | 'home_city_id', string | null> &
  Record<'reputation' | 'trust_rank' | 'verification_level', number> &
  Record<'banned' | 'is_moderator', boolean>;

/** Texts by their captions, in the order in which they are shown. */
type Words = Record<string, string | null>;

/** What is to be decided: the case, the item that it is about, whom it concerns, and what has been reported of it. */
export type QueueRecord = {
  photos: string[];
  words: Words;
  /** Null where the case is about no listing or post, or that one is gone. */
  item: { id: string; title: string; words: Words } | null;
  people: Person[];
  reports: { id: string; reason: string; details: string | null; reporter: string | null }[];
};

/** Null for a case that is gone. */
export const adminQueueRecord = (kind: string, id: string): Promise<QueueRecord | null> =>
  dataOf(rpc('admin_queue_record', { p_kind: kind, p_id: id }));
