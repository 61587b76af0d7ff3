/*
 * Describes the cards of workers, applicants and employers as the backend returns them, and loads
 * each through one backend function. The types are the contract with the screens: they are built
 * from shared pieces for people, pay and ratings, and nothing here checks an answer against them.
 * Only the worker card treats a refusal as an ordinary result, because a person may not have a
 * card yet.
 */
import { rpc } from '../../rpc';
import { answered, dataOf } from '../result';
import { jobsError } from './JobsError';
import { type Maybe, required } from './values';
import type { WorkerSkill } from './workerSkills';
import type { WorkerTraits } from './workerTraits';

export type JobReview = {
  id: string;
  /** Out of 10, as all ratings here. */
  overall: number;
  rater_name: string | null;
  created_at: string;
  role: string | null;
  review_text: string | null;
  /** Of the work that was done. */
  review_photo: string | null;
};

type Person = { user_id: string; name: string | null; avatar_url: string | null; verification_level: number };
/**
 * Amounts are in paise, 100 to the rupee: 90000 is 900 rupees. Either end of the range may be
 * null, and pay_unit says what the amount is paid for.
 */
type Pay = { pay_min_paise: number | null; pay_max_paise: number | null; pay_unit: string };
type Numbers<Name extends string> = Record<Name, number>;
/**
 * Each name becomes a field of WorkerOnCard with rating_ in front, such as rating_skill; adding
 * one here promises that the backend sends it.
 */
type WorkerAspect = 'overall' | 'skill' | 'punctuality' | 'communication' | 'professionalism' | 'value';

export type WorkerOnCard = Person &
  Numbers<`rating_${WorkerAspect}` | 'total_ratings' | 'total_jobs_completed'> &
  Numbers<'skill_score' | 'profile_completeness' | 'days_on_platform' | 'max_travel_km'> & {
    worker_profile_id: string;
    /** Null where the worker hasn't said. */
    total_experience_months: number | null;
    /** Fractions; null while there is nothing to count. */
    repeat_hire_rate: number | null;
    response_rate: number | null;
    /** Whether the card is on the list at all. */
    is_active: boolean;
    /**
     * Separate from is_active: a card can be on the list while its worker isn't free at the
     * moment.
     */
    available_now: boolean;
    current_status: string;
    city_id: string;
    neighborhood_id: string | null;
    last_active_at: string | null;
    languages: string[];
    available_for: string[];
    work_hours: string;
    open_to_relocate: boolean;
    highest_qualification: string;
    education_stream: string | null;
    school_college_name: string | null;
    education_year: number | null;
    expected_pay_min_paise: number | null;
    expected_pay_max_paise: number | null;
    expected_pay_unit: string;
    /**
     * An entry is either bare text or an object whose name may be missing, so a reader has to
     * handle both forms.
     */
    certifications: (string | { name?: string })[];
    work_experience: unknown[];
    /**
     * The same two forms as certifications, here with the address of the picture under url.
     */
    work_photos: (string | { url?: string })[];
    /**
     * Any trait may be missing, so a reader needs a fallback for each one.
     */
    traits_json: Partial<WorkerTraits>;
  };

export type WorkerCardV3 = {
  ok: true;
  is_me: boolean;
  worker: WorkerOnCard;
  skills: WorkerSkill[];
  reviews: JobReview[];
  /**
   * Kept apart from can_see_contact, so that a card can tell that contact details exist while
   * contact itself is null.
   */
  has_contact: boolean;
  can_see_contact: boolean;
  contact: { phone: string | null; whatsapp: string | null } | null;
  mine: { earnings: number } | null;
};
/**
 * ok tells this apart from WorkerCardV3, so callers must check it before they read worker. isMe is
 * named by the code below, not by the backend, which says is_me.
 */
export type MissingWorkerCard = { ok: false; missing: true; isMe: boolean };

export type ApplicantCardView = Pick<WorkerCardV3, 'ok' | 'worker' | 'reviews'> & {
  /**
   * The usual skills, each with how it relates to the job that was applied for.
   */
  skills: (WorkerSkill & {
    is_match: boolean;
    jobs_completed_for_skill: number;
    skill_rating_community: number | null;
  })[];
  application: { id: string; status: string; applied_at: string; cover_note: string | null };
  job: Pay & { id: string; title: string; role: string; category_group: string };
  history_with_me: { completed: number };
  other_applications: number;
};

export type EmployerCardV3 = {
  ok: true;
  is_me: boolean;
  /**
   * The overall rating is a number, but each of its four parts may be null and needs its own check
   * before it is shown.
   */
  employer: Person &
    Numbers<'rating_overall' | 'total_ratings' | 'dispute_rate'> &
    Record<`rating_${'payment' | 'respect' | 'clarity' | 'environment'}`, number | null> & { member_since: string };
  activity: Numbers<'people_hired' | 'jobs_finished' | 'jobs_active' | 'jobs_posted'> & {
    reply_rate: number | null;
    last_posted_at: string | null;
  };
  reviews: JobReview[];
  live_jobs: (Pay &
    Record<'id' | 'title' | 'role' | 'category_group' | 'city_id' | 'created_at' | 'urgency', string> & {
      custom_role: string | null;
      neighborhood_id: string | null;
      total_applications: number;
    })[];
  history_with_me: { completed: number };
};

/** Without ids, the signed-in person's own card. */
export async function v3WorkerCard({
  workerProfileId,
  userId,
}: {
  workerProfileId?: string | null;
  userId?: string | null;
} = {}): Promise<WorkerCardV3 | MissingWorkerCard> {
  // Empty ids go as null too, so '' asks for the caller's own card just as a missing id does.
  const call = rpc('job_v3_worker_card', { p_worker_profile_id: workerProfileId || null, p_user_id: userId || null });
  // Looked at first without throwing, because having no card is a state to show and not a failure.
  // Every other refusal falls through to dataOf, which words it as an error.
  const { data } = await answered(call);
  if (data?.ok === false && data.error === 'no_worker_card')
    return { ok: false, missing: true, isMe: data.is_me === true };
  return dataOf(call, jobsError('Could not load this worker card.'));
}

export async function v3ApplicantCard(applicationId: Maybe<string>) {
  // No id gives null here, whereas v3EmployerCard below throws for it.
  if (!applicationId) return null;
  const application = { p_application_id: applicationId };
  return dataOf(rpc('job_v3_applicant_card', application), jobsError('Could not open this worker card.'));
}

export async function v3EmployerCard(userId: Maybe<string>) {
  const p_user_id = required(userId, 'Employer required.');
  return dataOf(rpc('job_v3_employer_card', { p_user_id }), jobsError('Could not load this employer.'));
}
