/*
 * Collects the details of a coupon and creates it. The form is turned into a coupon only when the
 * button is pressed, and that coupon is shown to the parent through onSaving for as long as the
 * request runs. One expiry moment serves both pickers, and the switch decides whether it is shown.
 * After a success the form starts afresh and the parent reloads its list.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminCreateCreditsCoupon, type NewCoupon } from '@/lib/api/admin/coupons';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { ClockSheet } from '../../kit/ClockSheet';
import { DaySheet } from '../../kit/DaySheet';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { SwitchRow } from '../../kit/SwitchRow';
import { useWrite } from '../../kit/useWrite';
import { type CouponForm, couponOf, emptyCouponForm } from './couponForms';
import { Failure } from './Failure';

/** By the phone's clock: 2026-03-05 18:30. */
const localMinute = (moment: Date) =>
  new Date(moment.getTime() - moment.getTimezoneOffset() * 60_000).toISOString().slice(0, 16).replace('T', ' ');

type Props = {
  /** The coupon that is on its way to the backend, and null once the answer has come. */
  onSaving(coupon: NewCoupon | null): void;
  /**
   * Called after a successful creation only, and awaited as the last step of the write.
   */
  onCreated(): Promise<unknown>;
};

export function NewCouponCard({ onSaving, onCreated }: Props) {
  // The function itself is passed, not its result, so React calls it once on the first render.
  const [form, setForm] = useState(emptyCouponForm);
  // One value for both sheets, so the date and time sheets can't be open together.
  const [picker, setPicker] = useState<'date' | 'time' | null>(null);
  const change = (changed: Partial<CouponForm>) => setForm((last) => ({ ...last, ...changed }));
  const create = useWrite(
    async () => {
      // Comes before onSaving, so if the form can't be turned into a coupon, the parent is never
      // told of one.
      const coupon = couponOf(form);
      onSaving(coupon);
      // The finally clears the parent's provisional card on success and on failure alike. Without
      // it a failed coupon would go on showing as being saved.
      const { coupon_id } = await adminCreateCreditsCoupon(coupon).finally(() => onSaving(null));
      tell('Coupon created', `Coupon ID: ${coupon_id}`);
      // Called again for a new form, where a success is the only way to get here. A failed request
      // keeps what was typed.
      setForm(emptyCouponForm());
      await onCreated();
    },
    { inline: true, failed: 'Could not create coupon.' },
  );
  // Serves the four text fields. The expiry and its switch are no texts and go through change
  // directly.
  const field = (name: 'code' | 'amount' | 'maxUses' | 'userId') => ({
    value: form[name],
    editable: !create.busy,
    onChange: (text: string) => change({ [name]: text }),
  });
  // Shared by both sheets. Each starts from the current expiry and replaces it with the moment it
  // hands back, so a date and a time picked one after the other end up in the same value.
  const sheet = { value: form.expiry, onPick: (expiry: Date) => change({ expiry }), onClose: () => setPicker(null) };

  // Switching the expiry off changes only the expires flag, so the picked moment is still there
  // when it is switched on again. The selected moment goes through localMinute because toISOString
  // writes UTC: at UTC+5:30 the offset is -330, subtracting it adds 330 minutes, and 13:00 UTC
  // reads 18:30.
  return (
    <Card title="Generate NC Coupon">
      <FormField
        maxLength={60}
        label="Coupon Code"
        placeholder="CODE100"
        autoCapitalize="characters"
        {...field('code')}
      />
      <Row gap={S.md}>
        <FormField label="NC Amount" placeholder="0" keyboardType="numeric" style={{ flex: 1 }} {...field('amount')} />
        <FormField label="Max Uses" placeholder="1" keyboardType="numeric" style={{ flex: 1 }} {...field('maxUses')} />
      </Row>
      <FormField label="Specific User ID (Optional)" placeholder="UUID" autoCapitalize="none" {...field('userId')} />
      <SwitchRow
        first
        label="Expiry / Ends At (Optional)"
        meta={form.expires ? 'Enabled' : 'No Expiry'}
        value={form.expires}
        disabled={create.busy}
        onChange={(expires) => change({ expires })}
        style={{ paddingHorizontal: 0 }}
      />
      {form.expires && (
        <>
          <Row gap={S.sm}>
            <Button size="md" flex={1} label="Pick Date" disabled={create.busy} onPress={() => setPicker('date')} />
            <Button size="md" flex={1} label="Pick Time" disabled={create.busy} onPress={() => setPicker('time')} />
          </Row>
          <AdminText look="meta">{`Selected: ${localMinute(form.expiry)}`}</AdminText>
        </>
      )}
      <Failure text={create.failure} />
      <Button kind="primary" icon="ticket" label="Create Coupon" busy={create.busy} onPress={create.run} />
      <AdminText look="meta">Redemptions are paid from COUPON_RESERVE_NC. Fill it in Ledger › Adjustments.</AdminText>
      <DaySheet visible={picker === 'date'} title="Pick Date" {...sheet} />
      <ClockSheet visible={picker === 'time'} title="Pick Time" {...sheet} />
    </Card>
  );
}
