/*
 * Lays save, share and, where `onReport` is given, report buttons over a picture; saving goes
 * through `useSaveToggle`, while sharing and reporting are left to the caller's callbacks.
 */
import { Row } from '@/design/basics/Stack';
import { PictureButton } from '@/design/detail/PictureButton';
import { a11yLabel } from '@/design/language/labels';
import { useAccessibility } from '@/design/theme/accessibility';
import { MODULE } from '@/design/theme/theme';
import { useSaveToggle } from '../items/useSaveToggle';

type Props = { module: 'rentals' | 'market'; id: string; onSaved?(): void; onShare(): void; onReport?(): void };

/** Save, share and report on a listing's photo, beside the gallery's own button, where the bar below is taken by the deal's next step. */
export function ItemActions({ module, id, onSaved, onShare, onReport }: Props) {
  const { isSaved, toggleSaved } = useSaveToggle(module);
  const { tap } = useAccessibility();
  const saved = isSaved(id);

  function toggle() {
    // `saved` is the state before the press, so `onSaved` runs when an item is being saved, not
    // when it is taken off again. It doesn't wait for `toggleSaved` to finish.
    if (!saved) onSaved?.();
    void toggleSaved({ id });
  }

  // The right offset keeps one tap width free: with `tap` at 44 the row ends 60 from the edge.
  return (
    <Row gap="sm" style={{ position: 'absolute', top: 8, right: 16 + tap }}>
      <PictureButton
        icon={saved ? 'bookmark' : 'bookmark-outline'}
        label={a11yLabel(saved ? 'a11y_saved' : 'a11y_save')}
        color={saved ? MODULE[module].dark : undefined}
        onPress={toggle}
      />
      <PictureButton icon="share-social-outline" label={a11yLabel('a11y_share')} onPress={onShare} />
      {onReport && <PictureButton icon="flag-outline" label={a11yLabel('a11y_report')} onPress={onReport} />}
    </Row>
  );
}
