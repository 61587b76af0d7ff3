import { useState } from 'react';
import { ListRow } from '@/design/basics/ListRow';
import { LoadState } from '@/design/basics/LoadState';
import { SendField } from '@/design/forms/SendField';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/rentals';
import { COLOR } from '@/design/theme/theme';
import { listRentalComments, postRentalComment } from '@/lib/api/rentals/detailPage';
import { useAction } from '@/lib/loading/useAction';
import { usePagedList } from '@/lib/loading/usePagedList';
import { formatDate } from '@/lib/values/dates';

type Props = { visible: boolean; rentalId: string; onPosted(): unknown; onClose(): void };

/** What people have said of a rental in public, the newest first. */
export function CommentsSheet({ visible, rentalId, onPosted, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [draft, setDraft] = useState('');
  const comments = usePagedList(rentalId, visible ? { load: () => listRentalComments(rentalId) } : null);
  const post = useAction(
    async (text: string) => {
      await postRentalComment(rentalId, text);
      setDraft('');
      await Promise.all([comments.refresh(), onPosted()]);
    },
    { failed: t('x_rental_detail_could_not_post_comment') },
  );
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={t('rd_comments')}
      footer={
        <SendField
          value={draft}
          onChangeText={setDraft}
          placeholder={t('rd_write_comment')}
          maxLength={500}
          color={COLOR.brandDeep}
          busy={post.busy}
          onSend={post.run}
        />
      }
    >
      <LoadState
        status={comments.status}
        error={comments.error}
        onRetry={comments.reload}
        empty={{ icon: 'chatbubbles-outline', title: t('rd_no_comments') }}
      >
        {comments.items.map(({ id, text, created_at }) => (
          <ListRow
            key={id}
            divider
            icon="person"
            title={text}
            text={{ weight: 500 }}
            subtitle={formatDate(created_at, lang, 'dayTime')}
          />
        ))}
      </LoadState>
    </Sheet>
  );
}
