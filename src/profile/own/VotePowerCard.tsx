/*
 * Turns reputation, trust rank and verification level into one vote power and shows it as a number
 * out of ten, a bar and a named tier. The power is computed on each render from the props, and the
 * tier's colour is shared by the pill, the number and the bar.
 */
import { Card } from '@/design/basics/Card';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/profile';
import { COLOR, MODULE } from '@/design/theme/theme';
import { computeEventVP, vpLabel } from '@/lib/items/voteWeights';
import { useProfileText } from './profileTexts';

/**
 * The keys must match what `vpLabel` returns. A tier without an entry here would leave nothing to
 * destructure, and the card would fail to render.
 */
const TIERS = {
  Newcomer: { color: COLOR.danger, label: 'vp_newcomer' },
  Active: { color: COLOR.warn, label: 'vp_active' },
  Trusted: { color: COLOR.success, label: 'vp_trusted' },
  Expert: { color: COLOR.brand, label: 'vp_expert' },
} as const;

type Props = { reputation: number; trustRank: number; level: number };

export function VotePowerCard({ reputation, trustRank, level }: Props) {
  const t = useProfileText();
  const shared = useText();
  // The trust rank goes in under the name `vedavOvod`, which is what the calculation calls it.
  const power = computeEventVP({ reputation, vedavOvod: trustRank, verificationLevel: level });
  const { color, label } = TIERS[vpLabel(power)];
  // The bar takes a percentage, so a power of 7 fills it to 70. At level 0 the closing line asks
  // for verification; at other levels it gives the general hint.
  return (
    <Card gap="sm" background={MODULE.feed.tint}>
      <Row gap="md">
        <IconTile name="flash" color={MODULE.feed.accent} background={COLOR.surface} />
        <Stack grow>
          <Text size="title" weight={900}>
            {t('votePower')}
          </Text>
          <Text size="label" tone="body">
            {t('votePowerSub')}
          </Text>
        </Stack>
        <Pill label={shared(label)} color={color} background={COLOR.surface} />
      </Row>
      <Text size={34} weight={900} color={color}>
        {power}
        <Text size="title" tone="body">
          /10
        </Text>
      </Text>
      <ProgressBar percent={power * 10} label={t('votePower')} color={color} track={COLOR.surface} />
      <Text size="meta" tone="body">
        {t(level === 0 ? 'verifyL1' : 'vpHint')}
      </Text>
    </Card>
  );
}
