import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { jobsError } from './JobsError';
import type { Maybe } from './values';

export type JobAlertFilters = {
  category_group?: string | null;
  role?: string | null;
  job_type?: string | null;
  min_pay_paise?: number | null;
  /** What the minimum is counted in. */
  pay_unit?: string | null;
};
export type JobAlert = Omit<Tables<'saved_searches'>, 'filters'> & { filters: JobAlertFilters };
type NewAlert = {
  label: string;
  cityId: Maybe<string>;
  query?: Maybe<string>;
  filters?: Maybe<JobAlertFilters>;
  notify?: boolean;
};

const alerts = () => supabase.from('saved_searches');

export const v3SaveSearch = ({ label, cityId, query, filters, notify }: NewAlert) =>
  dataOf(
    rpc('job_v3_save_search', {
      p_label: label,
      p_city_id: cityId ?? null,
      p_query: query || null,
      p_filters: filters ?? {},
      p_notify: notify !== false,
    }),
    jobsError('Could not save this search'),
  );

export const v3MySavedSearches = () =>
  dataOf(
    alerts()
      .select<'*', JobAlert>('*')
      .eq('module', 'jobs')
      .eq('is_active', true)
      .order('created_at', { ascending: false }),
    jobsError('Could not load your alerts'),
  );

export async function v3DeleteSavedSearch(id: string) {
  const off = alerts().update({ is_active: false }).eq('id', id);
  await dataOf(off.select('id').single(), jobsError('Could not delete this alert'));
  return true;
}

export async function v3ToggleAlert(id: string, on: boolean) {
  const change = alerts().update({ notify_push: on }).eq('id', id);
  await dataOf(change.select('id').single(), jobsError('Could not update this alert'));
  return true;
}
