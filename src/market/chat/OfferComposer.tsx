import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/market';
import type { Glyph } from '@/design/theme/icons';
import { useFooterPadding } from '@/design/theme/insets';
import { COIN, COLOR } from '@/design/theme/theme';
import type { MarketplaceOfferStatus, Offer } from '@/lib/api/market/types';
import { ChatInputBar } from '@/shared/chat/composer/ChatInputBar';
import { ComposerBanner } from '@/shared/chat/composer/ComposerBanner';
import { QuickReplies } from '@/shared/chat/composer/QuickReplies';
import { isActiveDeal } from '../deals/vocabulary';
import { Strip } from './strips';
import type { OpenOfferThread } from './useOfferThread';

const CLOSED: Partial<Record<MarketplaceOfferStatus, TextKey>> = {
  completed: 'mcx_deal_completed_conversation_closed',
  cancelled: 'mcx_deal_cancelled_conversation_closed',
  admin_cancelled: 'mcx_deal_cancelled_conversation_closed',
  declined: 'mcx_offer_declined_conversation_closed',
  expired: 'mcx_offer_expired_conversation_closed',
};

type Props = { offer: Offer; thread: OpenOfferThread; partnerName: string };

/** The composer, or why there is none. */
export function OfferComposer({ offer, thread, partnerName }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { features } = thread;
  const { editing, replyTo, block } = features;

  const closed = CLOSED[offer.status];
  if (closed)
    return (
      <Bar icon="lock-closed-outline" text={t(closed)}>
        <Button
          color={COLOR.escalated}
          icon="flag-outline"
          label={t('mcx_report_a_problem')}
          onPress={() => navigation.navigate('MarketplaceManagement', { initialTab: 'active', openDispute: offer.id })}
        />
      </Bar>
    );

  return (
    <>
      <Strip
        icon="shield-checkmark"
        text={t('mcx_nuvato_never_holds_money_pay')}
        color={COIN.ink}
        background={COIN.tint}
      />
      {block.iBlocked || block.blockedMe ? (
        <Bar
          icon="hand-left-outline"
          text={t(block.iBlocked ? 'mcx_you_ve_blocked_this_user' : 'mcx_you_can_t_message_this')}
        >
          {block.iBlocked && <Button look="text" label={t('mcx_unblock')} onPress={features.toggleBlock} />}
        </Bar>
      ) : (
        <>
          <QuickReplies
            module="marketplace"
            lang={lang}
            stage={isActiveDeal(offer) ? 'locked' : undefined}
            visible={!replyTo && !editing}
            onPick={(text) => thread.sendText(text).catch(() => {})}
          />
          <ComposerBanner
            {...{ replyTo, editing, partnerName }}
            onCancel={editing ? features.cancelEdit : features.clearReply}
          />
          <ChatInputBar
            key={editing?.id ?? 'new'}
            defaultValue={editing?.text ?? ''}
            sendIcon={editing ? 'checkmark' : undefined}
            placeholder={t(editing ? 'mcx_edit_message' : 'mcx_type_a_message')}
            onSend={thread.sendText}
            onSendMedia={thread.sendFile}
            onTypingChange={(isTyping) => (isTyping ? features.onComposerActivity() : features.stopTyping())}
            voiceModule="marketplace"
            voiceThreadId={offer.id}
            onVoiceSent={thread.messages.add}
          />
        </>
      )}
    </>
  );
}

function Bar({ icon, text, children }: { icon: Glyph; text: string; children: ReactNode }) {
  const paddingBottom = useFooterPadding();
  return (
    <Stack gap="sm" padX="lg" background={COLOR.fill} style={{ paddingTop: 12, paddingBottom }}>
      <Row center gap="sm">
        <Icon name={icon} size={18} />
        <Text shrink tone="body">
          {text}
        </Text>
      </Row>
      {children}
    </Stack>
  );
}
