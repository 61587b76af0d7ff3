import { useState } from 'react';
import { ListRow } from '../basics/ListRow';
import type { ListingAction } from '../listings/listingKit';
import { useAccessibility } from '../theme/accessibility';
import { COLOR } from '../theme/theme';
import { Sheet } from './Sheet';

type Props = { visible: boolean; onClose: () => void; title?: string; actions?: ListingAction[] };

// A phone shows no second overlay while the first one is sliding away.
const CLOSING_MS = 220;

export function ActionMenu({ visible, onClose, title, actions }: Props) {
  const { tap } = useAccessibility();
  // The screen may forget them at once, while the menu is still sliding away.
  const [shown, setShown] = useState({ title, actions });
  if (visible && (title !== shown.title || actions !== shown.actions)) setShown({ title, actions });
  const choose = (action: ListingAction) => {
    // The second press of an impatient finger.
    if (!visible) return;
    onClose();
    setTimeout(() => action.onPress?.(), CLOSING_MS);
  };
  return (
    <Sheet visible={visible} onClose={onClose} title={shown.title}>
      {shown.actions?.map((action) => {
        const danger = action.tone === 'danger';
        return (
          <ListRow
            key={action.key}
            title={action.label}
            icon={action.icon ?? 'ellipse-outline'}
            color={danger ? COLOR.dangerDark : COLOR.brandDeep}
            tint={danger ? COLOR.dangerTint : COLOR.brandTint}
            text={{ tone: danger ? 'dangerDark' : 'ink' }}
            right={null}
            least={tap + 4}
            padY="xs"
            onPress={() => choose(action)}
          />
        );
      })}
    </Sheet>
  );
}
