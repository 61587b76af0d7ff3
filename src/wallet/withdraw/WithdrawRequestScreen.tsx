import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { Text } from '@/design/basics/Text';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/wallet';
import { useSumSize } from '@/design/theme/textScale';
import { useItem } from '@/lib/loading/useItem';
import { formatNumber, formatRupees } from '@/lib/values/numbers';
import AppHeader from '@/shared/header/AppHeader';
import type { WalletRoutes } from '@/shared/navigation/routes';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { profileStore } from '@/state/profileStore';
import { useWalletNavigation } from '../useWalletNavigation';
import { Divider, ErrorText, Note, ValueRow } from '../walletParts';
import { AmountInput } from './AmountInput';
import { amountError, holdDaysOf, type Limits, limitsOf, splitAmount } from './amounts';
import { Breakdown } from './Breakdown';
import { GateBox, ProfileProblemBox } from './obstacles';
import { useWithdrawQuota } from './useWithdrawQuota';
import { WithdrawHistory } from './WithdrawHistory';
import { WithdrawRules } from './WithdrawRules';
import { evaluateWithdrawGate, profileProblem } from './withdrawGate';

/** The first step of a withdrawal: how much, and on which terms. */
export function WithdrawRequestScreen() {
  const navigation = useWalletNavigation();
  const { params } = useRoute<RouteProp<WalletRoutes, 'WithdrawRequest'>>();
  const t = useText();
  const { lang } = useLanguage();
  const { user } = useAuth();
  const quota = useWithdrawQuota(params?.quota);
  const profile = useItem(user?.id, user && (() => profileStore.refresh(user.id)));
  useReloadOnReturn(profile);
  const [amountText, setAmountText] = useState('');
  const [isAccepted, setAccepted] = useState(false);

  const limits = limitsOf({ redemption_percent: params?.redemptionPercent, ...quota.item });
  const amountInr = Number(amountText);
  const split = splitAmount(amountInr, limits.redemption_percent);
  const problem = profileProblem(profile.item, quota.item);
  const gate = evaluateWithdrawGate(quota.item, profile.item, lang);
  const error = amountError(amountInr, limits);
  const status = profile.status === 'loading' ? 'loading' : quota.status;

  const next = (
    <Button
      grow
      size="large"
      icon="shield-checkmark"
      label={
        amountInr > 0
          ? t('x2_withdraw_request_continue', { v: formatNumber(amountInr) })
          : t('x2_withdraw_request_enter_amount')
      }
      disabled={gate.blocking || amountInr === 0 || error !== null || !isAccepted}
      onPress={() =>
        navigation.navigate('WithdrawBankDetails', {
          amountInr,
          ...split,
          redemptionPercent: limits.redemption_percent,
          holdDays: holdDaysOf(amountInr, limits),
          profile: profile.item,
        })
      }
    />
  );

  return (
    <Screen
      header={<AppHeader />}
      title={`${t('w_withdraw')} ₹`}
      onBack={navigation.goBack}
      footer={status === 'ready' && next}
    >
      <LoadState
        status={status}
        error={quota.error}
        onRetry={quota.reload}
        skeleton={<DetailSkeleton hero={false} sections={2} />}
      >
        {problem ? (
          <ProfileProblemBox problem={problem} cityId={profile.item?.home_city_id} onMended={profile.reload} />
        ) : (
          gate.blocking && <GateBox gate={gate} />
        )}
        <Balance limits={limits} />
        <AmountInput
          value={amountText}
          onChange={setAmountText}
          limits={limits}
          editable={!gate.blocking}
          error={error ? t(...error) : undefined}
        />
        {amountInr > 0 && <Breakdown amountInr={amountInr} limits={limits} cityId={profile.item?.home_city_id} />}
        <ErrorText>{Boolean(quota.error) && friendlyError(quota.error, lang, t('errx_load'))}</ErrorText>
        <WithdrawRules limits={limits} isAccepted={isAccepted} onAccept={setAccepted} />
        <FrequencyNote limits={limits} />
        <WithdrawHistory onChanged={quota.reload} />
      </LoadState>
    </Screen>
  );
}

function Balance({ limits }: { limits: Limits }) {
  const t = useText();
  const sumSize = useSumSize();
  const { returned_inr: returned, returned_hold_days: days } = limits;
  return (
    <Card gap="sm">
      <Text size="meta" weight={700} tone="muted">
        {t('x_withdraw_request_available_earnings')}
      </Text>
      <Text fixed size={sumSize(32)} weight={900} tone="brandDeep">
        {formatRupees(limits.balance_inr)}
      </Text>
      <Divider />
      <ValueRow label={t('x_withdraw_request_daily_limit_left')} value={formatRupees(limits.dayLeft)} />
      <ValueRow label={t('x_withdraw_request_monthly_limit_left')} value={formatRupees(limits.monthLeft)} />
      {returned >= limits.min_inr && returned < limits.balance_inr && (
        <Note icon="time-outline">
          {t(days > 0 ? 'wr_returned' : 'wr_returned_ready', {
            v: formatRupees(returned),
            days: t(byCount('x_rental_management_day', days), { n: days }),
          })}
        </Note>
      )}
    </Card>
  );
}

function FrequencyNote({ limits }: { limits: Limits }) {
  const t = useText();
  const counts = {
    countLast24h: limits.count_last_24h,
    velocityMaxDay: limits.velocity_max_per_day,
    countLastHour: limits.count_last_hour,
    velocityMaxHour: limits.velocity_max_per_hour,
  };
  if (limits.isDayFull)
    return (
      <Note icon="lock-closed" tint="danger">
        {t('x_withdraw_request_daily_request_limit_reached_in', counts)}
      </Note>
    );
  if (limits.isHourFull)
    return (
      <Note icon="time-outline" tint="warn">
        {t('x_withdraw_request_you_requested_a_withdrawal_in', counts)}
      </Note>
    );
  return null;
}
