import { InfoNote } from '@/design/basics/InfoNote';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE } from '@/design/theme/theme';
import { getTrustLeaderboardTop50, type TrustLeaderRow } from '@/lib/api/news/trustRanks';
import { useItem } from '@/lib/loading/useItem';
import { trustTone } from '@/lib/news/trustTiers';
import { TrustAvatar } from '../TrustAvatar';
import { rankMedal } from './rankMedal';

type City = { cityId?: string; city?: string };

/** The fifty most trusted authors of a city. */
export function TrustBoard({ visible, onClose, ...city }: City & { visible: boolean; onClose(): void }) {
  const t = useText();
  return (
    <Sheet visible={visible} title={`🏆 ${t('cn_trusted_voices')}`} subtitle={t('cn_lb_sub')} onClose={onClose}>
      <InfoNote text={t('cn_lb_info')} />
      <Leaders {...city} />
    </Sheet>
  );
}

/** It exists only while the sheet is open, so every opening reads again. */
function Leaders({ cityId, city }: City) {
  const t = useText();
  const { item, status, error, reload } = useItem([cityId], cityId ? () => getTrustLeaderboardTop50({ cityId }) : null);
  return (
    <LoadState
      status={!cityId || item?.length === 0 ? 'empty' : status}
      error={error}
      color={MODULE.news.dark}
      empty={{
        icon: 'trophy-outline',
        title: t('cn_lb_empty_title', { city: city ?? t('cn_this_city') }),
        body: t('cn_lb_empty_sub'),
      }}
      onRetry={reload}
    >
      {/* Nothing in it can be pressed, and a keyboard must get there to scroll it. */}
      <Stack role="list" tabIndex={0}>
        {item?.map((leader, index) => (
          <LeaderRow key={leader.userId} item={leader} rank={index + 1} />
        ))}
      </Stack>
    </LoadState>
  );
}

function LeaderRow({ item, rank }: { item: TrustLeaderRow; rank: number }) {
  const t = useText();
  const { key, text, tint } = trustTone(item.vedavOvod);
  return (
    <Row accessible role="listitem" gap="sm" padY="md" style={{ borderBottomWidth: 1, borderBottomColor: COLOR.line }}>
      <Text fixed size={16} weight={800} tone="body" align="center" style={{ width: 28 }}>
        {rankMedal(rank) ?? rank}
      </Text>
      <TrustAvatar name={item.name} rank={item.vedavOvod} size={38} />
      <Stack grow gap={2}>
        <Text weight={800} numberOfLines={1}>
          {item.name}
        </Text>
        <Row wrap gap="xs">
          <Pill label={t(key)} color={text} background={tint} padY={1} />
          <Text size="label" tone="muted">
            {t('cn_rep', { n: item.reputation })}
          </Text>
        </Row>
      </Stack>
      <Stack align="flex-end" gap={2}>
        <Text weight={900} color={text}>
          {item.vedavOvod > 0 ? `TR ${item.vedavOvod}` : '—'}
        </Text>
        <Text size="label" tone="muted">
          {t('cn_vote_weight', { n: item.voteWeight })}
        </Text>
      </Stack>
    </Row>
  );
}
