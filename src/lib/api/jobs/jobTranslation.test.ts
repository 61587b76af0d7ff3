import { afterAll, expect, test } from 'vitest';
import { PASSWORD } from '../../../../backend/local/testing';
import { standInService } from '../../../../backend/voice-proxy/testing';
import { appBackend } from '../../testing';

const backend = await appBackend();
const translator = await standInService();
const { supabase } = await import('../../supabase');
const { getLocalizedCardText, translateAndStoreCard } = await import('./jobTranslation');
afterAll(() => {
  translator.close();
  return backend.close();
});

test('a translation that alone asks for a fee is not stored, flags nothing, and goes when the words change', async () => {
  const { rows } = await backend.db.query(
    `select card.id, email from job_cards_v2 as card join auth.users on users.id = employer_id
    where status = 'active' and not is_flagged order by card.id desc limit 1`,
  );
  const { id, email } = rows[0] ?? {};
  await supabase.auth.signInWithPassword({ email, password: PASSWORD });
  const keep = async (translated_payload: object) => {
    await supabase
      .from('job_cards_v2')
      .update({ translated_payload } as never)
      .eq('id', id)
      .throwOnError();
    const card = await backend.db.query('select is_flagged, translated_payload from job_cards_v2 where id = $1', [id]);
    return card.rows[0] ?? {};
  };
  const hindi = { hi_title: 'पेंटर चाहिए', hi_description: 'दो कमरे रंगने हैं।' };
  const fee = { en_title: 'Painter wanted', en_description: 'Pay a registration fee of 500 first.' };
  expect(await keep(fee)).toEqual({ is_flagged: false, translated_payload: null });
  // Behind so many words the scan would not see it.
  expect(await keep({ en_description: `${'Two rooms. '.repeat(600)}${fee.en_description}` })).toMatchObject({
    translated_payload: null,
  });
  expect((await keep({ ...hindi, ...fee, note: 'x' })).translated_payload).toEqual({ ...hindi, _translated_at: null });

  await backend.db.query(`update job_cards_v2 set title = 'Another title' where id = $1`, [id]);
  expect(await getLocalizedCardText(id, 'hi')).toMatchObject({ title: 'Another title', is_translated: false });
});

test('translateAndStoreCard stores nothing without a translator, and with one what has come back', async () => {
  const { rows } = await backend.db.query(
    `select card.id, email from job_cards_v2 as card join auth.users on users.id = employer_id
    where status = 'active' and translated_payload is null order by card.id limit 1`,
  );
  const { id, email } = rows[0] ?? {};
  const stored = async () =>
    (await backend.db.query('select translated_payload from job_cards_v2 where id = $1', [id])).rows[0]
      ?.translated_payload;
  await supabase.auth.signInWithPassword({ email, password: PASSWORD });

  await translateAndStoreCard(id, 'Painter wanted', 'Two rooms');
  expect(await stored()).toBeNull();

  await backend.setFunctionSettings({ TRANSLATE_URL: translator.url });
  translator.answers((body) =>
    body.includes('Two rooms')
      ? 500
      : {
          data: {
            translations: [{ translatedText: JSON.parse(body).target === 'hi' ? 'पेंटर चाहिए' : 'Painter wanted' }],
          },
        },
  );
  await translateAndStoreCard(id, 'Painter wanted', 'Two rooms');
  expect(await stored()).toEqual({
    _translated_at: expect.any(String),
    hi_title: 'पेंटर चाहिए',
    en_title: 'Painter wanted',
  });
  expect(await getLocalizedCardText(id, 'hi')).toMatchObject({ title: 'पेंटर चाहिए' });
});
