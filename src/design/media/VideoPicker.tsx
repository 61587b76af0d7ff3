import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { pick } from '@/platform/picker';
import { a11yLabel } from '../language/labels';
import { useLanguage } from '../language/language';
import { at, atf } from '../texts/common';
import { COLOR, type FontTable, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

/** `duration` is in whole seconds. */
export type PickedVideo = { uri: string; fileName: string; mimeType: string; sizeMB: number; duration: number };

type Props = {
  video: PickedVideo | null;
  onChange: (video: PickedVideo | null) => void;
  mostSeconds: number;
  mostMB: number;
  color: string;
};

const MEGABYTE = 1_048_576;
// Phones cut a video off a moment too late.
const GRACE_SECONDS = 5;

/** The one video of a form. */
export function VideoPicker({ video, onChange, mostSeconds, mostMB, color }: Props) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);

  async function choose() {
    try {
      const [picked] = await pick('gallery', { kinds: ['videos'], quality: 0.7, mostSeconds });
      if (!picked) return;
      const sizeMB = (picked.fileSize ?? 0) / MEGABYTE;
      const duration = Math.round((picked.duration ?? 0) / 1000);
      if (sizeMB > mostMB) return showAlert(at('pd_too_large', lang), atf('pd_too_large_msg', lang, { mb: mostMB }));
      if (duration > mostSeconds + GRACE_SECONDS)
        return showAlert(at('pd_too_long', lang), atf('pd_too_long_msg', lang, { seconds: mostSeconds }));
      onChange({
        uri: picked.uri,
        fileName: picked.fileName || `video_${Date.now()}.mp4`,
        mimeType: picked.mimeType || 'video/mp4',
        sizeMB,
        duration,
      });
    } catch (error) {
      console.warn('[VideoPicker]', (error as Error).message);
      showAlert(at('error', lang), at('pd_video_pick_failed', lang));
    }
  }

  if (!video)
    return (
      <Pressable accessibilityRole="button" onPress={choose} style={[styles.row, styles.empty]}>
        <Ionicons name="videocam" size={24} color={color} />
        <Text style={[styles.label, { color }]}>{at('pd_pick_video', lang)}</Text>
      </Pressable>
    );
  return (
    <View style={[styles.row, styles.held]}>
      <Ionicons name="videocam" size={24} color={color} />
      <Text style={styles.label}>{`${video.duration}s · ${video.sizeMB.toFixed(1)}MB`}</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={a11yLabel('a11y_delete')}
        onPress={() => onChange(null)}
        style={styles.remove}
      >
        <Ionicons name="trash-outline" size={20} color={COLOR.dangerDark} />
      </Pressable>
    </View>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      minHeight: Math.max(56, font.minTap),
      paddingLeft: SPACE.lg,
      borderWidth: 1,
      borderRadius: RADIUS.sm,
    },
    empty: { justifyContent: 'center', paddingRight: SPACE.lg, borderStyle: 'dashed', borderColor: COLOR.faint },
    held: { backgroundColor: COLOR.bg, borderColor: COLOR.line },
    label: { flexShrink: 1, flexGrow: 0, fontSize: font.body, fontWeight: '800', color: COLOR.ink },
    remove: {
      minWidth: font.minTap,
      minHeight: font.minTap,
      marginLeft: 'auto',
      alignItems: 'center',
      justifyContent: 'center',
    },
  });
