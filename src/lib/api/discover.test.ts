import { afterAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { changedPrice } from '@/shared/credits/changedPrice';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
const discover = {
  ...(await import('./discover')),
  ...(await import('./discover/placeOwners')),
  ...(await import('./discover/placePosting')),
  ...(await import('./discover/placeRecords')),
  ...(await import('./discover/placeReviews')),
  ...(await import('./rowValues')),
};
const { supabase } = await import('../supabase');
const { isSavedNow } = await import('../items/savedItems');
const { photoType, videoType } = await import('./uploads');
afterAll(() => backend.close());

const ASHA = '00000000-0000-4000-8000-000000000001';
const CITY = 'prayagraj';
const signIn = (name: string) => supabase.auth.signInWithPassword({ email: `${name}@nuvato.test`, password: PASSWORD });
beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  backend.mend();
  await signIn('resident');
  backend.requests.length = 0;
});
const names = (places: { placeName: string }[]) => places.map(({ placeName }) => placeName);
const idOf = async (name: string) => {
  const { rows } = await backend.db.query('select id from places where place_name = $1', [name]);
  return rows[0]?.id as string;
};

describe('browsing', () => {
  const all = (filters = {}, more = {}) =>
    discover.fetchDiscoverFeed({ cityId: CITY, pageSize: 500, filters, ...more });

  test('pages follow one another in every order', async () => {
    for (const sort of ['feed_score', 'created_at', 'place_name'] as const) {
      const pages = await Promise.all(
        [1, 2, 3].map((page) => discover.fetchDiscoverFeed({ cityId: CITY, page, sort })),
      );
      const whole = await all({}, { sort, pageSize: 60 });
      expect(pages.flat().map(({ id }) => id)).toEqual(whole.map(({ id }) => id));
    }
    const [first] = await all();
    expect(first).toMatchObject({ placeName: 'Triveni Sangam', neighborhoodName: 'Daraganj', isHighlight: true });
    expect((await fetch(first?.photos[0] ?? '')).headers.get('content-type')).toBe('image/jpeg');
  });

  test('filters hold together', async () => {
    const cafes = await all({ neighborhoodId: 'katra' }, { categoryId: 'cafe' });
    expect(names(cafes).sort()).toEqual(['Notebook Cafe', 'चाय पर चर्चा']);
    expect(new Set((await all({ verifiedOnly: true })).map((place) => place.subscriptionActive))).toEqual(
      new Set([true]),
    );
    expect((await all({ isHighlight: true })).length).toBe(30);
    // The tier tells of whoever lists a place of their own.
    const tiers = (await all()).map((place) => [place.posterType === 'owner', place.ownerVerificationTier > 0]);
    expect(new Set(tiers.map(String))).toEqual(new Set(['true,true', 'false,false']));

    // A switch that is off closes a place whatever its hours say; one that doesn't say stays.
    const [silent, open] = [await idOf('High Court'), await idOf('Kotwali')];
    const shown = async () => (await all({ openNow: true })).map(({ id }) => id);
    expect(await shown()).toEqual(expect.arrayContaining([silent, open]));
    await backend.db.query('update places set is_currently_open = false where id = $1', [open]);
    expect(await shown()).not.toContain(open);
  });

  test.each([
    ['biryani', ["Nawab's Kitchen", 'Wasim Biryani']],
    ['थाली', ['अपना ढाबा', 'संगम रसोई']],
    ['apna dhaba', ['अपना ढाबा']],
    ['TRIVENI', ['Triveni Sangam']],
    ['(%,*")', []],
    ['place_name.eq.x', []],
  ])('a search for “%s” finds %o', async (query, found) => {
    expect(names(await discover.searchPlaces({ cityId: CITY, query })).sort()).toEqual(found);
  });

  test('what is called so comes before what only tells of it', async () => {
    const found = names(await discover.searchPlaces({ cityId: CITY, query: 'चाय' }));
    expect(found.slice(0, 2).sort()).toEqual(['Station Road Chai', 'चाय पर चर्चा']);
    expect(found.length).toBeGreaterThan(2);
    // Also while its name is being typed: the High Court, which never closes, before the coaching centres.
    const typing = names(await discover.searchPlaces({ cityId: CITY, query: 'co', limit: 100 }));
    expect(typing).toContain('High Court');
    expect(typing.indexOf('High Court')).toBeLessThan(typing.indexOf('संकल्प आईएएस'));
  });

  test.each([
    ['पुलिस', 'police_fire'],
    ['स्कूल', 'school'],
    ['अस्पताल', 'hospital'],
  ])('a search for “%s” finds all of the seed’s %s', async (query, categoryId) => {
    const found = names(await discover.searchPlaces({ cityId: CITY, query }));
    expect(found).toEqual(expect.arrayContaining(names(await all({}, { categoryId }))));
    expect(found.length).toBeGreaterThanOrEqual(10);
  });

  test('who asks for a doctor finds the clinics, and then the hospitals; on Sunday evening the hospitals first, and no repair shop', async () => {
    const found = async () =>
      (await discover.searchPlaces({ cityId: CITY, query: 'doctor' })).map(({ categoryId }) => categoryId);
    const kinds = ['clinic', 'hospital', 'service_repair'];
    const known = 'select id, operating_hours from places where category_id = any ($1)';
    const hours = await backend.db.query(known, [kinds]);
    const setHours = (of: string[], day: object) =>
      backend.db.query(
        `update places set operating_hours = (
          select jsonb_object_agg(day, $2::jsonb)
          from unnest('{monday,tuesday,wednesday,thursday,friday,saturday,sunday}'::text[]) as day
        ) where category_id = any ($1)`,
        [of, day],
      );
    await setHours(kinds, { open: '00:00', close: '00:00' });
    expect((await found()).slice(0, 3)).toEqual(['clinic', 'clinic', 'clinic']);
    expect(await found()).toContain('hospital');
    await setHours(['clinic'], { closed: true });
    expect(new Set((await found()).slice(0, 10))).toEqual(new Set(['hospital']));
    for (const { id, operating_hours } of hours.rows)
      await backend.db.query('update places set operating_hours = $2 where id = $1', [id, operating_hours]);
    const near = await discover.searchPlaces({ cityId: CITY, query: 'civil lines', limit: 100 });
    expect(near.at(-1)?.categoryId).not.toBe('hospital');
  });

  test('neighbourhoods and highlights are counted and ranked', async () => {
    const hoods = await discover.fetchDiscoverNeighborhoods({ cityId: CITY });
    expect(hoods.reduce((sum, hood) => sum + hood.placeCount, 0)).toBe((await all()).length);
    const highlights = await discover.fetchHighlightPlaces({ cityId: CITY });
    expect([highlights.length, highlights[0]?.placeName]).toEqual([10, 'Triveni Sangam']);
  });

  test('without a city nothing is asked, and without a line lists and searches say so', async () => {
    expect(await discover.fetchDiscoverFeed({ cityId: null })).toEqual([]);
    expect(await discover.fetchHighlightPlaces({ cityId: '' })).toEqual([]);
    expect(backend.requests).toEqual([]);
    backend.cut();
    // The client tries a list several times before it gives up.
    const [feed, found, fees] = await Promise.all([
      discover.fetchDiscoverFeed({ cityId: CITY }).catch((error) => error),
      discover.searchPlaces({ cityId: CITY, query: 'chai' }).catch((error) => error),
      discover.fetchDiscoverFeeConfig(),
    ]);
    for (const answer of [feed, found]) expect(answer).toBeInstanceOf(Error);
    expect(fees).toEqual({ categories: {}, defaults: { posting: 100, unlock: 1 } });
  });
});

