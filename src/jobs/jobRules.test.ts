import { expect, it } from 'vitest';
import { t } from '@/constants/jobs/jobStrings';
import { GRIEVANCE, grievanceIncomplete } from '@/constants/jobs/jobsLegal';
import { getMeta, hasMetaCoverage, JOB_GROUP_TO_META, META_CATEGORIES } from '@/constants/jobs/workerMetaCategories';
import { onColor, shade } from '@/design/theme/colours';
import { formatPay, payRange } from '@/lib/jobs/payRange';
import {
  ALL_JOB_ROLES,
  getCategoryGroups,
  getOptionLabel,
  getRolesForGroup,
  JOB_TAXONOMY,
  PAY_UNIT_OPTIONS,
} from './catalogue/jobConstants';
import { startOf, websiteUrl, yearsAsked } from './detail/cardFacts';
import { busyFirst, quickRoles, rankRoles, tileWidth } from './hub/hubRules';
import { answersInWords } from './people/answersInWords';
import { countActiveFilters, EMPTY_FILTERS, jobArguments, workerArguments } from './search/jobFilters';
import { overallScore, ratingWindow } from './sheets/rating';
import { rateGap, skillFormOf } from './worker/skill/skillForm';
import { groupOf, newWorkerForm, rolesOf } from './worker/wizard/workerForm';

it.each([
  [50_000, 80_000, 'per_day', 'en', '₹500–800/day'],
  [50_000, 50_020, 'per_month', 'hi', '₹500/माह'],
  [null, 80_000, 'per_hour', 'hi', '₹800/घंटा'],
  [500_000, null, 'fixed', 'en', '₹5,000 fixed'],
  [50_000, 80_000, 'per_sqft', 'en', '₹500–800'],
  [0, 0, 'per_day', 'en', 'Pay negotiable'],
  [undefined, undefined, null, 'hi', 'पैसे तय नहीं'],
])('pay of %s to %s paise %s reads in %s as "%s"', (least, most, unit, lang, words) => {
  expect(payRange(least, most, unit, lang)).toBe(words);
});

it("a job's page rounds the experience asked for, and opens only web addresses", () => {
  expect([0, 5, 30, null].map(yearsAsked)).toEqual([0, 1, 3, 0]);
  expect(['HTTP://a.in', 'a.in', 'javascript:x'].map(websiteUrl)).toEqual([
    'HTTP://a.in',
    'https://a.in',
    'https://javascript:x',
  ]);
});

it('a job without a date begins as soon as its employer has said', () => {
  const starts = (['immediate', 'urgent', 'normal'] as const).map((urgency) =>
    startOf({ start_date: null, urgency }, 'en'),
  );
  expect(starts).toEqual(['At once', 'This week', 'No rush']);
  expect(startOf({ start_date: '2031-03-05', urgency: 'immediate' }, 'en')).toBe('5 Mar');
});

it.each([
  [{ payMode: 'negotiable' }, undefined],
  [{ payMode: 'fixed' }, 'ssx_enter_amount'],
  [{ payMode: 'range', least: '500', most: '400' }, 'ssx_amounts_reversed'],
  [{ payMode: 'range', least: '500', most: '600' }, undefined],
])('a rate of %o lacks %s', (rate, gap) => {
  expect(rateGap({ ...skillFormOf(), ...rate })).toBe(gap);
});

it('colours are lightened, darkened and given readable words', () => {
  expect([0.18, 0.88, -0.2, 3].map((amount) => shade('#4F46E5', amount))).toEqual([
    '#6f67ea',
    '#eae9fc',
    '#3f38b7',
    '#ffffff',
  ]);
  expect(['#ABC', '#F59E0B', ''].map(onColor)).toEqual(['#1F2937', '#FFFFFF', '#FFFFFF']);
});

