import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    app_fee_resolve: 'guests see what things cost',
    fee_by_rules: 'views that guests read show prices',
    fee_rules: 'the same',
    item_my_saved_ids: 'guests have saved nothing',
    item_toggle_save: 'guests are asked to sign in',
    item_trending: 'guests see what is popular',
  },
  ownersView: {
    my_post_tabs: 'granted to nobody: the procedures of "My listings" ask it where the caller’s own posts stand',
  },
  again: {
    live_items: 'a row is written anew at each change of its item',
  },
  bannedAdd: {
    item_saves: 'they still look at things and keep them',
  },
  onHoldAdd: {
    item_reports: 'anybody may report',
  },
  blockedAdd: {
    item_saves: 'only they see it',
    item_reports: 'anybody may report',
  },
  unread: {
    'former_details.poster_id': 'the row goes with this account',
    'item_shares.channel': 'that something was shared counts, not how',
  },
} satisfies OpenOnPurpose;
