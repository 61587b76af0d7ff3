import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
beforeAll(() => app.backend.db.query(`update profiles set preferred_language = 'hi' where handle = 'farheen_k'`));
const WITH_NEHA = '38000000-0000-4000-8000-000000000001';

const signedIn = async () => app.open('/', await app.sessionOf('farheen_k@nuvato.test'));
const openInbox = (page: Page) => page.getByRole('tab', { name: /चैट|Chats/ }).click();
const chatWith = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(name) });
const answer = (page: Page, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name, exact: true }).click();

test('the inbox counts, archives, searches and deletes, and a deleted chat returns at once with the next message', async () => {
  const page = await signedIn();
  await openInbox(page);
  const neha = chatWith(page, 'Neha Agarwal');
  await neha.getByLabel('नए संदेश: 5').waitFor();

  await neha.click({ delay: 600 });
  await answer(page, 'आर्काइव करें');
  await neha.waitFor({ state: 'hidden' });
  expect(await page.getByLabel(/नए संदेश/).count()).toBe(0);
  await page.getByRole('button', { name: 'आर्काइव', exact: true }).click();
  await neha.click({ delay: 600 });
  await answer(page, 'आर्काइव से निकालें');
  await page.getByText('अभी कोई चैट नहीं').waitFor();

  await page.getByPlaceholder(/सभी चैट में खोजें/).fill('पाइनएप्पल');
  await page.getByText('उन्हें पाइनएप्पल पसंद है').waitFor();
  await page.getByPlaceholder(/सभी चैट में खोजें/).fill('');

  await page.getByRole('button', { name: /^सभी/ }).click();
  await neha.click({ delay: 600 });
  await answer(page, 'चैट हटाएं');
  await answer(page, 'हटाएं');
  await neha.waitFor({ state: 'hidden' });
  const friend = await app.backend.as('neha_agarwal@nuvato.test');
  await friend.rpc('friend_send_message', { p_conversation_id: WITH_NEHA, p_content: 'सुनो तो' });
  await neha.getByLabel('नए संदेश: 6').waitFor();
  await expectAccessible(page);
});

test('without a long press, a chat is archived from its own menu', async () => {
  const page = await signedIn();
  await openInbox(page);
  const zoya = chatWith(page, 'Zoya Ansari');
  // The menu is quicker than the chat's marks.
  await page.route('**/rpc/chat_state_get', async (route) => {
    await new Promise((later) => setTimeout(later, 3000));
    await route.continue();
  });
  await zoya.press('Enter');
  await page.getByRole('button', { name: 'और विकल्प' }).press('Enter');
  await page.getByRole('button', { name: 'आर्काइव करें' }).press('Enter');
  await page.getByRole('alertdialog', { name: 'आर्काइव' }).getByRole('button').press('Enter');
  await page.goBack();
  await page.getByRole('button', { name: 'आर्काइव', exact: true }).press('Enter');
  await zoya.waitFor();
  await page.getByRole('button', { name: /^सभी/ }).press('Enter');
  await zoya.waitFor({ state: 'hidden' });
  await app.backend.db.query('update chat_thread_state set archived = false');
});

test('a kind that can’t be read again keeps its chats', async () => {
  await app.backend.db.query(`
    with tie as (
      insert into friendships (requester_id, addressee_id, status, accepted_at)
      select one.id, other.id, 'accepted', now() from profiles as one, profiles as other
      where one.handle = 'ritu_saxena' and other.handle = 'neha_agarwal' returning id
    )
    insert into friend_conversations (friendship_id) select id from tie`);
  const page = await app.open('/', await app.sessionOf('ritu_saxena@nuvato.test'));
  await openInbox(page);
  await chatWith(page, 'Thomas').first().waitFor();
  await page.route('**/marketplace_offers?*', (route) => route.abort());
  await page.getByRole('tab', { name: /^(होम|Home)/ }).click();
  await app.backend.db.query(`
    insert into friend_messages (conversation_id, sender_id, content)
    select conversation.id, user_b, 'Are you there?' from friend_conversations as conversation
    join profiles on profiles.id = user_a where handle = 'ritu_saxena'`);
  await openInbox(page);
  await page.getByText('Are you there?').waitFor();
  expect(await chatWith(page, 'Thomas').count()).toBeGreaterThan(0);
});

test('an inbox that can’t be read says so, and not that there are no chats', async () => {
  const page = await signedIn();
  await page.route('**/rpc/friend_get_conversations', (route) => route.abort());
  await openInbox(page);
  const retry = page.getByRole('button', { name: /कोशिश/ });
  await retry.waitFor();
  expect(await page.getByText('अभी कोई चैट नहीं').count()).toBe(0);
  await page.unrouteAll();
  await retry.click();
  await chatWith(page, 'Zoya Ansari').waitFor();
});