it('filters count what narrows the search', () => {
  expect(countActiveFilters({ ...EMPTY_FILTERS, payUnit: 'fixed', minPayRupees: 0, minRating: 0 })).toBe(0);
  expect(
    countActiveFilters({ ...EMPTY_FILTERS, minExperienceMonths: 0, benefits: ['food', 'tools'], urgentOnly: true }),
  ).toBe(3);
});

it("one amount is a worker's least pay and an employer's budget, and its unit travels only with it", () => {
  const filters = { ...EMPTY_FILTERS, minPayRupees: 500, hideApplied: true, minRating: 4 };
  expect(jobArguments(filters)).toMatchObject({ minPayPaise: 50_000, payUnit: 'per_day', hideApplied: true });
  expect(jobArguments(EMPTY_FILTERS)).toMatchObject({ minPayPaise: null, payUnit: null });
  expect(workerArguments(filters)).toMatchObject({ maxPayPaise: 50_000, payUnit: 'per_day', minRating: 4 });
  expect(workerArguments(filters)).not.toHaveProperty('minPayPaise');
});

it('the overall rating follows the weights, with 7 for an untouched question', () => {
  const scores = { a: 10, b: 5 };
  expect(
    overallScore(
      [
        { key: 'a', weight: 60 },
        { key: 'b', weight: 40 },
      ],
      scores,
    ),
  ).toBe(8);
  expect(overallScore([{ key: 'a' }, { key: 'b', weight: 0 }, { key: 'c' }], scores)).toBe(7.3);
  expect(overallScore([], scores)).toBe(0);
});

it.each([
  [30, { isClosed: false, daysLeft: 2 }],
  [20, { isClosed: false, daysLeft: 1 }],
  [-1, { isClosed: true, daysLeft: null }],
  [null, { isClosed: false, daysLeft: null }],
])('a rating window that closes in %s hours is %o', (hours, state) => {
  const now = Date.UTC(2026, 0, 10);
  expect(ratingWindow(hours === null ? null : new Date(now + hours * 3_600_000).toISOString(), now)).toEqual(state);
});

it('the hub fits its tiles, puts empty categories last, and falls back to the common roles', () => {
  expect([360, 420].map(tileWidth)).toEqual([76, 71]);
  expect(busyFirst([0, 2, 0, 5].map((count, place) => ({ count, place }))).map(({ place }) => place)).toEqual([
    1, 3, 0, 2,
  ]);
  const { isTrending, roles } = quickRoles([{ role: null, category_group: 'Others' }]);
  expect([isTrending, roles.length]).toEqual([false, 12]);
});

it("a category's roles are ordered by count and name, and found in both languages", () => {
  const roles = [{ en: 'Plumber', hi: 'प्लंबर' }, { en: 'Carpenter' }, { en: 'Electrician' }];
  const counts = new Map(Object.entries({ Plumber: 4, Electrician: 4 }));
  const found = (text: string) => rankRoles(roles, counts, text).map(({ en }) => en);
  expect(found('')).toEqual(['Electrician', 'Plumber', 'Carpenter']);
  expect([found(' PLUM '), found('प्लं')]).toEqual([['Plumber'], ['Plumber']]);
});

it.each([
  [50_000, 80_000, 'per_day', 'en', '₹500–800/day'],
  [50_000, null, 'per_day', 'en', '₹500+/day'],
  [null, 80_000, 'per_day', 'en', 'Up to ₹800/day'],
  [null, 80_000, 'fixed', 'hi', '₹800 तक एकमुश्त'],
  [null, 40, 'per_day', 'en', ''],
])('the page of a job for %s to %s paise %s in %s says "%s"', (least, most, unit, lang, words) => {
  expect(formatPay(least, most, unit, lang)).toBe(words);
});

