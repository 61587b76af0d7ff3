/*
 * Checks that a half-filled form comes back when Android ends the app while the camera or the
 * gallery lies over it. A test walks to the form, writes in it, opens the picker and stops the
 * phone there. Then it starts another with the same disk, which must show the same route and text.
 * The first table also follows two photos, the second only text or a step, and the last test
 * covers who may get the form back and when it is dropped.
 */
import { expect, test } from 'vitest';
import { newDisk } from './disk';
import { textOf, type View } from './nativeViews';
import { androidApp } from './openScreens';
import type { Phone } from './startPhone';
import { until } from './until';
import type { Visit } from './visit';
import { RESIDENT } from './visits';
import { navigationOf, walk } from './walk';

const start = androidApp();

/**
 * A label wins over the text inside, so a button that has both is found by its label alone.
 */
const nameOf = (view: View) => view.props.accessibilityLabel ?? textOf(view);
/** The last one lies on top. */
const find = (phone: Phone, name: string | RegExp) =>
  until(() => {
    // Only what can be focused or written in counts, so a heading with the same words is never
    // pressed. A string must be the whole name, while a pattern may match a part of it.
    const found = phone.views().findLast((view) => {
      const canUse = view.props.focusable || view.name === 'AndroidTextInput';
      return canUse && (typeof name === 'string' ? nameOf(view) === name : name.test(nameOf(view)));
    });
    if (!found) throw new Error(`Nothing is called ${name}.`);
    return found;
  });
const press = async (phone: Phone, name: string | RegExp) => phone.tap(await find(phone, name));
const write = async (phone: Phone, field: string, text: string) => phone.type(await find(phone, field), text);
const routeIn = (phone: Phone) => navigationOf(phone).navigationRef.getCurrentRoute()?.name;
/**
 * Views without a text or label leave undefined in the list, so compare it with `toContain` or
 * `arrayContaining`, not as a whole.
 */
const textsIn = (phone: Phone) => phone.views().flatMap(({ props }) => [props.text, props.accessibilityLabel]);

/**
 * The part from Visit brings the person to the form; the rest is what the test does there and
 * expects after the restart.
 */
type Form = Visit & {
  route: string;
  type: [field: string, text: string];
  /** The buttons that open the camera for the first photo, and for the second. */
  cameras: [first: string | RegExp, second: string | RegExp];
  /** What shows that both photos are there. */
  has: string[];
};

/**
 * The names are in the language that each person's app shows, so a change of person may need other
 * words. AddListing presses one camera button twice and counts its photos by their remove buttons.
 * In the other two each photo has its own button, whose name changes from opening to taking again.
 */
const FORMS: Form[] = [
  {
    route: 'AddListing',
    params: { prefill: { categoryId: 'furniture_decor' } },
    shows: 'किससे बना है',
    type: ['नाम', 'शीशम की अलमारी'],
    cameras: ['कैमरा', 'कैमरा'],
    has: ['फ़ोटो 1 हटाएँ', 'फ़ोटो 2 हटाएँ'],
  },
  {
    route: 'VerifyAccount',
    as: 'pooja_gupta@nuvato.test',
    params: { focusLevel: 2 },
    shows: 'फ़ोटो धुँधली है',
    type: ['आधार नंबर', '123412341234'],
    cameras: ['कैमरा खोलें: आधार की फ़ोटो', 'कैमरा खोलें: लाइव सेल्फ़ी'],
    has: ['फिर से लें: आधार की फ़ोटो', 'फिर से लें: लाइव सेल्फ़ी'],
  },
  {
    route: 'PanVerification',
    as: 'neha_agarwal@nuvato.test',
    tab: 'Wallet',
    shows: 'कार्ड पर चमक है',
    type: ['Your PAN', 'ABCPE1234F'],
    cameras: ['Open camera: Photo of your PAN card', 'Open camera: Live selfie'],
    has: ['Retake photo: Photo of your PAN card', 'Retake selfie: Live selfie'],
  },
];

test.each(FORMS)('shell: $route has both photos when Android ended the app under the camera', async (form) => {
  const { route, as: person = RESIDENT, type, cameras, has } = form;
  const disk = newDisk();
  const { phone, backend } = await start(person, { disk });
  await walk(phone, backend, route, form);
  await write(phone, ...type);
  await press(phone, cameras[0]);
  await expect.poll(phone.picker.isOpen).toBe(true);
  // The first photo returns in the usual way, and the app must show it before the second camera
  // opens.
  phone.picker.close(5000);
  await expect.poll(() => textsIn(phone)).toContain(has[0]);
  await press(phone, cameras[1]);
  await expect.poll(phone.picker.isOpen).toBe(true);
  // This only fills the camera's file. The picker stays open and its promise unsettled, so the app
  // ends without hearing of the second photo, and the next start can find it only on the disk.
  phone.picker.shoot(7000);
  phone.stop();

  const again = (await start(person, { disk })).phone;
  await expect.poll(() => routeIn(again)).toBe(route);
  // Both photos and the written text must be back, the first photo too, though it was taken before
  // the camera that the app ended under.
  await expect.poll(() => textsIn(again)).toEqual(expect.arrayContaining([type[1], ...has]));
  expect(again.faults).toEqual([]);
  again.stop();

  // A third start with the same disk opens Home: the form comes back once, not at every start.
  const later = (await start(person, { disk })).phone;
  expect(routeIn(later)).toBe('HomeScreen');
  later.stop();
});

