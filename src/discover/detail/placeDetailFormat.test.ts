import { expect, test } from 'vitest';
import { buildDetailGroups, extractExtraPhotoSets, formatDetailValue, formatStatus } from './placeDetailFormat';

test.each([
  ['wheelchair', 'available', 'boolean', 'Yes'],
  ['live_music', 'none', 'boolean', 'No'],
  ['cuisine_types', ['north_indian', 'chinese'], 'chips', 'North Indian · Chinese'],
  ['seating_capacity', '05', 'text', '5'],
  ['seating_capacity', '1', 'text', '1'],
  ['seating_capacity', 'many', undefined, undefined],
  ['service', 'self_service', 'text', 'Self Service'],
  ['service', 'Ask at gate_2', 'text', 'Ask at gate_2'],
  ['rooms', { ac: true, seats: 40, more: {} }, 'text', 'Ac: Yes · Seats: 40'],
  ['service', '  ', undefined, undefined],
  ['service', [null, ''], undefined, undefined],
])('a restaurant’s %s of %j reads as %s %s', (key, value, kind, text) => {
  const shown = formatDetailValue('restaurant', key, value);
  expect([shown?.kind, shown?.text]).toEqual([kind, text]);
});

test('details leave out what the place shows elsewhere, and speak Hindi', () => {
  const data = {
    _reject_reason: 'blurred',
    opening_hours: '10-8',
    name: 'Chai Point',
    phone: '98390',
    price_range: '₹₹',
    menu_photos: ['https://x.test/menu.jpg', 'file:///menu.jpg'],
    cuisine_types: ['chinese'],
    wifi_speed: 'fast_fibre',
    parking: true,
  };
  const shown = buildDetailGroups(data, 'restaurant', { hasPrice: true, hasContact: true });
  expect(shown.facts).toEqual([{ key: 'wifi_speed', label: 'Wifi Speed', text: 'Fast Fibre' }]);
  expect(shown.features).toMatchObject([{ key: 'parking', on: true }]);
  expect(shown.chipGroups).toMatchObject([{ label: 'Cuisine Types', chips: ['Chinese'] }]);
  expect(buildDetailGroups(data, 'restaurant').facts.map(({ key }) => key)).toContain('phone');
  expect(buildDetailGroups(data, 'restaurant', { lang: 'hi' }).chipGroups[0]?.chips).toEqual(['चाइनीज़']);
  expect(extractExtraPhotoSets(data, 'restaurant')).toMatchObject([{ urls: ['https://x.test/menu.jpg'] }]);
  expect(buildDetailGroups(null, 'restaurant')).toEqual({ facts: [], features: [], chipGroups: [] });
});

test('a status has a name in both languages', () => {
  expect([formatStatus(' LIVE '), formatStatus('live', 'hi'), formatStatus('expired_review')]).toEqual([
    'Published',
    'प्रकाशित',
    'With our team',
  ]);
});
