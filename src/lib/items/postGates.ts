import type { ItemModule } from '@/constants/modules';
import { getMyProfile } from '../api/myProfile';
import { configGetNum } from '../configKv';
import { supabase } from '../supabase';

const FRESH_MS = 60_000;

/** By module: the number that says which verification level may post there, and its preset. */
const LEVELS: Record<ItemModule, [key: string, preset: number]> = {
  rentals: ['rentals_min_level_post', 1],
  market: ['marketplace_min_level_post', 1],
  jobs: ['jobs_min_level_post', 1],
  events: ['events_min_level_post', 1],
  discover: ['discover_min_level_post', 1],
  news: ['citynews_min_level_post', 2],
};

export type PostGates = {
  levels: Record<ItemModule, number>;
  /** Null when nobody is signed in or the profile can't be read. */
  myLevel: number | null;
};

export type ModuleFee = {
  /** Credits. */
  fee?: number;
  /** The fee is the lowest of several. */
  from?: boolean;
  /** The fee depends on the category. */
  varies?: boolean;
  /** Posting earns credits. */
  earns?: boolean;
  /** Posting builds the person's trust rank. */
  trust?: boolean;
};

/** Callers of the same minute share one answer. */
function shared<Answer>(read: () => Promise<Answer>) {
  let last: { at: number; answer: Promise<Answer> } | undefined;
  return {
    get({ force = false } = {}): Promise<Answer> {
      if (force || !last || last.at + FRESH_MS <= Date.now()) last = { at: Date.now(), answer: read() };
      return last.answer;
    },
    forget() {
      last = undefined;
    },
  };
}

const gates = shared(async (): Promise<PostGates> => {
  const levels = Object.entries(LEVELS).map(async ([module, [key, preset]]) => {
    const level = Math.round(await configGetNum(key, preset));
    return [module, Number.isFinite(level) ? level : preset];
  });
  const [profile, ...known] = await Promise.all([getMyProfile().catch(() => null), ...levels]);
  return { levels: Object.fromEntries(known), myLevel: profile?.verification_level ?? null };
});

const fees = shared(async () => {
  const [market, jobs] = await Promise.all([lowestMarketFee(), jobFees()]);
  return {
    rentals: { varies: true },
    jobs: jobs.default ?? null,
    jobs_regular: jobs.default_regular ?? null,
    market,
    events: { fee: 0, earns: true },
    discover: { fee: 0, earns: true },
    news: { fee: 0, trust: true },
    feed: { fee: 0 },
    offers: null,
  } satisfies Record<ItemModule | 'jobs_regular' | 'feed' | 'offers', ModuleFee | null>;
});

async function lowestMarketFee(): Promise<ModuleFee | null> {
  const { data } = await supabase
    .from('marketplace_category_pricing')
    .select('listing_fee_nc')
    .eq('is_active', true)
    .order('listing_fee_nc')
    .limit(1)
    .maybeSingle();
  return data && { fee: data.listing_fee_nc, from: true };
}

async function jobFees(): Promise<Record<string, ModuleFee>> {
  const { data } = await supabase
    .from('app_fees')
    .select('category_id, fee_nc')
    .match({ module: 'jobs', side: 'list', city_id: 'all', active: true })
    .in('category_id', ['default', 'default_regular']);
  return Object.fromEntries((data ?? []).map(({ category_id, fee_nc }) => [category_id, { fee: fee_nc, from: false }]));
}

/** Who may post where. It never fails: what can't be read has its preset. */
export const getPostGates = gates.get;

/** What posting costs in each module. It never fails: a fee that can't be read is null. */
export const getModulePostFees = fees.get;
export default getModulePostFees;

export function invalidateModuleFees() {
  gates.forget();
  fees.forget();
}

supabase.auth.onAuthStateChange((event) => {
  if (event === 'SIGNED_IN' || event === 'SIGNED_OUT') invalidateModuleFees();
});

/** The label beside a module's name. What staff post earns nothing. */
export function formatModuleFee(record: ModuleFee | null | undefined, lang = 'en', mayEarn = true): string {
  const say = (en: string, hi: string) => (lang === 'hi' ? hi : en);
  if (!record) return '';
  const { fee, from, varies, earns, trust } = record;
  if (varies) return say('Varies by category', 'श्रेणी के अनुसार');
  if (fee === 0 && earns && mayEarn) return say('Free — and you earn', 'मुफ़्त — और कमाएँ');
  if (fee === 0 && trust) return say('Free — builds VedavOvod', 'मुफ़्त — VedavOvod बढ़े');
  if (fee === 0) return say('Free', 'मुफ़्त');
  return from ? say(`from ${fee} NC`, `${fee} NC से`) : `${fee} NC`;
}
