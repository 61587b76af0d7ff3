/*
 * Declares what the home part of the database leaves open, each entry with its reason: feed,
 * comments, offers, quiz and preferences. Keys are database names in three forms: a bare function
 * or table, table.column for a column, and "function: table" where the exception holds for one
 * function's work on one table. A renamed function, table or column needs its key changed here as
 * well. It is data alone, checked against the shared type.
 */
import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    social_feed_get: 'guests read what is posted to the whole city',
    social_comments_get: 'and its comments',
    social_post_create: 'it tells a guest to sign in',
    home_live_counts: 'guests see how much a city has',
    home_prefs_get: 'guests get the empty record',
    user_get_offers_for_me: 'guests get an empty list',
    get_city_earning_promo: 'guests see what the city has earned',
  },
  ownMatter: {
    'admin_quiz_delete_question: quiz_answers': 'the question is deleted for everybody',
    'admin_quiz_delete_question: quiz_showings': 'the question is deleted for everybody',
    'admin_quiz_delete_question: quiz_skips': 'the question is deleted for everybody',
  },
  onHoldAdd: {
    quiz_showings: 'only what was asked; the answers are refused',
    social_post_reports: 'anybody may report',
  },
  bannedAdd: {
    home_prefs: 'who is banned still reads, and may narrow their own feed',
  },
  changed: {
    'social_posts.like_count': 'a counter',
    'social_posts.comment_count': 'a counter',
    'social_posts.share_count': 'a counter',
    'social_posts.report_count': 'a counter',
    'social_comments.like_count': 'a counter',
  },
  unread: {
    'social_posts.ack_version': 'which rules the author agreed to, should it be asked one day',
  },
} satisfies OpenOnPurpose;
