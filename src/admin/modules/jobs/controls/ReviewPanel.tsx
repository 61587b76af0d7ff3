import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { type JobReviewRow, v3ReclassifyCard, v3ReviewQueue } from '@/lib/api/admin/jobCatalogue';
import { suggestPlacement } from '@/lib/jobs/taxonomySearch';
import { showAlert } from '@/platform/alert';
import { AdminText } from '../../../kit/AdminText';
import { KindTag } from '../../../kit/adminStatus';
import { Button } from '../../../kit/Button';
import { LoadedList } from '../../../kit/Loaded';
import { OwnMatters, useWithoutOwn } from '../../../kit/ownMatters';
import { useCaseList } from '../../../shell/sentCase';
import { usePageWrite } from '../../frame/ModulePage';
import { spaced } from '../../frame/wording';
import { Box, Hint } from '../Section';

export function ReviewPanel({ cityId }: { cityId: string | null }) {
  const queue = useWithoutOwn(
    useCaseList(['job review queue', cityId], (part) => v3ReviewQueue(cityId, part)),
    ({ employer_id }) => employer_id,
  );
  return (
    <>
      <OwnMatters count={queue.own} hasMore={queue.hasMore} />
      <LoadedList
        of={queue}
        empty="Nothing waiting. Flagged and free-text posts land here."
        intro={
          <Hint>
            Posts land here when the scam scanner flags them, or when an employer typed their own job title instead of
            picking one.
          </Hint>
        }
      >
        {(post) => <WaitingPost key={post.id} post={post} onFiled={queue.reload} />}
      </LoadedList>
    </>
  );
}

function WaitingPost({ post, onFiled }: { post: JobReviewRow; onFiled(): Promise<unknown> }) {
  const refile = usePageWrite(async (filing: Parameters<typeof v3ReclassifyCard>[0]) => {
    await v3ReclassifyCard(filing);
    await onFiled();
  });

  function askWhere() {
    const guess = suggestPlacement(`${post.title} ${post.description}`);
    // What the employer typed stands under "Others", which the queue would suggest again.
    const typed = suggestPlacement(post.custom_role);
    const categoryGroup = typed.confidence >= 0.9 ? typed.group : post.suggested_group || guess.group;
    const role = post.suggested_role || guess.role;
    const move = (alsoAddCategory: boolean) => () =>
      refile.run({ cardId: post.id, categoryGroup, role, alsoAddCategory });
    showAlert(
      'File under the right category?',
      `Move to:\n${categoryGroup} → ${role}\n\nAlso add "${role}" to the catalogue so future posts can pick it directly?`,
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Move only', onPress: move(false) },
        { text: 'Move + add', onPress: move(true) },
      ],
    );
  }

  return (
    <Box border={post.is_flagged ? C.bad : undefined}>
      <Row gap={S.sm}>
        {post.is_flagged ? (
          <KindTag tone="bad" label={`RISK ${post.risk?.score ?? '?'}`} />
        ) : (
          <KindTag tone="identity" label="FREE TEXT" />
        )}
        <AdminText grow look="meta" lines={1}>{`${post.employer_name || '—'} · ${post.city_id}`}</AdminText>
      </Row>
      <AdminText look="rowTitle" lines={2}>
        {post.title}
      </AdminText>
      {post.custom_role ? <AdminText color={C.purple}>{`typed: “${post.custom_role}”`}</AdminText> : null}
      <AdminText lines={3}>{post.description}</AdminText>
      <Row wrap gap={S.xs}>
        {post.risk?.flags?.map((flag) => (
          <KindTag key={flag} tone="bad" label={spaced(flag)} />
        ))}
      </Row>
      <Hint>{`Currently: ${post.category_group} → ${post.role}`}</Hint>
      <Button
        size="md"
        kind="dark"
        label="Reclassify"
        accessibilityLabel={`Reclassify ${post.title}`}
        busy={refile.isRunning}
        disabled={refile.busy}
        onPress={askWhere}
      />
    </Box>
  );
}
