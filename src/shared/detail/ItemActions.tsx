import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel, type LabelKey } from '@/design/language/labels';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS, SHADOW } from '@/design/theme/theme';
import { useSaveToggle } from '../items/useSaveToggle';

type Props = { module: 'rentals' | 'market'; id: string; onSaved?(): void; onShare(): void; onReport?(): void };

/** Save, share and report on a listing's photo, beside the gallery's own button, where the bar below is taken by the deal's next step. */
export function ItemActions({ module, id, onSaved, onShare, onReport }: Props) {
  const { isSaved, toggleSaved } = useSaveToggle(module);
  const saved = isSaved(id);

  function toggle() {
    if (!saved) onSaved?.();
    void toggleSaved({ id });
  }

  const button = (icon: Glyph, label: LabelKey, onPress: () => void, color = COLOR.ink) => (
    <Tap
      center
      radius={RADIUS.chip}
      background={COLOR.surface}
      label={a11yLabel(label)}
      onPress={onPress}
      style={SHADOW.card}
    >
      <Icon name={icon} color={color} />
    </Tap>
  );
  return (
    <Row gap="sm" style={{ position: 'absolute', top: 8, right: 64 }}>
      {saved
        ? button('bookmark', 'a11y_saved', toggle, MODULE[module].dark)
        : button('bookmark-outline', 'a11y_save', toggle)}
      {button('share-social-outline', 'a11y_share', onShare)}
      {onReport && button('flag-outline', 'a11y_report', onReport)}
    </Row>
  );
}
