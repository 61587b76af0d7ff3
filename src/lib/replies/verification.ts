import type { Level2Row } from '../api/verification/level2';
import type { ModeratorApplication, ModeratorEligibility } from '../api/verification/moderatorApplications';
import type { PanRequestRow, PanStatus, PanVote } from '../api/verification/panVerification';
import type { RatingSummary } from '../api/verification/ratings';
import type { Reply } from './reply';

/** Levels, identity papers and the applications of moderators, as residents, moderators and the console use them. */
export interface VerificationReplies {
  admin_decide_level2_request: Reply<{ status: string }>;
  admin_decide_moderator_application: Reply<{ status: string }>;
  admin_decide_pan_request: Reply<{ status: PanRequestRow['status'] }>;
  admin_list_level2_requests: Level2Row[];
  admin_list_level2_requests_v2: { rows: Level2Row[]; total: number };
  admin_list_moderator_applications: ModeratorApplication[];
  admin_list_pan_requests: Reply<{ rows: PanRequestRow[]; total: number }>;
  check_moderator_eligibility: ModeratorEligibility;
  get_user_rating_summary: RatingSummary;
  moderator_activity_summary: Reply<{
    month_count: number;
    streak_days: number;
    daily: { d: string; n: number }[];
  }>;
  moderator_decide_level2_request: Reply<{ status: string }>;
  moderator_list_level2_requests: Level2Row[];
  moderator_list_pan_requests: Reply<{
    rows: PanRequestRow[];
    city_id: string | null;
    quorum_required: number;
    moderator_count: number;
  }>;
  moderator_vote_pan_request: Reply<{ result: PanVote }>;
  user_apply_moderator: Reply<{ application_id: string }>;
  user_get_my_level2_latest_request: Level2Row | null;
  user_get_my_moderator_application: ModeratorApplication | null;
  user_get_my_pan_status: Reply<PanStatus>;
  user_mark_email_verified: Reply;
  user_mark_phone_verified: Reply;
  user_save_level1: Reply;
  user_submit_level2_request: Reply<{ request_id: string }>;
  user_submit_pan_verification: Reply<{ request_id: string }>;
}
