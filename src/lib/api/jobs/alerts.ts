import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { answerOf, firstOrNothing, listOrEmpty, updated } from './service';
import type { Maybe } from './values';

export type JobAlertFilters = {
  category_group?: string | null;
  role?: string | null;
  job_type?: string | null;
  min_pay_paise?: number | null;
  /** What the minimum is counted in. */
  pay_unit?: string | null;
};
export type JobAlert = {
  id: string;
  city_id: string;
  label: string;
  query_text: string | null;
  filters: JobAlertFilters;
  notify_push: boolean;
  last_notified_at: string | null;
  is_active: boolean;
  created_at: string;
};
type NewAlert = {
  label: string;
  cityId: Maybe<string>;
  query?: Maybe<string>;
  filters?: Maybe<JobAlertFilters>;
  notify?: boolean;
};

const alerts = () => supabase.from('saved_searches');

export async function v3SaveSearch({ label, cityId, query, filters, notify }: NewAlert) {
  const reply = await rpc('job_v3_save_search', {
    p_label: label,
    p_city_id: cityId ?? null,
    p_query: query || null,
    p_filters: filters ?? {},
    p_notify: notify !== false,
  });
  return firstOrNothing<{ id: string }>(answerOf(reply, 'Could not save this search'));
}

export async function v3MySavedSearches() {
  const reply = await alerts()
    .select('*')
    .eq('module', 'jobs')
    .eq('is_active', true)
    .order('created_at', { ascending: false });
  return listOrEmpty<JobAlert>(answerOf(reply, 'Could not load your alerts'));
}

export const v3DeleteSavedSearch = async (id: string) =>
  updated(await alerts().update({ is_active: false }).eq('id', id).select('id'), 'Could not delete this alert');

export const v3ToggleAlert = async (id: string, on: boolean) =>
  updated(await alerts().update({ notify_push: on }).eq('id', id).select('id'), 'Could not update this alert');
