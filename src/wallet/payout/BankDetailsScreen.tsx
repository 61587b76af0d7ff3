import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { FORM_NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/wallet';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import { formatNumber, formatRupees } from '@/lib/values/numbers';
import AppHeader from '@/shared/header/AppHeader';
import type { WalletRoutes } from '@/shared/navigation/routes';
import { useWalletNavigation } from '../useWalletNavigation';
import { Divider, ErrorText, Heading, Note, ValueRow } from '../walletParts';
import { splitAmount } from '../withdraw/amounts';
import { BankFields, UpiFields } from './payoutFields';
import { destinationOf, emptyPayoutForm, isBegun, type PayoutForm } from './payoutForm';
import { RequestSubmitted } from './RequestSubmitted';
import { usePayoutRequest } from './usePayoutRequest';

/** The second and last step of a withdrawal: where the money goes. */
export function BankDetailsScreen() {
  const navigation = useWalletNavigation();
  const { params } = useRoute<RouteProp<WalletRoutes, 'WithdrawBankDetails'>>();
  const { amountInr, redemptionPercent, holdDays, profile } = params;
  const t = useText();
  const profileName = profile?.full_name ?? '';
  const [form, setForm] = useState(() => emptyPayoutForm(profileName));
  const change = (changes: Partial<PayoutForm>) => setForm((before) => ({ ...before, ...changes }));
  const request = usePayoutRequest(amountInr, redemptionPercent);
  const { lang } = useLanguage();
  const guard = useUnsavedGuard(isBegun(form) && !request.result, { lang, kind: 'changes' });
  const { percent } = request;
  const split = percent === undefined ? null : splitAmount(amountInr, percent);
  const destination = destinationOf(form);
  const Fields = form.method === 'bank' ? BankFields : UpiFields;

  const footer = (
    <Stack grow gap="sm">
      <ErrorText>{request.error}</ErrorText>
      <Button
        size="large"
        icon="shield-checkmark"
        label={t('x_bank_details_submit_request', { v: formatNumber(amountInr) })}
        disabled={!destination}
        busy={request.busy}
        onPress={() => destination && request.submit(destination)}
      />
    </Stack>
  );

  return (
    <Screen
      header={<AppHeader />}
      title={t('x_bank_details_payout_details')}
      onBack={navigation.goBack}
      footer={footer}
    >
      <Card gap="sm">
        <ValueRow label={t('x_bank_details_withdrawal')} value={formatRupees(amountInr)} />
        <ValueRow label={t('x_bank_details_redemption_rate')} value={split ? `${percent}%` : '—'} />
        <Divider />
        <ValueRow
          strong
          tone="successDark"
          label={t('w_amount_after_fee')}
          value={split ? formatRupees(split.payoutInr) : '—'}
        />
        <Note icon="time-outline">
          {holdDays > 0 ? t('x_withdraw_request_processed_after_a_day_review', { holdDays }) : t('wr_no_wait')}
        </Note>
      </Card>

      <Heading>{t('w_choose_payout')}</Heading>
      <Row gap="md" align="stretch" role="radiogroup">
        <Method
          icon="business"
          label={t('w_bank_account')}
          active={form.method === 'bank'}
          onPress={() => change({ method: 'bank' })}
        />
        <Method
          icon="phone-portrait"
          label="UPI"
          active={form.method === 'upi'}
          onPress={() => change({ method: 'upi' })}
        />
      </Row>
      <Card gap="lg" {...FORM_NO_AUTOFILL}>
        <Fields form={form} onChange={change} profileName={profileName} editable={!request.busy} />
        <Note icon="lock-closed">
          {t('x_bank_details_profile_name_on_record')} <Text weight={800}>{profileName}</Text>
        </Note>
      </Card>
      {split && (
        <Text size="meta" leading={1.45} tone="body">
          {t('x_bank_details_is_held_from_your_reward', {
            v: formatNumber(amountInr),
            redemptionPercent: String(percent),
            v2: formatNumber(split.payoutInr),
            v3: formatNumber(split.poolReturnInr),
          })}
        </Text>
      )}
      {request.result && (
        <RequestSubmitted
          result={request.result}
          onDone={() => {
            guard.allow();
            request.clearResult();
            navigation.popToTop();
          }}
        />
      )}
    </Screen>
  );
}

function Method({ icon, label, active, onPress }: { icon: Glyph; label: string; active: boolean; onPress(): void }) {
  const tone = active ? 'onDark' : 'ink';
  return (
    <Card
      grow
      center
      gap="xs"
      pad="md"
      role="radio"
      selected={active}
      background={active ? COLOR.brandDeep : COLOR.surface}
      onPress={onPress}
    >
      <Icon name={icon} size={24} tone={tone} />
      <Text weight={800} align="center" tone={tone}>
        {label}
      </Text>
    </Card>
  );
}
