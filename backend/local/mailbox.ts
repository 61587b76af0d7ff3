import type { Service } from './http';

export type Mail = { to: string; subject: string; text: string; html: string; at: string };

/** Mails that the backend sends end here, where a person or a test can open them. */
export function mailbox() {
  const mails: Mail[] = [];
  const service: Service = async ({ url }) => {
    const to = url.searchParams.get('to')?.trim().toLowerCase();
    return { body: mails.filter((mail) => !to || mail.to === to) };
  };
  return {
    service,
    send(mail: Omit<Mail, 'at'>) {
      mails.push({ ...mail, to: mail.to.toLowerCase(), at: new Date().toISOString() });
      if (mails.length > 1000) mails.shift();
    },
  };
}
