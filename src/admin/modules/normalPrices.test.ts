/*
 * Checks against a test backend that the prices the console shows and saves are those a resident
 * is charged. The first test compares the event and place categories, as the console reads them,
 * with the fee functions of the database. The second saves a price in each of five modules while a
 * module-wide rule stands, asks for a quote as a resident, and repeats this once the rule is gone.
 * All cases share one backend, which is closed at the end, so what one case writes is there for
 * the next.
 */
import { afterAll, expect, test } from 'vitest';
import type { FeeSide } from '@/lib/api/admin/moduleFees';
import type { PricingGridRow } from '@/lib/api/admin/rentalCategories';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';
import type { OwnPrice } from '../kit/feeRules';
import type { Categories } from './frame/categories/categories';

/**
 * Has to finish before the modules below are loaded. They are imported dynamically for that
 * reason: static imports would be evaluated before this line.
 */
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { v3AdminSetFees } = await import('@/lib/api/admin/jobPrices');
const { adminSaveMarketplaceCategoryPricing } = await import('@/lib/api/admin/marketSettings');
const { FEE_NAMES, adminSetModuleFee } = await import('@/lib/api/admin/moduleFees');
const { listPricingGrid, setRentalPrice } = await import('@/lib/api/admin/rentalCategories');
const { ruleFee } = await import('../kit/feeRules');
const { EVENT_CATEGORIES, readEventCategories } = await import('./events/eventCategories');
const { PLACE_CATEGORIES, readPlaceCategories } = await import('./places/placeCategories');
afterAll(() => backend.close());

test('the normal price of a category is the one that is charged without a fee by city', async () => {
  // Covers both kinds of low price: food stores 0, which means free and must stay 0, while cafe
  // stores null and must fall back to the default. With the event defaults at 7, an unlock fee of
  // 7 for food would reveal a 0 taken for a missing price.
  await backend.db.query(`
    delete from app_fees;
    update app_config set value = '7' where key in ('events_default_unlock_fee_nc', 'events_owner_base_fee_nc');
    update event_categories set unlock_fee_nc = 0 where id = 'food';
    update discover_categories set unlock_fee_nc = null where id = 'cafe'`);
  // Places are compared by unlock fee alone, so null fills the posting column on both sides.
  const { rows: charged } = await backend.db.query(`
    select id, event_unlock_fee(id, 'agra') as unlock, event_owner_post_fee(id, 'agra') as post from event_categories
    union all select id, place_unlock_fee(id, 'agra'), null from discover_categories`);
  const [events, places] = [await readEventCategories(), await readPlaceCategories()];
  const shown = [
    ...events.map((row) => ({ id: row.id, unlock: row.unlockFee, post: row.postingFee })),
    ...places.map((row) => ({ id: row.id, unlock: row.unlockFee, post: null })),
  ];
  // Pins one row to known numbers, as the comparison below would also hold if both sides were
  // wrong in the same way.
  expect(shown).toContainEqual({ id: 'food', unlock: 0, post: 7 });
  // Sets make the order of the rows irrelevant; their objects are compared by content.
  expect(new Set(shown)).toEqual(new Set(charged));
});

/** As a category's pill does once its dialog is answered. */
type Pills<Row> = Pick<Categories<Row, never>, 'read' | 'pills'>;
/**
 * Looks through the pills of all rows for the fee with this category and side, and saves 9 through
 * it. Pills without a fee, such as those for photos, are passed over. If none matches, nothing is
 * saved and no error is thrown; the test's last check, which expects 9, is there to notice.
 */
async function saveFee<Row>({ read, pills }: Pills<Row>, id: string, side: FeeSide) {
  for (const pill of (await read()).flatMap(pills))
    if ('fee' in pill && pill.fee.categoryId === id && pill.fee.side === side) await pill.fee.save(OWN);
}

/**
 * The two amounts differ so that a quote tells which of them was applied.
 */
const RULE = 3;
const OWN = 9;
/**
 * quote is the database function with its arguments, and pays is what it must answer while the
 * rule stands.
 */
type Case = { price: OwnPrice; save(): Promise<unknown>; quote: [string, object]; pays: number };
test.each<Case>([
  {
    price: { module: 'discover', side: 'unlock', category: 'cafe' },
    save: () => saveFee(PLACE_CATEGORIES, 'cafe', 'unlock'),
    quote: ['place_unlock_fee', { p_category_id: 'cafe' }],
    pays: RULE,
  },
  {
    price: { module: 'events', side: 'list', category: 'food' },
    save: () => saveFee(EVENT_CATEGORIES, 'food', 'list'),
    quote: ['event_owner_post_fee', { p_category_id: 'food' }],
    pays: RULE,
  },
  {
    price: { module: 'market', side: 'unlock', category: 'vehicles' },
    save: () => adminSaveMarketplaceCategoryPricing({ categoryId: 'vehicles', chatUnlockNc: OWN }),
    quote: ['marketplace_quote_city', { p_category_id: 'vehicles' }],
    pays: RULE,
  },
  {
    price: { module: 'rentals', side: 'list', category: 'vehicles' },
    async save() {
      // Only the row with subcategory '*' is written, not those of single subcategories.
      const isCategory = (row: PricingGridRow) => row.category_id === 'vehicles' && row.subcategory_id === '*';
      for (const row of (await listPricingGrid('*')).filter(isCategory)) await setRentalPrice('*', row, OWN);
    },
    quote: ['rentals_get_publish_price', { p_category: 'vehicles' }],
    pays: RULE,
  },
  {
    price: { module: 'jobs', side: 'unlock', category: 'Others' },
    // The one case in which the saved price wins over the rule, hence OWN below.
    save: () => v3AdminSetFees({ categoryGroup: 'Others', workerUnlockNc: OWN }),
    quote: ['job_v3_resolve_fees', { p_category_group: 'Others' }],
    pays: OWN,
  },
])(
  'under a rule of 3 a price saved as 9 costs a resident $pays in $price.module, and the console knows',
  async (module) => {
    const { price, save, quote, pays } = module;
    // The admin signs in on the shared client, while the resident gets a client from the backend,
    // so quotes are asked under the resident's account.
    await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD });
    const resident = await backend.as('resident@nuvato.test');
    async function paid() {
      const { data } = await resident.rpc(quote[0] as never, { ...quote[1], p_city_id: 'agra' } as never);
      // The quotes differ in shape: an object with one of these two fields, or the bare number.
      // Object(3) has neither field, so data itself is returned, and Object(null) keeps the
      // destructuring from throwing.
      const { cost_nc, worker_unlock_fee_nc } = Object(data);
      return cost_nc ?? worker_unlock_fee_nc ?? data;
    }
    const rule = { module: FEE_NAMES[price.module], side: price.side };

    // The rule is set before the price is saved, so the case also shows whether a save can
    // displace a standing rule.
    await adminSetModuleFee({ ...rule, feeNc: RULE });
    await save();
    expect(await paid()).toBe(pays);
    // For jobs ruleFee must give null, as no rule outranks the price there, and the fallback makes
    // that 9.
    expect((await ruleFee(price)) ?? OWN).toBe(pays);

    // A null fee takes the rule away, and the 9 saved earlier must come through in all five
    // modules.
    await adminSetModuleFee({ ...rule, feeNc: null });
    expect([await paid(), await ruleFee(price)]).toEqual([OWN, null]);
  },
);
