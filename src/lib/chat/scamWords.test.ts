import { expect, test } from 'vitest';
import { detectUpiRisk, hasScamWord } from './scamWords';

test.each([
  ...['upi pin!', 'Scan this QR to receive ₹500', 'I paid by gpay yesterday', 'phonepe pe QR bhejo', 'advance details'],
  ...['army officer', 'cantonment area', 'lene ke liye paisa'],
])('detectUpiRisk warns of "%s"', (text) => expect(detectUpiRisk(text)).toBe(true));

test.each(['upi pin', 'scan karo', 'phonepe hai', 'armyofficer', 'receive\nmoney', null])(
  'detectUpiRisk lets %j pass',
  (text) => expect(detectUpiRisk(text)).toBe(false),
);

test('hasScamWord finds whole words only', () => {
  const found = ['Scan the QR', 'share OTP:', 'whats app', 'अपनाotpदो'];
  expect([...found, 'advanced', 'tokens', 'pinned', 'whats-app'].filter(hasScamWord)).toEqual(found);
});
