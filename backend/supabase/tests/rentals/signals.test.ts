import { expect, test } from 'vitest';
import { standInService } from '../../../voice-proxy/testing';
import type { Person } from '../chat/people';
import { rentalsWorld } from './support';

const { world, rows, must, form, requestIn } = rentalsWorld();
const signalsOf = (itemId: string) =>
  rows('select signal_kind, user_id from rental_signals where item_id = $1', itemId);
const check = async (person: Person, name: string, item_id: string) =>
  (await person.client.functions.invoke(name, { body: { item_id } })).data;

/** A listing whose three photos have these contents. */
async function postWith(person: Person, ...contents: string[]): Promise<string> {
  const bucket = person.client.storage.from('rental-photos');
  const p_photos: string[] = [];
  for (const content of contents) {
    const path = `${person.id}/${crypto.randomUUID()}.jpg`;
    expect((await bucket.upload(path, content, { contentType: 'image/jpeg' })).error).toBeNull();
    p_photos.push(bucket.getPublicUrl(path).data.publicUrl);
  }
  return (await must(person, 'rentals_create_item_v2', form({ p_photos }))).item_id;
}

test('the same picture under another owner is a signal, once, and hides nothing', async () => {
  const { owner, other } = world;
  const [original, again] = [await postWith(owner, 'a', 'b', 'c'), await postWith(owner, 'a', 'd', 'e')];
  const copy = await postWith(other, 'x', 'y', 'c');
  expect(await check(other, 'rental-photo-hash', original)).toBeNull();
  for (const id of [original, again]) expect(await check(owner, 'rental-photo-hash', id)).toEqual({ ok: true });
  for (const _again of [1, 2]) await check(other, 'rental-photo-hash', copy);

  expect([await signalsOf(original), await signalsOf(again)]).toEqual([[], []]);
  expect(await signalsOf(copy)).toEqual([{ signal_kind: 'duplicate_photo', user_id: other.id }]);
  expect(await owner.call('rentals_item_detail', { p_item_id: copy })).toMatchObject({ is_live: true });
});

test('a phone number in a photo is a signal, where a text service is set', async () => {
  const { owner } = world;
  const [plain, withNumber] = [
    await postWith(owner, 'Rs 8000', '2 BHK', '12-10-2026'),
    await postWith(owner, 'f', 'कॉल ९८७६५ ४३२१०', 'g'),
  ];
  expect(await check(owner, 'rental-ocr-scan', withNumber)).toEqual({ ok: false, error: 'no_text_service' });

  const service = await standInService();
  service.answers((text: string) => ({ text }));
  await world.backend.setFunctionSettings({ OCR_URL: service.url });
  for (const id of [plain, withNumber]) expect(await check(owner, 'rental-ocr-scan', id)).toEqual({ ok: true });
  service.close();
  expect([await signalsOf(plain), await signalsOf(withNumber)]).toEqual([
    [],
    [{ signal_kind: 'phone_in_photo', user_id: owner.id }],
  ]);
});

test('abuse in a rental chat is a signal', async () => {
  const { renter } = world;
  const p_request_id = await requestIn('pending');
  const sent = await must(renter, 'rentals_send_message', { p_request_id, p_message: 'You bastard' });
  await renter.client.functions.invoke('chat-toxicity-score', { body: { module: 'rentals', message_id: sent.id } });
  expect(await rows('select signal_kind, user_id from rental_signals where message_id = $1', sent.id)).toEqual([
    { signal_kind: 'chat_toxicity', user_id: renter.id },
  ]);
});
