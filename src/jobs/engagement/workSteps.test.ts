import { expect, test } from 'vitest';
import { workSteps } from './workSteps';

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
const [soon, past] = [inHours(1), inHours(-1)];
const work = {
  ...{ status: 'in_progress', employer_confirmed: false, worker_confirmed: false },
  ...{
    called_off_by: null,
    may_object_until: null,
    reminded_at: null,
    pay_unit: 'per_day',
    start_date: null,
    created_at: inHours(-1),
  },
};

test.each([
  ['nobody says that it is done', {}, ['done', 'callOff'], ['done', 'callOff']],
  [
    'nobody has written for long',
    { created_at: inHours(-900), reminded_at: past },
    ['goesOn', 'done'],
    ['goesOn', 'done'],
  ],
  ['it has gone on for a week', { created_at: inHours(-9 * 24) }, ['done'], ['done']],
  [
    'it was agreed on long before its first day',
    { created_at: inHours(-900), start_date: '2999-01-01' },
    ['done', 'callOff'],
    ['done', 'callOff'],
  ],
  [
    'a single task of which nobody has written for long',
    { created_at: inHours(-900), reminded_at: past, pay_unit: 'fixed' },
    ['goesOn', 'done', 'callOff'],
    ['goesOn', 'done', 'callOff'],
  ],
  ['the worker says so', { status: 'completed_by_worker', worker_confirmed: true }, ['yes', 'no'], ['goesOn']],
  ['the employer says so', { status: 'active', employer_confirmed: true }, [], ['yes', 'no']],
  ['the employer says no', { status: 'disputed', worker_confirmed: true }, ['yes'], ['giveIn']],
  [
    'called off by the employer',
    { status: 'cancelled', called_off_by: 'employer', may_object_until: soon },
    [],
    ['wasDone'],
  ],
  ['ended by the clock', { status: 'cancelled', may_object_until: soon }, ['goesOn', 'wasDone'], ['goesOn', 'wasDone']],
  [
    'the worker had said no, and the clock has ended it',
    { status: 'cancelled', employer_confirmed: true, may_object_until: soon },
    [],
    ['yes'],
  ],
  ['called off a week ago', { status: 'cancelled', called_off_by: 'employer', may_object_until: past }, [], []],
  [
    'completed, as the worker was silent',
    { status: 'completed', employer_confirmed: true, may_object_until: soon },
    [],
    ['no'],
  ],
  ['completed', { status: 'completed', employer_confirmed: true, worker_confirmed: true }, [], []],
])('%s: each side can say what is true for them', (_, now, employer, worker) => {
  const seen = { ...work, ...now };
  expect([workSteps(seen, 'employer'), workSteps(seen, 'worker')]).toEqual([employer, worker]);
});
