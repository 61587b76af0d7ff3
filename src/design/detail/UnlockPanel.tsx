import type { StyleProp, ViewStyle } from 'react-native';
import { Button } from '../basics/Button';
import { Card } from '../basics/Card';
import { Icon } from '../basics/Icon';
import { IconTile } from '../basics/IconTile';
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { Note } from '../listings/listingKit';
import { useText } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
import { COLOR, RADIUS } from '../theme/theme';

type Amount = number | string | null;
type Props = {
  title?: string;
  subtitle?: string;
  costNc?: Amount;
  balanceNc?: Amount;
  /** What it opens; the first six are shown. */
  bullets?: string[];
  /** How long it stays open. */
  keepNote?: string | null;
  /** What the person can't do yet, once it is open. */
  conditions?: string[];
  onPress: () => void;
  /** Leads to where credits are sold. */
  onGetNc?: (() => void) | null;
  busy?: boolean;
  /** Why it can't be opened now. */
  disabledReason?: string | null;
  style?: StyleProp<ViewStyle>;
};

const amount = (value?: Amount) => {
  const number = value === null || value === undefined || value === '' ? Number.NaN : Number(value);
  return Number.isFinite(number) ? number : null;
};

/** How many credits are missing, as far as both amounts are known. */
export function shortfall(costNc?: Amount, balanceNc?: Amount): number {
  const [cost, balance] = [amount(costNc), amount(balanceNc)];
  return cost === null || balance === null ? 0 : Math.max(0, cost - balance);
}

/** Sells one look at what an item keeps back: the price, what the person has, and the one step that comes next. */
export function UnlockPanel({
  title,
  subtitle,
  costNc,
  balanceNc,
  bullets = [],
  keepNote,
  conditions = [],
  onPress,
  onGetNc,
  busy = false,
  disabledReason,
  style,
}: Props) {
  const t = useText();
  const { tap } = useAccessibility();
  const cost = amount(costNc);
  const short = shortfall(costNc, balanceNc);
  const button = { least: Math.max(48, tap), text: { weight: 900 } } as const;
  return (
    <Card border={COLOR.brandBorder} style={style}>
      <Row gap="md">
        <IconTile name="lock-closed" radius={RADIUS.sm} background={COLOR.brandTint} />
        <Stack grow gap={2}>
          <Text heading size="title" weight={900}>
            {title || t('upx_unlock_the_full_details')}
          </Text>
          {subtitle ? (
            <Text size="label" weight={600} tone="muted">
              {subtitle}
            </Text>
          ) : null}
        </Stack>
      </Row>
      {(cost !== null || !disabledReason) && (
        <Row align="stretch" gap="md" pad="md" radius={RADIUS.sm} background={COLOR.bg}>
          <Amount label={t('upx_costs')} value={cost} free={t('upx_free')} />
          <Stack background={COLOR.lineStrong} style={{ width: 1 }} />
          <Amount label={t('upx_you_have')} value={amount(balanceNc)} isShort={short > 0} />
        </Row>
      )}
      {bullets.slice(0, 6).map((bullet) => (
        <Row key={bullet} gap="sm">
          <Icon name="checkmark-circle" size={18} tone="success" />
          <Text grow weight={600} tone="body" lines={2}>
            {bullet}
          </Text>
        </Row>
      ))}
      {keepNote ? (
        <Text size="label" weight={700} tone="successDark">
          {keepNote}
        </Text>
      ) : null}
      {conditions.map((condition) => (
        <Note key={condition} tone="warn" icon="alert-circle" text={condition} />
      ))}
      {disabledReason ? (
        <Note icon="alert-circle" tone="warn" text={disabledReason} />
      ) : short > 0 && onGetNc ? (
        <Button
          {...button}
          icon="wallet"
          label={t('upx_get_more_nc', { short })}
          color={COLOR.successDark}
          onPress={onGetNc}
        />
      ) : (
        <Button
          {...button}
          icon="lock-open"
          label={
            cost === null ? t('upx_price_unavailable') : cost ? t('upx_open_for_nc', { cost }) : t('upx_open_free')
          }
          busy={busy}
          disabled={cost === null}
          onPress={onPress}
        />
      )}
    </Card>
  );
}

type AmountProps = {
  label: string;
  value: number | null;
  isShort?: boolean;
  /** What a price of nothing is called. */
  free?: string;
};

function Amount({ label, value, isShort, free }: AmountProps) {
  return (
    <Stack accessible grow gap={2}>
      <Text size="label" weight={600} tone="muted">
        {label}
      </Text>
      <Text size="h2" weight={900} tone={isShort ? 'danger' : 'ink'}>
        {value === 0 && free ? (
          free
        ) : (
          <>
            {value ?? '—'}{' '}
            <Text size="micro" weight={800}>
              NC
            </Text>
          </>
        )}
      </Text>
    </Stack>
  );
}
