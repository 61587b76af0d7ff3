import type { ModuleTopic } from '@/constants/modules';
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import type { Maybe } from './values';

export type BridgeWorker = {
  worker_id: string;
  worker_user_id: string;
  full_name: string | null;
  avatar_url: string | null;
  rating_overall: number;
  total_jobs: number;
  verification_level: number;
  neighborhood_match: boolean;
};
export type BridgeRule = Record<'rule_id' | 'target_module' | 'target_role' | 'when_event', string> &
  Record<'copy_en' | 'copy_hi', string | null> & { sort_order: number };
export type BridgeGroup = BridgeRule & { workers: BridgeWorker[] };
/** The modules whose items can show fitting workers. */
export type BridgeSource = Exclude<ModuleTopic, 'jobs' | 'city_news'>;
type Source = Partial<Record<'sourceModule' | 'sourceKind' | 'sourceId' | 'cityId' | 'neighborhoodId', Maybe<string>>>;

function sourceParameters({ sourceModule, sourceKind, sourceId, cityId, neighborhoodId }: Source) {
  if (!sourceModule || !sourceKind || !sourceId || !cityId) return null;
  return {
    p_source_module: sourceModule,
    p_source_kind: sourceKind,
    p_source_id: sourceId,
    p_city_id: cityId,
    p_neighborhood_id: neighborhoodId ?? null,
  };
}

/** The workers who go with an item of another module, by rule. It never fails. */
export async function v3SuggestBridges({
  whenEvent,
  perRoleLimit = 3,
  ...source
}: Source & { whenEvent?: Maybe<string>; perRoleLimit?: number }) {
  const parameters = sourceParameters(source);
  if (!parameters) return [];
  const { data } = await rpc('app_v3_suggest_bridges', {
    ...parameters,
    p_when_event: whenEvent ?? null,
    p_per_role_limit: perRoleLimit,
  });

  const groups = new Map<string, BridgeGroup>();
  for (const row of data ?? []) {
    const { rule_id, target_module, target_role, when_event, copy_en, copy_hi, sort_order, ...worker } = row;
    if (!worker.worker_id) continue;
    const group = groups.get(rule_id) ?? {
      rule_id,
      target_module,
      target_role,
      when_event,
      copy_en,
      copy_hi,
      sort_order,
      workers: [],
    };
    group.workers.push(worker);
    groups.set(rule_id, group);
  }
  return [...groups.values()].sort((a, b) => (a.sort_order || 100) - (b.sort_order || 100));
}

/** Returns the bridge's id. */
export async function v3CreateBridge({
  targetKind,
  targetUserId,
  ...source
}: Source & { targetKind: string; targetUserId: string }) {
  const parameters = sourceParameters(source);
  if (!parameters || !targetKind || !targetUserId) throw new Error('missing_fields');
  return dataOf(
    rpc('app_v3_create_bridge', { ...parameters, p_target_kind: targetKind, p_target_user_id: targetUserId }),
  );
}
