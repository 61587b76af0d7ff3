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
  bannedAdd: {
    item_saves: 'they still look at things and keep them',
  },
} satisfies OpenOnPurpose;
