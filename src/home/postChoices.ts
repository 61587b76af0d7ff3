import type { ItemModule } from '@/constants/modules';
import type { TextKey } from '@/design/texts/common';
import type { Glyph } from '@/design/theme/icons';
import type { getModulePostFees, PostGates } from '@/lib/items/postGates';
import type { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { jobsModeOf, type PostContext } from '@/shared/posting/postContext';
import { composeAvailable, requestCompose } from './composeBus';

type Navigate = ReturnType<typeof useGatedNavigation>['navigate'];
export type PostFees = Awaited<ReturnType<typeof getModulePostFees>>;

export type PostChoice = {
  module: ItemModule | 'feed';
  label: TextKey;
  line?: TextKey;
  /** In place of the module's own. */
  icon?: Glyph;
  /** Its colours and glyph are those of this side of the jobs module. */
  jobMode?: 'hire' | 'work';
  fee?: keyof PostFees;
  /** Asked for even where the module asks for less; 0 is open to everybody. */
  level?: number;
  open(navigate: Navigate, from: { isEasy: boolean; context?: PostContext }): void;
};

/** The job that the person was looking at. */
const sameJob = (context?: PostContext) => ({
  categoryGroup: context?.params.categoryGroup,
  role: context?.params.role,
});

/** The composer opens once the Post sheet has gone. */
const SHEET_GONE_MS = 180;

const THOUGHT: PostChoice = {
  module: 'feed',
  label: 'psox_share_thought',
  fee: 'feed',
  open: () => void setTimeout(() => requestCompose('thought'), SHEET_GONE_MS),
};

const BY_MODULE: Record<ItemModule, PostChoice> = {
  rentals: {
    module: 'rentals',
    label: 'psox_rent_out',
    fee: 'rentals',
    open: (navigate, { isEasy }) => (isEasy ? navigate('EasyPost', { module: 'rentals' }) : navigate('AddRental')),
  },
  market: {
    module: 'market',
    label: 'psox_sell',
    fee: 'market',
    open: (navigate, { isEasy }) => (isEasy ? navigate('EasyPost', { module: 'market' }) : navigate('AddListing')),
  },
  jobs: { module: 'jobs', label: 'psox_hire', fee: 'jobs', open: (navigate) => navigate('PostJobCard') },
  events: {
    module: 'events',
    label: 'psox_add_event',
    fee: 'events',
    open: (navigate) => navigate('PostEvent', { mode: 'scout' }),
  },
  discover: {
    module: 'discover',
    label: 'psox_add_place',
    fee: 'discover',
    open: (navigate) => navigate('PostDiscover'),
  },
  news: { module: 'news', label: 'psox_report_news', fee: 'news', open: (navigate) => navigate('CreateNews') },
};

const HIRING: PostChoice[] = [
  {
    module: 'jobs',
    label: 'psox_hire_gig',
    line: 'psox_hire_gig_sub',
    jobMode: 'hire',
    fee: 'jobs',
    open: (navigate, { context }) => navigate('PostJobCard', sameJob(context)),
  },
  {
    module: 'jobs',
    label: 'psox_hire_regular',
    line: 'psox_hire_regular_sub',
    jobMode: 'hire',
    icon: 'business',
    fee: 'jobs_regular',
    level: 2,
    open: (navigate, { context }) => navigate('PostJobCard', { employerType: 'regular', ...sameJob(context) }),
  },
];
const WORKING: PostChoice[] = [
  {
    module: 'jobs',
    label: 'psox_offer_work',
    line: 'psox_work_sub',
    jobMode: 'work',
    level: 0,
    open: (navigate) => navigate('MyWorkerProfile'),
  },
];
const EVENTS: PostChoice[] = [
  {
    module: 'events',
    label: 'evf_mode_scout',
    line: 'evf_mode_scout_sub',
    icon: 'people',
    open: (navigate) => navigate('PostEvent', { mode: 'scout' }),
  },
  {
    module: 'events',
    label: 'evf_mode_owner',
    line: 'evf_mode_owner_nofee',
    icon: 'star',
    open: (navigate) => navigate('PostEvent', { mode: 'owner' }),
  },
];

/** What can be posted from where the person is. Where it is only one thing, nobody needs to be asked. */
export function choicesFor(context?: PostContext): PostChoice[] {
  if (!context) return [...(composeAvailable() ? [THOUGHT] : []), ...Object.values(BY_MODULE)];
  if (context.key === 'jobs') return jobsModeOf(context) === 'work' ? [...WORKING, ...HIRING] : [...HIRING, ...WORKING];
  return context.key === 'events' ? EVENTS : [BY_MODULE[context.key]];
}

/** The level that somebody still has to reach; none for guests, who are asked to sign in first. */
export function missingLevel({ module, level }: PostChoice, gates?: PostGates): number | undefined {
  if (!gates || gates.myLevel === null || level === 0 || module === 'feed') return;
  const needed = Math.max(level ?? 0, gates.levels[module]);
  return gates.myLevel < needed ? needed : undefined;
}
