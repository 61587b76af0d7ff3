import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    clear_push_token_v2: 'a phone gives up its pushes after the sign-out',
  },
  call: {
    clear_push_token_v2: 'who knows a token holds the phone',
    save_push_token: 'who knows a token holds the phone',
    save_push_token_v2: 'who knows a token holds the phone',
  },
  bannedAdd: {
    notification_open_events: 'they still get notifications',
    notification_prefs: 'they still get notifications',
    push_tokens: 'they still get notifications',
  },
  unread: {},
} satisfies OpenOnPurpose;
