import { useState } from 'react';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { Input } from '@/design/basics/Input';
import { digitsOnly, FORM_NO_AUTOFILL, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { ActionButton, useStyles } from '@/design/listings/listingKit';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/profile';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { calculateStockFee, updateListingQuantity } from '@/lib/api/market/selling';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { payAgreed } from '@/shared/credits/payAgreed';

const MOST = 9999;

type Props = { listingId: string; start: number; onClose(): void; onSaved(): unknown };

/** Changes a listing's stock, and asks first where that costs credits. */
export function StockBar({ listingId, start, onClose, onSaved }: Props) {
  const t = useText();
  const styles = useStyles();
  const [text, setText] = useState(String(start));
  const newTotal = Number(text);

  async function saveQty() {
    if (newTotal < 1) return showAlert(t('md_invalid'), t('ls_enter_at_least_1'));
    const { fee, extraBatches, unknown } = await calculateStockFee({ listingId, newTotal });
    // The backend would take a fee that nobody has agreed to.
    if (unknown) return showAlert(t('error'), t('mlist_stock_fee_unknown'));
    const message = t('mlist_stock_fee_body', { message: t('mlist_stock_batches', { n: extraBatches }), fee });
    if (fee > 0 && !(await ask({ title: t('ls_stock_fee_required'), message, yes: t('upx_pay', { cost: fee }) })))
      return;
    const updated = await payAgreed(fee, (maxFeeNc) => updateListingQuantity({ listingId, newTotal, maxFeeNc }));
    if (!updated) return;
    const { available, extra_fee_charged: v } = updated;
    onClose();
    showAlert(
      t('x_listings_updated'),
      t(v > 0 ? 'x2_listings_stock_available_fee_charged_nc' : 'x2_listings_stock_available_no_extra_fee', {
        available,
        v,
      }),
    );
    onSaved();
  }
  const { run, busy } = useAction(saveQty, { title: t('error') });
  const step = { center: true, radius: RADIUS.sm, background: COLOR.fill, disabled: busy };

  return (
    <Row {...FORM_NO_AUTOFILL} gap="xs" pad="sm" style={styles.actionBar}>
      <Tap {...step} label={t('mlist_qty_minus')} onPress={() => setText(String(Math.max(1, newTotal - 1)))}>
        <Icon name="remove" />
      </Tap>
      <Input
        {...NO_AUTOFILL}
        size="title"
        accessibilityLabel={t('ls_new_qty')}
        placeholder={t('ls_new_qty')}
        keyboardType="number-pad"
        maxLength={String(MOST).length}
        value={text}
        onChangeText={(typed) => setText(digitsOnly(typed))}
        style={{ flex: 1, minWidth: 0, alignSelf: 'stretch', textAlign: 'center' }}
      />
      <Tap {...step} label={t('mlist_qty_plus')} onPress={() => setText(String(Math.min(MOST, newTotal + 1)))}>
        <Icon name="add" />
      </Tap>
      <ActionButton a={{ key: 'save', label: t('ls_save'), tone: 'primary', busy, onPress: () => run() }} />
      <CloseButton disabled={busy} onPress={onClose} />
    </Row>
  );
}
