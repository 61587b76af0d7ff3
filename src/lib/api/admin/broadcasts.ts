import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type TargetMode = 'all' | 'city' | 'neighborhood' | 'segment';
export type BroadcastCategory = 'admin_broadcast' | 'system' | 'marketing';
export type BroadcastPriority = 'normal' | 'high' | 'urgent';
export type BroadcastSegmentFilter = {
  city_id?: string;
  neighborhood_id?: string;
  min_age?: number;
  max_age?: number;
};

export type BroadcastTarget = {
  mode: TargetMode;
  cityId?: string | null;
  neighborhoodId?: string | null;
  filter?: BroadcastSegmentFilter;
};

export type Broadcast = {
  title: string;
  body: string;
  category: BroadcastCategory;
  priority?: BroadcastPriority;
  deepLink?: string | null;
  /** Travels with the push, beside the link. */
  actionData?: Record<string, string>;
  notificationType?: string;
};

export type BroadcastRow = Pick<Broadcast, 'title' | 'body' | 'priority'> &
  Record<'recipients' | 'pushed_failed' | 'pushed_skipped', number> & {
    broadcast_id: string;
    /** Null where no push is known, as they are forgotten after a year. */
    pushed_sent: number | null;
    target_mode: TargetMode;
    created_at: string;
  };

const targetParameters = ({ mode, cityId, neighborhoodId, filter }: BroadcastTarget) => ({
  p_target_mode: mode,
  p_city_id: cityId ?? null,
  p_neighborhood_id: neighborhoodId ?? null,
  p_segment_filter: filter ?? {},
});

/** The people that a target covers, before their switches are asked. */
export const estimateBroadcast = (target: BroadcastTarget) =>
  dataOf(rpc('admin_broadcast_estimate', targetParameters(target)));

export function sendBroadcast(target: BroadcastTarget, broadcast: Broadcast) {
  const link = broadcast.deepLink?.trim() || null;
  return dataOf(
    rpc('admin_send_broadcast', {
      ...targetParameters(target),
      p_title: broadcast.title.trim(),
      p_body: broadcast.body.trim(),
      p_category: broadcast.category,
      p_priority: broadcast.priority ?? 'normal',
      p_deep_link: link,
      p_action_data: { ...(link && { deep_link: link }), ...broadcast.actionData },
      p_notification_type: broadcast.notificationType ?? 'admin_broadcast',
    }),
  );
}

export const listBroadcasts = () => dataOf(rpc('admin_list_broadcasts', { p_limit: 30 }));
