import { DEFAULT_EMPLOYER_SCHEMA, DEFAULT_SEEKER_SCHEMA } from '@/constants/jobs/builtInForms';
import type { FormSchema, Hints } from '@/constants/jobs/formSchema';
import type { Json } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import type { Maybe } from './values';

/** A built-in set has neither `id` nor `version`. Sets are shared: don't change one. */
export type FormSchemaSet = {
  id?: string;
  version?: number;
  schema_json: FormSchema;
  ui_json: Record<string, Hints | undefined>;
  eligibility: unknown;
  i18n_keys: unknown;
};
type Form = { module?: string; categoryId?: Maybe<string>; side?: Maybe<string> };
type FormResponse = Record<'schemaId' | 'module' | 'side' | 'ownerUserId', string> &
  Partial<Record<'cardId' | 'applicationId' | 'bridgeId', Maybe<string>>> & {
    schemaVersion?: Maybe<number>;
    payload?: Maybe<object>;
  };

const SCHEMA_CACHE_TTL_MS = 300_000;
const schemaCache = new Map<string, { at: number; schema: FormSchemaSet }>();

export const clearFormSchemaCache = () => schemaCache.clear();

/** The role's own questions, else the category's, else the built-in ones. It never fails. */
export async function getFormSchema({
  module = 'jobs',
  categoryId,
  role,
  side,
}: Form & { role?: Maybe<string> }): Promise<FormSchemaSet> {
  const builtIn = side === 'seeker' ? DEFAULT_SEEKER_SCHEMA : DEFAULT_EMPLOYER_SCHEMA;
  if (!categoryId || !side) return builtIn;
  const key = [module, categoryId, role ?? '', side].join('::');
  const cached = schemaCache.get(key);
  if (cached && Date.now() - cached.at < SCHEMA_CACHE_TTL_MS) return cached.schema;

  // The role is compared here: its brackets and commas would have a meaning in a filter.
  const { data, status } = await supabase
    .from('app_form_schemas_live')
    .select<string, FormSchemaSet & { role: string | null }>(
      'id, role, schema_json, ui_json, eligibility, i18n_keys, version',
    )
    .match({ module, category_id: categoryId, side });
  const schema = data?.find((row) => row.role === role) ?? data?.find((row) => row.role === null) ?? builtIn;
  const wasAnswered = status > 0;
  if (wasAnswered) schemaCache.set(key, { at: Date.now(), schema });
  return schema;
}

export async function resolveFee({ module = 'jobs', categoryId, cityId = 'all', side }: Form & { cityId?: string }) {
  if (!categoryId || !side) return 0;
  const priced = { p_module: module, p_category_id: categoryId, p_city_id: cityId, p_side: side };
  return (await rpc('app_resolve_fee', priced)).data ?? 0;
}

export async function submitFormResponse({
  cardId,
  applicationId,
  bridgeId,
  ...response
}: FormResponse): Promise<string> {
  const row = {
    schema_id: response.schemaId,
    schema_version: response.schemaVersion ?? 1,
    module: response.module,
    side: response.side,
    owner_user_id: response.ownerUserId,
    payload: (response.payload ?? {}) as NonNullable<Json>,
    ...(cardId && { card_id: cardId }),
    ...(applicationId && { application_id: applicationId }),
    ...(bridgeId && { bridge_id: bridgeId }),
  };
  return (await dataOf(supabase.from('app_form_responses').insert(row).select('id').single())).id;
}
