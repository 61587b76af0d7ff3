import { expect, test } from 'vitest';
import type { OperatingHours } from '@/lib/api/discover/placeRecords';
import { weekOf } from '../fields/openingWeek';
import { type CorrectionType, correctionOf, isReady, updatedFields, withHoursOf, withPhone } from './correction';

const place = {
  placeName: 'Blue Door',
  address: '12 Mission Road',
  shortDescription: 'Cold brew',
  longDescription: '',
  contactPhones: ['+91 555 0000001'],
  whatsapp: '+915550000001',
  email: null,
  website: null,
  ownerName: null,
  socials: { instagram: 'bluedoor', facebook: null, youtube: null, twitter: null },
  tags: ['coffee'],
  categoryData: { special_offers: 'Diwali: 20% off', seating_capacity: 40, price_range: 'mid' },
  operatingHours: {},
};
const MONDAYS_OFF = { monday: { closed: true } };
const unchanged = correctionOf(place);
const explained = { ...unchanged, explanation: ' It moved! ' };

test.each<[CorrectionType | undefined, Partial<typeof unchanged>, string[], boolean]>([
  ['info_update', { placeName: 'Green Door' }, [], true],
  ['info_update', { placeName: 'Green Door', explanation: 'It moved!   ' }, [], false],
  ['info_update', {}, [], false],
  ['info_update', { hours: MONDAYS_OFF }, [], true],
  ['info_update', { phone: '98765' }, [], false],
  ['error_fix', { address: '' }, [], true],
  ['error_fix', { answers: { special_offers: 'Diwali: 20% off', price_range: 'mid' } }, [], false],
  ['error_fix', { answers: { parking: false, warranty: '' } }, [], false],
  ['detail_add', { answers: { parking: true } }, [], true],
  ['info_update', { tags: [] }, [], true],
  ['info_update', { instagram: '' }, [], true],
  ['detail_add', {}, [], false],
  ['detail_add', { phone: ' ' }, [], true],
  ['photo_add', { placeName: 'Green Door' }, [], false],
  ['photo_add', {}, ['file:///a.jpg'], true],
  [undefined, { placeName: 'Green Door' }, [], false],
])('%s with %o and the photos %o can be sent: %s', (type, change, photos, ready) => {
  expect(isReady(type, { ...explained, explanation: 'It has moved', ...change }, photos, place)).toBe(ready);
});

test('a correction holds what its type asks for', () => {
  const answers = { special_offers: '', seating_capacity: '40' };
  const form = { ...explained, address: '', hours: MONDAYS_OFF, additionalDetails: 'Has a ramp ' };
  expect(updatedFields('error_fix', { ...form, answers }, place)).toEqual({
    address: '',
    operating_hours: MONDAYS_OFF,
    special_offers: '',
  });
  expect(updatedFields('detail_add', form, place)).toEqual({
    additional_details: 'Has a ramp',
    operating_hours: MONDAYS_OFF,
  });
});

const CLOSED = { open: '09:00', close: '18:00', closed: true };
test.each<[string, OperatingHours, OperatingHours | undefined]>([
  ['a day', { ...weekOf({}), is24_7: false, monday: CLOSED }, { monday: CLOSED }],
  ['none', { ...weekOf({}), is24_7: false }, undefined],
  ['the clock', { ...weekOf({}), is24_7: true, monday: CLOSED }, { is24_7: true }],
])('of the opening hours only what has changed is sent: %s', (_, hours, operating_hours) => {
  const shop = { ...place, operatingHours: { ...weekOf({}) } };
  expect(updatedFields('info_update', { ...unchanged, hours }, shop)).toEqual({
    ...(operating_hours && { operating_hours }),
  });
});

test('whoever sets a place’s first hours and closes another day before they are decided loses neither', () => {
  const first = updatedFields(
    'info_update',
    { ...unchanged, hours: { ...weekOf({}), is24_7: false, monday: CLOSED } },
    place,
  );
  expect(first.operating_hours).toEqual({ ...weekOf({}), monday: CLOSED });
  const then = withHoursOf(place, [first]);
  const hours = { ...weekOf(then.operatingHours), is24_7: false, sunday: CLOSED };
  expect(updatedFields('info_update', { ...unchanged, hours }, then)).toEqual({ operating_hours: { sunday: CLOSED } });
});

test('WhatsApp goes along with the phone that has its number, until it is written differently', () => {
  const typed = ['+91 555', '', '5550000002'].reduce((form, text) => withPhone(form, 'phone', text, place), unchanged);
  expect(typed).toMatchObject({ phone: '5550000002', whatsapp: '5550000002' });
  expect(withPhone(typed, 'phone', unchanged.phone, place)).toEqual(unchanged);
  const own = { ...typed, whatsapp: '5550000003' };
  expect(withPhone(own, 'phone', '5550000004', place).whatsapp).toBe('5550000003');
});

test('each number can be corrected, taken off or added, and those left alone are not sent', () => {
  const two = { ...place, contactPhones: ['5550000001', '5550000002'] };
  const form = { ...correctionOf(two), phone2: '', phone3: '5550000003' };
  for (const type of ['info_update', 'error_fix', 'detail_add'] as const)
    expect(updatedFields(type, form, two)).toEqual({ contact_phones: [null, '', '5550000003'] });
});
