import { ScrollView } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text, type TextProps } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/moderation';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import { vpTone } from '@/lib/news/trustTiers';
import type { Reviewer } from './reviewer';
import { MODULE_THEME } from './reviewTheme';
import type { ReviewFilter } from './useReviewQueue';

type Band = {
  reviewer: Reviewer;
  stats: { monthTotal: number; decided: number; accuracy: number };
  place: number;
  length: number;
  titleRef?: TextProps['ref'];
};

export function VotePowerBand({ reviewer: { power, level }, stats, place, length, titleRef }: Band) {
  const t = useText();
  const tone = vpTone(power, useLanguage().lang);
  const powerWidth = useWordWidth('h3', 1.6);
  return (
    <Stack gap="sm" pad="md" radius={RADIUS.card} background={COLOR.surface} border={COLOR.line}>
      <Row gap="sm">
        <Text heading grow ref={titleRef} size="title" weight={900}>
          {t('x2_review_review_queue')}
        </Text>
        {length > 0 && <Pill tone="brand" label={`${place + 1}/${length}`} />}
      </Row>
      <Row wrap gap="sm">
        <IconTile name="flash" size={34} radius={11} color={tone.color} background={tone.tint} />
        <Row grow gap="sm" style={{ flexBasis: powerWidth }}>
          <Text size={11} weight={700} tone="muted">
            {t('rvq_vote_power')}
          </Text>
          <Text size="h3" weight={900} color={tone.text}>
            {power}
            <Text size={12}>/10</Text>
          </Text>
        </Row>
        <Row gap="xs">
          <Pill label={tone.label} color={tone.text} background={tone.tint} />
          <Pill label={`L${level}`} tone={level >= 2 ? 'success' : 'warn'} />
        </Row>
      </Row>
      <ProgressBar percent={power * 10} label={t('rvq_vote_power')} color={tone.color} height={4} />
      <Row wrap gap="xs">
        <Icon name="calendar-outline" size={13} tone="muted" />
        <Text size={12} tone="muted">{`${stats.monthTotal} ${t('rvq_month')}`}</Text>
        {stats.decided > 0 && (
          <>
            <Text size={12} tone="muted">
              {' · '}
            </Text>
            <Icon name="checkmark-done" size={13} tone="muted" />
            <Text size={12} tone="muted">{`${stats.accuracy}% ${t('rvq_accuracy')}`}</Text>
          </>
        )}
      </Row>
    </Stack>
  );
}

export function VerifyBanner({ onPress }: { onPress(): void }) {
  const t = useText();
  return (
    <Tap
      row
      gap="md"
      pad="md"
      radius={RADIUS.card}
      background={COLOR.brandTint}
      border={COLOR.brandBorder}
      onPress={onPress}
    >
      <Icon name="shield-checkmark" size={24} tone="brandDeep" />
      <Stack grow>
        <Text weight={800}>{t('rvq_gate_title')}</Text>
        <Text size="meta" tone="body">
          {t('rvq_gate_body')}
        </Text>
        <Text size="meta" weight={800} tone="brandDeep">
          {t('rvq_gate_cta')}
        </Text>
      </Stack>
      <Icon name="chevron-forward" tone="brandDeep" />
    </Tap>
  );
}

const FILTERS = [
  { id: 'all', label: 'rvq_all', icon: 'albums-outline', color: COLOR.brandDeep },
  { id: 'event', label: 'rvq_events', icon: 'calendar-outline', color: MODULE_THEME.event.accentDark },
  { id: 'discover', label: 'rvq_places', icon: 'compass-outline', color: MODULE_THEME.discover.accentDark },
] as const;

type Filters = { filter: ReviewFilter; countOf(filter: ReviewFilter): number; onChoose(filter: ReviewFilter): void };

export function FilterRow({ filter, countOf, onChoose }: Filters) {
  const t = useText();
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={{ gap: SPACE.sm }}
    >
      {FILTERS.map(({ id, label, icon, color }) => {
        const isOn = id === filter;
        const ink = isOn ? COLOR.onDark : color;
        return (
          <Tap
            key={id}
            role="tab"
            selected={isOn}
            label={`${t(label)}, ${countOf(id)}`}
            row
            gap="xs"
            padX="md"
            radius={RADIUS.chip}
            background={isOn ? color : COLOR.surface}
            border={color}
            onPress={() => onChoose(id)}
          >
            <Icon name={icon} size={16} color={ink} />
            <Text size="meta" weight={700} color={ink}>
              {t(label)}
            </Text>
            <Text size="meta" weight={900} color={ink}>
              {countOf(id)}
            </Text>
          </Tap>
        );
      })}
    </ScrollView>
  );
}
