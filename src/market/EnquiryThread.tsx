import { useEffect, useState } from 'react';
import { FlatList, useWindowDimensions, View } from 'react-native';
import { LoadState } from '@/design/basics/LoadState';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { SendField } from '@/design/forms/SendField';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { getThreadState } from '@/lib/api/chat/chatThreads';
import { type EnquiryMessage, getListingThread, sendListingMessage } from '@/lib/api/market/enquiries';
import { loadOfferMessages, markOfferMessagesRead, sendOfferMessage } from '@/lib/api/market/offerMessages';
import { onNewMessage } from '@/lib/api/market/onNewMessage';
import type { MessageRow } from '@/lib/chat/chatModel';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { formatDate } from '@/lib/values/dates';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { LockedPartnerStrip } from '@/shared/chat/LockedPartnerStrip';
import { IN_READING_ORDER } from '@/shared/chat/list/readingOrder';
import { SafetyStrip } from '@/shared/chat/Strip';
import { useAuth } from '@/state/AuthProvider';
import { DealEventCard, isDealEvent } from './chat/DealEventCard';

type Thread = {
  listingId: string;
  /** Whose enquiry the seller reads. A buyer's own needs none. */
  buyerId?: string | null;
  /** Once there is an offer, the conversation goes on in its thread, and what came before stands above it. */
  offerId?: string | null;
};
type Props = Thread & {
  /** Who the other one is, for people who can't see the side on which a message stands. */
  partner: string;
  /** For a host that keeps what was typed while the thread is closed. */
  draft?: [string, (text: string) => void];
  /** A message has come, which may be a step of the deal. */
  onNews?(): unknown;
};
type Message = EnquiryMessage | MessageRow;

const NEWEST = 100;

/** The newest first. Reading marks them read. */
async function readMessages({ listingId, buyerId, offerId }: Thread): Promise<Message[]> {
  const [{ messages: asked }, offered] = await Promise.all([
    getListingThread({ listingId, buyerId, limit: NEWEST }),
    loadOfferMessages({ offerId, limit: NEWEST }),
  ]);
  if (offerId) markOfferMessagesRead({ offerId }).catch(() => undefined);
  const shown = offered.filter((message) => !message.deleted_at && !message.is_hidden);
  return [...asked, ...shown].sort((one, other) => Date.parse(other.created_at) - Date.parse(one.created_at));
}

/** A buyer's and a seller's plain conversation about a listing, live. It fills a sheet that doesn't scroll by itself. */
export function EnquiryThread({ listingId, buyerId, offerId, partner, draft, onNews }: Props) {
  const t = useText();
  const myId = useAuth().user?.id;
  const { height } = useWindowDimensions();
  const ownDraft = useState('');
  const [typed, setTyped] = draft ?? ownDraft;
  const thread = { listingId, buyerId, offerId };
  const { item: messages, status, error, reload } = useItem([thread, myId], () => readMessages(thread));
  const offerState = useItem(
    offerId,
    offerId ? () => getThreadState({ module: 'marketplace', threadId: offerId }) : null,
  ).item;
  const catchUp = useEffectEvent(() => Promise.all([reload(), onNews?.()]));
  useEffect(() => onNewMessage(listingId, () => catchUp()), [listingId]);

  const send = useAction(
    async (text: string) => {
      if (offerId) await sendOfferMessage({ offerId, messageText: text });
      else await sendListingMessage({ listingId, buyerId, text });
      setTyped('');
      await reload();
    },
    { title: t('md_couldnt_send'), failed: t('md_try_again') },
  );

  return (
    <>
      <SafetyStrip text={t('mcx_nuvato_never_holds_money_pay')} />
      {offerState?.partner_may_read === false && <LockedPartnerStrip partnerName={partner} />}
      <Stack style={{ height: height * 0.55, flexShrink: 1, overflow: 'hidden' }}>
        <LoadState
          status={messages?.length === 0 ? 'empty' : status}
          error={error}
          onRetry={reload}
          color={MARKETPLACE_COLORS.primary}
          empty={{ icon: 'lock-closed', title: t('md_private_chat'), body: t('md_private_desc') }}
        >
          <FlatList
            inverted
            {...IN_READING_ORDER}
            role="log"
            aria-label={t('md_private_chat')}
            aria-live="polite"
            tabIndex={0}
            data={messages}
            keyExtractor={({ id }) => id}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={{ gap: 7, paddingVertical: 10 }}
            renderItem={({ item }) => {
              const isMine = item.sender_id === myId;
              return (
                <View role="group" aria-label={isMine ? t('md_you') : partner}>
                  <Line message={item} isMine={isMine} />
                </View>
              );
            }}
          />
        </LoadState>
      </Stack>
      <SendField
        value={typed}
        onChangeText={setTyped}
        placeholder={t('md_type_message')}
        maxLength={2000}
        color={MARKETPLACE_COLORS.primary}
        busy={send.busy}
        onSend={send.run}
      />
    </>
  );
}

const NOTICE = { color: COLOR.successDark, background: COLOR.successTint };
const MINE = { color: COLOR.onDark, background: MARKETPLACE_COLORS.primary };
const THEIRS = { color: COLOR.ink, background: COLOR.fill };

/** A message as a bubble on its sender's side; a step of the deal as a card in the middle. */
function Line({ message, isMine }: { message: Message; isMine: boolean }) {
  const t = useText();
  const { lang } = useLanguage();
  if ('kind' in message && isDealEvent(message)) return <DealEventCard row={message} />;
  const isNotice = message.message_type === 'system';
  const { color, background } = isNotice ? NOTICE : isMine ? MINE : THEIRS;
  return (
    <Stack
      accessible
      gap={2}
      padX="lg"
      padY="sm"
      radius={RADIUS.md}
      background={background}
      style={{ maxWidth: '85%', alignSelf: isNotice ? 'center' : isMine ? 'flex-end' : 'flex-start' }}
    >
      <Text selectable leading={1.4} color={color}>
        {message.message_text || t('md_attachment')}
      </Text>
      <Text size="micro" color={color} align="right">
        {formatDate(message.created_at, lang, 'chatTime')}
      </Text>
    </Stack>
  );
}
