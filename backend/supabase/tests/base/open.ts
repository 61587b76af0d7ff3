import type { OpenOnPurpose } from './stranger/openOnPurpose';

export default {
  guestsCall: {
    india_day: 'the clock is no secret',
    india_day_start: 'the clock is no secret',
    india_month: 'the clock is no secret',
    india_month_start: 'the clock is no secret',
    india_time: 'the clock is no secret',
  },
  changed: {
    counted_tries: 'a limit',
    timed_job_requests: 'any deed may ask for a job to run',
  },
  again: {
    counted_tries: 'a repeat is a try',
    audit_log: 'every press of staff is on record',
    timed_job_requests: 'a job that runs once more finds nothing to do',
    timed_job_runs: 'the same',
  },
  bannedAdd: {
    counted_tries: 'limits hold for them too',
    timed_job_requests: 'any deed may ask for a job to run',
  },
} satisfies OpenOnPurpose;
