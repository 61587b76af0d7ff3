import { afterAll, expect, test } from 'vitest';
import { appBackend } from '@/lib/testing';

const backend = await appBackend();
const { readEventCategories } = await import('./events/eventCategories');
const { readPlaceCategories } = await import('./places/placeCategories');
afterAll(() => backend.close());

test('the normal price of a category is the one that is charged without a fee by city', async () => {
  await backend.db.query(`
    delete from app_fees;
    update app_config set value = '7' where key in ('events_default_unlock_fee_nc', 'events_owner_base_fee_nc');
    update event_categories set unlock_fee_nc = 0 where id = 'food';
    update discover_categories set unlock_fee_nc = null where id = 'cafe'`);
  const { rows: charged } = await backend.db.query(`
    select id, event_unlock_fee(id, 'agra') as unlock, event_owner_post_fee(id, 'agra') as post from event_categories
    union all select id, place_unlock_fee(id, 'agra'), null from discover_categories`);
  const [events, places] = [await readEventCategories(), await readPlaceCategories()];
  const shown = [
    ...events.map((row) => ({ id: row.id, unlock: row.unlockFee, post: row.postingFee })),
    ...places.map((row) => ({ id: row.id, unlock: row.unlockFee, post: null })),
  ];
  expect(shown).toContainEqual({ id: 'food', unlock: 0, post: 7 });
  expect(new Set(shown)).toEqual(new Set(charged));
});
