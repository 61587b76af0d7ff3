import { useState } from 'react';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { ListEnd } from '@/design/basics/ListEnd';
import { ListRow } from '@/design/basics/ListRow';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/wallet';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { useScreenTrack } from '@/lib/analytics';
import { getMyTotals, getMyWallets, listMyTransactions, type WalletTransaction } from '@/lib/api/wallet';
import { rightDate } from '@/lib/clock';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { LongList } from '@/platform/LongList';
import AppHeader from '@/shared/header/AppHeader';
import { useOpened } from '@/shared/navigation/useOpened';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { WalletEarningsHub } from '../earnings/WalletEarningsHub';
import { useWalletNavigation } from '../useWalletNavigation';
import { ErrorText } from '../walletParts';
import { WithdrawGateSheet } from '../withdraw/WithdrawGateSheet';
import { BalanceCard } from './BalanceCard';
import { CouponDialog } from './CouponDialog';
import { MoneySummary } from './MoneySummary';
import { TransactionRow } from './TransactionRow';
import { TransactionSheet } from './TransactionSheet';
import { type Filter, filterTransactions, monthSpan, totalsOf } from './transactions';
import { useWithdrawAction } from './useWithdrawAction';

const PAGE_SIZE = 30;

const loadPage = async (page: number) =>
  (await listMyTransactions({ currency: 'NC', limit: PAGE_SIZE, offset: (page - 1) * PAGE_SIZE })).rows;

/** Credits and where they went, earnings, and the ways to get and withdraw them. */
export function WalletScreen() {
  useScreenTrack('wallet', 'wallet');
  useOpened('/wallet');
  const navigation = useWalletNavigation();
  const t = useText();
  const { user } = useAuth();
  const { isEasy } = useAccessibility();
  const wallets = useItem(user?.id, getMyWallets);
  const list = usePagedList(user?.id, { pageSize: PAGE_SIZE, load: loadPage });
  const [filter, setFilter] = useState<Filter>({ month: rightDate(), direction: 'all' });
  const [isMoneyOpen, setMoneyOpen] = useState(false);
  const span = filter.month ? monthSpan(filter.month) : [];
  const totals = useItem([user?.id, ...span], () => getMyTotals(...span));
  useReloadOnReturn(wallets, list, totals);
  const withdraw = useWithdrawAction();
  const [isRedeeming, setRedeeming] = useState(false);
  const [opened, setOpened] = useState<WalletTransaction | null>(null);

  const showsMoney = !isEasy || isMoneyOpen;
  const rows = showsMoney ? filterTransactions(list.items, filter) : [];
  // Below shown rows `ListEnd` tells of a page that failed. Above none, "No transactions" would be all that people read.
  const lacksRows = Boolean(list.error) && !(list.nextFailed && rows.length > 0);
  const reload = () => Promise.all([wallets.reload(), list.reload(), totals.reload()]);

  const head = (
    <Stack gap="lg" padY="lg">
      <Text size="meta" tone="body">
        {t('w_nc_desc')}
      </Text>
      <BalanceCard credits={wallets.item?.NC?.balance_paise} isLoading={wallets.status === 'loading'} />
      <WalletEarningsHub onWithdraw={withdraw.run} />
      <Row gap="sm" align="stretch">
        <Action icon="card" label={t('w_buy_nc')} onPress={() => navigation.navigate('BuyCredits')} />
        <Action icon="cash" label={t('w_withdraw')} disabled={withdraw.busy} onPress={withdraw.run} />
        <Action icon="ticket" label={t('w_redeem')} onPress={() => setRedeeming(true)} />
      </Row>
      {isEasy && (
        <Card padY="xs">
          <ListRow
            icon="receipt-outline"
            title={t('w_my_money')}
            subtitle={t('w_my_money_sub')}
            selected={isMoneyOpen}
            right={<Icon name={isMoneyOpen ? 'chevron-up' : 'chevron-down'} tone="muted" />}
            onPress={() => setMoneyOpen(!isMoneyOpen)}
          />
        </Card>
      )}
      {showsMoney && (
        <MoneySummary filter={filter} onFilter={setFilter} totals={totals.item && totalsOf(totals.item, filter)}>
          <ErrorText>{list.status === 'ready' && lacksRows && t('w_load_failed')}</ErrorText>
        </MoneySummary>
      )}
    </Stack>
  );
  const empty = (
    <LoadState
      status={list.status === 'ready' ? 'empty' : list.status}
      error={list.error}
      onRetry={reload}
      failed={{ title: t('w_load_failed') }}
      empty={{ icon: 'receipt-outline', title: t('w_no_transactions'), body: t('w_tx_empty_body') }}
    />
  );

  return (
    <Screen header={<AppHeader enableAdminTap />} title={t('w_wallet')} scroll={false}>
      <LongList
        data={rows}
        keyExtractor={(tx) => tx.id}
        renderItem={({ item }) => <TransactionRow tx={item} onOpen={setOpened} />}
        ListHeaderComponent={head}
        ListEmptyComponent={showsMoney ? empty : null}
        ListFooterComponent={<Stack padY={10}>{showsMoney && <ListEnd list={list} />}</Stack>}
        onEndReached={showsMoney ? list.onEnd : undefined}
        onEndReachedThreshold={0.4}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={{ paddingHorizontal: 16 }}
      />
      {isRedeeming && <CouponDialog onClose={() => setRedeeming(false)} onRedeemed={reload} />}
      {opened && <TransactionSheet tx={opened} onClose={() => setOpened(null)} />}
      <WithdrawGateSheet {...withdraw.sheet} />
    </Screen>
  );
}

function Action({
  icon,
  label,
  disabled,
  onPress,
}: {
  icon: Glyph;
  label: string;
  disabled?: boolean;
  onPress(): void;
}) {
  return (
    <Card
      grow
      align="center"
      gap="xs"
      padX="xs"
      padY="md"
      disabled={disabled}
      onPress={onPress}
      style={disabled && { opacity: 0.5 }}
    >
      <IconTile name={icon} />
      <Text size="meta" weight={800} align="center">
        {label}
      </Text>
    </Card>
  );
}
