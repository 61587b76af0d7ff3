import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Linking, useWindowDimensions } from 'react-native';
import { LoadState } from '@/design/basics/LoadState';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { presenceLabel } from '@/lib/api/chat/chatThreads';
import type { OfferListRow } from '@/lib/api/market/types';
import type { MessageRow } from '@/lib/chat/chatModel';
import { priceLabel } from '@/lib/market/listingLabels';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { usePartnerPresence } from '@/shared/chat/features/presence';
import { useDeleteThread } from '@/shared/chat/features/useDeleteThread';
import { ChatHeader } from '@/shared/chat/header/ChatHeader';
import { ChatTrustCard } from '@/shared/chat/header/ChatTrustCard';
import { InChatSearch } from '@/shared/chat/header/InChatSearch';
import { PinnedMessageBar } from '@/shared/chat/header/PinnedMessageBar';
import { ChatMessageList } from '@/shared/chat/list/ChatMessageList';
import { ThreadSheets } from '@/shared/chat/sheets/ThreadSheets';
import { DisclaimerGate } from '@/shared/gates/DisclaimerGate';
import { VerifiedTag } from '@/shared/trust/VerifiedTag';
import { useDealSteps } from '../deals/useDealSteps';
import { MARKET, roleIn } from '../deals/vocabulary';
import { CounterOfferForm } from './CounterOfferForm';
import { DealEventCard, isDealEvent } from './DealEventCard';
import { OfferCard } from './OfferCard';
import { OfferComposer } from './OfferComposer';
import { StageActionBar } from './StageActionBar';
import { OfferStatusStrip, Strip } from './strips';
import { useOfferThread } from './useOfferThread';

type Props = { offer: OfferListRow; uid: string; reloadOffer(): Promise<unknown>; jumpToMessageId?: string };

/** On a narrower screen the price would leave two letters of the name, and the strip below it names the price too. */
const ROOM_FOR_PRICE = 440;

const drawEvent = (row: MessageRow) => (isDealEvent(row) ? <DealEventCard row={row} /> : null);

export function OfferThread({ offer, uid, reloadOffer, jumpToMessageId }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  const priceChip = { icon: 'pricetag', label: priceLabel(offer.offered_price_inr), color: MARKET.dark } as const;
  const role = roleIn(offer, uid);
  const partner = role === 'seller' ? offer.buyer_profile : offer.seller_profile;
  const partnerName = partner?.full_name || t(role === 'seller' ? 'mm_buyer' : 'mc_seller');
  const presence = usePartnerPresence(partner?.id);

  const thread = useOfferThread(offer.id, uid, partner?.id ?? null);
  const { messages, features } = thread;
  const newestFirst = useMemo(() => [...messages.rows].reverse(), [messages.rows]);
  const steps = useDealSteps(uid, () => Promise.all([reloadOffer(), messages.reload()]));
  const jump = useMessageJump(messages.status === 'ready' ? jumpToMessageId : undefined);
  const ofThread = { module: 'marketplace', threadId: offer.id, lang } as const;
  const deletion = useDeleteThread({ ...ofThread, refreshKey: offer.status, onDeleted: navigation.goBack });
  const [isSearching, setSearching] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isCountering, setCountering] = useState(false);
  const openOffer = offer.status === 'pending' && !isCountering && (
    <OfferCard {...{ offer, role, steps }} onCounter={() => setCountering(true)} />
  );
  // Above the composer, a card in large letters would push that off a small screen.
  const isLarge = useHasLargeLetters();

  return (
    <LoadState status={messages.status} error={messages.error} onRetry={messages.reload} skeleton={<ChatSkeleton />}>
      <ChatHeader
        name={partnerName}
        subtitle={[offer.marketplace_listings?.title, presenceLabel(presence, lang)].filter(Boolean).join(' · ')}
        avatarUrl={partner?.avatar_url}
        icon="storefront"
        iconColor={MARKET.accent}
        isOnline={presence?.is_online === true}
        nameBadge={<VerifiedTag compact level={partner?.verification_level ?? 0} lang={lang} />}
        rightActions={[
          ...(width >= ROOM_FOR_PRICE ? [priceChip] : []),
          { icon: 'search', a11y: a11yLabel('a11y_search'), onPress: () => setSearching(!isSearching) },
          { icon: 'ellipsis-vertical', a11y: a11yLabel('a11y_more'), onPress: () => setMenuOpen(true) },
        ]}
      />
      <InChatSearch
        {...ofThread}
        visible={isSearching}
        onClose={() => setSearching(false)}
        onJump={(id) => {
          setSearching(false);
          jump.to(id);
        }}
      />
      <PinnedMessageBar
        message={messages.rows.find((row) => row.id === features.pinnedMessageId)}
        onPress={() => jump.to(features.pinnedMessageId)}
        onUnpin={features.unpin}
      />
      {features.muted && (
        <Strip icon="notifications-off-outline" text={t('mcx_this_chat_is_muted')} background={COLOR.fill} />
      )}
      <OfferStatusStrip offer={offer} />
      <ChatMessageList
        {...jump.listProps}
        messages={newestFirst}
        myId={uid}
        lang={lang}
        isTyping={features.otherTyping}
        typingName={partnerName}
        firstUnreadId={features.firstUnreadId}
        renderCustomCard={drawEvent}
        renderHeader={
          <>
            {partner && <ChatTrustCard partnerId={partner.id} {...{ partnerName, lang }} />}
            {offer.status !== 'pending' && <OfferCard {...{ offer, role, steps }} />}
          </>
        }
        end={isLarge && openOffer}
        onImagePress={(url) => void Linking.openURL(url).catch(() => {})}
        onLongPressMessage={features.openSheet}
        onSwipeReply={features.startReply}
        onPressReaction={features.handleReact}
      />
      {isCountering && offer.status === 'pending' ? (
        <CounterOfferForm {...{ offer, steps }} onClose={() => setCountering(false)} />
      ) : (
        <>
          {!isLarge && openOffer}
          <StageActionBar {...{ offer, role, steps }} />
          <OfferComposer {...{ offer, thread, partnerName }} />
        </>
      )}

      <ThreadSheets
        {...{ features, lang, isMenuOpen }}
        onCloseMenu={() => setMenuOpen(false)}
        menuItems={deletion.menuItems}
      />
      <DisclaimerGate ref={steps.gateRef} />
    </LoadState>
  );
}

const HIGHLIGHT_MS = 2200;
/** For the list to be laid out. */
const OPENING_JUMP_MS = 400;

function useMessageJump(openingId: string | undefined) {
  const [jumpToId, setJumpToId] = useState<string | null>(null);
  const [highlightedId, setHighlightedId] = useState<string | null>(null);
  const fading = useRef<ReturnType<typeof setTimeout>>(undefined);
  function to(id: string | null) {
    setJumpToId(id);
    setHighlightedId(id);
    clearTimeout(fading.current);
    fading.current = setTimeout(() => setHighlightedId(null), HIGHLIGHT_MS);
  }
  const onOpened = useEffectEvent(to);
  useEffect(() => {
    if (!openingId) return;
    const wait = setTimeout(() => onOpened(openingId), OPENING_JUMP_MS);
    return () => clearTimeout(wait);
  }, [openingId]);
  return { to, listProps: { jumpToId, highlightedId, onJumpHandled: () => setJumpToId(null) } };
}
