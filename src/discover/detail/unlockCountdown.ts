const MINUTE_MS = 60_000;

export type Countdown = { text: string; expiresOn: string; expired: boolean };

/** How long a paid look at a contact still lasts. */
export function formatUnlockCountdown(until: string | null | undefined, lang = 'en'): Countdown {
  const locale = lang === 'hi' ? 'hi-IN' : 'en-IN';
  const end = new Date(until || Number.NaN);
  const left = end.getTime() - Date.now();
  if (Number.isNaN(left)) return { text: '', expiresOn: '', expired: false };
  if (left <= 0) return { text: 'expired', expiresOn: end.toLocaleDateString(locale), expired: true };

  const minutes = Math.floor(left / MINUTE_MS);
  const [days, hours] = [Math.floor(minutes / 1440), Math.floor((minutes % 1440) / 60)];
  const text = days ? `${days}d ${hours}h` : hours ? `${hours}h ${minutes % 60}m` : `${minutes}m`;
  const expiresOn = end.toLocaleDateString(locale, { day: '2-digit', month: 'short', year: 'numeric' });
  return { text, expiresOn, expired: false };
}
