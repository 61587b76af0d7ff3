import type { ReactNode } from 'react';
import { Button, type ButtonProps } from '@/design/basics/Button';
import { FORM_NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Stack } from '@/design/basics/Stack';
import { Sheet } from '@/design/overlays/Sheet';
import { MARKET } from '../deals/dealFacts';

/** `onSent` closes the sheet and tells the person. */
export type SheetEnds = { onClose(): void; onSent(title: string, message?: string): void };
type Props = { title: string; subtitle?: string; submit: ButtonProps; onClose(): void; children: ReactNode };

/** A form with one button, which can't be closed while it is being sent. */
export function FormSheet({ submit, children, ...sheet }: Props) {
  return (
    <Sheet
      {...sheet}
      visible
      busy={submit.busy}
      closeOnBackdrop={false}
      footer={<Button grow size="large" color={MARKET.dark} {...submit} />}
    >
      <Stack gap="md" {...FORM_NO_AUTOFILL}>
        {children}
      </Stack>
    </Sheet>
  );
}
