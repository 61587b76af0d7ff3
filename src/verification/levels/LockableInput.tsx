/*
 * Switches between an ordinary text field and a read-only line showing the saved value. The parent
 * owns the lock: the edit button merely calls back, and the field opens when the parent passes
 * locked as false.
 */
import { Button } from '@/design/basics/Button';
import { Field, type FieldProps } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/verification';
import { COLOR, RADIUS } from '@/design/theme/theme';

/**
 * Without permanent, a locked input shows an edit button, so the caller should pass onEdit as well
 * as editable: an omitted editable leaves that button disabled.
 */
type Props = FieldProps & { label: string; locked: boolean; optional?: boolean; permanent?: boolean; onEdit?(): void };

/** A field that, once saved, only shows its value until it is reopened. */
export function LockableInput({ label, locked, optional, permanent, onEdit, ...input }: Props) {
  const t = useText();
  // NO_AUTOFILL is spread last, so its settings win over those of the caller.
  if (!locked)
    return (
      <Field label={optional ? `${label} ${t('x_verify_account_optional')}` : label} {...input} {...NO_AUTOFILL} />
    );
  // Of the field's props, only value and editable are used here. A blank value shows as a dash.
  return (
    <Stack gap={6}>
      <Text weight={700}>{label}</Text>
      <Row gap="xs" padX="lg" radius={RADIUS.sm} background={COLOR.successTint} style={{ minHeight: 48 }}>
        <Text grow size="title" weight={700} numberOfLines={1}>
          {input.value?.trim() || '—'}
        </Text>
        {permanent ? (
          <>
            <Icon name="lock-closed" size={13} tone="successDark" />
            <Text size="label" weight={800} tone="successDark">
              {t('x_verify_account_permanent')}
            </Text>
          </>
        ) : (
          <Button
            look="text"
            padX={0}
            hitSlop={10}
            label={t('edit')}
            a11y={`${t('edit')}: ${label}`}
            disabled={!input.editable}
            onPress={onEdit}
          />
        )}
      </Row>
    </Stack>
  );
}
