import { rpc } from '../../rpc';
import { dataOf } from '../result';

/** Something that waits for a decision. `kind` and `id` together name it. */
export type ModQueueItem = {
  kind: string;
  id: string;
  title: string;
  subtitle: string | null;
  /** How far its case has come. A decision names it, and is refused when the case has moved on. */
  stage: string;
  city_id: string | null;
  city_name: string | null;
  sla_state: 'ok' | 'warn' | 'breach';
  age_hours: number;
  created_at: string;
  primary_action: string | null;
  secondary_action: string | null;
  /** Of places and events. */
  posted_by: string | null;
  poster_handle: string | null;
  /** A place or an event that people find at this moment: only a report or a flag has brought it here. */
  is_live: boolean;
};

/** How many have waited for two days, and for one. */
export type Late = Record<'breach' | 'warn', number>;

/**
 * `total` and the counts are of all that waits, however few rows were asked for. What concerns the admin who asks isn't
 * there: `waiting_for_others` counts it.
 */
export type ModQueueRow = {
  total: number;
  waiting_for_others: number;
  counts_by_kind: Record<string, number>;
  late_by_kind: Record<string, Late>;
  rows: ModQueueItem[];
};

type Part = { kind?: string | null; offset?: number; posterId?: string | null };

export const adminModQueue = (cityId: string | null, limit: number, { kind, offset, posterId }: Part = {}) =>
  dataOf(
    rpc('admin_mod_queue', {
      p_kind: kind ?? null,
      p_city_id: cityId,
      p_limit: limit,
      p_offset: offset ?? 0,
      p_poster_id: posterId ?? null,
    }),
  );
