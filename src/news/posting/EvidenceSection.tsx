/*
 * Lets the author add photos and one video to the post, and shows what has been picked so far. The
 * picked files and the functions that change them come in as `media`, so this code only draws them
 * and passes presses on. Two large buttons open the pickers; below them a sideways strip holds a
 * tile for each file with a button that removes it. The strip appears with the first file and goes
 * with the last.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { InfoNote } from '@/design/basics/InfoNote';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/news';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFormText } from './createNewsStrings';
import { NEWS_MAX_PHOTOS, shownMB } from './newsMedia';
import type { useNewsMedia } from './useNewsMedia';

/**
 * The prop's type is taken from the useNewsMedia hook itself, so it follows when the hook's result
 * changes. The import is for types only: the hook is called elsewhere, and its result is shared
 * with the preview.
 */
export function EvidenceSection({ media }: { media: ReturnType<typeof useNewsMedia> }) {
  const t = useFormText();
  const label = useText();
  const { photos, video } = media;
  // Photos are removed by their place in the list, which counts from 0, while the spoken label
  // counts from 1: the second photo has place 1 and is announced as 2. The uri is the key, so two
  // photos with the same uri would clash. The strip tests `photos.length > 0` because a bare 0
  // would be rendered, and React Native accepts no text outside a Text. The video button stays
  // enabled with a video chosen, since it then serves to change it.
  return (
    <Stack gap="sm">
      <Text weight={700}>{t('addEvidence')}</Text>
      <Text size="meta" leading={1.4} tone="body">
        {t('mediaHint')}
      </Text>
      <Row gap="md" align="stretch">
        <MediaButton
          label={t('photos', { count: photos.length, max: NEWS_MAX_PHOTOS })}
          icon="images-outline"
          disabled={photos.length >= NEWS_MAX_PHOTOS}
          onPress={media.pickImages}
        />
        <MediaButton
          label={t(video ? 'changeVideo' : 'addVideo')}
          icon={video ? 'videocam' : 'videocam-outline'}
          onPress={media.pickVideo}
        />
      </Row>
      {(photos.length > 0 || video) && (
        <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.strip}>
          {photos.map(({ uri }, place) => (
            <Tile
              key={uri}
              removeLabel={a11yLabel('a11y_remove_photo', { n: place + 1 })}
              onRemove={() => media.removePhoto(place)}
            >
              <CachedImage source={{ uri }} style={styles.tile} />
            </Tile>
          ))}
          {video && (
            <Tile removeLabel={label('cnx_remove_video')} onRemove={media.clearVideo}>
              <Stack center gap="xs" pad="sm" background={COLOR.ink} style={styles.tile}>
                <Icon name="play" size={26} tone="onDark" />
                <Text size="label" tone="onDark" numberOfLines={1}>
                  {video.name}
                </Text>
              </Stack>
            </Tile>
          )}
        </ScrollView>
      )}
      {video && <InfoNote text={t('videoTip', { name: video.name, mb: shownMB(video) })} />}
    </Stack>
  );
}

/**
 * What isn't label or icon is kept together in `tap` and spread onto Tap, but `disabled` is read
 * here too, to dim the button. The label is used twice, as Tap's own label and as the visible
 * text.
 */
function MediaButton({ label, icon, ...tap }: { label: string; icon: Glyph; disabled?: boolean; onPress(): void }) {
  const { accent, dark, tint } = MODULE.news;
  return (
    <Tap
      grow
      label={label}
      radius={RADIUS.md}
      border={accent}
      {...tap}
      style={[styles.button, tap.disabled && styles.dim]}
    >
      <LinearGradient colors={[tint, COLOR.surface]} style={styles.fill}>
        <Icon name={icon} size={30} color={accent} />
        <Text weight={800} align="center" color={dark}>
          {label}
        </Text>
      </LinearGradient>
    </Tap>
  );
}

/**
 * The remove button comes after the children, so it is drawn above the picture and takes the
 * press. hitSlop makes a near miss count, as the icon is only 26 wide.
 */
function Tile({ removeLabel, onRemove, children }: { removeLabel: string; onRemove(): void; children: ReactNode }) {
  return (
    <Stack>
      {children}
      <Tap label={removeLabel} least={0} hitSlop={12} onPress={onRemove} style={styles.remove}>
        <IconTile name="close" size={26} iconSize={16} color={COLOR.onDark} background={COLOR.dangerDark} />
      </Tap>
    </Stack>
  );
}

/**
 * Photos and the video box share `tile`, so they line up in the strip. `overflow` cuts the
 * gradient off at the button's rounded corners, and `flexGrow` lets it fill a button stretched to
 * the height of its neighbour.
 */
const styles = StyleSheet.create({
  button: { borderStyle: 'dashed', overflow: 'hidden' },
  dim: { opacity: 0.5 },
  fill: {
    flexGrow: 1,
    minHeight: 96,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
    padding: SPACE.sm,
  },
  strip: { gap: SPACE.md, paddingVertical: SPACE.xs },
  tile: { width: 84, height: 84, borderRadius: RADIUS.sm },
  remove: { position: 'absolute', top: 3, right: 3 },
});
