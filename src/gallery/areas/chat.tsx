/*
 * Runs a whole chat screen on message rows kept in local state. The rows start from a fixed list
 * turned newest first, and text, quick replies, media and voice all end in `add`, which puts a new
 * row at the front. The trust card and the thread deletion work from the partner and thread ids
 * instead of from these rows.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { COLOR } from '@/design/theme/theme';
import type { MessageRow } from '@/lib/chat/chatModel';
import { ChatInputBar } from '@/shared/chat/composer/ChatInputBar';
import { QuickReplies } from '@/shared/chat/composer/QuickReplies';
import { useDeleteThread } from '@/shared/chat/features/useDeleteThread';
import { ChatHeader } from '@/shared/chat/header/ChatHeader';
import { ChatTrustCard } from '@/shared/chat/header/ChatTrustCard';
import { ChatMessageList } from '@/shared/chat/list/ChatMessageList';
import { ChatMenu } from '@/shared/chat/sheets/ChatMenu';
import { VerifiedTag } from '@/shared/trust/VerifiedTag';

// The trust card and "Delete chat" ask the backend, which answers farheen_k@nuvato.test about this friend and thread.
const PARTNER = '00000000-0000-4000-8000-000000000013';
/**
 * Used both for deleting the thread and as the voice thread id of the input bar.
 */
const THREAD = '38000000-0000-4000-8000-000000000001';
const ME = 'me';

/**
 * Position matters here, because ids come from it: place 2 becomes `row2`, the message the next
 * one replies to, and place 5 becomes `row5`, the first unread. Putting a row in between shifts
 * both references.
 */
const OLDEST_FIRST: Partial<MessageRow>[] = [
  { sender_id: ME, kind: 'offer_opened', message_text: '₹2,400' },
  { message_type: 'system', message_text: 'ऑफ़र भेजा गया' },
  { message_text: 'Scan this QR to receive ₹500', reactions: { '😮': [ME, PARTNER] } },
  { sender_id: ME, message_text: 'मिलकर ही पैसे दूँगी', reply_to_id: 'row2', is_read: true },
  { is_hidden: true },
  { message_type: 'location', metadata: { address: 'सुभाष चौराहा, सिविल लाइंस' } },
  { sender_id: ME, message_type: 'document', message_text: 'bill.pdf', is_read: true },
  { sender_id: ME, message_text: 'पाँच बजे?', _optimistic: true, _failed: true },
];
/**
 * Rows lie four hours apart, counted back from when the module loads: with eight rows, place 0 is
 * 32 hours old and place 7 is 4 hours old. The spread comes after the defaults, so a row may name
 * its own sender. Ids are given before the reversal, so they keep counting from the oldest.
 */
const ROWS = OLDEST_FIRST.map((row, place) => ({
  id: `row${place}`,
  sender_id: PARTNER,
  created_at: new Date(Date.now() - (OLDEST_FIRST.length - place) * 4 * 3_600_000).toISOString(),
  ...row,
})).reverse();

/**
 * Fills in what a sent row needs. The `sent` prefix keeps its id apart from the `row…` ids of the
 * starting list.
 */
const mine = (row: Partial<MessageRow>): MessageRow => ({
  id: `sent${Date.now()}`,
  sender_id: ME,
  created_at: new Date().toISOString(),
  ...row,
});

/**
 * Gives `false` for other kinds of row, so just the row of kind `offer_opened` gets this card,
 * here with ₹2,400 in it.
 */
const offerCard = (row: MessageRow) =>
  row.kind === 'offer_opened' && (
    <Stack center pad="md" radius={12} background={COLOR.successTint}>
      <Text weight={800}>{row.message_text}</Text>
    </Stack>
  );

export const scrollsItself = true;

/** A deal's chat. What is sent stays on this page. */
export default function Chat() {
  const { lang } = useLanguage();
  const [rows, setRows] = useState(ROWS);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const deletion = useDeleteThread({ module: 'friend', threadId: THREAD, lang });
  // Prepends, because the list is newest first. The updater form builds on the latest rows, so
  // async sends that overlap don't drop one another's row.
  const add = (row: MessageRow) => setRows((older) => [row, ...older]);
  const say = async (message_text: string) => add(mine({ message_text }));
  // `sendVoice` returns the finished row without adding it, and `onVoiceSent` does the adding.
  // Calling `add` in both would put the same row in the list twice.
  return (
    <>
      <ChatHeader
        name="Neha Agarwal"
        subtitle="साइकिल · ऑनलाइन"
        isOnline
        showCallButton
        nameBadge={<VerifiedTag compact level={2} lang={lang} />}
        rightActions={[{ icon: 'ellipsis-vertical', a11y: a11yLabel('a11y_more'), onPress: () => setMenuOpen(true) }]}
      />
      <ChatMessageList
        messages={rows}
        myId={ME}
        lang={lang}
        isTyping
        partnerName="Neha Agarwal"
        firstUnreadId="row5"
        renderCustomCard={offerCard}
        renderHeader={<ChatTrustCard partnerId={PARTNER} partnerName="Neha Agarwal" lang={lang} />}
      />
      <QuickReplies module="marketplace" stage="locked" lang={lang} onPick={say} />
      <ChatInputBar
        onSend={say}
        onSendMedia={async ({ uri, type, fileName }) =>
          add(mine({ message_type: type, attachment_url: uri, message_text: fileName }))
        }
        voiceModule="marketplace"
        voiceThreadId={THREAD}
        sendVoice={async ({ uri, durationMs }) =>
          mine({ kind: 'voice', payload: { audio_url: uri, duration_ms: durationMs } })
        }
        onVoiceSent={add}
      />
      <ChatMenu visible={isMenuOpen} onClose={() => setMenuOpen(false)} lang={lang} extraItems={deletion.menuItems} />
    </>
  );
}
