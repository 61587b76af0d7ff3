import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { useText } from '@/design/texts/jobs';
import { useDeleteThread } from '@/shared/chat/features/useDeleteThread';
import { ChatTrustCard } from '@/shared/chat/header/ChatTrustCard';
import { InChatSearch } from '@/shared/chat/header/InChatSearch';
import { PinnedMessageBar } from '@/shared/chat/header/PinnedMessageBar';
import { TypingIndicator } from '@/shared/chat/list/TypingIndicator';
import { ThreadSheets } from '@/shared/chat/sheets/ThreadSheets';
import type { RootRoutes } from '@/shared/navigation/routes';
import { DealForm } from './DealForm';
import { HireComposer } from './HireComposer';
import { HireHeader } from './HireHeader';
import { HireMessages } from './HireMessages';
import { HireRatingModal, RatingFooter, useRatingSheet } from './HireRating';
import { ActiveDealCard, isUnderWay } from './hireDealCards';
import { JobStrip } from './JobStrip';
import { MutedStrip, PurgeNotice, RateBar, ReceiptBar } from './strips';
import { useDeal } from './useDeal';
import { type OpenHireThread, useHireThread } from './useHireThread';
import { useRing } from './useRing';

type Params = RootRoutes['HireChat'];

export function HireThread({ threadId, myId, params }: { threadId: string; myId: string; params: Params }) {
  const thread = useHireThread(threadId, myId, params.jumpToMessageId);
  const { messages, view } = thread;
  return (
    <LoadState status={messages.status} error={messages.error} onRetry={messages.reload} skeleton={<ChatSkeleton />}>
      {view && <Conversation thread={{ ...thread, view }} params={params} />}
    </LoadState>
  );
}

function Conversation({ thread, params }: { thread: OpenHireThread; params: Params }) {
  const { threadId, myId, partnerId, lang, view, messages, features, jump } = thread;
  const { conversation } = view;
  const t = useText();
  const navigation = useNavigation();
  const deal = useDeal(thread);
  const ring = useRing(thread, deal.openForm);
  const rating = useRatingSheet(view.rating, messages.reload);
  const deletion = useDeleteThread({
    module: 'hire',
    threadId,
    lang,
    refreshKey: view.is_closed,
    onDeleted: navigation.goBack,
  });
  const [isSearching, setSearching] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const partnerName =
    params.workerName || view.other_party?.name || t(view.my_role === 'worker' ? 'hcx_employer' : 'hcx_worker');
  // An agreed deal can't be replaced.
  const mayPropose = !view.is_closed && !isUnderWay(view.active_deal);
  const form = mayPropose ? deal.form : null;

  return (
    <>
      <HireHeader
        {...{ view, partnerId, partnerName }}
        onSearch={() => setSearching(!isSearching)}
        onMenu={() => setMenuOpen(true)}
      />
      <JobStrip
        view={view}
        onRing={ring.mayRing ? ring.handleSendUrgent : undefined}
        onDeal={mayPropose ? () => (form ? deal.closeForm() : deal.openForm()) : undefined}
      />
      <InChatSearch
        visible={isSearching}
        module="hire"
        {...{ threadId, lang }}
        onClose={() => setSearching(false)}
        onJump={(id) => {
          setSearching(false);
          jump.openMessage(id);
        }}
      />
      <PinnedMessageBar
        message={thread.byId.get(features.pinnedMessageId ?? '')}
        onPress={() => jump.jumpTo(features.pinnedMessageId)}
        onUnpin={features.unpin}
      />
      {/* On a small phone the form needs their room. */}
      {!form && (
        <>
          <PurgeNotice />
          {features.muted && <MutedStrip />}
          <RateBar myRole={view.my_role} paise={params.workerPayPaise} unit={params.workerPayUnit} />
          {ring.receipt && <ReceiptBar receipt={ring.receipt} />}
        </>
      )}

      <HireMessages thread={thread} above={<ChatTrustCard {...{ partnerId, partnerName, lang }} />}>
        {!form && <ActiveDealCard view={view} myUserId={myId} steps={deal} />}
        {view.rating && <RatingFooter rating={view.rating} onRate={rating.open} />}
      </HireMessages>
      {form && (
        <DealForm
          categoryGroup={conversation.category_group}
          cityId={conversation.city_id}
          parentDeal={form.parentDeal}
          prefill={{ payPaise: params.workerPayPaise, payUnit: params.workerPayUnit }}
          busy={deal.busy}
          onSubmit={deal.propose}
          onCancel={deal.closeForm}
        />
      )}
      <TypingIndicator visible={features.otherTyping} name={partnerName} />
      <HireComposer {...{ thread, partnerName }} visible={!form} prefillText={params.prefillText} />

      <ThreadSheets
        {...{ features, lang, isMenuOpen }}
        onCloseMenu={() => setMenuOpen(false)}
        menuItems={deletion.menuItems}
      />
      <HireRatingModal visible={rating.isOpen} engagementId={conversation.engagement_id} onClose={rating.close} />
    </>
  );
}
