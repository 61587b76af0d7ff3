/*
 * Checks which screen a notification row leads to, and that rows without usable data lead nowhere.
 */
import { expect, test } from 'vitest';
import { parseNotificationAction } from './parseNotificationAction';

// The `hire_deal` row also has the category `wallet`, but the jobs rule stands earlier and wins.
test.each([
  [{ category: 'wallet' }, undefined],
  [{ category: 'chat', action_data: {} }, undefined],
  [{ type: 'rental_message', action_data: { screen: 'RentalChat' } }, 'RentalChat'],
  [{ type: 'hire_deal', category: 'wallet', action_data: {} }, 'ChatInbox'],
  [{ category: 'discover', action_data: { place_id: 'p' } }, 'DiscoverDetail'],
  [{ type: 'discover_place_rejected', action_data: {} }, 'OwnerDashboard'],
])('parseNotificationAction takes the first rule that fits: %j', (row, screen) => {
  expect(parseNotificationAction(row)?.screen).toBe(screen);
});
