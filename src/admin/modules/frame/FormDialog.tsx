import type { ReactNode } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { Button } from '../../kit/Button';
import { Chip } from '../../kit/Chip';
import { Sheet } from '../../kit/Sheet';

type Props = {
  title: string;
  sub?: string;
  submitLabel: string;
  disabled?: boolean;
  onSubmit(): unknown;
  onClose(): void;
  children: ReactNode;
};

/** A short form with "Cancel" and one more button. It is open while it is drawn, so every opening starts afresh. */
export function FormDialog({ submitLabel, disabled, onSubmit, ...sheet }: Props) {
  const footer = (
    <>
      <Button flex={1} kind="outline" label="Cancel" onPress={sheet.onClose} />
      <Button flex={1.4} label={submitLabel} disabled={disabled} onPress={onSubmit} />
    </>
  );
  return <Sheet visible footer={footer} {...sheet} />;
}

type Amounts = { amounts: readonly number[]; unit?: string; typed: string; onPick(typed: string): void };

export function QuickAmounts({ amounts, unit = '', typed, onPick }: Amounts) {
  return (
    <Row wrap gap={S.sm}>
      {amounts.map(String).map((amount) => (
        <Chip key={amount} label={amount + unit} active={amount === typed} onPress={() => onPick(amount)} />
      ))}
    </Row>
  );
}
