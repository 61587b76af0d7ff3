import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { MARK_RADIUS } from '@/design/basics/Pill';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/chat';
import { useAccessibility } from '@/design/theme/accessibility';
import { RADIUS } from '@/design/theme/theme';
import {
  REP_MAX,
  type ReputationDisplay,
  reputationDisplay,
  reputationProgress,
  reputationRulesText,
} from './reputation';

type Props = { score: unknown; lang?: string; compact?: boolean; showInfo?: boolean };
type Shown = { d: ReputationDisplay; pct: number };

/** Somebody's reputation in its tier's colours. A press explains it. */
export function ReputationBadge({ score, lang = 'en', compact = true, showInfo = true }: Props) {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  const d = reputationDisplay(score, lang);
  const pct = Math.round(reputationProgress(score) * 100);
  const label = `${t('rbx_reputation')} ${d.value}, ${d.label}`;
  const badge = compact ? <Compact d={d} showInfo={showInfo} /> : <FullBlock d={d} pct={pct} showInfo={showInfo} />;

  if (!showInfo)
    return (
      <Stack accessible role="img" aria-label={label}>
        {badge}
      </Stack>
    );
  return (
    <>
      <Tap least={0} hitSlop={10} label={label} hint={t('rbx_what_is_reputation')} onPress={() => setOpen(true)}>
        {badge}
      </Tap>
      <Sheet visible={isOpen} title={reputationRulesText(lang).title} onClose={() => setOpen(false)}>
        <RulesBody lang={lang} d={d} pct={pct} />
      </Sheet>
    </>
  );
}

function Compact({ d, showInfo }: { d: ReputationDisplay; showInfo: boolean }) {
  return (
    <Row gap="xs" padX={8} padY={3} radius={MARK_RADIUS} background={d.tint}>
      <Text aria-hidden size="micro">
        {d.emoji}
      </Text>
      <Text size="meta" weight={900} color={d.text}>
        {d.value}
      </Text>
      <Text size="micro" weight={800} color={d.text}>
        {d.label}
      </Text>
      {showInfo && <Icon name="help-circle-outline" size={13} color={d.text} />}
    </Row>
  );
}

function FullBlock({ d, pct, showInfo }: Shown & { showInfo: boolean }) {
  const t = useText();
  return (
    <Stack gap="md" pad={12} radius={RADIUS.md} background={d.tint} border={`${d.color}40`}>
      <Row gap="md">
        <Text aria-hidden size={22}>
          {d.emoji}
        </Text>
        <Stack grow>
          <Text size="label" weight={700} tone="muted">
            {t('rbx_reputation')}
          </Text>
          <Text size="h2" weight={900} color={d.text}>
            {d.value}{' '}
            <Text size="body" weight={800} tone="muted">
              · {d.label}
            </Text>
          </Text>
        </Stack>
        {showInfo && <Icon name="help-circle-outline" color={d.text} />}
      </Row>
      <ProgressBar percent={pct} label={t('rbx_reputation')} color={d.color} />
    </Stack>
  );
}

function RulesBody({ lang, d, pct }: Shown & { lang: string }) {
  const t = useText();
  const { isEasy } = useAccessibility();
  const { lines, easyLines } = reputationRulesText(lang);
  return (
    <Stack gap={12}>
      <Row gap="md">
        <Text aria-hidden size={22}>
          {d.emoji}
        </Text>
        <Text grow weight={800} color={d.text}>{`${d.value} / ${REP_MAX} · ${d.label}`}</Text>
      </Row>
      <ProgressBar percent={pct} label={t('rbx_reputation')} color={d.color} />
      {(isEasy ? easyLines : lines).map((line) => (
        <Row key={line} gap={8} align="flex-start">
          <Icon name="checkmark-circle" size={16} color={d.color} style={{ marginTop: 2 }} />
          <Text grow weight={600} tone="body" leading={1.45}>
            {line}
          </Text>
        </Row>
      ))}
    </Stack>
  );
}
