import type { OpenOnPurpose } from './stranger/openOnPurpose';

export default {
  guestsCall: {
    india_day: 'the clock is no secret',
    india_day_start: 'the clock is no secret',
    india_month: 'the clock is no secret',
    india_month_start: 'the clock is no secret',
  },
  changed: {
    counted_tries: 'a limit',
    timed_job_requests: 'any deed may ask for a job to run',
  },
  bannedAdd: {
    counted_tries: 'limits hold for them too',
  },
} satisfies OpenOnPurpose;
