import type { ReactNode } from 'react';
import { Stack } from '@/design/basics/Stack';
import { ActionButton } from '@/design/listings/listingKit';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/profile';

type Props = { name: string; save: { busy: boolean; run(): unknown }; onClose(): void; children: ReactNode };

/** The frame of a listing's quick editor. It is there while it is drawn. */
export function EditSheet({ name, save, onClose, children }: Props) {
  const t = useText();
  const button = {
    key: 'save',
    label: t('ls_save_changes'),
    icon: 'checkmark-circle',
    tone: 'primary',
    busy: save.busy,
    onPress: () => save.run(),
  } as const;
  return (
    <Sheet
      visible
      title={t('ls_edit_listing')}
      subtitle={name}
      busy={save.busy}
      onClose={onClose}
      footer={<ActionButton a={button} />}
    >
      <Stack gap="md">{children}</Stack>
    </Sheet>
  );
}
