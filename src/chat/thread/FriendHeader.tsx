import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { presenceLabel } from '@/lib/api/chat/chatThreads';
import { getPublicProfile } from '@/lib/api/profile';
import { useItem } from '@/lib/loading/useItem';
import { usePartnerPresence } from '@/shared/chat/features/presence';
import { ChatAvatar } from '@/shared/chat/header/ChatAvatar';
import { LINE_BELOW } from '@/shared/chat/lines';
import { VerifiedTag } from '@/shared/trust/VerifiedTag';

/** What is known of the friend so far. The messages don't wait for it. */
export function usePartner(id: string | null, friendName?: string) {
  const t = useText();
  const { lang } = useLanguage();
  const profile = useItem([id], id ? () => getPublicProfile(id) : null).item;
  const presence = usePartnerPresence(id);
  return {
    id,
    name: profile?.full_name || friendName || presence?.full_name || t('fcx_friend'),
    avatarUrl: profile?.avatar_url,
    level: presence?.verification_level ?? profile?.verification_level,
    isOnline: presence?.is_online === true,
    seen: presenceLabel(presence ?? profile, lang),
  };
}

type Props = {
  partner: ReturnType<typeof usePartner>;
  onSearch(): void;
  onMenu(): void;
  /** Stands between the two buttons. */
  children: ReactNode;
};

export function FriendHeader({ partner, onSearch, onMenu, children }: Props) {
  const { id, name, avatarUrl, level, isOnline, seen } = partner;
  const navigation = useNavigation();
  const { lang } = useLanguage();
  return (
    <Row padY="xs" style={[LINE_BELOW, { paddingLeft: 12 }]}>
      <Tap row grow gap={8} disabled={!id} onPress={() => id && navigation.navigate('PublicProfile', { userId: id })}>
        <ChatAvatar avatarUrl={avatarUrl} />
        <Stack grow>
          <Row wrap gap={5} style={{ rowGap: 0 }}>
            <Text shrink size="title" weight={800} numberOfLines={1}>
              {name}
            </Text>
            {level !== undefined && <VerifiedTag compact level={level ?? 0} lang={lang} />}
          </Row>
          <Row gap="xs">
            {isOnline && <Stack radius={4} background={COLOR.success} style={{ width: 7, height: 7 }} />}
            <Text shrink size="label" tone={isOnline ? 'success' : 'muted'} numberOfLines={1}>
              {seen}
            </Text>
          </Row>
        </Stack>
      </Tap>
      <Tap center least={40} hitSlop={8} label={a11yLabel('a11y_search')} onPress={onSearch}>
        <Icon name="search" size={22} tone="ink800" />
      </Tap>
      {children}
      <Tap center least={40} hitSlop={8} label={a11yLabel('a11y_more')} onPress={onMenu}>
        <Icon name="ellipsis-vertical" size={22} tone="ink800" />
      </Tap>
    </Row>
  );
}
