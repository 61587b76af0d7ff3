import { v2GetEngagementsForCard, v2GetMyApplicationForCard } from '@/lib/api/jobs/applications';
import type { JobCardDetailV3 } from '@/lib/api/jobs/cardTypes';
import { v2EmployerInbox, v3ApplicantsByStatus } from '@/lib/api/jobs/employerInbox';
import { v2GetPublicProfile } from '@/lib/api/jobs/publicProfile';
import { v2GetCardComments } from '@/lib/api/jobs/questions';
import { v2GetEngagementRatingStatus } from '@/lib/api/jobs/ratings';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useAuth } from '@/state/AuthProvider';
import { useMine } from '../kit/useMine';

export type JobPage = ReturnType<typeof useJobPage>;

export const WITHDRAWABLE_STATUSES = ['pending', 'viewed', 'shortlisted'];

const QUESTIONS = 50;

/** The newest, and how many there are: the inbox has them all. */
async function readApplicants(cardId: string) {
  const [newest, byStatus] = await Promise.all([v2EmployerInbox({ cardId, limit: 10 }), v3ApplicantsByStatus(cardId)]);
  return { newest, count: Object.values(byStatus).reduce((sum, n) => sum + n, 0) };
}

/** The newest with each worker: an employer may hire several for one card. */
async function readEngagements(cardId: string, isOwner: boolean) {
  const all = await v2GetEngagementsForCard(cardId);
  const newest = all.filter(({ worker_id }, index) => index === all.findIndex((one) => one.worker_id === worker_id));
  return Promise.all(
    newest.map(async (engagement) => ({
      ...engagement,
      rating: engagement.rating_opens_at ? await v2GetEngagementRatingStatus(engagement.id) : null,
      worker: isOwner ? (await v2GetPublicProfile(engagement.worker_id).catch(() => null))?.display_name : undefined,
    })),
  );
}
export type PageEngagement = Awaited<ReturnType<typeof readEngagements>>[number];

/** What stands around a job on its page. Each piece loads by itself, so that one failure leaves the others. */
export function useJobPage(detail: JobCardDetailV3, reloadCard: () => Promise<unknown>) {
  const { card } = detail;
  const userId = useAuth().user?.id;
  const isOwner = userId !== undefined && userId === card.employer_id;
  const isOpen = detail.can_see_full === true;
  const comments = usePagedList([card.id, isOpen], {
    pageSize: QUESTIONS,
    load: (page) => v2GetCardComments(card.id, QUESTIONS, (page - 1) * QUESTIONS),
  });
  useReloadOnArrival(comments);
  const application = useMine(async () => (isOwner ? null : v2GetMyApplicationForCard(card.id)), card.id);
  const applicants = useMine(async () => (isOwner ? readApplicants(card.id) : null), card.id);
  const engagements = useMine(() => readEngagements(card.id, isOwner), card.id);
  // The backend gives no status where an application that is over leaves the way to a new one.
  const status = application.item?.status ?? '';
  const mayApplyAgain = !detail.my_application_status && ['withdrawn', 'rejected'].includes(status);
  return {
    ...{ card, isOwner, isOpen, comments, application, mayApplyAgain, applicants, engagements },
    /** Also after work for this job that was called off. */
    isApplying: mayApplyAgain || WITHDRAWABLE_STATUSES.includes(status),
    company: detail.company,
    reload: () =>
      Promise.all([reloadCard(), comments.reload(), application.reload(), applicants.reload(), engagements.reload()]),
  };
}
