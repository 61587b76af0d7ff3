import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { SafeModal } from '@/design/overlays/SafeModal';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { useAction } from '@/lib/loading/useAction';
import { Snapshot } from './Snapshot';

type Props = { snapshot?: string | null; onCancel(): void; onSave(title: string): Promise<unknown> };

/** Asks for a note's title. It opens empty each time, and the caller closes it. */
export const AddNotePrompt = ({ visible, ...prompt }: Props & { visible: boolean }) =>
  visible && <Prompt {...prompt} />;

function Prompt({ snapshot, onCancel, onSave }: Props) {
  const t = useText();
  const [typed, setTyped] = useState('');
  const title = typed.trim();
  const save = useAction(() => title && onSave(title));
  return (
    <SafeModal
      visible
      label={t('anpx_save_as_note')}
      onClose={onCancel}
      showCloseButton={false}
      closeOnBackdrop={false}
    >
      <Stack gap="lg" padY="sm">
        <Row gap={8}>
          <Icon name="bookmark" tone="brand" />
          <Text heading grow size="h3" weight={900}>
            {t('anpx_save_as_note')}
          </Text>
        </Row>
        <Snapshot text={snapshot} lines={3} />
        <Field
          autoFocus
          label={t('anpx_give_it_a_title')}
          placeholder={t('anpx_example')}
          maxLength={80}
          returnKeyType="done"
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={() => save.run()}
        />
        <Row gap="md">
          <Button
            grow
            look="tinted"
            color={COLOR.body}
            label={t('anpx_cancel')}
            disabled={save.busy}
            onPress={onCancel}
          />
          <Button grow label={t('anpx_save_note')} disabled={!title} busy={save.busy} onPress={() => save.run()} />
        </Row>
      </Stack>
    </SafeModal>
  );
}
