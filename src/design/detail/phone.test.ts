import { expect, it } from 'vitest';
import { maskPhone, telHref, whatsappHref } from './phone';

it.each([
  ['98765 43210', '+91 98••• ••••', '919876543210'],
  ['९८७६५ ४३२१०', '+91 98••• ••••', '919876543210'],
  ['+91 (98765)-43210', '+91 98••• ••••', '919876543210'],
  ['919876543210', '+91 98••• ••••', '919876543210'],
  ['09876543210', '+91 98••• ••••', '919876543210'],
  ['0532 240 1234', '+91 53••• ••••', '915322401234'],
  ['+1 212 555 0123', '+1 21••• ••••', '12125550123'],
  ['10098', '+91 10••• ••••', undefined],
  ['98', '+91 ••••• •••••', undefined],
  ['not given', '+91 ••••• •••••', undefined],
  [null, '+91 ••••• •••••', undefined],
])('%s is shown as %s', (phone, masked, dialled) => {
  expect(maskPhone(phone)).toBe(masked);
  expect(telHref(phone)).toBe(dialled && `tel:+${dialled}`);
  expect(whatsappHref(phone)).toBe(dialled && `https://wa.me/${dialled}`);
});

it.each([
  ['1800 180 5145', 'tel:18001805145'],
  ['1800-11-0001', 'tel:1800110001'],
  ['+1 800 275 2273', 'tel:+18002752273'],
])('the helpline %s is dialled as %s', (phone, link) => {
  expect(telHref(phone)).toBe(link);
});
