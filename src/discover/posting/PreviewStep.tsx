import { StyleSheet, Text, View } from 'react-native';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { CachedImage } from '@/design/media/CachedImage';
import { at, atf } from '@/design/texts/discover';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { summarizeOperatingHours } from '@/lib/discover/openingHours';
import { FormHeading } from './FormHeading';
import type { PlacePostForm } from './placeForm';

/** The place as its card will begin, for a last look. */
export function PreviewStep({ form, fee }: { form: PlacePostForm; fee: number | null }) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const { photos, video, area, address, hours, tags } = form;
  const summary = summarizeOperatingHours(hours, lang);
  const facts = [
    area && `📍 ${area}`,
    form.shortDescription.trim().slice(0, 120),
    address,
    summary && `🕒 ${summary}`,
    tags.length > 0 && `📎 ${tags.join(', ')}`,
  ];
  return (
    <>
      <FormHeading text={at('pd_preview', lang)} />
      <View style={styles.card}>
        {photos[0] && <CachedImage source={{ uri: photos[0] }} transition={0} style={styles.cover} />}
        <View style={styles.words}>
          {video && <Text style={styles.video}>{atf('pd_video_meta', lang, { seconds: video.duration })}</Text>}
          <Text style={styles.category}>{getDiscoverCategoryLabel(form.categoryId, lang)}</Text>
          <Text style={styles.name}>{form.placeName.trim()}</Text>
          {facts.map((fact) =>
            fact ? (
              <Text key={fact} style={styles.fact}>
                {fact}
              </Text>
            ) : null,
          )}
        </View>
      </View>
      {form.mode === 'owner' && (
        <Note
          icon="wallet"
          tone="coin"
          text={fee === null ? at('loading', lang) : atf('pd_monthly_sub', lang, { fee })}
        />
      )}
      <Text style={styles.small}>{at('pd_disclaimer', lang)}</Text>
    </>
  );
}

function makeStyles(font: FontTable) {
  const lines = (fontSize: number) => ({ fontSize, lineHeight: Math.round(fontSize * 1.45) });
  return StyleSheet.create({
    card: {
      overflow: 'hidden',
      backgroundColor: COLOR.surface,
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.card,
    },
    cover: { width: '100%', height: 180 },
    words: { gap: SPACE.xs, padding: SPACE.lg },
    video: {
      alignSelf: 'flex-start',
      paddingHorizontal: SPACE.md,
      paddingVertical: SPACE.xs,
      overflow: 'hidden',
      backgroundColor: COLOR.fill,
      borderRadius: RADIUS.sm,
      fontSize: font.meta,
      fontWeight: '700',
      color: COLOR.body,
    },
    category: {
      fontSize: font.label,
      fontWeight: '800',
      textTransform: 'uppercase',
      color: MODULE.discover.dark,
    },
    name: { fontSize: font.h3, fontWeight: '900', color: COLOR.ink },
    fact: { ...lines(font.body), color: COLOR.body },
    small: { ...lines(font.meta), color: COLOR.muted },
  });
}