it('every job group belongs to one kind of work, and an unknown one counts as a skill', () => {
  expect(Object.keys(JOB_GROUP_TO_META).sort()).toEqual(JOB_TAXONOMY.map(({ key }) => key).sort());
  expect(hasMetaCoverage({ meta_coverage: ['TRADE'] }, 'Construction & Labor')).toBe(true);
  expect(hasMetaCoverage({ meta_coverage: 'TRADE' }, 'Construction & Labor')).toBe(false);
  expect(hasMetaCoverage({ meta_coverage: ['SKILL'] }, 'No such group')).toBe(true);
});

it('every driver is found under the drivers too, and is asked what drivers are', () => {
  const kindsWith = (role: string) =>
    META_CATEGORIES.filter((meta) => rolesOf(meta).includes(role)).map(({ key }) => key);
  expect(['Taxi / Cab Driver', 'Truck / Tempo Driver', 'Car Mechanic'].map(kindsWith)).toEqual([
    ['TRADE', 'DRIVE'],
    ['DRIVE'],
    ['TRADE'],
  ]);
  const vehicles = 'Automotive & Vehicle';
  expect(groupOf(getMeta('DRIVE') ?? expect.unreachable(), 'Taxi / Cab Driver')).toBe(vehicles);
  expect(newWorkerForm(vehicles, 'Car Mechanic').workType).toBe('TRADE');
  expect(newWorkerForm(vehicles, 'Taxi / Cab Driver').workType).toBe('DRIVE');
  expect(hasMetaCoverage({ meta_coverage: ['DRIVE'] }, vehicles, 'Taxi / Cab Driver')).toBe(true);
  expect(hasMetaCoverage({ meta_coverage: ['DRIVE'] }, vehicles, 'Car Mechanic')).toBe(false);
});

it('employers read a worker’s answers for their kind of work in their own language, and nothing that a phone made up', () => {
  const traits = {
    vehicles: ['motorcycle', 'car'],
    shifts: ['night', 'call 98765 43210'],
    preferences: {
      wants_food: true,
      wants_stay: false,
      TRADE: { role: 'Electrician', years_experience: '10p', tools_owned: 'own' },
      DRIVE: { vehicles_owned: ['none', 'motorcycle'], license_types: ['none'] },
      CARE: null,
    },
  };
  const everyJob = { vehicles_owned: 'Motorcycle, Car', shifts: 'Night', perks: 'Food provided' };
  expect(answersInWords(traits, ['TRADE'], 'en')).toMatchObject({ ...everyJob, tools_owned: 'I bring my own' });
  expect(answersInWords(traits, ['TRADE'], 'en')).not.toHaveProperty('license_types');
  expect(answersInWords(traits, ['DRIVE', 'CARE'], 'hi')).toMatchObject({
    vehicles_owned: 'मोटरसाइकिल, कार',
    license_types: 'अभी नहीं है',
    comfort: '',
  });
  expect(answersInWords({ shifts: 7, preferences: 'x' } as never, ['SKILL'], 'en')).toMatchObject({ shifts: '' });
});

it('choice lists fall back to the code, to all roles, and end with the catch-all group', () => {
  expect(['per_day', 'per_sqft', null].map((unit) => getOptionLabel(PAY_UNIT_OPTIONS, unit, 'hi'))).toEqual([
    'प्रति दिन',
    'per_sqft',
    '',
  ]);
  expect(getRolesForGroup('No such group')).toBe(ALL_JOB_ROLES);
  expect(getCategoryGroups().at(-1)).toBe('Others');
  expect([t('post_gig', 'mr', { fee: 20 }), t('post_gig')]).toEqual([
    'Post Gig Job (NC 20)',
    'Post Gig Job (NC {fee})',
  ]);
});

it("one placeholder leaves the grievance officer's details incomplete", () => {
  const named = { ...GRIEVANCE.officer, name: 'A. Rao', address: '1 Civil Lines' };
  expect([named, { ...named, email: 'rao@example.test' }].map((officer) => grievanceIncomplete(officer))).toEqual([
    true,
    false,
  ]);
});
