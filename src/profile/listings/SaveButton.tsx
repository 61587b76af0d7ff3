import { ActionButton } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/profile';

export function SaveButton({ save }: { save: { busy: boolean; run(): unknown } }) {
  const t = useText();
  return (
    <ActionButton
      a={{
        key: 'save',
        label: t('ls_save_changes'),
        icon: 'checkmark-circle',
        tone: 'primary',
        busy: save.busy,
        onPress: () => save.run(),
      }}
    />
  );
}
