/*
 * Reads and writes the kinds of work on a worker's card, held in `job_worker_skills`. Plain reads
 * and single-column changes go straight to the table, while saves of a whole skill and answers
 * that need more than one row go through database functions. A query is built first and handed to
 * `dataOf` or `resultOf` together with a `jobsError` that words the failure. Updates end in
 * `select('id').single()`, so a change that matches no row counts as a failure and not as a silent
 * success.
 */
import type { Json } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, resultOf } from '../result';
import { jobsError } from './JobsError';
import { type Maybe, nowIso, requireAuth, required } from './values';

/**
 * The field names are the column names, since `v2GetWorkerSkills` selects `*` and hands the rows
 * on unmapped.
 */
export type WorkerSkill = {
  id: string;
  worker_profile_id: string;
  category_group: string;
  role: string;
  skill_level_self: string;
  is_enabled: boolean;
  is_primary: boolean;
  headline: string | null;
  /** Null where the worker hasn't said. */
  experience_months: number | null;
  pay_mode: 'negotiable' | 'from' | 'fixed' | 'range';
  /**
   * In paise, a hundredth of a rupee: 50000 stands for 500 rupees.
   */
  pay_min_paise: number | null;
  pay_max_paise: number | null;
  pay_unit: string | null;
  /** The answers to the group's own questions. */
  details: Record<string, unknown>;
  rating: number;
  total_ratings: number;
  jobs_completed: number;
};

/**
 * `v2UpdateSkillLevel` checks against this list. The default 'intermediate' in `v2AddWorkerSkill`
 * and `v3SaveSkill` is one of its entries and has to stay so.
 */
const LEVELS = ['beginner', 'intermediate', 'expert', 'master'];
/**
 * A function and not a shared constant, so that the filters of one query don't end up in the next.
 */
const skills = () => supabase.from('job_worker_skills');

export async function v2GetWorkerSkills(workerProfileId: Maybe<string>) {
  // Without a profile there is nothing to ask for, so the list is empty and no query is sent.
  if (!workerProfileId) return [];
  const listed = skills().select<'*', WorkerSkill>('*').eq('worker_profile_id', workerProfileId).order('created_at');
  return dataOf(listed, jobsError('Failed to load skills'));
}

type Added = Partial<Record<'workerProfileId' | 'categoryGroup' | 'role' | 'skillLevelSelf', string | null>>;

/** Adds a skill, or switches it on again. The database holds the limit of ten on both roads. */
export async function v2AddWorkerSkill({ workerProfileId, categoryGroup, role, skillLevelSelf }: Added) {
  const user = await requireAuth();
  // Used both to look for the row and to insert it, so a skill is recognised by exactly the three
  // columns it is stored under.
  const work = {
    worker_profile_id: required(workerProfileId, 'Worker profile required.'),
    category_group: required(categoryGroup, 'Category group required.'),
    role: required(role, 'Role required.'),
  };
  // An empty string falls back too. The level is also written on switching on again, so a skill
  // stored as 'expert' becomes 'intermediate' if the caller gives none.
  const level = { skill_level_self: skillLevelSelf || 'intermediate' };
  // `maybeSingle` answers null for no row, where `single` would answer with an error.
  const { data: known } = await skills().select('id, is_enabled').match(work).maybeSingle();
  // A live skill is returned untouched; a different level in the call is not written.
  if (known?.is_enabled) return { id: known.id, alreadyExists: true };

  // Neither query is sent before `dataOf` awaits it below. Switching on again keeps the old row
  // and its id.
  const write = known
    ? skills()
        .update({ ...level, is_enabled: true, disabled_at: null })
        .eq('id', known.id)
    : skills().insert({ ...work, ...level, user_id: user.id });
  const refusals = { skill_limit_reached: 'Maximum 10 active skills allowed.' };
  const failed = jobsError(known ? 'Failed to re-enable skill' : 'Failed to add skill', refusals);
  const { id } = await dataOf(write.select('id').single(), failed);
  return known ? { id, reEnabled: true } : { id };
}

export async function v2DisableWorkerSkill(skillId: Maybe<string>) {
  await requireAuth();
  const off = skills()
    .update({ is_enabled: false, disabled_at: nowIso() })
    .eq('id', required(skillId, 'Skill ID required.'));
  await dataOf(off.select('id').single(), jobsError('Failed to disable skill'));
  return { ok: true };
}

/** Returns `last_skill`, `open_work` (with `count`) or `already_disabled` where the skill has to stay as it is. */
export async function v2SafeDisableSkill(skillId: Maybe<string>) {
  await requireAuth();
  // Named after the parameter of the database function, because the shorthand below passes it by
  // this name.
  const p_skill_id = required(skillId, 'Skill ID required.');
  return resultOf(rpc('job_v2_safe_disable_skill', { p_skill_id }), jobsError('Failed to disable skill'));
}

export async function v2UpdateSkillLevel(skillId: Maybe<string>, level: string) {
  await requireAuth();
  const id = required(skillId, 'Skill ID required.');
  // Checked before the query is built, so an unknown level costs no request.
  if (!LEVELS.includes(level)) throw new Error('Invalid skill level.');
  const change = skills().update({ skill_level_self: level }).eq('id', id);
  await dataOf(change.select('id').single(), jobsError('Failed to update skill level'));
  return { ok: true };
}

/**
 * Takes months: three years are passed as 36.
 */
export async function saveSkillYears(id: string, experience_months: number) {
  const change = skills().update({ experience_months }).eq('id', id);
  return dataOf(change.select('id').single(), jobsError('Could not save this work.'));
}

export async function v2GetMySkillStats() {
  await requireAuth();
  return resultOf(rpc('job_v2_my_skill_stats'), jobsError('Failed to load skill stats'));
}

export async function v2GetWorkerCategoryJobs(categoryGroup: string, limit = 10) {
  await requireAuth();
  const asked = { p_category_group: categoryGroup, p_limit: limit };
  return resultOf(rpc('job_v2_worker_category_jobs', asked), jobsError('Failed to load category jobs'));
}

export type SkillDraft = {
  /** None for a new skill. */
  skillId?: string | null;
  categoryGroup: Maybe<string>;
  role: Maybe<string>;
  skillLevel?: string;
  headline?: string | null;
  experienceMonths?: number | null;
  payMode?: string;
  payMinPaise?: number | null;
  payMaxPaise?: number | null;
  payUnit?: string | null;
  details?: Record<string, unknown>;
  isPrimary?: boolean;
};

/**
 * Sends a value for each parameter, so the database can't tell a field left out from one given as
 * null. `??` keeps 0 and the empty string: an experience of 0 months is sent as 0, not as unknown.
 */
export async function v3SaveSkill(skill: SkillDraft) {
  const saved = {
    p_skill_id: skill.skillId ?? null,
    p_category_group: required(skill.categoryGroup, 'Pick the work first.'),
    p_role: required(skill.role, 'Pick the work first.'),
    p_skill_level: skill.skillLevel ?? 'intermediate',
    p_headline: skill.headline ?? null,
    p_experience_months: skill.experienceMonths ?? null,
    p_pay_mode: skill.payMode ?? 'negotiable',
    p_pay_min_paise: skill.payMinPaise ?? null,
    p_pay_max_paise: skill.payMaxPaise ?? null,
    p_pay_unit: skill.payUnit ?? null,
    p_details: (skill.details ?? {}) as Json,
    p_is_primary: skill.isPrimary ?? false,
  };
  return dataOf(rpc('job_v3_save_skill', saved), jobsError('Could not save this work.'));
}
