import type { CommentRow, PostRow } from '../api/news/newsRecords';
import type { Tables } from '../database';
import type { Reply } from './reply';

/** `code` says the same as `error`. */
type NewsReply<Done = unknown> = Reply<Done, { code: string }>;

export interface NewsReplies {
  add_news_comment: NewsReply<{ comment_id: string }>;
  cast_news_vote_v2: NewsReply<{ action: 'added' }>;
  city_news_list_feed: PostRow[];
  city_trust_leaderboard: (Pick<
    Tables<'profiles'>,
    | ('full_name' | 'avatar_url' | 'home_city_id' | 'trust_rank')
    | ('reputation' | 'verification_level' | 'post_count' | 'helpful_post_count')
  > & { user_id: string })[];
  create_news_post_v2: Reply<{ post_id: string }, Record<'needed_level' | 'used' | 'cap', number>>;
  get_news_comments: Reply<{ comments: CommentRow[] }>;
  get_news_post_detail: Reply<{ post: PostRow; my_vote: string | null; my_like: boolean; my_report: boolean }>;
  report_news_post_v2: NewsReply<{ already_reported: boolean; report_id: string }>;
  toggle_news_comment_like: NewsReply<{ liked: boolean }>;
  toggle_news_like: NewsReply<{ liked: boolean; like_count: number }>;
}
