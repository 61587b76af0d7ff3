import Ionicons from '@expo/vector-icons/Ionicons';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { at } from '@/design/texts/common';
import { useScaledStyles } from '@/design/theme/textScale';
import { RADIUS, SPACE } from '@/design/theme/theme';
import { BRAND, explainerCopy } from './verificationCopy';

type Props = { lang?: string; myLevel?: number; compact?: boolean; style?: StyleProp<ViewStyle> };

/** What the two verification levels are, how far somebody has come, and what the second one takes. */
export function VerificationExplainer({ lang = 'en', myLevel = 0, compact = false, style }: Props) {
  const copy = explainerCopy(lang);
  const text = useScaledStyles(texts);
  const gap = compact ? SPACE.md : SPACE.lg;
  return (
    <View style={[styles.frame, { gap, padding: gap }, style]}>
      <View style={styles.row}>
        <Ionicons name="shield-checkmark" size={18} color={BRAND.orange} />
        <Text accessibilityRole="header" style={[text.heading, styles.words]}>
          {copy.heading}
        </Text>
      </View>
      {copy.levels.map(({ tag, title, desc }, place) => {
        const isDone = Number(myLevel) > place;
        return (
          <View key={tag} style={styles.row}>
            <View style={[styles.marker, isDone && styles.markerDone]}>
              <Ionicons
                name={isDone ? 'checkmark' : place === 0 ? 'person' : 'star'}
                size={16}
                color={isDone ? BRAND.white : BRAND.orange}
              />
            </View>
            <View style={styles.words}>
              <View style={styles.row}>
                <Text style={text.tag}>{tag}</Text>
                {isDone && <Text style={[text.done, styles.done]}>{at('vex_done', lang)}</Text>}
              </View>
              <Text style={text.title}>{title}</Text>
              <Text style={text.desc}>{desc}</Text>
            </View>
          </View>
        );
      })}
      <View style={[styles.steps, { padding: gap }]}>
        <Text style={text.stepsHeading}>{copy.stepsHeading}</Text>
        {copy.steps.map((step, place) => (
          <View key={step} style={styles.row}>
            <Text style={[text.number, styles.number]}>{place + 1}</Text>
            <Text style={[text.desc, styles.words]}>{step}</Text>
          </View>
        ))}
        <View style={styles.row}>
          <Ionicons name="time" size={16} color={BRAND.green} />
          <Text style={[text.time, styles.words]}>{copy.time}</Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderColor: BRAND.line, borderRadius: RADIUS.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  words: { flex: 1 },
  marker: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BRAND.orangeSoft,
    borderWidth: 1,
    borderColor: BRAND.orangeBorder,
    borderRadius: 17,
  },
  markerDone: { backgroundColor: BRAND.green, borderColor: BRAND.green },
  done: { paddingHorizontal: 8, backgroundColor: BRAND.greenSoft, borderRadius: RADIUS.sm, overflow: 'hidden' },
  steps: {
    gap: SPACE.sm,
    backgroundColor: BRAND.white,
    borderWidth: 1,
    borderColor: BRAND.line,
    borderRadius: RADIUS.sm,
  },
  number: {
    minWidth: 22,
    paddingHorizontal: 6,
    textAlign: 'center',
    backgroundColor: BRAND.orangeSoft,
    borderRadius: 11,
    overflow: 'hidden',
  },
});
const texts = StyleSheet.create({
  heading: { fontSize: 14, lineHeight: 21, fontWeight: '800', color: BRAND.ink },
  tag: { fontSize: 11.5, lineHeight: 18, fontWeight: '800', color: BRAND.orange },
  done: { fontSize: 11, lineHeight: 18, fontWeight: '800', color: BRAND.green },
  title: { fontSize: 13.5, lineHeight: 20, fontWeight: '800', color: BRAND.ink },
  desc: { fontSize: 12.5, lineHeight: 19, color: BRAND.sub },
  stepsHeading: {
    fontSize: 11.5,
    lineHeight: 18,
    fontWeight: '800',
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: BRAND.faint,
  },
  number: { fontSize: 11.5, lineHeight: 20, fontWeight: '800', color: BRAND.orange },
  time: { fontSize: 12.5, lineHeight: 19, fontWeight: '700', color: BRAND.green },
});
