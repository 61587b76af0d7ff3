import { expect, test } from 'vitest';
import { CUSTOM_ROLE } from '@/constants/jobs/taxonomy';
import { cardOf, missingIn, newJobCardInput } from './jobCardInput';

const input = {
  ...newJobCardInput({ group: 'Construction & Labor', role: 'Painter' }),
  title: ' Paint ',
  description: 'Two rooms and a roof',
};
const company = { ...input.company, companyName: 'RK', companyAddress: 'Katra', yearEstablished: '1900' };

test.each([
  ['category', { role: '' }, 'Select Category'],
  ['details', { title: ' Wall ' }, 'Write a title of at least 5 characters.'],
  ['details', { description: 'Two rooms, one roof ' }, 'Description must be at least 20 characters.'],
  ['details', { payMin: '900', payMax: '700' }, 'The highest pay is below the lowest.'],
  ['details', { payMin: '900' }, undefined],
  ['company', { company: { ...company, yearEstablished: '1899' } }, expect.stringContaining('Company details')],
  ['company', { company }, undefined],
  ['company', { company: { ...company, website: 'rk sanitary' } }, expect.stringContaining('website')],
  [
    'company',
    { company: { ...company, website: 'rk.example', contactEmail: 'hr@rk' } },
    expect.stringContaining('e-mail'),
  ],
] as const)('missingIn the step %s with %j', (step, changes, blocker) => {
  expect(missingIn(step, { ...input, ...changes }, 'en')?.text).toEqual(blocker);
});

test('a card asks for no experience by default, pays in paise, and has a typed role only as "Other"', () => {
  expect(cardOf({ ...input, payMin: '500', openings: '', customRole: 'Snake catcher' })).toMatchObject({
    title: 'Paint',
    minExperienceMonths: 0,
    payMinPaise: 50000,
    payMaxPaise: null,
    openings: 1,
    customRole: null,
  });
  expect(cardOf({ ...input, role: CUSTOM_ROLE, customRole: ' Snake catcher ', experience: 'expert' })).toMatchObject({
    customRole: 'Snake catcher',
    minExperienceMonths: 60,
  });
});
