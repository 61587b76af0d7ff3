import type { Database, Row } from './database';
import type { Call, Service } from './http';
import { html, page } from './page';
import { keptPushes, type Push } from './pushes';

export type Mail = { to: string; subject: string; text: string; html: string; at: string };

const KEPT = 1000;
const BACK = html`<p><a href="/mailbox">← मेल · Mailbox</a></p>`;

/** Mails that the backend sends end here, where a person or a test can open them. */
export function mailbox(db: Database) {
  const service: Service = async (call) => {
    const to = call.url.searchParams.get('to')?.trim().toLowerCase() ?? '';
    const [id] = call.path;
    const { rows } = await db.query(
      `select id, recipient as "to", subject, text, html, at from mailbox.mails
       where ($1 = '' or recipient = $1) and ($2::text is null or id::text = $2) order by id`,
      [to, id],
    );
    if (!call.header('accept').includes('text/html')) return { body: rows.map(({ id: _, ...mail }) => mail) };
    if (!id) return listPage(rows.reverse(), (await keptPushes(db, to)).reverse(), to);
    return rows[0]
      ? mailPage(rows[0], call)
      : page('Mailbox', html`${BACK}<p>यह मेल अब नहीं है।<br>This mail is gone.</p>`);
  };
  return {
    service,
    async send({ to, subject, text, html }: Omit<Mail, 'at'>) {
      const { rows } = await db.query(
        'insert into mailbox.mails (recipient, subject, text, html) values (lower($1), $2, $3, $4) returning id',
        [to, subject, text, html],
      );
      await db.query('delete from mailbox.mails where id <= $1', [rows[0]?.id - KEPT]);
    },
  };
}

const when = (at: Date) => at.toLocaleString('en-IN', { dateStyle: 'medium', timeStyle: 'short' });

const pushRow = ({ to, title, body, channelId, at }: Push & { at: Date }) => html`<div class="row" style="cursor: auto">
<b>${title ?? ''}</b><br>${body ?? ''}<br>
<small><a href="/mailbox?to=${encodeURIComponent(to)}">${to}</a> · ${channelId ?? 'default'} · ${when(at)}</small></div>`;

const listPage = (mails: Row[], pushes: (Push & { at: Date })[], to: string) =>
  page(
    'Nuvato mailbox',
    html`
<h1>मेल · Mailbox</h1>
<p class="faint">The local backend sends its mails and pushes here. This page refreshes by itself.</p>
${to ? html`<p>${to} · <a href="/mailbox">सभी · All</a></p>` : ''}
${mails.length ? '' : html`<p>अभी कोई मेल नहीं है।<br>No mail yet.</p>`}
${mails.map(
  (mail) => html`<a class="row" href="/mailbox/${mail.id}">
<b>${mail.subject}</b><br>${mail.text.split('\n', 1)[0]}<br><small>${mail.to} · ${when(mail.at)}</small></a>`,
)}
${pushes.length ? html`<h2>पुश · Pushes</h2>` : ''}
${pushes.map(pushRow)}`,
    html`<meta http-equiv="refresh" content="4">`,
  );

/** The mail's own HTML stands in a frame that runs no script; its links open outside of it. */
function mailPage(mail: Row, { url, raw }: Call) {
  // Links name this computer as it knows itself; a phone reaches it by another name.
  const content = mail.html.replaceAll(`http://127.0.0.1:${raw.socket.localPort}/`, `${url.origin}/`);
  return page(
    mail.subject,
    html`
${BACK}
<h1>${mail.subject}</h1>
<p class="faint"><a href="/mailbox?to=${encodeURIComponent(mail.to)}">${mail.to}</a> · ${when(mail.at)}</p>
<iframe title="${mail.subject}" sandbox="allow-popups allow-popups-to-escape-sandbox"
  srcdoc="${`<base target="_blank">${content}`}"></iframe>`,
    html`<style>
  body { display: flex; flex-direction: column; height: 100vh; height: 100dvh }
  p, h1 { margin: 4px 0 }
  iframe { flex: 1; width: 100%; border: 0 }
</style>`,
  );
}
