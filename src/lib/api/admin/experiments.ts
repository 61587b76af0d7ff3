import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';

export type VariantResult = {
  variant: string;
  is_control: boolean;
  exposed: number;
  conversions: number;
  conv_rate_pct: number;
};

const resultsOf = async (key: string) =>
  (await dataOf(rpc('admin_experiment_results', { p_experiment_key: key }))).variants;

/** The newest first. Only one that runs or has been concluded has results. */
export async function listExperiments() {
  const experiments = await dataOf(supabase.from('experiments').select('*').order('created_at', { ascending: false }));
  return Promise.all(
    experiments.map(async (experiment) => ({
      ...experiment,
      variants: ['running', 'concluded'].includes(experiment.status) ? await resultsOf(experiment.key) : [],
    })),
  );
}
