import type { Tone } from '@/design/theme/admin';
import { adminJobModerate, adminSearchJobs } from '@/lib/api/admin/jobListings';
import { adminJobPenalize } from '@/lib/api/admin/jobPenalties';
import type { AdminJobRow } from '@/lib/api/admin/jobRow';
import { v2GetCategories } from '@/lib/api/jobs/categoryRequests';
import { dotted, safeDateLabel } from '../../kit/formats';
import { HIDDEN, type ListingAction, type Listings } from '../frame/listings/listings';
import { ageSince, spaced } from '../frame/wording';
import { payText } from './wording';

const STATUS_TONES: Record<string, Tone> = { active: 'ok', expired: 'warn' };

const relist = ({ id }: AdminJobRow): ListingAction<AdminJobRow> => ({
  label: 'Relist',
  kind: 'primary',
  run: () => adminJobModerate({ cardId: id, action: 'relist' }),
  done: 'Action applied: relist',
});

/** Of two admins who decide about a flag the later is refused. */
const seenStage = ({ status, isFlagged }: AdminJobRow) => (isFlagged && status !== 'removed' ? 'flagged' : undefined);

const remove = (row: AdminJobRow): ListingAction<AdminJobRow> => ({
  label: 'Remove',
  kind: 'danger',
  confirm: {
    title: 'Remove job card?',
    message: 'This takes the job listing down. You can relist it later.',
    yes: 'Remove',
  },
  run: () =>
    adminJobModerate({
      cardId: row.id,
      action: 'remove',
      reason: 'Admin removed (live listings)',
      seenStage: seenStage(row),
    }),
  done: 'Action applied: remove',
});

export const JOB_LISTINGS: Listings<AdminJobRow> = {
  icon: 'briefcase',
  texts: {
    person: 'Employer',
    search: 'Search title, role, details…',
    listingId: 'Listing ID (card UUID)',
    empty: 'No job cards match these filters',
    unknownPerson: 'Unknown employer',
  },
  statuses: [
    { value: 'active', label: 'Active' },
    { value: 'flagged', label: 'Flagged' },
    { value: 'removed', label: 'Removed' },
    { value: 'expired', label: 'Expired' },
    { value: 'all', label: 'All' },
  ],
  sorts: [
    { value: 'recent', label: 'Newest' },
    { value: 'pay_high', label: 'Pay ↓' },
    { value: 'pay_low', label: 'Pay ↑' },
    { value: 'applications', label: 'Most applied' },
    { value: 'reports', label: 'Most reported' },
  ],
  async categories() {
    const groups = new Set((await v2GetCategories()).map((row) => row.category_group));
    return [...groups].map((group) => ({ value: group, label: group }));
  },
  search: ({ poster, categoryId, ...rest }) => adminSearchJobs({ ...rest, employer: poster, category: categoryId }),
  view: (row) => ({
    title: row.title || row.role || '(untitled)',
    photos: [],
    status: row.isFlagged
      ? { label: 'FLAGGED', tone: 'bad' }
      : row.isPulled && row.status === 'active'
        ? HIDDEN
        : { label: row.status.toUpperCase(), tone: STATUS_TONES[row.status] },
    isFlagged: row.isFlagged,
    line: dotted(row.employer.full_name, payText(row), ageSince(row.createdAt)),
    marks: [
      { label: spaced(row.categoryGroup || row.role) },
      { icon: 'people', label: row.totalApplications },
      { icon: 'flag', tone: 'bad', label: row.reportCount },
    ],
    tiles: [
      { label: 'PAY', value: payText(row) },
      { label: 'ROLE', value: spaced(row.role) },
      { label: 'CATEGORY', value: spaced(row.categoryGroup) },
      { label: 'POSTED', value: safeDateLabel(row.createdAt) },
      { label: 'APPLICATIONS', value: row.totalApplications },
      { label: 'OPENINGS', value: `${row.hiredCount}/${row.openings}` },
      { label: 'REPORTS', value: row.reportCount, tone: row.reportCount > 0 ? 'bad' : undefined },
      { label: 'SKILLS', value: row.requiredSkills.join(', '), wide: true },
      { label: 'DESCRIPTION', value: row.description, wide: true },
      { label: 'ADMIN NOTE', value: row.adminNote, wide: true, tone: 'accent' },
    ],
    person: row.employer,
  }),
  actions: (row) => [
    row.status === 'removed' || row.status === 'expired' ? relist(row) : remove(row),
    {
      label: row.isFlagged ? 'Unflag' : 'Flag',
      async change() {
        await adminJobModerate({
          cardId: row.id,
          action: row.isFlagged ? 'unflag' : 'flag',
          seenStage: seenStage(row),
        });
        return { isFlagged: !row.isFlagged };
      },
    },
    'note',
    'penalty',
  ],
  note: {
    title: 'Admin note',
    placeholder: 'Internal note on this job card…',
    of: (row) => row.adminNote,
    async save(row, note) {
      await adminJobModerate({ cardId: row.id, action: 'add_note', note });
      return { adminNote: note };
    },
  },
  penalize: (row, penalty) => adminJobPenalize({ cardId: row.id, ...penalty }),
};
