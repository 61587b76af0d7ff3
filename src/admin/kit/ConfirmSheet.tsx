import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, LAYOUT, R, S, type Tone } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { Dot, StatusPill } from './adminStatus';
import { Button, type ButtonProps } from './Button';
import { FormField } from './FormField';
import { SheetBody, SheetFrame } from './Sheet';
import { useFocusOnOpen } from './useFocusOnOpen';

type Props = {
  visible: boolean;
  kicker?: string;
  kickerTone?: Tone;
  title: string;
  body?: string;
  consequences?: readonly string[];
  inputLabel?: string;
  inputPlaceholder?: string;
  requireReason?: boolean;
  ctaLabel?: string;
  ctaKind?: ButtonProps['kind'];
  busy?: boolean;
  onCancel(): void;
  onConfirm(reason: string): unknown;
};

/** Asks an admin to confirm what can't be undone, and for the reason. It never closes by itself. */
export const ConfirmSheet = (props: Props) => (
  <SheetFrame visible={props.visible} title={props.title} busy={props.busy} onClose={props.onCancel}>
    <Question {...props} />
  </SheetFrame>
);

function Question({
  kicker = 'Confirm — irreversible',
  kickerTone = 'bad',
  title,
  body,
  consequences = [],
  inputLabel = 'Reason (recorded in the audit log)',
  inputPlaceholder = 'Why are you doing this?',
  requireReason = true,
  ctaLabel = 'Confirm',
  ctaKind = 'primary',
  busy,
  onCancel,
  onConfirm,
}: Props) {
  const [typed, setTyped] = useState('');
  const field = useFocusOnOpen();
  const reason = typed.trim();
  const footer = (
    <>
      <Button flex={1} label="Cancel" disabled={busy} onPress={onCancel} />
      <Button
        flex={1.4}
        kind={ctaKind}
        label={ctaLabel}
        busy={busy}
        disabled={requireReason && !reason}
        onPress={() => onConfirm(reason)}
      />
    </>
  );
  return (
    <SheetBody footer={footer}>
      <StatusPill label={kicker} tone={kickerTone} style={{ alignSelf: 'flex-start', minHeight: 24 }} />
      <AdminText heading look="sheetTitle">
        {title}
      </AdminText>
      {body ? (
        <AdminText size={13} lineHeight={19}>
          {body}
        </AdminText>
      ) : null}
      {consequences.length > 0 && (
        <Stack gap={S.md} pad={S.lg} radius={R.md} background={C.surfaceSunken}>
          {consequences.map((consequence) => (
            <Row key={consequence} align="flex-start" gap={S.md}>
              <Stack padY={7}>
                <Dot color={C.fainter} size={5} />
              </Stack>
              <AdminText grow>{consequence}</AdminText>
            </Row>
          ))}
        </Stack>
      )}
      <FormField
        kind="area"
        inputRef={field}
        maxLength={500}
        label={inputLabel}
        placeholder={inputPlaceholder}
        value={typed}
        onChange={setTyped}
        editable={!busy}
        inputStyle={{ minHeight: LAYOUT.minTap }}
      />
    </SheetBody>
  );
}
