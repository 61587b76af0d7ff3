import { adminPostsLeftUp } from '@/lib/api/admin/people';
import { openInvestigation } from '@/lib/api/moderation/fraudApi';
import { orThrow } from '@/lib/api/result';
import { INVESTIGATION } from '@/moderation/public/investigation';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { confirm, tell } from '../../kit/dialogs';
import { useCases } from '../../kit/useCases';
import { useWrite } from '../../kit/useWrite';

/** What a ban or a deletion has left on the city's lists. */
export const leftUpWords = (count: number) =>
  count === 1
    ? 'One place or event that they added for the city stays up.'
    : `${count} places and events that they added for the city stay up.`;

/** The same, with the way to take it down. */
export function PostsLeftUp({ userId }: { userId: string }) {
  const { count = 0, module, item_id: contentId } = useCases([userId], () => adminPostsLeftUp(userId)).item ?? {};
  const investigate = useWrite(async (module: string, contentId: string) => {
    const { title, message, confirm: yes } = INVESTIGATION;
    if (!(await confirm({ title, message, yes, isDestructive: true }))) return;
    const reply = orThrow(await openInvestigation({ module, contentId, reason: 'admin flag' }));
    tell(
      'Investigation opened',
      `${reply.frozen} account(s) frozen, ${reply.listings_pulled} listing(s) pulled for review. Vote "Ban" in Money › Fraud, or they come back when the case ends.`,
    );
  });
  if (!module || !contentId) return null;
  return (
    <>
      <AdminText>{leftUpWords(count)}</AdminText>
      <Button
        size="md"
        kind="danger"
        icon="shield-half"
        label="Open fraud investigation"
        busy={investigate.busy}
        onPress={() => investigate.run(module, contentId)}
      />
    </>
  );
}
