import type { PostgrestSingleResponse } from '@supabase/supabase-js';
import { rightDate } from '../../clock';
import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import type { RatingParameter } from '../jobs/ratings';
import { dataOf } from '../result';

export type FormSchemaRow = Tables<'app_form_schemas'>;
export type FormDocuments = Pick<FormSchemaRow, 'schema_json' | 'ui_json'>;
export type BridgeRuleRow = Tables<'app_module_bridge_rules'>;
export type BridgeChange = Partial<Pick<BridgeRuleRow, 'copy_en' | 'copy_hi' | 'sort_order' | 'active'>>;
export type NewBridgeRule = Omit<BridgeRuleRow, 'id' | 'updated_at' | 'target_module' | 'active'>;
export type RatingSchemaRow = Omit<Tables<'app_rating_schemas'>, 'parameters'> & { parameters: RatingParameter[] };

/** A document is edited as one text, so a change of the row since it was opened refuses the save. */
type Seen = { id: string; updated_at: string };
const seenRow = ({ id, updated_at }: Seen) => ({ id, updated_at });

/** A write that meets no row is no error to the backend, though nothing was saved. */
async function changeOne(query: PromiseLike<PostgrestSingleResponse<unknown[]>>) {
  if ((await dataOf(query)).length === 0)
    throw new Error('row_changed: Somebody has changed or deleted it meanwhile. Copy your text, and open it again.');
}

const stamped = <Change>(change: Change) => ({ ...change, updated_at: rightDate().toISOString() });
const forms = () => supabase.from('app_form_schemas');
const bridges = () => supabase.from('app_module_bridge_rules');
const ratings = () => supabase.from('app_rating_schemas');

export const listFormSchemas = () =>
  dataOf(forms().select('*').order('module').order('category_id').order('side').order('version', { ascending: false }));

/** Also of the live row, which is offline from then on. `seen` is the row as it was opened: here and below. */
export const saveFormDraft = (seen: Seen, { schema_json, ui_json }: FormDocuments) =>
  changeOne(
    forms()
      .update(stamped({ schema_json, ui_json, status: 'draft' }))
      .match(seenRow(seen))
      .select('id'),
  );

export const publishForm = (seen: Seen, { schema_json, ui_json }: FormDocuments) =>
  dataOf(
    rpc('admin_publish_form_schema', {
      p_id: seen.id,
      p_schema_json: schema_json,
      p_ui_json: ui_json,
      p_seen_at: seen.updated_at,
    }),
  );

export const listBridgeRules = () =>
  dataOf(bridges().select('*').order('source_module').order('source_kind').order('sort_order').order('id'));

export async function addBridgeRule(rule: NewBridgeRule) {
  await dataOf(bridges().insert({ ...rule, target_module: 'jobs', active: true })).catch((error) => {
    throw error.code === '23505' ? new Error('bridge_exists: This kind has a rule for that role already.') : error;
  });
}

export const updateBridgeRule = (id: string, change: BridgeChange) =>
  changeOne(bridges().update(stamped(change)).eq('id', id).select('id'));

export const deleteBridgeRule = (id: string) => dataOf(bridges().delete().eq('id', id).select('id'));

export const listRatingSchemas = () =>
  dataOf(
    ratings()
      .select<'*', RatingSchemaRow>('*')
      .order('module')
      .order('rater_role')
      .order('scope_key', { nullsFirst: true })
      .order('id'),
  );

export const switchRatingSchema = (id: string, active: boolean) =>
  changeOne(ratings().update({ active }).eq('id', id).select('id'));

export const saveRatingParameters = (seen: Seen, parameters: RatingParameter[]) =>
  changeOne(ratings().update(stamped({ parameters })).match(seenRow(seen)).select('id'));
