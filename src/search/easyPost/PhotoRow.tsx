/*
 * Shows the chosen photos as tiles, each with a button that removes it, and an add tile while
 * fewer than six are held. The list belongs to the parent: adding and removing both hand
 * `onChange` a function that makes the new list from the held one.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/search';
import { COLOR, type ModuleTheme, RADIUS } from '@/design/theme/theme';
import { pick } from '@/platform/picker';

const MOST_PHOTOS = 6;

/**
 * `onChange` takes a function rather than a list because the picker is awaited, and the photos may
 * have changed before it returns.
 */
type Props = { photos: string[]; theme: ModuleTheme; onChange: (change: (photos: string[]) => string[]) => void };

export function PhotoRow({ photos, theme, onChange }: Props) {
  const t = useText();

  async function add() {
    const picked = await pick('gallery', { quality: 0.7, most: MOST_PHOTOS - photos.length });
    // The set drops a photo that is picked again, which matters because the tiles use the URI as
    // their key: holding a and b and picking b and c gives a, b, c. The slice keeps the limit even
    // if the list grew meanwhile.
    onChange((held) => [...new Set([...held, ...picked.map(({ uri }) => uri)])].filter(Boolean).slice(0, MOST_PHOTOS));
  }

  return (
    <Row wrap gap="md">
      {photos.map((uri) => (
        <Stack key={uri}>
          <CachedImage source={{ uri }} style={styles.tile} />
          <Tap
            center
            least={40}
            label={a11yLabel('a11y_close')}
            onPress={() => onChange((held) => held.filter((other) => other !== uri))}
            style={styles.remove}
          >
            <IconTile name="close" size={26} iconSize={16} color={COLOR.onDark} background={COLOR.ink} />
          </Tap>
        </Stack>
      ))}
      {photos.length < MOST_PHOTOS && (
        <Tap
          center
          gap="xs"
          background={theme.tint}
          border={theme.accent}
          onPress={() => add().catch(() => {})}
          style={styles.tile}
        >
          <Icon name="camera" size={30} color={theme.dark} />
          <Text size="label" weight={800} align="center" color={theme.dark}>
            {t('ezp_addPhoto')}
          </Text>
        </Tap>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  tile: { width: 100, height: 100, borderRadius: RADIUS.md },
  remove: { position: 'absolute', top: 0, right: 0 },
});
