import { expect, test } from 'vitest';
import { type CorrectionType, correctionOf, isReady, updatedFields } from './correction';

const place = {
  placeName: 'Blue Door',
  address: '12 Mission Road',
  shortDescription: 'Cold brew',
  contactPhones: ['+91 555 0000001'],
  whatsapp: '+915550000001',
  website: null,
};
const MONDAYS_OFF = { monday: { closed: true } };
const unchanged = correctionOf(place);
const explained = { ...unchanged, explanation: ' It moved! ' };

test.each<[CorrectionType | undefined, Partial<typeof unchanged>, string[], boolean]>([
  ['info_update', { placeName: 'Green Door' }, [], true],
  ['info_update', { placeName: 'Green Door', explanation: 'It moved!   ' }, [], false],
  ['info_update', {}, [], false],
  ['info_update', { hours: MONDAYS_OFF }, [], true],
  ['info_update', { phone: '555' }, [], false],
  ['error_fix', { address: '' }, [], true],
  ['detail_add', {}, [], true],
  ['detail_add', { phone: ' ' }, [], true],
  ['photo_add', { placeName: 'Green Door' }, [], false],
  ['photo_add', {}, ['file:///a.jpg'], true],
  [undefined, { placeName: 'Green Door' }, [], false],
])('%s with %o and the photos %o can be sent: %s', (type, change, photos, ready) => {
  expect(isReady(type, { ...explained, explanation: 'It has moved', ...change }, photos, place)).toBe(ready);
});

test('a correction holds what its type asks for', () => {
  const form = { ...explained, address: '', hours: MONDAYS_OFF, additionalDetails: 'Has a ramp ' };
  expect(updatedFields('error_fix', form, place)).toEqual({ address: '', operating_hours: MONDAYS_OFF });
  expect(updatedFields('detail_add', form, place)).toEqual({
    additional_details: 'Has a ramp',
    contact_phones: ['+91 555 0000001'],
    operating_hours: MONDAYS_OFF,
  });
});

test.each([
  [{ phone: '5550000002' }, '5550000002'],
  [{ phone: '5550000002', whatsapp: '5550000003' }, '5550000003'],
])('the number of both the phone and WhatsApp is corrected for both: %j', (typed, whatsapp) => {
  expect(updatedFields('detail_add', { ...explained, ...typed }, place)).toMatchObject({ whatsapp });
});

test('every number of the place can be corrected, and an emptied one is sent as such', () => {
  const two = { ...place, contactPhones: ['5550000001', '5550000002'], whatsapp: '5550000002' };
  const form = { ...correctionOf(two), phone2: '' };
  expect(updatedFields('detail_add', form, two)).toEqual({ contact_phones: ['5550000001', ''], whatsapp: '' });
});
