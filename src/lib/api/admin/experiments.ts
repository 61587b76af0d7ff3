import { supabase } from '../../supabase';
import { adminCall } from './adminCall';

export type VariantResult = {
  variant: string;
  is_control: boolean;
  exposed: number;
  conversions: number;
  conv_rate_pct: number;
};

const resultsOf = async (key: string) =>
  (await adminCall<{ variants: VariantResult[] }>('admin_experiment_results', { p_experiment_key: key })).variants;

/** The newest first. Only one that runs or has been concluded has results. */
export async function listExperiments() {
  const { data, error } = await supabase.from('experiments').select('*').order('created_at', { ascending: false });
  if (error) throw error;
  return Promise.all(
    data.map(async (experiment) => ({
      ...experiment,
      variants: ['running', 'concluded'].includes(experiment.status) ? await resultsOf(experiment.key) : [],
    })),
  );
}
