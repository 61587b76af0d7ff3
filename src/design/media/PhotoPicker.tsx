import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { mayUseCamera, type Picked, pick, type Source } from '@/platform/picker';
import { Icon } from '../basics/Icon';
import { IconTile } from '../basics/IconTile';
import { Row } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import { useReturnedPhoto } from '../forms/useFormState';
import { friendlyError } from '../language/friendlyError';
import { a11yLabel, withVisible } from '../language/labels';
import { useLanguage } from '../language/language';
import { type TextKey, useText } from '../texts/common';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS } from '../theme/theme';
import { CachedImage } from './CachedImage';

const QUALITY = 0.7;

type Props = {
  /** Their addresses on this phone. */
  photos: string[];
  onChange: (photos: string[]) => void;
  most: number;
  /** As many at a time as there is room for, and not one by one. */
  several?: boolean;
  /** The first photo stands for all of them; a press on another one puts it there. */
  hasCover?: boolean;
  /** For screen readers, where the page has several of these. */
  label?: string;
  color: string;
};

/** The photos of a form, and the ways to add some. */
export function PhotoPicker({ photos, onChange, most, several = false, hasCover = false, label, color }: Props) {
  const { lang } = useLanguage();
  const t = useText();
  // A photo takes a while to arrive, and others may come or go meanwhile.
  const newest = useRef(photos);
  useEffect(() => {
    newest.current = photos;
  });
  const remove = (uri: string) => onChange(photos.filter((other) => other !== uri));

  const tellLimit = () => showAlert(t('pd_limit'), t('pd_max_photos', { count: most }));

  function take(picked: Picked[]) {
    const all = [...newest.current, ...picked.map(({ uri }) => uri)];
    onChange(all.slice(0, most));
    if (all.length > most) tellLimit();
  }
  const field = label ?? 'photos';
  useReturnedPhoto(field, (photo) => take([photo]));

  async function add(source: Source) {
    try {
      if (source === 'camera' && !(await mayUseCamera())) return showAlert(t('pd_permission'), t('pd_camera_required'));
      const room = several ? most - photos.length : 1;
      const onTooMany = several ? tellLimit : undefined;
      const picked = await pick(source, { quality: QUALITY, most: room, onTooMany, field });
      if (picked.length > 0) take(picked);
    } catch (error) {
      showAlert(t('error'), friendlyError(error, lang, t('pd_photo_pick_failed')));
    }
  }

  const askToRemove = (uri: string) =>
    showAlert(t('pd_remove_photo_q'), '', [
      { text: t('cancel'), style: 'cancel' },
      { text: t('pd_remove'), style: 'destructive', onPress: () => remove(uri) },
    ]);

  const source = (kind: Source, icon: Glyph, text: TextKey, a11y = t(text)) => (
    <Tap
      center
      gap="xs"
      pad="xs"
      radius={RADIUS.sm}
      border={COLOR.faint}
      label={withVisible(t(text), a11y)}
      onPress={() => add(kind)}
      style={styles.add}
    >
      <Icon name={icon} size={24} color={color} />
      <Text size="meta" weight={800} align="center" color={color}>
        {t(text)}
      </Text>
    </Tap>
  );

  return (
    <Row wrap align="stretch" gap="sm">
      {photos.map((uri, place) => {
        const isCover = hasCover && place === 0;
        const canLead = hasCover && place > 0;
        return (
          <View key={uri} style={styles.tile}>
            <Tap
              grow
              radius={RADIUS.sm}
              background={COLOR.fill}
              accessibilityRole={canLead ? 'button' : 'image'}
              label={canLead ? t('pd_make_cover', { n: place + 1 }) : isCover ? t('pd_cover') : label}
              onPress={canLead ? () => onChange([uri, ...photos.filter((other) => other !== uri)]) : undefined}
              onLongPress={() => askToRemove(uri)}
              style={[styles.photo, isCover && { borderWidth: 3, borderColor: color }]}
            >
              <CachedImage source={{ uri }} transition={0} style={styles.picture} />
              {isCover && (
                <Row center gap="xs" padY={3} background={color} style={styles.cover}>
                  <Icon name="star" size={12} tone="onDark" />
                  <Text size="label" weight={800} tone="onDark">
                    {t('pd_cover')}
                  </Text>
                </Row>
              )}
            </Tap>
            <Tap
              least={44}
              align="flex-end"
              pad="xs"
              label={a11yLabel('a11y_remove_photo', { n: place + 1 })}
              onPress={() => remove(uri)}
              style={styles.remove}
            >
              <IconTile name="close" size={26} iconSize={16} color={COLOR.onDark} background={`${COLOR.ink}BF`} />
            </Tap>
          </View>
        );
      })}
      {photos.length < most && source('gallery', 'images', 'pd_gallery', label)}
      {photos.length < most && hasCover && source('camera', 'camera', 'pd_camera')}
    </Row>
  );
}

const styles = StyleSheet.create({
  tile: { flexBasis: '31%', aspectRatio: 1 },
  photo: { overflow: 'hidden' },
  picture: { flex: 1 },
  cover: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  remove: { position: 'absolute', top: 0, right: 0 },
  add: { flexBasis: '31%', minHeight: 100, borderStyle: 'dashed' },
});
