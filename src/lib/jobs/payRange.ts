import { withEasy } from '@/design/language/text';
import { type Amount, money } from '../values/numbers';

const UNITS: Record<string, Record<string, string | undefined> | undefined> = withEasy({
  per_hour: { en: '/hr', hi: '/घंटा' },
  per_day: { en: '/day', hi: '/दिन' },
  per_month: { en: '/month', hi: '/माह', easy: { en: '/month', hi: '/महीना' } },
  fixed: { en: ' fixed', hi: ' एकमुश्त' },
});

/** Pay held in paise as one line: "₹500–800/day", one amount alone, or that it is still to be agreed. */
export function payRange(minPaise: Amount, maxPaise: Amount, unit?: string | null, lang = 'en'): string {
  const [least, most] = [money(minPaise), money(maxPaise)];
  const amount = least && most && least !== most ? `${least}–${most.slice(1)}` : (least ?? most);
  if (!amount) return lang === 'hi' ? 'पैसे तय नहीं' : 'Pay negotiable';
  return amount + (UNITS[unit ?? '']?.[lang] ?? '');
}

/** On a job's own page: there one amount alone is a least or a most, and without any there is nothing to say. */
export function formatPay(minPaise: Amount, maxPaise: Amount, unit?: string | null, lang = 'en'): string {
  const [least, most] = [minPaise, maxPaise].map((paise) => (Number(paise) >= 50 ? money(paise) : null));
  if (least && most) return payRange(minPaise, maxPaise, unit, lang);
  const amount = least ? `${least}+` : most && (lang === 'hi' ? `${most} तक` : `Up to ${most}`);
  return amount ? amount + (UNITS[unit ?? '']?.[lang] ?? '') : '';
}
