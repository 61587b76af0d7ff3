/*
 * Shows a button that opens into a form, where an admin picks a city and gives a reason before the
 * change is sent. The choice, the reason and the open flag are local state. The parent hears of
 * the new city through onChanged, which runs last, within the same write.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminChangeHomeCity } from '@/lib/api/admin/people';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { useWrite } from '../../kit/useWrite';

type Props = { userId: string; cityId: string | null; onChanged(cityId: string): unknown };

/** Somebody who has moved house, or mis-tapped their city, can't change it themselves. */
export function HomeCityChange({ userId, cityId, onChanged }: Props) {
  const [isOpen, setOpen] = useState(false);
  // useState reads cityId at mount only, so a later prop does not replace the picked city. The
  // submit button compares the pick with the current prop, and stays disabled while the two are
  // equal.
  const [chosen, setChosen] = useState(cityId);
  const [reason, setReason] = useState('');
  const change = useWrite(
    async () => {
      // The button is already disabled without a choice; this check also narrows the type, so the
      // call below gets a string.
      if (!chosen) return;
      await adminChangeHomeCity(userId, chosen, reason);
      // Closing comes after the awaited call, so a rejected change leaves the form open with the
      // city and reason still in it.
      setOpen(false);
      tell('Home city changed');
      await onChanged(chosen);
    },
    { failed: 'Could not change the home city' },
  );
  if (!isOpen) return <Button label="Change home city" size="md" onPress={() => setOpen(true)} />;
  return (
    <Stack gap={S.md}>
      <AdminCityPicker label="New home city" selectedCityId={chosen} onPick={(city) => setChosen(city?.id ?? null)} />
      <AdminText look="small">
        A share of this month then comes from the new city alone: what they have earned in the old one since the month
        began is not paid. If it can wait, change it after the month's end.
      </AdminText>
      <FormField
        label="Why"
        value={reason}
        onChange={setReason}
        placeholder="Such as: moved to Lucknow, ticket NV-1042"
      />
      <Button
        label="Change home city"
        kind="primary"
        disabled={change.busy || !chosen || chosen === cityId || !reason.trim()}
        onPress={() => change.run()}
      />
    </Stack>
  );
}
