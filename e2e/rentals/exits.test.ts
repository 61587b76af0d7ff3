import { expect, test } from 'vitest';
import { at, type TextKey } from '@/design/texts/rentals';
import { press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { OWNER, RENTER, rentalDeals } from './dealSupport';

const app = openApp();
const { sql, call, requestCamera } = rentalDeals(app);

test.each(['en', 'hi'])(
  'an owner cancels and keeps the deposit: the renter complains, wins, has it back, and reads the decision (%s)',
  {
    timeout: 240_000,
  },
  async (lang) => {
    const say = (key: TextKey) => at(key, lang);
    await sql('update profiles set preferred_language = $1', lang);
    const p_request_id = await requestCamera(`Canon 1500D ${lang}`);
    await call(OWNER, 'rentals_request_owner_decide', { p_request_id, p_approve: true });
    await call(RENTER, 'rentals_request_accept_agreement', { p_request_id });
    await call(RENTER, 'rentals_request_promise_cash_deposit', { p_request_id });
    await call(OWNER, 'rentals_request_confirm_cash_received', { p_request_id });
    const openChat = async (email: string) =>
      app.open(`/chat/rental/${p_request_id}`, { '@nuvato_app_language': lang, ...(await app.sessionOf(email)) });

    const owner = await openChat(OWNER);
    await press(owner, say('rm_cancel_return_deposit'));
    await owner
      .getByRole('alertdialog')
      .getByRole('button', { name: say('rm_cancel_rental'), exact: true })
      .click();
    const told = owner.getByRole('alertdialog').filter({ hasText: say('rm_cancel_waits') });
    await told.getByRole('button').click();
    await told.waitFor({ state: 'detached' });

    const renter = await openChat(RENTER);
    await renter.getByText(lang === 'en' ? /date is no longer yours/ : /तारीख अब आपकी नहीं/).waitFor();
    await renter
      .getByRole('button', { name: say('rm_c_report_problem') })
      .last()
      .click();
    await renter.getByRole('radio', { name: say('rm_dr_payment') }).click();
    await renter.getByLabel(say('rm_desc_required')).fill('₹2,000 are still with the owner.');
    await press(renter, say('rm_file_dispute_btn'));
    await renter.getByRole('alertdialog').getByText(say('rm_dispute_filed')).waitFor();
    await renter.getByRole('alertdialog').getByRole('button').click();

    const [dispute] = await sql('select id from rental_disputes where request_id = $1', p_request_id);
    const note =
      'The photos show that the owner took the deposit. Return all of it within two days, or the account is closed.';
    await call('admin@nuvato.test', 'rentals_admin_resolve_dispute', {
      p_dispute_id: dispute?.id,
      p_outcome: 'favour_filer',
      p_resolution_note: note,
    });
    const chat = renter.getByRole('dialog', { name: say('rm_rental_chat') });
    await chat.getByText(say('rm_t_deposit_missing')).waitFor();
    // Until it is back, nothing is over: the owner reads so, hands it over, and the renter has the last word.
    await press(owner, say('rm_c_returned_cash'));
    await owner.getByRole('alertdialog').getByText(say('rm_cash_return_logged')).waitFor();
    await press(renter, say('rm_c_got_cash_back'));
    await renter.getByRole('alertdialog').getByText(say('rm_cancellation_finalised')).waitFor();
    await renter.getByRole('alertdialog').getByRole('button').click();
    await chat.getByRole('button', { name: lang === 'en' ? 'Close' : 'बंद करें', exact: true }).click();
    await renter.getByRole('tab', { name: new RegExp(`^${say('rm_tab_disputes')}`) }).click();
    await renter
      .getByText(`${say('dsp_for_you')}\n${note}`)
      .first()
      .waitFor();
    await expectAccessible(renter);
    expect(await sql('select status from rental_requests where id = $1', p_request_id)).toEqual([
      { status: 'cancelled' },
    ]);
  },
);
