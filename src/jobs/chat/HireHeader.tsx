import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { presenceLabel } from '@/lib/api/chat/chatThreads';
import type { HireConversationView } from '@/lib/api/jobs/hireChat';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { usePartnerPresence } from '@/shared/chat/features/presence';
import { ChatHeader } from '@/shared/chat/header/ChatHeader';
import { VerifiedTag } from '@/shared/trust/VerifiedTag';
import { getChatProfile, HIRE_COLORS } from './hireChatProfiles';

type Props = {
  view: HireConversationView;
  partnerId: string | null;
  partnerName: string;
  onSearch(): void;
  onMenu(): void;
};

export function HireHeader({ view, partnerId, partnerName, onSearch, onMenu }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const presence = usePartnerPresence(partnerId);
  const { icon, color } = getChatProfile(view.conversation.category_group);
  const who =
    view.my_role === 'worker' ? [t('hcx_employer')] : [t('hcx_worker'), roleShort(view.conversation.role, lang)];
  return (
    <ChatHeader
      icon={icon}
      iconColor={color}
      isOnline={presence?.is_online === true}
      name={partnerName}
      nameBadge={<VerifiedTag compact level={presence?.verification_level ?? 0} lang={lang} />}
      subtitle={[...who, presenceLabel(presence, lang)].filter(Boolean).join(' · ')}
      rightActions={[
        { icon: 'search', color: HIRE_COLORS.text, a11y: a11yLabel('a11y_search'), onPress: onSearch },
        { icon: 'ellipsis-vertical', color: HIRE_COLORS.text, a11y: a11yLabel('a11y_more'), onPress: onMenu },
      ]}
    />
  );
}
