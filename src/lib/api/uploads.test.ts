/*
 * Tries photo uploads against a test backend whose requests can be cut. The first test blocks the
 * worker's route and expects the project's own bucket to take over; the second breaks the line
 * midway and expects a repeat to send only the rest. Both share one backend and one set of loaded
 * modules, so addresses remembered by `sendOnce` outlive a single test.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
/**
 * Loaded only once the backend has started; static imports would be evaluated before it.
 */
const { v2UploadReportEvidence } = await import('./jobs/evidence');
const { supabase } = await import('../supabase');
const { uploadPhoto } = await import('./uploads');
const { sendEach } = await import('@/platform/sending');
afterAll(() => backend.close());

/**
 * Each call makes a new address, so `sendOnce` can't take the photo for one that has arrived.
 */
const photo = (bytes: number) => URL.createObjectURL(new Blob([new Uint8Array(bytes).fill(0xff)]));

test('without the upload worker a private photo still gets a link that shows it, and a large one is refused by name', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  backend.cut((request) => request.startsWith('POST /files'));

  const [link = ''] = await v2UploadReportEvidence([photo(3), null]);
  expect(link).toMatch(/\/evidence\/evidence_\w+\.jpg\?token=/);
  expect((await fetch(link)).status).toBe(200);

  // One byte above 5 × 1,048,576 = 5,242,880.
  const large = { bucket: 'rental-photos', uri: photo(5 * 1024 * 1024 + 1) } as const;
  await expect(uploadPhoto(large)).rejects.toThrow('File too large. Maximum 5MB for photo.');
});

test('after a broken line only the photos that are missing are sent again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Lifts the cut that the test before may have left.
  backend.mend();
  // Made once and used for both rounds: the address is part of the key by which `sendOnce` knows a
  // file again.
  const photos = [4, 5, 6].map((n) => URL.createObjectURL(new Blob([new Uint8Array([0xff, 0xd8, 0xff, n])])));
  const uploads = () => backend.requests.filter((request) => /^POST .*(files|object)/.test(request)).length;
  const sendAll = () => sendEach(photos, (uri) => uploadPhoto({ bucket: 'event-photos', uri }));

  let sent = uploads();
  backend.cut((request) => request.startsWith('POST') && uploads() > sent + 2);
  await expect(sendAll()).rejects.toThrow();
  backend.mend();
  sent = uploads();
  const urls = await sendAll();
  // Two of the three arrived before the break, so one is left.
  expect(uploads() - sent).toBe(1);
  expect(new Set(urls).size).toBe(3);

  // Nobody pays for a report that lacks its evidence.
  backend.cut((request) => request.startsWith('POST'));
  await expect(v2UploadReportEvidence([photo(7)])).rejects.toThrow('nothing was sent');
});
