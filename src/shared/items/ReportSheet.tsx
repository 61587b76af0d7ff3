/*
 * Shows a sheet with one reason to pick and an optional text, and passes both to the `send` of the
 * screen that opened it. The choice and the text live here, while `visible` belongs to the parent.
 * Sending runs inside `useAction`, whose `busy` marks both the sheet and its button. Only a report
 * that went through clears the form, closes the sheet and shows the closing message, in that
 * order.
 */
import { useState } from 'react';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import NO_AUTOFILL from '@/design/basics/inputPresets';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { ActionButton } from '@/design/listings/listingKit';
import { Sheet } from '@/design/overlays/Sheet';
import { type TextKey, useText } from '@/design/texts/common';
import { SPACE } from '@/design/theme/theme';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';

/**
 * The type parameter ties the codes in `reasons` to the one that `send` takes, so a screen can't
 * offer a reason that its own request doesn't accept.
 */
type Props<Code extends string> = {
  visible: boolean;
  onClose(): void;
  title: string;
  reasons: readonly { code: Code; labelKey: TextKey }[];
  send(reason: Code, details: string): Promise<{ ok?: boolean; already_reported?: unknown }>;
};

/** Asks what is wrong with an item. What was chosen and written stays until a report has arrived. */
export function ReportSheet<Code extends string>({ visible, onClose, title, reasons, send }: Props<Code>) {
  const t = useText();
  // Undefined until the first tap, which keeps the send button disabled. A tap on another reason
  // replaces it, and none takes it back.
  const [reason, setReason] = useState<Code>();
  const [details, setDetails] = useState('');
  const submit = useAction(
    async () => {
      if (!reason) return;
      // If this throws, the lines below are skipped, so the sheet stays open with everything
      // filled in for another try. An earlier report of the same item isn't a failure: the form is
      // cleared and closed just the same, and only the message differs.
      const { already_reported } = orThrow(await send(reason, details));
      // A parent may keep this mounted with `visible` false. Without the reset, the next report
      // would start with the last one's reason and text.
      setReason(undefined);
      setDetails('');
      onClose();
      showAlert(t('success'), t(already_reported ? 'dd_report_earlier' : 'dd_report_submitted'));
    },
    { title: t('error'), failed: t('dd_report_failed') },
  );

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={title}
      busy={submit.busy}
      closeOnBackdrop={false}
      footer={
        <ActionButton
          a={{
            key: 'send',
            label: t('dd_submit_report'),
            tone: 'primary',
            disabled: !reason,
            busy: submit.busy,
            // The arrow function keeps the press event from reaching `run` as an argument.
            onPress: () => submit.run(),
          }}
        />
      }
    >
      <Stack accessibilityRole="radiogroup" accessibilityLabel={title}>
        {reasons.map(({ code, labelKey }) => (
          <Tap
            key={code}
            role="radio"
            selected={code === reason}
            row
            gap="md"
            padY="xs"
            onPress={() => setReason(code)}
          >
            <Icon
              name={code === reason ? 'radio-button-on' : 'radio-button-off'}
              tone={code === reason ? 'brandDeep' : 'muted'}
            />
            <Text grow weight={600}>
              {t(labelKey)}
            </Text>
          </Tap>
        ))}
      </Stack>
      <Field
        {...NO_AUTOFILL}
        multiline
        numberOfLines={4}
        size="body"
        placeholder={t('dd_additional_details')}
        maxLength={500}
        value={details}
        onChangeText={setDetails}
        inputStyle={{ minHeight: 90 }}
        style={{ marginTop: SPACE.sm }}
      />
    </Sheet>
  );
}
