import { memo } from 'react';
import { Card } from '@/design/basics/Card';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import type { WalletTransaction } from '@/lib/api/wallet';
import { formatDate } from '@/lib/values/dates';
import { TINTS } from '../walletParts';
import { humanNote, signedAmount } from './transactions';
import { txLabel } from './txLabels';

const DATE = { day: 'numeric', month: 'short', year: 'numeric' } as const;

const colorOf = (tx: WalletTransaction) => TINTS[tx.direction === 'credit' ? 'success' : 'danger'].color;

/** Down and to the left for what came in, up and to the right for what went out. */
export function DirectionArrow({ tx, size }: { tx: WalletTransaction; size: number }) {
  return (
    <IconTile
      name={tx.direction === 'credit' ? 'arrow-down' : 'arrow-up'}
      size={size}
      color={colorOf(tx)}
      style={{ transform: [{ rotate: '45deg' }] }}
    />
  );
}

export function SignedAmount({ tx, size }: { tx: WalletTransaction; size?: number }) {
  return (
    <Text size={size} weight={900} color={colorOf(tx)}>
      {signedAmount(tx)}
    </Text>
  );
}

export const TransactionRow = memo(function TransactionRow({
  tx,
  onOpen,
}: {
  tx: WalletTransaction;
  onOpen(tx: WalletTransaction): void;
}) {
  const { lang } = useLanguage();
  const { title, explainer } = txLabel(tx, lang);
  return (
    <Card row pad="md" onPress={() => onOpen(tx)} style={{ marginBottom: 8 }}>
      <DirectionArrow tx={tx} size={36} />
      <Stack grow gap={2}>
        <Text weight={800} lines={1}>
          {title}
        </Text>
        <Text size="meta" tone="muted" lines={2}>
          {humanNote(tx.note) ?? explainer}
        </Text>
      </Stack>
      <Stack align="flex-end" gap={2}>
        <SignedAmount tx={tx} />
        <Text size="label" tone="muted">
          {formatDate(tx.created_at, lang, DATE)}
        </Text>
      </Stack>
    </Card>
  );
});
