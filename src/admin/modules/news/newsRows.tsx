/*
 * Draws the boxes of the two news lists, one for a report and one for a post. A post card only
 * displays and passes a press on, while a report row also writes: its buttons send the review and,
 * for 'actioned', then fetch the post and hand it to the caller. Box measures, title and status
 * badge are shared, so a post looks alike in both lists.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S, type Tone } from '@/design/theme/admin';
import { adminGetNewsPost, adminReviewNewsReport, type NewsPostAdminRow, type NewsReport } from '@/lib/api/admin/news';
import { orThrow } from '@/lib/api/result';
import { formatAge } from '@/lib/values/ages';
import { AdminText } from '../../kit/AdminText';
import { StatusPill } from '../../kit/adminStatus';
import { Button } from '../../kit/Button';
import { asNumber, dotted, orDash } from '../../kit/formats';
import { OwnMatter, useIsOwn } from '../../kit/ownMatters';
import { Press } from '../../kit/Press';
import { usePageWrite } from '../frame/ModulePage';
import { spaced } from '../frame/wording';

/**
 * A status without an entry here gets the tone 'ok' in ModBadge.
 */
const TONES: Record<string, Tone> = { under_review: 'warn', flagged: 'accent', escalated: 'bad', cleared: 'identity' };
const BOX = { gap: S.sm, pad: S.md, radius: R.md, border: C.border };

const ModBadge = ({ status }: { status: string }) => (
  <StatusPill compact tone={TONES[status] ?? 'ok'} label={spaced(status).toUpperCase()} />
);

const Title = ({ title }: { title: string }) => (
  <AdminText look="rowTitle" lines={2}>
    {title || 'Untitled'}
  </AdminText>
);

/**
 * The order matters: ReportRow cuts this list down to its first entry for a decided report, so
 * 'actioned' has to stay in front. Label and kind are passed to the Button as they stand.
 */
const REVIEWS = [
  { action: 'actioned', label: 'Take Action', kind: 'danger' },
  { action: 'reviewed', label: 'Reviewed', kind: 'outline' },
  { action: 'dismissed', label: 'Dismiss', kind: 'outline' },
] as const;

type ReportProps = {
  report: NewsReport;
  adminId: string;
  /**
   * Has to accept null, because the result of adminGetNewsPost is handed on unchecked.
   */
  onOpenPost(post: NewsPostAdminRow | null): void;
};

export function ReportRow({ report, adminId, onOpenPost }: ReportProps) {
  // Settles three things below: whether a review is sent at all, whether an own report hides its
  // buttons, and how many buttons there are.
  const isWaiting = report.status === 'pending';
  const isOwn = useIsOwn(report.reporter_id);
  const review = usePageWrite(
    async (action: (typeof REVIEWS)[number]['action']) => {
      // On a report that is already decided, 'actioned' skips the review and just opens the post.
      // If the review fails, orThrow ends the run here and no post is opened.
      if (isWaiting) orThrow(await adminReviewNewsReport({ adminId, reportId: report.report_id, action }));
      // Read after the review, which changes the post's count: the backend would take an older one for another admin's work.
      if (action === 'actioned') onOpenPost(await adminGetNewsPost(report.post_id));
    },
    { title: 'Error', failed: 'Action failed.' },
  );
  // A waiting report shows all three buttons, since slice(0, undefined) cuts nothing; a decided
  // one keeps only 'Take Action'. OwnMatter replaces the buttons just while the admin's own report
  // is waiting, as afterwards the button no longer decides the report.
  return (
    <Stack {...BOX}>
      <Title title={report.post_title} />
      <Row wrap gap={S.sm}>
        <StatusPill compact tone="bad" label={report.reason.toUpperCase()} />
        <ModBadge status={report.post_mod_status} />
        <AdminText look="meta">
          {dotted(formatAge(report.created_at, 'en'), `${report.post_report_count} reports`)}
        </AdminText>
      </Row>
      {report.details ? <AdminText lines={2}>{`"${report.details}"`}</AdminText> : null}
      <AdminText look="meta">
        {`Reporter TR: ${asNumber(report.reporter_trust_rank)} · Misleading score: ${Math.round(report.post_misleading_score)}`}
      </AdminText>
      <Row wrap gap={S.sm}>
        {/* A report is decided once. Its post can be acted on at any time. */}
        {isOwn && isWaiting ? (
          <OwnMatter />
        ) : (
          REVIEWS.slice(0, isWaiting ? undefined : 1).map(({ action, ...button }) => (
            <Button
              key={action}
              size="sm"
              disabled={review.busy}
              onPress={() => review.run(action)}
              style={{ flexGrow: 1 }}
              {...button}
            />
          ))
        )}
      </Row>
    </Stack>
  );
}

export function PostCard({ post, onPress }: { post: NewsPostAdminRow; onPress(): void }) {
  // The score is compared before rounding: 5.3 reads "Misleading: 5" and is highlighted, while
  // exactly 5 isn't. With no reports the first part is false, so the card shows no "0 reports".
  return (
    <Press {...BOX} onPress={onPress}>
      <Title title={post.title} />
      <Row wrap gap={S.sm}>
        <ModBadge status={post.moderation_status} />
        <AdminText look="meta">
          {dotted(post.report_count > 0 && `${post.report_count} reports`, formatAge(post.created_at, 'en'))}
        </AdminText>
      </Row>
      <AdminText look="meta">
        {`By: ${orDash(post.author_name)} · ❤ ${post.like_count} · 💬 ${post.comment_count} · `}
        <AdminText look="meta" {...(post.misleading_score > 5 && { color: C.badText, weight: 700 })}>
          {`Misleading: ${Math.round(post.misleading_score)}`}
        </AdminText>
      </AdminText>
    </Press>
  );
}