/** Where nothing can be written yet, the step itself must come back. */
type Other = Pick<Form, 'route' | 'params' | 'tab' | 'shows' | 'taps'> & ({ type: Form['type'] } | { step: string });

/**
 * No entry names a person, since the test starts all of them as RESIDENT. An entry needs either
 * `type` or `step`, which decides what the second start must show.
 */
const OTHERS: Other[] = [
  {
    route: 'AddRental',
    shows: 'आप क्या किराये पर दे रहे हैं?',
    taps: [
      { on: 'घर / PG / फ़्लैट', shows: 'PG / हॉस्टल का कमरा' },
      { on: 'PG / हॉस्टल का कमरा', shows: 'PG / हॉस्टल का कमरा' },
      { on: 'आगे बढ़ें', shows: 'कम से कम 3 फ़ोटो। पहली फ़ोटो कवर बनेगी।' },
    ],
    step: 'कम से कम 3 फ़ोटो। पहली फ़ोटो कवर बनेगी।',
  },
  {
    route: 'PostEvent',
    shows: 'मेले और त्योहार',
    taps: [
      { on: 'संगीत', shows: 'संगीत' },
      { on: /^आगे$/, shows: 'लगातार दिन' },
    ],
    type: ['इवेंट का नाम', 'घाट पर कवि सम्मेलन'],
  },
  {
    route: 'PostDiscover',
    params: { mode: 'general' },
    shows: 'कैफ़े',
    taps: [
      { on: 'कैफ़े', shows: 'कैफ़े' },
      { on: /^आगे$/, shows: 'जगह का नाम' },
    ],
    type: ['जगह का नाम', 'चाय की टपरी'],
  },
  {
    route: 'PostJobCard',
    params: { categoryGroup: 'Construction & Labor', role: 'Painter' },
    shows: 'साथ में और क्या मिलेगा?',
    type: ['काम का शीर्षक', 'दो कमरों की पुताई'],
  },
  { route: 'CreateNews', shows: 'हेडलाइन', type: ['हेडलाइन', 'पीपा पुल फिर से खुला'] },
  {
    route: 'SubmitCorrection',
    // This `find` is handed in by the visit and takes SQL. It isn't the one above, which looks for
    // a view.
    params: async (find) => ({ placeId: await find(`select id from places where place_name = 'Triveni Sangam'`) }),
    shows: 'Triveni Sangam',
    taps: [{ on: 'गलती ठीक करें', shows: 'और उसकी जगह क्या लिखा होना चाहिए?' }],
    type: ['कम से कम 10 अक्षरों में समझाएँ', 'नाव का घाट अब दूसरी ओर है'],
  },
  { route: 'EditProfile', shows: '/300', type: ['आपके बारे में', 'सिलाई सिखाती हूँ'] },
  {
    route: 'ProfileScreen',
    tab: 'Profile',
    shows: 'asha_tripathi',
    taps: [{ on: 'मॉडरेटर', shows: 'Tripathi' }],
    type: ['सरनेम', 'त्रिपाठी'],
  },
];

test.each(OTHERS)('shell: $route keeps what was written when Android ended the app under the gallery', async (form) => {
  const disk = newDisk();
  const { phone, backend } = await start(RESIDENT, { disk });
  await walk(phone, backend, form.route, form);
  if ('type' in form) await write(phone, ...form.type);
  // Calling the app's own `pick` spares each form the way to its photo button, so one test serves
  // them all.
  const { pick } = phone.exportsOf<typeof import('@/platform/picker')>('src/platform/picker.ts');
  // Nobody waits for this promise: the phone stops with the gallery open, so it gets no answer.
  void pick('gallery');
  await expect.poll(phone.picker.isOpen).toBe(true);
  phone.stop();

  const again = (await start(RESIDENT, { disk })).phone;
  // AddRental has only its step to show, so there the step's heading stands in for the written
  // text.
  await expect.poll(() => textsIn(again)).toContain('type' in form ? form.type[1] : form.step);
  expect([routeIn(again), again.faults]).toEqual([form.route, []]);
  again.stop();
});

test('shell: nobody else gets a form that was put aside, and a closed camera leaves none', async () => {
  const disk = newDisk();
  const { phone, backend } = await start(RESIDENT, { disk });
  await walk(phone, backend, 'EditProfile', { shows: '/300' });
  const { pick } = phone.exportsOf<typeof import('@/platform/picker')>('src/platform/picker.ts');
  const closed = pick('camera');
  await expect.poll(phone.picker.isOpen).toBe(true);
  // One secret entry while the camera is open, and none once it closes without a photo: the form
  // is put aside only for as long as the app might be ended.
  expect(disk.secret.size).toBe(1);
  phone.picker.close();
  expect(await closed).toEqual([]);
  expect(disk.secret.size).toBe(0);

  void pick('camera');
  await expect.poll(phone.picker.isOpen).toBe(true);
  phone.stop();
  // Only `stored` is cleared. The secret entry stays on the disk, so the zero below shows that the
  // moderator's start has removed it and not this test.
  disk.stored.clear();
  const other = (await start('moderator@nuvato.test', { disk })).phone;
  expect([routeIn(other), disk.secret.size]).toEqual(['HomeScreen', 0]);
  other.stop();
});
