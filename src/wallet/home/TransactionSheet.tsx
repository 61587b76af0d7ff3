import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/wallet';
import type { WalletTransaction } from '@/lib/api/wallet';
import { formatDate } from '@/lib/values/dates';
import { shortRef } from '@/lib/values/shortRef';
import { Note } from '../walletParts';
import { DirectionArrow, SignedAmount } from './TransactionRow';
import { humanNote } from './transactions';
import { txLabel } from './txLabels';

const MOMENT = { day: 'numeric', month: 'long', year: 'numeric', hour: '2-digit', minute: '2-digit' } as const;

export function TransactionSheet({ tx, onClose }: { tx: WalletTransaction; onClose(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  const { title, explainer, icon } = txLabel(tx, lang);
  const note = humanNote(tx.note);
  return (
    <Sheet visible title={t('w_tx_details')} onClose={onClose}>
      <Stack gap="md">
        <Stack center gap="xs">
          <DirectionArrow tx={tx} size={60} />
          <SignedAmount tx={tx} size={28} />
          <Text size="title" weight={800} align="center">
            {title}
          </Text>
          {/* The ledger holds only what has happened, so there is no other status. */}
          <Text
            size="meta"
            tone="muted"
          >{`${t(tx.direction === 'credit' ? 'w_tx_money_in' : 'w_tx_money_out')} · ${t('w_tx_status_completed')}`}</Text>
        </Stack>
        <Note icon={icon}>{explainer}</Note>
        <Fact label={t('w_tx_when')} value={formatDate(tx.created_at, lang, MOMENT)} />
        {note && <Fact label={t('w_tx_details_label')} value={note} />}
        <Fact label={t('w_tx_reference')} value={shortRef(tx.id)} />
        <Text size="meta" tone="muted">
          {t('w_tx_reference_hint')}
        </Text>
      </Stack>
    </Sheet>
  );
}

function Fact({ label, value }: { label: string; value: string }) {
  return (
    <Row gap="lg" align="flex-start">
      <Text tone="muted">{label}</Text>
      <Text grow selectable weight={700} align="right" style={{ fontVariant: ['tabular-nums'] }}>
        {value || '—'}
      </Text>
    </Row>
  );
}
