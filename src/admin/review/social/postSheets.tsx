/*
 * Holds the sheets that open from the list of social posts: one removes a post, the other two only
 * read. The removal needs a reason, and waits for the parent's refresh before it closes. The
 * reading sheets load through `useReport`, keyed by the id they are given, and leave the display
 * of the outcome to `Loaded`. A press on the poster in the reach sheet hands the author's id to
 * the parent, which opens the profile with it.
 */
import { useState } from 'react';
import { LONGEST } from '@/constants/longest';
import { adminGetUserFullProfile } from '@/lib/api/admin/people';
import { adminGetSocialPostDetail, adminRemoveSocialPost, type SocialAdminPostRow } from '@/lib/api/admin/thoughts';
import { orThrow } from '@/lib/api/result';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { dotted } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { Sheet } from '../../kit/Sheet';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { FactCard } from '../FactCard';
import { flattenUser } from './flattenUser';

type Closing = { onClose(): void };

export function RemoveSheet({
  post,
  onClose,
  onRemoved,
}: Closing & { post: SocialAdminPostRow; onRemoved(): unknown }) {
  const [typed, setTyped] = useState('');
  const [extra, setExtra] = useState('');
  const { run, busy } = useWrite(
    async () => {
      // Trimmed before the check, so a reason of blanks counts as none and nothing is sent.
      const reason = typed.trim();
      if (!reason) return tell('Reason required', 'Enter why this post is being removed.');
      // Tells the backend at which stage the admin saw the post: 'flagged' if it was waiting,
      // otherwise null.
      const seenStage = post.waits ? 'flagged' : null;
      // With the reason 'Spam' and a blank extra message, `notifyBody` is 'Spam'. With an extra
      // message it is that text alone, and the reason is not added to it.
      orThrow(await adminRemoveSocialPost({ postId: post.id, reason, notifyBody: extra.trim() || reason, seenStage }));
      // The sheet stays up until the refresh has finished. If the refresh throws, `onClose` is not
      // reached.
      await onRemoved();
      onClose();
    },
    { title: 'Could not remove', failed: 'Try again.' },
  );
  const footer = (
    <>
      <Button flex={1} label="Cancel" disabled={busy} onPress={onClose} />
      <Button flex={1.6} kind="danger" label="Remove & notify" busy={busy} onPress={run} />
    </>
  );
  return (
    <Sheet visible title="Remove post" busy={busy} onClose={onClose} footer={footer}>
      <AdminText lines={3}>{post.body}</AdminText>
      <FormField
        maxLength={LONGEST['social_posts.removed_reason']}
        placeholder="Reason (sent to user)"
        value={typed}
        onChange={setTyped}
      />
      <FormField
        kind="area"
        maxLength={1000}
        placeholder="Extra message (optional)"
        value={extra}
        onChange={setExtra}
      />
    </Sheet>
  );
}

/**
 * Shows the poster, the comments, and likes and shares in one list. The likers come first and
 * nothing is merged, so somebody who did both appears twice.
 */
export function ReachSheet({
  postId,
  onClose,
  onAuthor,
}: Closing & { postId: string; onAuthor(id: string | null): void }) {
  const reach = useReport([postId], async () => orThrow(await adminGetSocialPostDetail(postId)).detail);
  return (
    <Sheet visible title="Who's behind it" onClose={onClose}>
      <Loaded of={reach} title="Could not load.">
        {({ post, comments, likers, sharers }) => (
          <>
            <Card title="POSTER" padded={false}>
              <RuledList
                rows={[
                  {
                    title: dotted(post.author_name || 'Unknown', post.author_code),
                    meta: 'tap to open profile →',
                    // The callback accepts null as well. The parent stores what it gets, and a
                    // null id leaves the profile sheet closed.
                    onPress: () => onAuthor(post.author_id),
                  },
                ]}
              />
            </Card>
            <Card title={`COMMENTS (${comments.length})`} padded={false}>
              <RuledList
                rows={comments.map((one) => ({
                  id: one.id,
                  title: dotted(one.author_name, one.author_code),
                  meta: one.body,
                }))}
              />
            </Card>
            <Card title={`LIKES (${likers.length}) · SHARES (${sharers.length})`} padded={false}>
              <RuledList rows={[...likers, ...sharers].map(({ name, code }) => ({ title: dotted(name, code) }))} />
            </Card>
          </>
        )}
      </Loaded>
    </Sheet>
  );
}

/**
 * Shows only what `flattenUser` lets through, so nested parts of the loaded profile do not appear
 * in the card.
 */
export function ProfileSheet({ userId, onClose }: Closing & { userId: string }) {
  const user = useReport([userId], () => adminGetUserFullProfile(userId));
  return (
    <Sheet visible title="User profile" onClose={onClose}>
      <Loaded of={user} title="Could not load user" missing="No data.">
        {(result) => <FactCard rows={flattenUser(result)} />}
      </Loaded>
    </Sheet>
  );
}
