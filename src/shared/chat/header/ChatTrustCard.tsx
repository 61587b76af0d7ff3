import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { byCount } from '@/design/language/text';
import { atf, useText } from '@/design/texts/chat';
import { CHAT } from '@/design/theme/chat';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { cachedTrust, fetchTrust } from '@/lib/api/chat/partnerTrust';
import { rightNow } from '@/lib/clock';
import { useItem } from '@/lib/loading/useItem';
import { formatDate, type Moment, toDate } from '@/lib/values/dates';
import { VerifiedTag } from '../../trust/VerifiedTag';
import { DangerStrip } from '../DangerStrip';

const NEW_FOR_DAYS = 14;

const daysSince = (time: Moment) => Math.floor((rightNow() - (toDate(time)?.getTime() ?? 0)) / 86_400_000);

function joinedLabel(joinedAt: Moment, lang: string): string {
  const days = daysSince(joinedAt);
  if (days < 30) return atf('ctcx_joined_d_ago', lang, { v: Math.max(days, 1) });
  const label = formatDate(joinedAt, lang, { month: 'short', year: 'numeric' });
  return label && atf('ctcx_member_since', lang, { label });
}

type Props = { partnerId?: string | null; partnerName?: string | null; lang?: string; style?: StyleProp<ViewStyle> };

export function useTrust(partnerId?: string | null) {
  const read = partnerId ? () => fetchTrust(partnerId) : null;
  return useItem([partnerId], read, () => cachedTrust(partnerId ?? '')).item;
}

/** In place of the tier of somebody who may not use the app any more. */
export const BannedTag = () => <Pill tone="danger" icon="ban-outline" label={useText()('ctcx_banned')} />;

/** How far the other side of a deal can be trusted. Nothing shows until that is known. */
export function ChatTrustCard({ partnerId, partnerName, lang = 'en', style }: Props) {
  const t = useText();
  const trust = useTrust(partnerId);
  if (!trust) return null;
  const joined = joinedLabel(trust.joined_at, lang);
  const n = Number(trust.deals_completed) || 0;
  return (
    <Stack gap={6} pad={12} radius={RADIUS.md} background={COLOR.warnTint} style={style}>
      <Row gap={6}>
        <Icon name="shield-checkmark" size={16} tone="warn" />
        <Text shrink weight={800} numberOfLines={1}>
          {partnerName || t('ctcx_this_user')}
        </Text>
        {trust.is_banned ? <BannedTag /> : <VerifiedTag compact level={trust.verification_level ?? 0} lang={lang} />}
      </Row>
      <Row wrap gap={8}>
        {joined ? <Pill {...FACT} icon="calendar-outline" label={joined} /> : null}
        <Pill {...FACT} icon="checkmark-done" label={atf(byCount('ctcx_deals', n), lang, { n })} />
        {daysSince(trust.joined_at) < NEW_FOR_DAYS && (
          <Pill tone="brand" background={COLOR.brandBorder} icon="alert-circle" label={t('ctcx_new_account')} />
        )}
      </Row>
      {trust.is_banned ? (
        <DangerStrip text={t('ctcx_banned_body')} />
      ) : trust.under_review ? (
        <DangerStrip text={t('ctcx_this_account_has_recent_reports')} />
      ) : (
        <Text size="label" color={CHAT.trustHint}>
          {t('ctcx_keep_chats_payments_inside_nuvato')}
        </Text>
      )}
    </Stack>
  );
}

const FACT = { padX: 0, background: 'transparent', text: { weight: 600 } } as const;
