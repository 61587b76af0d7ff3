import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel, type LabelKey } from '@/design/language/labels';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { showAlert } from '@/platform/alert';
import { pick } from '@/platform/picker';
import { MOST_PICKED_PHOTOS } from './rentalForm';
import { StepHeading } from './StepHeading';
import type { Wizard } from './useRentalForm';

export function PhotosStep({ draft: { photos }, change, addPhoto }: Wizard) {
  const t = useText();
  const room = MOST_PICKED_PHOTOS - photos.length;

  async function pickPhoto() {
    try {
      const [photo] = await pick('gallery', { quality: 0.7 });
      if (photo) addPhoto(photo.uri);
    } catch {
      showAlert(t('error'), t('x_add_rental_could_not_open_gallery'));
    }
  }

  const arrow = (icon: Glyph, label: LabelKey, from: number, to: number) => {
    const swapped = photos.map((uri, place) => photos[place === from ? to : place === to ? from : place] ?? uri);
    return (
      <Tap
        center
        least={40}
        label={a11yLabel(label, { n: from + 1 })}
        disabled={!photos[to]}
        onPress={() => change({ photos: swapped })}
      >
        <Icon name={icon} tone={photos[to] ? 'onDark' : 'muted'} />
      </Tap>
    );
  };

  return (
    <>
      <StepHeading title={t('ar_add_photos')}>{t('ar_min_photos')}</StepHeading>
      <Row wrap gap="md">
        {photos.map((uri, place) => (
          <Stack key={uri} radius={RADIUS.md} justify="space-between" style={styles.tile}>
            <CachedImage source={{ uri }} transition={0} style={StyleSheet.absoluteFill} />
            <Row justify="space-between" align="flex-start">
              <Stack pad="sm">
                {place === 0 && <Pill label={t('ar_cover')} color={COLOR.onDark} background={COLOR.brandDeep} />}
              </Stack>
              <Tap
                center
                label={a11yLabel('a11y_remove_photo', { n: place + 1 })}
                onPress={() => change({ photos: photos.filter((other) => other !== uri) })}
              >
                <IconTile name="close" size={28} iconSize={18} color={COLOR.danger} background={COLOR.surface} />
              </Tap>
            </Row>
            <Row justify="space-between" background={`${COLOR.ink}CC`}>
              {arrow('chevron-back', 'a11y_photo_left', place, place - 1)}
              <Text size="meta" weight={800} tone="onDark">
                {place + 1}/{photos.length}
              </Text>
              {arrow('chevron-forward', 'a11y_photo_right', place, place + 1)}
            </Row>
          </Stack>
        ))}
        {room > 0 && (
          <Tap
            center
            gap="sm"
            pad="sm"
            radius={RADIUS.md}
            border={COLOR.brand}
            background={COLOR.brandTintAlt}
            onPress={pickPhoto}
            style={[styles.tile, styles.dashed]}
          >
            <Icon name="camera" size={30} tone="brand" />
            <Text weight={800} tone="brandDeep" align="center">
              {photos.length === 0 ? t('ar_add_photos') : t('x2_add_rental_steps_add_more_left', { v: room })}
            </Text>
          </Tap>
        )}
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  tile: { flexBasis: '48%', height: 140, overflow: 'hidden' },
  dashed: { borderStyle: 'dashed' },
});