test('a place is saved, unlocked and looked at', async () => {
  await backend.db.query('delete from item_saves where user_id = $1', [ASHA]);
  const placeId = await idOf('Smile Dental Studio');
  const detail = () => discover.fetchPlaceDetail({ placeId, userId: ASHA });
  expect(await detail()).toMatchObject({
    categoryName: 'Clinics & Doctors',
    unlockFeeNc: 2,
    address: null,
    doctors: [],
    saved: false,
    isUnlocked: false,
  });
  expect(await discover.toggleSavePlace({ placeId })).toEqual({ ok: true, saved: true });
  expect(names(await discover.fetchSavedPlaces())).toEqual(['Smile Dental Studio']);

  // The unlock dialog asks again with the price that it reads from this refusal.
  const tooDear = await discover.unlockPlace({ placeId, maxFeeNc: 1 });
  expect(!tooDear.ok && changedPrice(tooDear)).toBe(2);
  const unlocked = await discover.unlockPlace({ placeId });
  expect(unlocked).toMatchObject({ ok: true, free: false, alreadyUnlocked: false, feePaid: 2 });
  expect(await detail()).toMatchObject({
    saved: true,
    isUnlocked: true,
    unlockedUntil: unlocked.ok && unlocked.unlockedUntil,
    doctors: [{ name: 'Dr. Ritika Khanna', consultationFee: 300 }],
  });
  expect(await discover.checkPlaceUnlocked({ placeId, userId: ASHA })).toBe(true);
  expect(isSavedNow('discover', placeId)).toBe(true);

  const views = async () => (await discover.fetchOwnerAnalytics({ placeId }))?.views ?? 0;
  const before = await views();
  for (const _ of [1, 2]) expect(await discover.recordPlaceView({ placeId })).toEqual({ ok: true });
  expect(await views()).toBe(before + 1);

  await supabase.auth.signOut();
  expect(await discover.recordPlaceView({ placeId })).toEqual({ ok: false, error: 'Not authenticated' });
  await expect(discover.unlockPlace({ placeId })).rejects.toThrow('Not authenticated');
  expect((await discover.fetchPlaceDetail({ placeId }))?.address).toBeNull();
  expect(await discover.fetchPlaceDetail({ placeId: '00000000-0000-4000-8000-000000000000' })).toBeNull();
});

