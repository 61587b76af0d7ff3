import { expect, test } from 'vitest';
import { newDisk } from './disk';
import { androidApp } from './openScreens';
import { RESIDENT } from './visits';
import { navigationOf } from './walk';

const start = androidApp();

test('notifications: a new phone asks once whether the app may show them', async () => {
  const disk = newDisk();
  const { phone } = await start(RESIDENT, { disk });
  expect(disk.asked.has('notifications')).toBe(false);
  await expect.poll(() => disk.asked.get('notifications')).toBe(true);
  phone.stop();
});

test('jobs: an urgent call falls silent when it is answered, also behind Home', async () => {
  const { phone } = await start(RESIDENT);
  const { signals } = phone.exportsOf<typeof import('@/platform/signals')>('src/platform/signals.ts');
  for (const end of ['answer', 'leave'] as const) {
    const answer = signals.ring();
    await expect.poll(phone.soundsHeard).toBe(1);
    ({ answer, leave: phone.leave })[end]();
    expect(phone.soundsHeard()).toBe(0);
    answer();
  }
  signals.chime();
  await expect.poll(phone.soundsHeard).toBe(1);
  signals.release();
  expect([phone.soundsHeard(), phone.faults]).toEqual([0, []]);
  phone.stop();
});

test('shell: a link opens what it names, also where Android had ended the app, and only once', async () => {
  const { phone, backend } = await start('guest');
  phone.stop();
  const linkTo = async (module: string, table: string) => {
    const { rows } = await backend.db.query(`select id from ${table} where status = 'live' limit 1`);
    return `https://nuvato.example/${module}/${rows[0]?.id}`;
  };
  const [place, event] = [await linkTo('discover', 'places'), await linkTo('events', 'events')];

  const { phone: started } = await start(RESIDENT, { tapped: place });
  const routeIn = () => navigationOf(started).navigationRef.getCurrentRoute()?.name;
  await expect.poll(routeIn).toBe('DiscoverDetail');
  started.openLink(event);
  await expect.poll(routeIn).toBe('EventDetail');
  started.stop();
});

test('home: whoever pulls the list down finds the newest thought on top', async () => {
  const { phone, backend } = await start(RESIDENT);
  const NEWEST = 'The bridge is closed.';
  const first = () =>
    phone.views().find(({ props }) => props.text === NEWEST || props.text?.startsWith('आज भोर में संगम'));
  await expect.poll(() => first()?.props.text).toMatch('आज भोर में संगम');
  await backend.db.query(
    `insert into social_posts (author_id, city_id, poster_relation, body)
    select author_id, city_id, poster_relation, $1 from social_posts where body like 'आज भोर में संगम%'`,
    [NEWEST],
  );
  phone.pullDown();
  await expect.poll(() => first()?.props.text).toBe(NEWEST);
  phone.stop();
});

test('design: an address is looked up only where the person allows their location', async () => {
  for (const refuses of [false, true]) {
    const { phone } = await start(RESIDENT, { disk: newDisk(() => refuses) });
    const { placeOf } = phone.exportsOf<typeof import('@/platform/position')>('src/platform/position.ts');
    expect(await placeOf('सिविल लाइन्स, प्रयागराज')).toEqual(refuses ? null : { lat: 25.4358, lng: 81.8463 });
    phone.stop();
  }
});

test('chat: a document keeps the name that people know it by', async () => {
  const { phone } = await start(RESIDENT);
  const { pickDocument } = phone.exportsOf<typeof import('@/platform/documentPicker')>(
    'src/platform/documentPicker.ts',
  );
  expect(await pickDocument()).toMatchObject({ name: 'Rate card.pdf' });
  phone.stop();
});
