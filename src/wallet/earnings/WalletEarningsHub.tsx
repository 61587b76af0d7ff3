import { useState } from 'react';
import { Card } from '@/design/basics/Card';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/wallet';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { cityName } from '@/lib/api/city';
import { formatINR, isShareOpen } from '@/lib/api/earnings';
import { formatNumber } from '@/lib/values/numbers';
import { useCity } from '@/state/CityProvider';
import { useWalletNavigation } from '../useWalletNavigation';
import { TINTS } from '../walletParts';
import { CpTab } from './CpTab';
import { EarnTab } from './EarnTab';
import { MonthTab } from './MonthTab';
import { type Earnings, useEarnings } from './useEarnings';

const TABS = ['month', 'earn', 'cp'] as const;

/** What the person earns from the city's reward pool: a card, and the sheet that it opens. */
export function WalletEarningsHub({ onWithdraw }: { onWithdraw?: () => void }) {
  const navigation = useWalletNavigation();
  const t = useText();
  const { lang } = useLanguage();
  const { selectedCity } = useCity();
  const { item: earnings, status, reload } = useEarnings(selectedCity?.id);
  const [isOpen, setOpen] = useState(false);
  const [tab, setTab] = useState<(typeof TABS)[number]>('month');
  const city = selectedCity ? cityName(selectedCity, lang) : (earnings?.month.city_name ?? t('we_your_city'));
  const closeAnd = (action: () => void) => () => {
    setOpen(false);
    action();
  };

  return (
    <>
      <Card onPress={status === 'failed' ? reload : () => setOpen(true)}>
        <Row gap="sm">
          <IconTile name="trophy" size={32} />
          <Text grow size="title" weight={900}>
            {t('we_title')}
          </Text>
          <Icon name={status === 'failed' ? 'refresh' : 'chevron-forward'} tone="muted" />
        </Row>
        {status === 'loading' && <Spinner />}
        {status === 'failed' && <Text tone="body">{`${t('we_load_failed')} ${t('try_again')}`}</Text>}
        {earnings && <Summary earnings={earnings} city={city} />}
      </Card>
      <Sheet visible={isOpen} title={t('we_title')} onClose={() => setOpen(false)}>
        <Stack gap="md">
          <Row wrap gap="sm" role="tablist">
            {TABS.map((name) => (
              <Chip
                key={name}
                role="tab"
                label={t(`we_tab_${name}`)}
                active={tab === name}
                activeColor={COLOR.brandDeep}
                onPress={() => setTab(name)}
              />
            ))}
          </Row>
          {!earnings && <LoadState status={status} onRetry={reload} />}
          {earnings && tab === 'month' && (
            <MonthTab month={earnings.month} city={city} onEarn={closeAnd(() => navigation.navigate('Review'))} />
          )}
          {earnings && tab === 'earn' && (
            <EarnTab
              hist={earnings.hist}
              lifetime={earnings.lifetime}
              onWithdraw={onWithdraw && closeAnd(onWithdraw)}
            />
          )}
          {earnings && tab === 'cp' && <CpTab cp={earnings.cp} />}
        </Stack>
      </Sheet>
    </>
  );
}
export default WalletEarningsHub;

function Summary({ earnings: { month, lifetime, cp, hist }, city }: { earnings: Earnings; city: string }) {
  const t = useText();
  const hasPoints = (month.my_cp ?? 0) > 0;
  return (
    <>
      {month.pool_inr ? (
        <Stack gap="xs" pad="md" radius={RADIUS.sm} background={TINTS.brand.background}>
          <Text size="meta" weight={700} tone="brandDeep">
            {t('we_pool_top', { city, amount: formatINR(month.pool_inr) })}
          </Text>
          {isShareOpen(month) ? (
            <Text weight={700}>{t('we_share_open')}</Text>
          ) : (
            <Text tone="body">
              <Text size="h3" weight={900} tone="ink">
                {formatINR(hasPoints ? month.my_projected_inr : 0)}
              </Text>
              {hasPoints ? ` ${t(month.is_paid ? 'we_share_paid' : 'we_est_share')}` : t('we_so_far')}
            </Text>
          )}
          <Text size="meta" tone="body">
            {hasPoints ? t('we_based_on', { cp: formatNumber(month.my_cp) }) : t('we_start_earning_hint')}
            {hasPoints && month.level2 === false && !month.id_waits && t('we_verify_to_withdraw')}
          </Text>
        </Stack>
      ) : (
        <Text tone="body">
          {t('we_lifetime_earned')}{' '}
          <Text size="h3" weight={900} tone="ink">
            {formatINR(lifetime)}
          </Text>
        </Text>
      )}
      <Row wrap gap="sm">
        <Pill tone="success" label={`${formatINR(hist.withdrawable_inr)} ${t('we_to_withdraw')}`} />
        {hist.locked_inr > 0 && (
          <Pill tone="danger" icon="hourglass-outline" label={`${formatINR(hist.locked_inr)} ${t('we_locked')}`} />
        )}
        <Pill label={`${formatNumber(cp.lifetime_cp)} CP`} />
      </Row>
    </>
  );
}