describe('posting', () => {
  const form = {
    formKey: 'a form of this test',
    cityId: CITY,
    categoryId: 'cafe',
    placeName: ' Line Cafe ',
    photos: ['http://localhost:1/files/discover-photos/someone/a.jpg'],
    tags: ['1', '2', '3', '4', '5', '6', '7'],
    geoLat: 25.45,
    geoLng: 81.83,
  };

  test('what the network swallowed is sent again and listed once', async () => {
    backend.cut((request) => request.includes('discover_create'));
    await expect(discover.createGeneralPlace(form)).rejects.toThrow();
    backend.mend();
    const made = await discover.createGeneralPlace(form);
    expect(await discover.createGeneralPlace(form)).toEqual(made);
    expect(made).toMatchObject({ ok: true, status: 'pending', id: expect.any(String) });
    expect(await discover.fetchMyPlace((made.ok && made.id) || '')).toMatchObject({
      placeName: 'Line Cafe',
      geoLat: 25.45,
      tags: ['1', '2', '3', '4', '5'],
    });
    // Its owner is asked about it while the city still votes.
    const named = (isOwner: boolean) => discover.findPlacesNamed({ cityId: CITY, name: 'line cafe', isOwner });
    expect([names(await named(true)), names(await named(false))]).toEqual([['Line Cafe'], []]);
    await backend.db.query(`update item_posts set created_at = created_at - interval '30 minutes'`); // the pause is over
    expect(await discover.createGeneralPlace({ ...form, formKey: null })).toMatchObject({ ok: false, duplicate: true });
  });

  test('an owner without credits is told so', async () => {
    await signIn('ravi_bharti');
    await expect(discover.createOwnerPlace({ ...form, formKey: null, placeName: 'Poor Cafe' })).rejects.toThrow(
      "You don't have enough NC. Please top up your wallet and try again.",
    );
  });

  test('numbers that others have listed are found by all their digits only', async () => {
    const { rows } = await backend.db.query(`select contact_phones[1] as phone from places where place_name = 'मिट्टी'`);
    const phone = `0${rows[0]?.phone.slice(3)}`;
    const found = await discover.checkPhoneNumberConflict({ phone });
    expect(found).toMatchObject({ ok: true, conflict: true, places: [{ name: 'मिट्टी' }] });
    const excludePlaceId = found.places[0]?.id;
    expect((await discover.checkPhoneNumberConflict({ phone, excludePlaceId })).conflict).toBe(false);
    backend.requests.length = 0;
    expect(await discover.checkPhoneNumberConflict({ phone: '555 1234' })).toEqual({
      ok: true,
      conflict: false,
      places: [],
    });
    expect(backend.requests).toEqual([]);
  });

  test('a photo finds its way also without the upload worker', async () => {
    // One that has arrived isn't sent again.
    const photo = () => URL.createObjectURL(new Blob([new Uint8Array([0xff, 0xd8, 0xff, 1, 2, 3])]));
    const address = new RegExp(`/discover-photos/${ASHA}/\\d+_[0-9a-f]+\\.jpg$`);
    for (const way of ['/files', '/storage/v1']) {
      const url = (await discover.uploadDiscoverPhoto({ uri: photo() })) ?? '';
      expect(url).toContain(way);
      expect(url).toMatch(address);
      expect((await fetch(url)).status).toBe(200);
      backend.cut((request) => request.startsWith('POST /files'));
    }
    await expect(discover.uploadDiscoverPhoto({ uri: null })).rejects.toThrow('No file selected.');
    await supabase.auth.signOut();
    await expect(discover.uploadDiscoverPhoto({ uri: photo() })).rejects.toThrow('Not logged in.');
  });
});

