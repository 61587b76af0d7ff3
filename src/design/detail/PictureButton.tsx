import { useWayBack } from '../basics/BackArrow';
import { Icon } from '../basics/Icon';
import { Stack } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { a11yLabel } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { useHasLargeLetters } from '../theme/textScale';
import { COLOR, RADIUS, SHADOW } from '../theme/theme';

type Props = { icon: Glyph; label: string; color?: string; onPress: () => void };

/** A round button on a photo. */
export const PictureButton = ({ icon, color = COLOR.ink, ...tap }: Props) => (
  <Tap center radius={RADIUS.chip} background={COLOR.surface} {...tap} style={SHADOW.card}>
    <Icon name={icon} color={color} />
  </Tap>
);

/**
 * The arrow of a `PageTitle`, for a page that begins with its photos. Beside three large buttons there is no room for it,
 * so it stands below them.
 */
export function BackOnPicture({ isBesideThree }: { isBesideThree?: boolean }) {
  const wayBack = useWayBack();
  const { tap } = useAccessibility();
  const top = useHasLargeLetters() && isBesideThree ? 16 + tap : 8;
  return (
    wayBack && (
      <Stack style={{ position: 'absolute', top, left: 8 }}>
        <PictureButton icon="arrow-back" label={a11yLabel('a11y_back')} onPress={wayBack} />
      </Stack>
    )
  );
}
