import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/news';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR, MODULE, SPACE } from '@/design/theme/theme';
import type { TrustLeaderRow } from '@/lib/api/news/trustRanks';
import { trustTone } from '@/lib/news/trustTiers';
import { TrustAvatar } from '../TrustAvatar';
import { rankMedal } from './rankMedal';

const MOST_SHOWN = 10;
const { dark } = MODULE.news;

/** The city's most trusted authors, above its news. Each of them leads to the board. */
export function TrustedVoicesStrip({ leaders, onOpenBoard }: { leaders: TrustLeaderRow[]; onOpenBoard(): void }) {
  const t = useText();
  if (leaders.length === 0)
    return (
      <Row gap="sm" padX={16} padY="md">
        <Icon name="people-outline" size={18} color={dark} />
        <Text grow size="meta" tone="body">
          {t('cn_be_first_voice')}
        </Text>
      </Row>
    );
  return (
    <Stack>
      <Row gap="sm" style={styles.heading}>
        <Icon name="shield-checkmark" size={17} color={dark} />
        <Text heading grow weight={900}>
          {t('cn_trusted_voices')}
        </Text>
        <Button
          look="text"
          color={dark}
          text={{ size: 'meta' }}
          label={t('cn_view_all')}
          iconRight="chevron-forward"
          onPress={onOpenBoard}
        />
      </Row>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.circles}>
        {leaders.slice(0, MOST_SHOWN).map((item, index) => (
          <LeaderCircle key={item.userId} item={item} rank={index + 1} onPress={onOpenBoard} />
        ))}
      </ScrollView>
    </Stack>
  );
}

function LeaderCircle({ item, rank, onPress }: { item: TrustLeaderRow; rank: number; onPress(): void }) {
  const t = useText();
  const { color, text, tint } = trustTone(item.vedavOvod);
  const medal = rankMedal(rank);
  const width = useWordWidth('label', 1.7);
  return (
    <Tap align="center" gap={2} onPress={onPress} style={{ width }}>
      <Stack center style={[styles.ring, { borderColor: color }]}>
        <TrustAvatar name={item.name} rank={item.vedavOvod} url={item.avatarUrl} size={44} />
        {medal && (
          <Stack center radius={10} background={COLOR.surface} style={styles.medal}>
            <Text fixed size={12}>
              {medal}
            </Text>
          </Stack>
        )}
      </Stack>
      <Text size="label" weight={700} numberOfLines={1}>
        {item.name}
      </Text>
      <Pill
        label={item.vedavOvod > 0 ? `TR ${item.vedavOvod}` : t('cn_new_short')}
        color={text}
        background={tint}
        padX={6}
        padY={1}
        text={{ size: 'micro' }}
        style={{ alignSelf: 'center' }}
      />
    </Tap>
  );
}

const styles = StyleSheet.create({
  heading: { paddingLeft: 16, paddingRight: 6 },
  circles: { gap: SPACE.sm, paddingHorizontal: 12, paddingBottom: 12 },
  ring: { width: 52, height: 52, borderRadius: 26, borderWidth: 2 },
  medal: { position: 'absolute', right: -6, bottom: -4, width: 20, height: 20 },
});
