/*
 * Checks how a category and a named channel settle on one channel id, which switches belong to a
 * channel, and how the phone's and the app's settings combine.
 */
import { expect, it } from 'vitest';
import {
  CHANNEL,
  channelDeliveryState,
  channelForCategory,
  prefColumnForCategory,
  prefColumnsForChannel,
} from './categories';

// A named channel wins, with or without its version, except for `default`, which gives way to the
// category. `constructor` makes sure that inherited object keys don't pass for categories.
it.each([
  ['chat', 'urgent', 'urgent'],
  ['chat', 'transactional', 'transactional_v2'],
  ['chat', 'marketing_v2', 'marketing_v2'],
  ['wallet', 'default', 'transactional_v2'],
  ['wallet', 'no_such_channel', 'transactional_v2'],
  ['wallet', undefined, 'transactional_v2'],
  ['promo', '', 'marketing_v2'],
  ['system', undefined, 'default'],
  ['constructor', undefined, 'default'],
  [undefined, 'silent', 'silent_v2'],
  [undefined, undefined, 'default'],
])('%s on channel %s goes to %s', (category, channel, id) => {
  expect(channelForCategory(category, channel)).toBe(id);
});

it('knows the switch of a category, and those of a channel', () => {
  expect(['promo', 'admin', 'hire_message', 'account_security', 'x'].map(prefColumnForCategory)).toEqual([
    'marketing',
    'admin_broadcast',
    'chat',
    null,
    null,
  ]);
  expect(prefColumnsForChannel(CHANNEL.TRANSACTIONAL)).toEqual(['rentals', 'marketplace', 'jobs', 'wallet']);
  expect(prefColumnsForChannel(CHANNEL.SILENT)).toEqual([]);
});

/**
 * Six of the social channel's seven switches; without `civic` the channel is still partly on.
 */
const social = { social: false, city_news: false, events: false, discover: false, reviews: false, contest: false };

// Importance 0 outweighs the switches, and a channel without switches cannot be off in the app.
it.each([
  [CHANNEL.SOCIAL, 3, { events: false }, 'partly_app'],
  [CHANNEL.SOCIAL, 3, social, 'partly_app'],
  [CHANNEL.SOCIAL, 3, { ...social, civic: false }, 'off_app'],
  [CHANNEL.SOCIAL, 0, { events: false }, 'off_phone'],
  [CHANNEL.SOCIAL, 3, null, 'ok'],
  [CHANNEL.SILENT, 1, social, 'ok'],
])('%s of importance %i with %o is %s', (id, importance, prefs, state) => {
  expect(channelDeliveryState({ id, importance }, prefs)).toBe(state);
});
