import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '@/platform/Picture';
import { useLanguage } from '../language/language';
import { at } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
import { useScaledStyles } from '../theme/textScale';
import { COLOR, RADIUS } from '../theme/theme';

type Badged = {
  /** A round button lies in the picture's upper right corner. */
  isBesideButton?: boolean;
};

/** A video that does not play: its picture, if there is one, under a play mark. */
export function VideoStill({ thumbnailUrl, isBesideButton }: { thumbnailUrl?: string | null } & Badged) {
  const [failed, setFailed] = useState<string>();
  return (
    <View style={styles.still}>
      {thumbnailUrl && thumbnailUrl !== failed ? (
        <Picture
          source={{ uri: thumbnailUrl }}
          style={StyleSheet.absoluteFill}
          onError={() => setFailed(thumbnailUrl)}
        />
      ) : (
        <Ionicons name="videocam" size={40} color={COLOR.faint} style={styles.camera} />
      )}
      <PlayMark />
      <VideoBadge isBesideButton={isBesideButton} />
    </View>
  );
}

export const PlayMark = () => (
  <View style={styles.dark}>
    <View style={styles.mark}>
      <Ionicons name="play" size={28} color={COLOR.onDark} />
    </View>
  </View>
);

export function VideoBadge({ isBesideButton }: Badged) {
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  const text = useScaledStyles(texts);
  return (
    <View style={[styles.badge, isBesideButton && { right: 16 + tap }]}>
      <Ionicons name="videocam" size={12} color={COLOR.onDark} />
      <Text style={text.badge}>{at('pe_video', lang)}</Text>
    </View>
  );
}

const texts = StyleSheet.create({ badge: { fontSize: 11, lineHeight: 16, fontWeight: '700', color: COLOR.onDark } });

const styles = StyleSheet.create({
  still: { ...StyleSheet.absoluteFill, backgroundColor: COLOR.ink, pointerEvents: 'none' },
  camera: { position: 'absolute', alignSelf: 'center', top: '12%' },
  dark: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.25)',
    pointerEvents: 'none',
  },
  mark: {
    width: 60,
    height: 60,
    borderRadius: 30,
    borderWidth: 2,
    borderColor: COLOR.onDark,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  badge: {
    position: 'absolute',
    top: 10,
    right: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: RADIUS.chip,
    backgroundColor: 'rgba(0,0,0,0.55)',
    pointerEvents: 'none',
  },
});
