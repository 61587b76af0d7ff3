import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { IconTile } from '@/design/basics/IconTile';
import { SENSITIVE_INPUT } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { SafeModal } from '@/design/overlays/SafeModal';
import { type TextKey, useText } from '@/design/texts/wallet';
import { COLOR } from '@/design/theme/theme';
import { redeemCreditsCoupon } from '@/lib/api/wallet';
import { useAction } from '@/lib/loading/useAction';
import { formatNumber } from '@/lib/values/numbers';
import { showAlert } from '@/platform/alert';
import { couponRefusal, normalizeCouponInput } from './coupon';

export function CouponDialog({ onClose, onRedeemed }: { onClose(): void; onRedeemed(): void }) {
  const t = useText();
  const [code, setCode] = useState('');
  const [refusal, setRefusal] = useState<TextKey>();
  const redeem = useAction(
    async () => {
      setRefusal(undefined);
      try {
        const { credited_amount } = await redeemCreditsCoupon(code);
        onClose();
        showAlert(t('wal_redeemed'), t('wal_redeemed_body', { n: formatNumber(credited_amount) }));
        onRedeemed();
      } catch (error) {
        const known = couponRefusal((error as Error).message);
        if (!known) throw error;
        setRefusal(known);
      }
    },
    { inline: true, failed: t('w_redeem_failed') },
  );
  return (
    <SafeModal visible label={t('w_redeem_code')} showCloseButton={false} closeOnBackdrop={false} onClose={onClose}>
      <Stack gap="lg" padY="sm">
        <Stack center gap="xs">
          <IconTile name="ticket" size={56} />
          <Text heading size="h3" weight={900} align="center">
            {t('w_redeem_code')}
          </Text>
          <Text tone="body" align="center">
            {t('w_enter_code')}
          </Text>
        </Stack>
        <Field
          {...SENSITIVE_INPUT}
          autoFocus
          placeholder={t('w_coupon_code')}
          editable={!redeem.busy}
          value={code}
          onChangeText={(text) => setCode(normalizeCouponInput(text))}
          onSubmitEditing={() => redeem.run()}
          error={refusal ? t(refusal) : redeem.failure}
          // Spacing would tear the letters of the Hindi placeholder apart.
          inputStyle={{ textAlign: 'center', fontWeight: '800', letterSpacing: code ? 3 : 0 }}
        />
        <Row gap="md" align="stretch">
          <Button grow look="outlined" color={COLOR.ink} label={t('cancel')} disabled={redeem.busy} onPress={onClose} />
          <Button grow label={t('w_redeem')} busy={redeem.busy} onPress={() => redeem.run()} />
        </Row>
      </Stack>
    </SafeModal>
  );
}
