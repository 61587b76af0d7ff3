import { useEffect, useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { ask } from '@/design/overlays/ask';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { countNotes, deleteNote, listNotes } from '@/lib/api/chat/chatThreads';
import { orThrow } from '@/lib/api/result';
import type { ThreadRef } from '@/lib/chat/chatModel';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { formatDate } from '@/lib/values/dates';
import { CountBadge, withCount } from '../CountBadge';
import { LINE_ABOVE } from '../dividers';
import { Snapshot } from './Snapshot';

type Props = ThreadRef & {
  lang?: string;
  /** The notes are counted again when it changes. */
  refreshSignal?: unknown;
  onJumpToMessage?(messageId: string): void;
  color?: string;
};

/** Counts the reader's private notes on a thread, and opens their list. */
export function ChatNotesButton({ module, threadId, lang = 'en', refreshSignal, onJumpToMessage, color }: Props) {
  const t = useText();
  const [count, setCount] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const [openings, setOpenings] = useState(0);
  const notes = useItem([module, threadId, openings], openings > 0 ? () => listNotes({ module, threadId }) : null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the signal is there to count again
  useEffect(() => void countNotes({ module, threadId }).then(setCount, () => {}), [module, threadId, refreshSignal]);

  const remove = useAction(async (id: string) => {
    if (
      !(await ask({ title: t('cnbx_delete_note'), yes: t('cnbx_delete'), no: t('cnbx_cancel'), isDestructive: true }))
    )
      return;
    orThrow(await deleteNote(id));
    notes.change((listed) => listed.filter((note) => note.id !== id));
    setCount(await countNotes({ module, threadId }));
  });
  function open() {
    setOpenings(openings + 1);
    setOpen(true);
  }
  function jump(messageId: string) {
    setOpen(false);
    onJumpToMessage?.(messageId);
  }

  return (
    <>
      <Tap center least={40} hitSlop={8} label={withCount(t('cnbx_saved_notes'), count)} onPress={open}>
        <Icon name="bookmark-outline" size={22} color={color ?? COLOR.ink800} />
        <CountBadge count={count} color={COLOR.danger} inset={0} />
      </Tap>
      <Sheet visible={isOpen} title={t('cnbx_saved_notes')} onClose={() => setOpen(false)}>
        <LoadState
          status={notes.item?.length === 0 ? 'empty' : notes.status}
          error={notes.error}
          onRetry={notes.reload}
          empty={{ icon: 'bookmark-outline', title: t('cnbx_no_notes_yet_long_press') }}
        >
          {notes.item?.map(({ id, title, snapshot, message_id, created_at }) => (
            <Row key={id} gap="sm" style={LINE_ABOVE}>
              <Tap
                grow
                gap="xs"
                padY="md"
                disabled={!message_id || !onJumpToMessage}
                onPress={() => message_id && jump(message_id)}
              >
                <Text weight={800}>{title}</Text>
                <Snapshot text={snapshot} lines={2} />
                <Text size="label" tone="muted">
                  {formatDate(created_at, lang)}
                </Text>
              </Tap>
              <Tap center label={a11yLabel('a11y_delete')} onPress={() => remove.run(id)}>
                <Icon name="trash-outline" tone="danger" />
              </Tap>
            </Row>
          ))}
        </LoadState>
      </Sheet>
    </>
  );
}
