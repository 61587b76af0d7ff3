import { ADMIN_SUBS, type SectionKey } from './sections';

type OlderName = 'INSIGHTS' | 'MODERATION' | 'OPS' | 'NOTIFICATIONS' | 'V3CONFIG';

/** A place in the console. Without a `sub` a section opens where it was left. */
export type AdminRouteTarget = {
  section: SectionKey | OlderName;
  sub?: string | null;
  /** What the older names call `sub`. */
  subTab?: string | null;
  moduleKind?: string | null;
  /** A part of the page: a view of its switch, a module's list of cases, or the queue's kind. */
  tool?: string | null;
  /** The case that the page shows first and open. */
  item?: RouteItem | null;
};
export type RouteItem = { id: string; cityId: string | null; cityName: string | null };
export type Go = (target: AdminRouteTarget) => void;

/** "@SYSTEM:AB" names a tab of another section, and `__default` the tab for a target that asks for none. */
export const LEGACY_ADMIN_ROUTES: Record<string, { section: SectionKey; subs?: Record<string, string> }> = {
  INSIGHTS: { section: 'TODAY' },
  MODERATION: {
    section: 'REVIEW',
    subs: {
      QUEUE: 'CONTENT',
      SOCIAL: 'SOCIAL',
      SUPPORT: 'SUPPORT',
      DISPUTES: 'PAYOUTS',
      RECOVERY: 'RECOVERY',
      VERIFICATION: 'IDENTITY',
      PAN: 'IDENTITY',
      HEALTH: 'ALL',
    },
  },
  PEOPLE: {
    section: 'PEOPLE',
    subs: { USERS: 'DIRECTORY', MODERATORS: 'MODERATORS', TASKHQ: 'TASKS', TASKS: 'TASKS', QUIZ: 'QUIZ' },
  },
  OPS: {
    section: 'MONEY',
    subs: {
      WALLET: 'LEDGER',
      FRAUD: 'FRAUD',
      WITHDRAWALS: 'PAYOUTS',
      EARNINGS: 'POOL',
      COUPONS: 'NC',
      FEES: 'FEES',
      WITHDRAWAL_LOG: 'PAYLOG',
      PAYOUT_LOG: 'PAYLOG',
      PAYLOG: 'PAYLOG',
      CITIES: '@SYSTEM:CITIES',
      HEALTH: '@SYSTEM:HEALTH',
      EXPERIMENTS: '@SYSTEM:AB',
    },
  },
  NOTIFICATIONS: {
    section: 'REACH',
    subs: { COMPOSE: 'COMPOSE', OFFERS: 'OFFERS', HEALTH: 'HEALTH', OPTINS: 'OPTIN' },
  },
  V3CONFIG: { section: 'SYSTEM', subs: { __default: 'V3' } },
  MODULES: { section: 'MODULES' },
};

/** The section and the tab that a target means today. */
export function translateTarget({ section, sub, subTab }: AdminRouteTarget): {
  section: SectionKey;
  sub?: string | null;
} {
  const older = LEGACY_ADMIN_ROUTES[section];
  if (!older) return { section: section as SectionKey, sub };
  const asked = subTab || sub;
  const mapped = older.subs?.[asked || '__default'];
  const [, elsewhere, itsSub] = /^@(\w+):(\w+)$/.exec(mapped ?? '') ?? [];
  if (elsewhere) return { section: elsewhere as SectionKey, sub: itsSub };
  return { section: older.section, sub: mapped ?? ADMIN_SUBS[older.section]?.find(({ key }) => key === asked)?.key };
}
