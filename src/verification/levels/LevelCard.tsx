/*
 * Draws the summary at the top of the verification page: level name, tier badge, progress bar and
 * a closing line. Everything is derived from the one level number passed in.
 */
import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/verification';
import { COLOR } from '@/design/theme/theme';
import { tierInfo } from '@/shared/trust/tiers';

/** The level that somebody has, and how far that is on the way to the highest. */
export function LevelCard({ level }: { level: number }) {
  const t = useText();
  const { lang } = useLanguage();
  // Each level is worth half of the bar: 0 gives 0, 1 gives 50 and 2 gives 100. The cap keeps a
  // higher level at 100.
  const percent = Math.min(2, level) * 50;
  // Serves as the heading and as the progress bar's label, so both name the same level.
  const name = t('x_verify_account_level', { activeLevel: level });
  return (
    <Card pad="xl" background={COLOR.brand} border={COLOR.brand}>
      <Row gap="md">
        <Stack grow>
          <Text size="meta" weight={800} tone="onDark">
            {t('va_current_status')}
          </Text>
          <Text size="h1" weight={900} tone="onDark">
            {name}
          </Text>
        </Stack>
        <Pill tone="brand" icon="shield-checkmark" padY={5} label={tierInfo(level)[lang]} />
      </Row>
      <ProgressBar label={name} percent={percent} height={8} color={COLOR.onDark} track={`${COLOR.onDark}55`} />
      <Text size="meta" weight={700} leading={1.4} tone="onDark">
        {level >= 2 ? t('x2_verify_account_fully_verified_you_have_full') : t('va_progress', { percent })}
      </Text>
    </Card>
  );
}
