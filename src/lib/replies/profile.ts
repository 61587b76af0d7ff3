import type { ActivityCounts, FoundPerson, FullProfile, LearnedInterest, PublicProfile } from '../api/profile';
import type { MyPosts } from '../api/profile/myPosts';
import type { Reply } from './reply';

export interface ProfileReplies {
  /** Not `ok` where nobody had asked for the deletion. */
  account_cancel_deletion: { ok: boolean };
  account_request_deletion: Reply<{ scheduled_deletion_at: string }>;
  interest_get_my: { ok: true; interests: LearnedInterest[] };
  interest_remove: { ok: true; removed: boolean };
  interest_upsert: Reply;
  my_posts: MyPosts[keyof MyPosts][];
  profile_get_full: Reply<FullProfile>;
  profile_get_public: Reply<PublicProfile>;
  profile_record_view: { ok: true };
  profiles_get_public: PublicProfile[];
  profile_search_users: { ok: true; users: FoundPerson[] };
  /** Null where the caller may not see the profile. */
  user_activity_counts: ActivityCounts | null;
}
