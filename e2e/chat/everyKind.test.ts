import type { Page, WebSocketRoute } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';

const app = openApp();
const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const field = (page: Page) => page.getByRole('textbox', { name: /^(Type a|Edit) message/ });
const OFFER = '48000000-0000-4000-8001-000000000001';

async function openChat(handle: string, name: string, params: object, prepare?: (page: Page) => Promise<unknown>) {
  const page = await app.open('/', {
    '@nuvato_app_language': 'en',
    ...(await app.sessionOf(`${handle}@nuvato.test`)),
  });
  if (prepare) {
    await prepare(page);
    await page.reload();
  }
  await page.waitForFunction(() => 'nuvatoOpen' in globalThis);
  const route = { name, params };
  await page.evaluate((route) => (globalThis as unknown as { nuvatoOpen(to: object): void }).nuvatoOpen(route), route);
  return page;
}

test.each([
  ['friend', 'farheen_k', 'FriendChat', async () => ({ conversationId: '38000000-0000-4000-8000-000000000002' })],
  [
    'rental',
    'vikram_singh',
    'RentalManagement',
    async () => ({ openChatRequestId: (await sql(`select id from rental_requests where status = 'approved'`))[0]?.id }),
  ],
  ['marketplace', 'thomas_dsouza', 'MarketplaceChat', async () => ({ offerId: OFFER })],
  ['hire', 'aisha_rizvi', 'HireChat', async () => ({ conversationId: '52000000-0000-4000-8000-000000000203' })],
])('a %s chat keeps what was not sent, also during an edit, and ends at a block', async (_, handle, route, find) => {
  const params = await find();
  const page = await openChat(handle, route, params);
  await field(page).fill('See you at five');
  await press(page, 'Send');
  await page
    .getByRole('button', { name: /, Sent,/ })
    .last()
    .waitFor();

  await page.context().setOffline(true);
  await field(page).fill('Bring the papers');
  await press(page, 'Send');
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.context().setOffline(false);

  await page.getByText('See you at five').last().click({ delay: 500 });
  await press(page, 'Edit');
  await field(page).fill('See you at six');
  await page.context().setOffline(true);
  await press(page, 'Save edit');
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.context().setOffline(false);
  await press(page, 'Save edit');
  await page.getByText('See you at six').last().waitFor();
  expect(await field(page).inputValue()).toBe('Bring the papers');

  await sql(
    `insert into chat_blocks (blocker_id, blocked_id)
    select other.id, me.id from profiles as me join profiles as other on other.id <> me.id where me.handle = $1`,
    handle,
  );
  const again = await openChat(handle, route, params);
  await again.getByText("You can't message this person.").waitFor();
  expect(await field(again).count()).toBe(0);
  await sql('delete from chat_blocks');
});

test('a message reaches a deal’s chat although realtime is cut', async () => {
  const cut = (line: WebSocketRoute) => void line.close();
  const page = await openChat('thomas_dsouza', 'MarketplaceChat', { offerId: OFFER }, (page) =>
    page.routeWebSocket(/realtime/, cut),
  );
  await field(page).waitFor();
  const buyer = await app.backend.as('ritu_saxena@nuvato.test');
  await buyer.rpc('marketplace_send_message', { p_offer_id: OFFER, p_message_text: 'Is Sunday fine?' });
  await page.getByText('Is Sunday fine?').last().waitFor();
});
