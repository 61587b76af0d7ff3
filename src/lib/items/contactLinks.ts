const ADDRESS = /^https?:\/\/[^\s/]+\.[^\s]+$/i;
const WITHOUT_SCHEME = /^[^\s:/@]+\.[^\s:@]+$/;

/** The page that somebody typed, if it is one: links of any other kind could do anything on a phone. */
export function webLink(typed: unknown): string | undefined {
  const text = String(typed ?? '').trim();
  if (ADDRESS.test(text)) return text;
  return WITHOUT_SCHEME.test(text) ? `https://${text}` : undefined;
}

export function mailLink(typed: unknown): string | undefined {
  const text = String(typed ?? '').trim();
  return /^[^\s@?&:]+@[^\s@?&:]+\.[^\s@?&:]+$/.test(text) ? `mailto:${text}` : undefined;
}

const PROFILES = {
  instagram: 'https://www.instagram.com/',
  facebook: 'https://www.facebook.com/',
  twitter: 'https://x.com/',
  telegram: 'https://t.me/',
  youtube: 'https://www.youtube.com/@',
};

/** Somebody's page, from "@name" or from its address. */
export function profileLink(network: keyof typeof PROFILES, typed: unknown): string | undefined {
  const name = String(typed ?? '')
    .trim()
    .replace(/^@/, '');
  return /^[\w.]{1,40}$/.test(name) ? PROFILES[network] + name : webLink(name);
}
