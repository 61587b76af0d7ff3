/*
 * Checks how a skill is put into words and how its form turns back into a record. The label tests
 * run the same input in English and Hindi, mostly at the edges where the wording changes. The last
 * test goes through skillFormOf and skillRecordOf together, so it covers rounding as well as the
 * choice of amounts.
 */
import { expect, test } from 'vitest';
import { skillFormOf, skillRecordOf } from './skillForm';
import { describeDetails, experienceLabel, groupsMissingFields, payLabel } from './skillLabels';

test('every job group has questions of its own', () => {
  expect(groupsMissingFields()).toEqual([]);
});

// Here own_tools is the foreign answer, while the empty list and the null are the empty ones.
// 'phd' has no option, so it appears as it was stored.
test("describeDetails words the answers in the group's order, and skips empty and foreign ones", () => {
  const answers = {
    demo: true,
    board: [],
    levels: ['primary', 'adult', 'phd'],
    subjects: 'Maths',
    mode: null,
    own_tools: true,
  };
  expect(describeDetails('Education & Coaching', answers)).toEqual([
    { id: 'subjects', label: 'Subjects I teach', value: 'Maths' },
    { id: 'levels', label: 'Who I teach', value: 'Class 1–5, Adults, phd' },
    { id: 'demo', label: 'I give a free first class', value: 'Yes', isFlag: true },
  ]);
  // An unknown group gets the questions of the catch-all group. The text 'true' isn't the boolean
  // true, so that toggle yields no line, and neither does false.
  expect(
    describeDetails('No such group', { own_tools: 'true', visits_home: false, shifts: ['night'] }, 'hi'),
  ).toMatchObject([{ value: 'रात' }]);
  expect(describeDetails('Others', 'no record')).toEqual([]);
});

// Years are rounded down: 23 months are 1 year and 239 are 19. The open-ended label begins at
// exactly 240.
test.each([
  [-1, 'New to this', 'नया'],
  [1, '1 month', '1 माह'],
  [23, '1 year', '1 साल'],
  [239, '19 years', '19 साल'],
  [240, '20+ years', '20+ साल'],
])('experienceLabel of %i months', (months, en, hi) => {
  expect([experienceLabel(months), experienceLabel(months, 'hi')]).toEqual([en, hi]);
});

// A range without a lower amount reads as negotiable. A fixed rate ignores the upper amount, and
// the unknown unit 'per_moon' leaves no trailing space.
test.each([
  ['negotiable', 50000, null, 'per_day', "Let's discuss", 'बात करके तय'],
  ['range', 50000, 80000, 'per_day', '₹500–₹800 per day', '₹500–₹800 प्रति दिन'],
  ['range', null, 80000, 'per_day', "Let's discuss", 'बात करके तय'],
  ['fixed', 123456700, 80000, 'per_moon', '₹12,34,567', '₹12,34,567'],
  ['from', 50000, null, 'per_visit', 'from ₹500 per visit', '₹500 से प्रति विज़िट'],
])('payLabel of %s %s to %s %s', (pay_mode, pay_min_paise, pay_max_paise, pay_unit, en, hi) => {
  const skill = { pay_mode, pay_min_paise, pay_max_paise, pay_unit };
  expect([payLabel(skill), payLabel(skill, 'hi')]).toEqual([en, hi]);
});

test.each([
  ['range', 50000, 80000, 'per_day'],
  ['from', 50000, null, 'per_day'],
  ['negotiable', null, null, null],
])('a skill charged as %s sends only the amounts that it shows', (payMode, payMinPaise, payMaxPaise, payUnit) => {
  // 49950 paise become '500' in the form, so 50000 is expected back. The blank headline has to end
  // as null.
  const form = skillFormOf({ pay_min_paise: 49950, pay_max_paise: 80000, pay_unit: 'per_day', headline: '  ' });
  expect(skillRecordOf({ ...form, payMode })).toMatchObject({ payMinPaise, payMaxPaise, payUnit, headline: null });
});