test('an owner runs a place, and nobody else does', async () => {
  await signIn('neha_agarwal');
  const placeId = await idOf('Agarwal Physiotherapy');
  expect(
    await discover.addDoctor({ placeId, doctorData: { name: 'Dr. New', experienceYears: 99, consultationFee: 0 } }),
  ).toMatchObject({
    ok: true,
  });
  const added = (await discover.fetchDoctorsForPlace({ placeId })).find((doctor) => doctor.doctor_name === 'Dr. New');
  expect(await discover.toggleOpenClose({ placeId, isOpen: false })).toEqual({ ok: true });
  expect((await discover.fetchPlaceDetail({ placeId }))?.isOpen).toBe(false);

  await signIn('resident');
  expect(await discover.toggleOpenClose({ placeId })).toMatchObject({ ok: false });
  expect(await discover.removeDoctor({ doctorId: added?.id })).toMatchObject({ ok: false });
  await signIn('neha_agarwal');
  expect(await discover.removeDoctor({ doctorId: added?.id })).toEqual({ ok: true });
  expect(await discover.fetchDoctorsForPlace({ placeId })).toHaveLength(1);
});

test('a vote leaves the queue and counts for its voter', async () => {
  await backend.db.query('delete from contribution_points');
  await signIn('alok_shukla');
  const queue = await discover.fetchDiscoverReviewQueue({ cityId: CITY, pageSize: 50 });
  const place = queue.find(({ status }) => status === 'pending');
  // @ts-expect-error: what a screen can't send
  expect(await discover.castDiscoverVote({ placeId: place?.id, vote: 'maybe' })).toEqual({
    ok: false,
    error: 'Invalid vote',
  });
  expect(await discover.castDiscoverVote({ placeId: place?.id })).toMatchObject({ ok: true, vote_weight: 10 });
  expect(await discover.fetchDiscoverReviewQueue({ cityId: CITY, pageSize: 50 })).toHaveLength(queue.length - 1);
  expect(await discover.getMyDiscoverReviewForPlace(place?.id)).toMatchObject({ vote: 'approve', was_correct: null });
  await backend.db.query('select decide_place($1, true)', [place?.id]);
  expect(await discover.getMyDiscoverReviewStats()).toMatchObject({
    total: 1,
    correct: 1,
    accuracy: 100,
    monthAccuracy: 100,
  });
  expect(await discover.fetchMyDiscoverCP()).toMatchObject([{ points: 5, action_type: 'review_correct' }]);
});

test.each([
  [photoType('a.PNG'), 'png', 'image/png'],
  [photoType('a', 'image/webp'), 'webp', 'image/webp'],
  [photoType('a.heic'), 'jpg', 'image/jpeg'],
  [videoType('a.mp4', 'video/quicktime'), 'mov', 'video/quicktime'],
  [videoType('a.mov?x=1'), 'mov', 'video/quicktime'],
  [videoType('a.webm'), 'webm', 'video/webm'],
  [videoType('a'), 'mp4', 'video/mp4'],
])('%o', (type, ending, contentType) => {
  expect(type).toEqual({ ending, contentType });
});

test.each([
  [{ categories: { cafe: { posting: 250, unlock: 1 } }, defaults: { posting: 100, unlock: 1 } }, 250],
  [{ categories: { cafe: { posting: 0, unlock: 1 } }, defaults: { posting: 150, unlock: 1 } }, 150],
  [{ categories: { cafe: { posting: null, unlock: 1 } }, defaults: { posting: 0, unlock: 1 } }, 100],
  [null, 100],
])('with %o an owner’s month costs %d', (config, fee) => {
  expect(discover.resolveOwnerFee(config, 'cafe')).toBe(fee);
});

test.each([
  ['new row violates check constraint "x"', "You don't have enough NC. Please top up your wallet and try again."],
  ['ERROR:  no such place', 'no such place'],
  ['ERROR:', 'ERROR:'],
  ['', 'Something went wrong'],
])('“%s” reads “%s”', (message, text) => {
  expect(discover.friendlyErr(message)).toBe(text);
});

test('a row becomes a record, whatever is missing in it', () => {
  const part = (row: object) => row as never;
  expect(
    discover.normalizePlace(part({ id: '1', geo_lat: 0, approve_votes: '3', trust_threshold: 0, threshold: 21 })),
  ).toMatchObject({
    status: 'pending',
    posterType: 'general',
    geoLat: 0,
    geoLng: null,
    totalVotes: 3,
    threshold: 21,
    photos: [],
    isOpen: null,
    unlockFeeNc: 0,
  });
  expect(discover.normalizeAdminPlaceRow(part({ id: '1', photos: ['a'], total_count: '7' }))).toMatchObject({
    status: 'live',
    categoryId: 'other',
    thumbnailUrl: 'a',
    poster: { full_name: 'User', walletNc: 0 },
    totalCount: 7,
  });
  const doctors = [{ name: 'A', experience_years: 0 }, { doctor_name: '' }];
  expect(discover.normalizePlace(part({ category_data: { doctors }, doctors: [{ name: 'B' }] })).doctors).toMatchObject(
    [{ name: 'A', experienceYears: 0 }],
  );
});
