/*
 * Shared pieces for the verification forms: a titled group, a consent checkbox and a submit
 * button. They hold no state; values come in as props and changes go back through callbacks.
 */
import type { PropsWithChildren } from 'react';
import { Button, type ButtonProps } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';

export function FieldGroup({ title, hint, children }: PropsWithChildren<{ title: string; hint?: string }>) {
  return (
    <Stack gap="md">
      <Stack gap={2}>
        <Text heading size="title" weight={800}>
          {title}
        </Text>
        {hint ? (
          <Text size="meta" leading={1.4} tone="muted">
            {hint}
          </Text>
        ) : null}
      </Stack>
      {children}
    </Stack>
  );
}

type ConsentProps = { declaration: string; accepted: boolean; onChange(accepted: boolean): void; disabled: boolean };

/**
 * The new value is computed from the prop, so the tick moves only once the parent has stored what
 * onChange hands it.
 */
export function ConsentRow({ declaration, accepted, onChange, disabled }: ConsentProps) {
  return (
    <Tap
      row
      role="checkbox"
      gap="md"
      align="flex-start"
      selected={accepted}
      disabled={disabled}
      onPress={() => onChange(!accepted)}
    >
      <Icon name={accepted ? 'checkbox' : 'square-outline'} size={26} tone={accepted ? 'brand' : 'muted'} />
      <Text grow size="meta" leading={1.45} tone="body">
        {declaration}
      </Text>
    </Tap>
  );
}

/** A form's main button. Until the form is complete it is grey, and says below what is missing. */
export function SubmitButton({ ready, blocker, ...button }: ButtonProps & { ready: boolean; blocker?: string }) {
  // The disabled prop must come after the spread. Placed before it, a caller's disabled={false}
  // would switch the button on while ready is still false. The blocker is a polite live region, so
  // a screen reader can announce a changed reason without interrupting.
  return (
    <Stack gap="sm">
      <Button size="large" {...button} disabled={!ready || button.disabled} />
      {blocker ? (
        <Text size="label" tone="muted" align="center" aria-live="polite">
          {blocker}
        </Text>
      ) : null}
    </Stack>
  );
}
