import type { FormSchema, Hints } from '@/constants/jobs/formSchema';
import type { Reply } from '../../replies/reply';

export type JobUrgency = 'normal' | 'urgent' | 'immediate';
export type JobCardStatus = 'active' | 'filled' | 'expired' | 'removed';
export type ApplicationStatus = 'pending' | 'viewed' | 'shortlisted' | 'hired' | 'rejected' | 'withdrawn';
export type UnlockType = 'job_card' | 'worker_profile';
export type JobsMode = 'jobs' | 'workers';

export type JobPay = { pay_min_paise: number | null; pay_max_paise: number | null; pay_unit: string };

/** The optional fields come only with the detail, and only for who may see them. */
export type JobCardRow = JobPay & {
  id: string;
  employer_id: string;
  city_id: string;
  neighborhood_id: string | null;
  scope: string;
  title: string;
  description: string;
  description_truncated: boolean;
  category_group: string;
  role: string;
  custom_role: string | null;
  job_type: string;
  employer_type: 'daily' | 'regular';
  min_experience_months: number;
  min_qualification: string;
  gender_preference: string;
  openings: number;
  hired_count: number;
  start_date: string | null;
  end_date: string | null;
  work_hours: string | null;
  benefits: string[];
  languages: string[];
  required_skills: string[];
  urgency: JobUrgency;
  status: JobCardStatus;
  total_applications: number;
  total_unlocks: number;
  view_count: number;
  created_at: string;
  updated_at: string;
  expires_at: string;
  is_flagged?: boolean;
  translated_payload?: Record<string, string> | null;
  latitude?: number | null;
  longitude?: number | null;
  contact_phone?: string | null;
  contact_whatsapp?: string | null;
  removal_reason?: string;
  removal_reason_hi?: string;
  post_fee_nc?: number;
  ends_soon?: boolean;
  can_close?: boolean;
  extras?: GivenAnswers | null;
};

export type JobSearchCard = JobCardRow & {
  is_mine: boolean;
  is_unlocked: boolean;
  application_status: ApplicationStatus | null;
  distance_km: number | null;
  why: string[];
  employer_name: string | null;
  employer_avatar: string | null;
  /** "L0" to "L3". */
  employer_verification: string;
  employer_verification_level: number;
  employer_rating: number;
  total_count: number;
};

export type WorkerSearchCard = {
  worker_profile_id: string;
  user_id: string;
  full_name: string | null;
  avatar_url: string | null;
  neighborhood_id: string | null;
  headline_group: string;
  headline_role: string;
  all_roles: string[];
  expected_pay_min_paise: number | null;
  expected_pay_max_paise: number | null;
  expected_pay_unit: string;
  /** Null where the worker hasn't said. */
  total_experience_months: number | null;
  /** "L0" to "L3". */
  verification_level: string;
  available_now: boolean;
  rating_overall: number;
  total_ratings: number;
  total_jobs_completed: number;
  skill_score: number;
  distance_km: number | null;
  why: string[];
  is_me: boolean;
  is_unlocked: boolean;
  total_count: number;
};
export type ListedWorker = Omit<WorkerSearchCard, 'verification_level'> & { verification_level: number };

export type JobUnlockQuote = {
  fee: number;
  balance: number;
  affordable: boolean;
  already_unlocked: boolean;
  /** What of a job is behind the price; null for a worker, of whom it is the numbers. */
  opens: ('details' | 'place' | 'contact')[] | null;
  daily_limit: number;
  unlocks_used_today: number;
};

/** The operators' questions of a job's form, with what its employer has answered. */
export type GivenAnswers = {
  schema_json: FormSchema;
  ui_json: Record<string, Hints | undefined>;
  answers: Record<string, unknown>;
};

export type JobCardDetailV3 = {
  ok: true;
  card: JobCardRow;
  company: {
    name: string;
    verified: boolean;
    year_established: number;
    address?: string;
    website?: string | null;
    contact_email?: string | null;
  } | null;
  can_see_full: boolean;
  is_unlocked: boolean;
  is_owner: boolean;
  /** Of the whole text, which a locked card doesn't show. */
  risk_level: 'ok' | 'high';
  unlock_quote: Reply<JobUnlockQuote> | null;
  my_application_status: ApplicationStatus | null;
  employer: { name: string | null; avatar_url: string | null; rating_overall: number; verification_level: number };
};
