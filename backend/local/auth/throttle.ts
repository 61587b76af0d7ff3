import { refuse } from './refuse';

const MINUTE = 60_000;
const MOST = 10;

/**
 * Ten mails a minute for one address: a flood ends there, while somebody who tries things out hardly ever meets it.
 * Known and unknown addresses count alike, so that the limit doesn't tell them apart.
 */
export function throttle() {
  const asked = new Map<string, number[]>();
  return (email: string) => {
    const now = Date.now();
    for (const [address, times] of asked) if ((times.at(-1) ?? 0) < now - MINUTE) asked.delete(address);
    const recent = (asked.get(email) ?? []).filter((time) => time > now - MINUTE);
    if (recent.length >= MOST) {
      const seconds = Math.ceil(((recent[0] ?? now) + MINUTE - now) / 1000);
      const message = `For security purposes, you can only request this after ${seconds} seconds.`;
      refuse(429, 'over_email_send_rate_limit', message);
    }
    asked.set(email, [...recent, now]);
  };
}
