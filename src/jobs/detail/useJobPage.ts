import { v2GetEngagementsForCard, v2GetJobApplications, v2GetMyApplicationForCard } from '@/lib/api/jobs/applications';
import type { JobCardDetailV3 } from '@/lib/api/jobs/cardTypes';
import { v2GetPublicProfile } from '@/lib/api/jobs/publicProfile';
import { v2GetCardComments } from '@/lib/api/jobs/questions';
import { v2GetEngagementRatingStatus } from '@/lib/api/jobs/ratings';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useAuth } from '@/state/AuthProvider';
import { useMine } from '../kit/useMine';

export type JobPage = ReturnType<typeof useJobPage>;

export const WITHDRAWABLE_STATUSES = ['pending', 'viewed', 'shortlisted'];

async function readApplicants(cardId: string) {
  return Promise.all(
    (await v2GetJobApplications(cardId)).map(async (application) => {
      const profile = await v2GetPublicProfile(application.applicant_id).catch(() => null);
      return { ...application, name: profile?.display_name };
    }),
  );
}

/** The newest with each worker: an employer may hire several for one card. */
async function readEngagements(cardId: string) {
  const all = await v2GetEngagementsForCard(cardId);
  const newest = all.filter(({ worker_id }, index) => index === all.findIndex((one) => one.worker_id === worker_id));
  return Promise.all(
    newest.map(async (engagement) => ({
      ...engagement,
      rating: engagement.rating_opens_at ? await v2GetEngagementRatingStatus(engagement.id) : null,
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
  const comments = useItem([card.id, isOpen], () => v2GetCardComments(card.id));
  useReloadOnArrival(comments);
  const application = useMine(async () => (isOwner ? null : v2GetMyApplicationForCard(card.id)), card.id);
  const applicants = useMine(async () => (isOwner ? readApplicants(card.id) : null), card.id);
  const engagements = useMine(() => readEngagements(card.id), card.id);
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
