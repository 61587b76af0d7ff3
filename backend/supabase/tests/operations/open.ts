import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    app_version_policy: 'an old build is old for guests too',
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
} satisfies OpenOnPurpose;
