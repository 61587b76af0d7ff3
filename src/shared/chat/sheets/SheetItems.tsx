import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';

export type SheetItem = { icon: Glyph; label: string; color?: string; onPress?(): unknown; staysOpen?: boolean };

type Props = { items: (SheetItem | false | undefined)[]; closeLabel: string; onClose?(): void };

/** The actions of a sheet, and the way out. Each closes the sheet before it runs. */
export function SheetItems({ items, closeLabel, onClose }: Props) {
  function run({ onPress, staysOpen }: SheetItem) {
    if (!staysOpen) onClose?.();
    onPress?.();
  }
  return (
    <>
      {items.map(
        (item) =>
          item && (
            <ListRow
              key={item.label}
              title={item.label}
              gap="lg"
              left={<Icon name={item.icon} size={22} color={item.color ?? COLOR.ink800} />}
              right={null}
              text={{ size: 'title', weight: 600, color: item.color ?? COLOR.ink800 }}
              onPress={() => run(item)}
            />
          ),
      )}
      <Button look="tinted" color={COLOR.body} label={closeLabel} onPress={onClose} style={{ marginTop: 8 }} />
    </>
  );
}
