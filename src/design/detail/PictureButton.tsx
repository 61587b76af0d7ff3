import { useWayBack } from '../basics/BackArrow';
import { Icon } from '../basics/Icon';
import { Stack } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { a11yLabel } from '../language/labels';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS, SHADOW } from '../theme/theme';

type Props = { icon: Glyph; label: string; color?: string; onPress: () => void };

/** A round button on a photo. */
export const PictureButton = ({ icon, color = COLOR.ink, ...tap }: Props) => (
  <Tap center radius={RADIUS.chip} background={COLOR.surface} {...tap} style={SHADOW.card}>
    <Icon name={icon} color={color} />
  </Tap>
);

/** The arrow of a `PageTitle`, for a page that begins with its photos. */
export function BackOnPicture() {
  const wayBack = useWayBack();
  return (
    wayBack && (
      <Stack style={{ position: 'absolute', top: 8, left: 8 }}>
        <PictureButton icon="arrow-back" label={a11yLabel('a11y_back')} onPress={wayBack} />
      </Stack>
    )
  );
}
