import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import { CachedImage } from '@/design/media/CachedImage';
import { COLOR } from '@/design/theme/theme';

type Props = { uri?: string | null; size: number; busy?: boolean };

export function Avatar({ uri, size, busy }: Props) {
  const shape = { width: size, height: size, borderRadius: size * 0.34, borderWidth: 3 };
  const placeholder = (
    <Stack center background={COLOR.fill} style={[shape, { borderColor: COLOR.lineStrong }]}>
      {busy ? (
        <ActivityIndicator aria-hidden color={COLOR.brand} />
      ) : (
        <Icon name="person" size={size * 0.4} tone="faint" />
      )}
    </Stack>
  );
  if (busy || !uri) return placeholder;
  return <CachedImage small source={{ uri }} style={[shape, { borderColor: COLOR.brand }]} fallback={placeholder} />;
}

/** One's own photo, which a press changes. */
export function AvatarButton({ onPress, ...avatar }: Props & { onPress: () => void }) {
  return (
    <Tap label={a11yLabel('a11y_change_photo')} disabled={avatar.busy} onPress={onPress}>
      <Avatar {...avatar} />
      <View style={styles.badge}>
        <IconTile name="camera" size={avatar.size * 0.32} radius={99} color={COLOR.onDark} background={COLOR.brand} />
      </View>
    </Tap>
  );
}

const styles = StyleSheet.create({ badge: { position: 'absolute', right: -2, bottom: -2 } });
