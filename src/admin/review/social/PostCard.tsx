/*
 * Draws one social post as a card for moderators, with its author, text, tags, counts, report
 * reasons and buttons. It keeps no state and calls no backend: a press goes to the callback that
 * the parent passed in. The post itself decides what appears. A removed one is muted and offers
 * Restore in place of Remove, and Keep is there only while `post.waits` holds.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { SocialAdminPostRow } from '@/lib/api/admin/thoughts';
import { AdminText } from '../../kit/AdminText';
import { KindTag } from '../../kit/adminStatus';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { dateLabel, dotted, orDash } from '../../kit/formats';
import { RuledRow } from '../../kit/RuledList';

/**
 * The handlers take no arguments, so the parent has to bind them to this post before it passes
 * them in.
 */
type Props = { post: SocialAdminPostRow } & Record<
  'onAuthor' | 'onReach' | 'onKeep' | 'onRemove' | 'onRestore',
  () => void
>;

export function PostCard({ post, onAuthor, onReach, onKeep, onRemove, onRestore }: Props) {
  // Governs the text colour, the 'removed' tag, the reason line and the choice between Restore and
  // Remove, so these cannot disagree.
  const isRemoved = post.status === 'removed';
  // Tells how the post was signed. The title above it does not look at `is_anonymous`, so an
  // anonymous post still shows its author's name and code here.
  const shownAs = post.is_anonymous ? `anon · ${orDash(post.anon_alias)}` : 'named';
  return (
    <Card padded={false}>
      <RuledRow
        first
        row={{
          icon: 'person',
          title: dotted(post.author_name || 'Unknown', post.author_code),
          meta: dotted(shownAs, orDash(post.city_id), dateLabel(post.created_at, 'dayMonth')),
          onPress: onAuthor,
        }}
      />
      <Stack gap={S.md} padX={S.xl} style={{ paddingBottom: S.lg }}>
        <AdminText lines={4} color={isRemoved ? C.muted : C.ink}>
          {post.body}
        </AdminText>
        <Row wrap gap={S.sm}>
          <KindTag tone="accent" label={post.post_kind} />
          {isRemoved && <KindTag tone="bad" label="removed" />}
          {post.author_banned && <KindTag tone="bad" label="author banned" />}
          {post.report_count > 0 && <KindTag tone="bad" label={`⚑ ${post.report_count}`} />}
          <AdminText
            grow
            look="meta"
            align="right"
          >{`♥ ${post.like_count}  💬 ${post.comment_count}  ↗ ${post.share_count}`}</AdminText>
        </Row>
        {post.reported_for.length > 0 && (
          <AdminText color={C.badText}>{`Reported for: ${post.reported_for.join(', ')}`}</AdminText>
        )}
        {isRemoved && post.removed_reason ? (
          <AdminText color={C.badText}>{`Reason: ${post.removed_reason}`}</AdminText>
        ) : null}
        <Row gap={S.md}>
          <Button flex={1} size="md" label="Reach" onPress={onReach} />
          {post.waits && <Button flex={1} size="md" label="Keep" onPress={onKeep} />}
          {isRemoved ? (
            <Button flex={1} size="md" kind="dark" label="Restore" onPress={onRestore} />
          ) : (
            <Button flex={1} size="md" kind="danger" label="Remove" onPress={onRemove} />
          )}
        </Row>
      </Stack>
    </Card>
  );
}
