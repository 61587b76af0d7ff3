import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { resultOf } from '../result';
import { type Maybe, safeStr } from './values';

export type PublicJobProfile = {
  ok: true;
  id: string;
  display_name: string;
  first_name: string | null;
  username: string | null;
  reputation: number;
  trust_rank: number;
  verification_level: number;
  avatar_url: string | null;
  created_at: string;
};

/** Null when neither the procedure nor the plain profile can be read. */
export async function v2GetPublicProfile(userId: Maybe<string>): Promise<PublicJobProfile | null> {
  if (!userId) return null;
  const answer = await resultOf(rpc('job_v2_get_public_profile', { p_user_id: userId }));
  if (answer.ok) return answer;
  console.warn('[v2GetPublicProfile]', answer.error);

  const { data } = await supabase
    .from('profiles')
    .select('id, first_name, username:handle, reputation, trust_rank, verification_level, avatar_url, created_at')
    .eq('id', userId)
    .maybeSingle();
  return data && { ...data, ok: true, display_name: safeStr(data.first_name) || safeStr(data.username) || 'User' };
}
