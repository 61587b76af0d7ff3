import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { mayPick, pick, type Source } from '@/platform/picker';
import { friendlyError } from '../language/friendlyError';
import { useLanguage } from '../language/language';
import { at, atf, type TextKey } from '../texts/common';
import type { Glyph } from '../theme/icons';
import { COLOR, type FontTable, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';
import { CachedImage } from './CachedImage';

const QUALITY = 0.7;

type Props = {
  /** Their addresses on this phone. */
  photos: string[];
  onChange: (photos: string[]) => void;
  most: number;
  /** The first photo stands for all of them; a press on another one puts it there. */
  hasCover?: boolean;
  /** For screen readers, where the page has several of these. */
  label?: string;
  color: string;
};

/** The photos of a form, and the ways to add some. */
export function PhotoPicker({ photos, onChange, most, hasCover = false, label, color }: Props) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  // A photo takes a while to arrive, and others may come or go meanwhile.
  const newest = useRef(photos);
  useEffect(() => {
    newest.current = photos;
  });
  const remove = (uri: string) => onChange(photos.filter((other) => other !== uri));

  async function add(source: Source) {
    try {
      if (source === 'camera' && !(await mayPick('camera')))
        return showAlert(at('pd_permission', lang), at('pd_camera_required', lang));
      const [photo] = await pick(source, { quality: QUALITY });
      if (photo) onChange([...newest.current, photo.uri].slice(0, most));
    } catch (error) {
      showAlert(at('error', lang), friendlyError(error, lang, at('pd_photo_pick_failed', lang)));
    }
  }

  const askToRemove = (uri: string) =>
    showAlert(at('pd_remove_photo_q', lang), '', [
      { text: at('cancel', lang), style: 'cancel' },
      { text: at('pd_remove', lang), style: 'destructive', onPress: () => remove(uri) },
    ]);

  const source = (kind: Source, icon: Glyph, text: TextKey, a11y = at(text, lang)) => (
    <Pressable accessibilityRole="button" accessibilityLabel={a11y} onPress={() => add(kind)} style={styles.add}>
      <Ionicons name={icon} size={24} color={color} />
      <Text style={[styles.addLabel, { color }]}>{at(text, lang)}</Text>
    </Pressable>
  );

  return (
    <View style={styles.grid}>
      {photos.map((uri, place) => {
        const isCover = hasCover && place === 0;
        const canLead = hasCover && place > 0;
        return (
          <View key={uri} style={styles.tile}>
            <Pressable
              accessibilityRole={canLead ? 'button' : 'image'}
              accessibilityLabel={
                canLead ? atf('pd_make_cover', lang, { n: place + 1 }) : isCover ? at('pd_cover', lang) : label
              }
              onPress={canLead ? () => onChange([uri, ...photos.filter((other) => other !== uri)]) : undefined}
              onLongPress={() => askToRemove(uri)}
              style={[styles.photo, isCover && { borderWidth: 3, borderColor: color }]}
            >
              <CachedImage source={{ uri }} transition={0} style={styles.picture} />
              {isCover && (
                <View style={[styles.cover, { backgroundColor: color }]}>
                  <Ionicons name="star" size={12} color={COLOR.onDark} />
                  <Text style={styles.coverText}>{at('pd_cover', lang)}</Text>
                </View>
              )}
            </Pressable>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={at('pd_remove', lang)}
              onPress={() => remove(uri)}
              style={styles.remove}
            >
              <View style={styles.removeDisc}>
                <Ionicons name="close" size={16} color={COLOR.onDark} />
              </View>
            </Pressable>
          </View>
        );
      })}
      {photos.length < most && source('gallery', 'images', 'pd_gallery', label)}
      {photos.length < most && hasCover && source('camera', 'camera', 'pd_camera')}
    </View>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
    tile: { flexBasis: '31%', aspectRatio: 1 },
    photo: { flex: 1, overflow: 'hidden', backgroundColor: COLOR.fill, borderRadius: RADIUS.sm },
    picture: { flex: 1 },
    cover: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.xs,
      paddingVertical: 3,
    },
    coverText: { fontSize: font.label, fontWeight: '800', color: COLOR.onDark },
    remove: {
      position: 'absolute',
      top: 0,
      right: 0,
      width: 44,
      height: 44,
      alignItems: 'flex-end',
      padding: SPACE.xs,
    },
    removeDisc: {
      width: 26,
      height: 26,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(15, 23, 42, 0.75)',
      borderRadius: 13,
    },
    add: {
      flexBasis: '31%',
      minHeight: 100,
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.xs,
      padding: SPACE.xs,
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: COLOR.faint,
      borderRadius: RADIUS.sm,
    },
    addLabel: { fontSize: font.meta, fontWeight: '800', textAlign: 'center' },
  });
