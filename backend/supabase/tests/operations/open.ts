import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    app_version_policy: 'an old build is old for guests too',
  },
  ownersView: {
    quiz_finances: 'not granted: sums for the console',
  },
  call: {
    app_perf_log_batch: 'samples belong to nobody',
  },
  again: {
    user_events: 'only statistics',
  },
  bannedAdd: {
    user_attributions: 'only statistics',
    user_events: 'only statistics; a refused batch the phone would send again and again',
  },
  unread: {
    'app_perf_events.app_version': 'for whoever looks into a slow version by hand',
  },
  idle: {
    'broadcasts.recipients': 'the record of what was sent',
    'broadcasts.target_mode': 'the record of what was sent',
  },
} satisfies OpenOnPurpose;
