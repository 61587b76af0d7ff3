import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    city_news_list_feed: 'guests read the news',
    city_trust_leaderboard: 'the trusted voices stand above the news; guests get only public profiles',
  },
  read: {
    city_news_posts: 'news is for everybody, and names its author',
    city_news_comments: 'a comment names its author',
  },
  onHoldAdd: { user_settings: 'their own settings' },
} satisfies OpenOnPurpose;
