/*
 * Builds the page on which somebody picks the account to sign in with: one of up to five from the
 * database, or a typed address.
 */
import type { Context } from '../backend';
import { html, page } from '../page';

/** Stands in for Google's own page: whoever opens it may be anybody. */
export async function googlePage({ db }: Context) {
  // Accounts that already have a Google identity come first, then the latest sign-ins; the id
  // settles ties. The condition on email drops null addresses as well as empty ones.
  const { rows } = await db.query(
    `select email, coalesce(raw_user_meta_data ->> 'full_name', raw_user_meta_data ->> 'first_name', '') as name
     from auth.users u where email > ''
     order by exists (select from auth.identities where user_id = u.id and provider = 'google') desc,
       last_sign_in_at desc nulls last, id
     limit 5`,
  );
  const known = rows.map(
    ({ email, name }) =>
      html`<button class="row" name="email" value="${email}">${name ? html`<b>${name}</b><br>` : ''}${email}</button>`,
  );
  // Separate forms keep the required email field from blocking a known account or the cancel
  // button. None names an action, so each posts to the address the page was opened at.
  return page(
    'Google stand-in',
    html`
<p class="note"><b>यह Google नहीं है · This is not Google.</b><br>
यह पेज उसकी जगह आज़माने के लिए है। पासवर्ड नहीं लगेगा, कोई भी खाता चुनें।<br>
The local backend stands in for it. There is no password: be whoever you like.</p>
<h1>Nuvato के लिए खाता चुनें<br>Choose an account for Nuvato</h1>
<form method="post">${known}</form>
<form method="post">
  <p><b>दूसरा खाता · Another account</b></p>
  <label>ईमेल · Email <input name="email" type="email" required autocomplete="off" autocapitalize="none"></label>
  <label>नाम · Name <input name="name" autocomplete="off"></label>
  <button class="button">आगे बढ़ें · Continue</button>
</form>
<form method="post"><button class="button plain" name="cancel" value="yes">रद्द करें · Cancel</button></form>`,
  );
}
