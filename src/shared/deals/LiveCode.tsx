import { useEffect, useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { digitsAloud } from '@/design/language/aloud';
import { useText } from '@/design/texts/deals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { rightNow } from '@/lib/clock';

const formatCode = (code: string) => (code.length >= 6 ? `${code.slice(0, 3)} ${code.slice(3, 6)}` : code || '------');

type Props = {
  /** From `totpFromSecret`. */
  generator: { generate(): string };
  periodSeconds?: number | null;
  color?: string;
};

/** The handover code of this moment, and the seconds until the next. It needs no network. */
export function LiveCode({ generator, periodSeconds, color = COLOR.brandDeep }: Props) {
  const t = useText();
  const period = periodSeconds || 30;
  const { code, now } = useTick(generator);
  return (
    <Stack align="center" gap="sm" pad="lg" radius={RADIUS.card} background={COLOR.bg} style={{ alignSelf: 'stretch' }}>
      <Text
        aloud={digitsAloud(formatCode(code))}
        fixed
        size={42}
        weight={900}
        color={color}
        style={{ fontVariant: ['tabular-nums'], letterSpacing: 3 }}
      >
        {formatCode(code)}
      </Text>
      <Row gap="xs">
        <Icon name="time-outline" size={15} tone="muted" />
        <Text size="meta" weight={700} tone="muted">
          {t('handoff_refresh_in', { n: period - (Math.floor(now / 1000) % period) })}
        </Text>
      </Row>
    </Stack>
  );
}

// The code is state: worked out while drawing, it would be memoised and never change.
function useTick(generator: Props['generator']) {
  const [tick, setTick] = useState(() => ({ code: generator.generate(), now: rightNow() }));
  useEffect(() => {
    const timer = setInterval(() => setTick({ code: generator.generate(), now: rightNow() }), 1000);
    return () => clearInterval(timer);
  }, [generator]);
  return tick;
}
