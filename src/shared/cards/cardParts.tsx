import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useLines } from '@/design/basics/useLines';
import { ct } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, type FontTable, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import type { CardTrust } from './ModuleCard';

type Parts = readonly (string | null | undefined | false)[];
export const present = (parts: Parts) => parts.filter((part): part is string => Boolean(part));
/** Short words of equal weight in one line. Where that is too short, a number stays with its unit. */
export const dotted = (...parts: Parts) => present(parts).join('  ·  ').replace(/(\d) /g, '$1\u00a0');

/** Tells a picture view that is used again for another item to forget the last picture. */
export function idOf(item: unknown): string | undefined {
  const id = (item as { id?: string | number } | null | undefined)?.id;
  return id === undefined || id === null ? undefined : String(id);
}

type FrameProps = {
  label: string;
  hint?: string;
  onPress?: () => void;
  radius: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * A card that can be pressed anywhere and holds further buttons. Keyboards and screen readers find no button inside
 * another, so the card's own lies behind everything else, and what is no button lets fingers through to it.
 */
export function CardFrame({ label, hint, onPress, radius, style, children }: FrameProps) {
  const round = { borderRadius: radius };
  return (
    <View style={[styles.frame, round, style]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityHint={hint}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [styles.whole, round, pressed && styles.pressed]}
      />
      {children}
    </View>
  );
}

/** Only to be looked at: the card's label says it to those who can't. */
export function Drawn({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return (
    <View aria-hidden style={[styles.drawn, style]}>
      {children}
    </View>
  );
}

type SaveProps = { saved?: boolean; onPress: () => void; color: string; size: number; onPicture?: boolean };

export function SaveGlyph({ saved = false, onPress, color, size, onPicture }: SaveProps) {
  const { lang } = useLanguage();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={ct(saved ? 'a11y_saved' : 'a11y_save', lang)}
      aria-selected={saved}
      onPress={onPress}
      style={[styles.save, onPicture && styles.saveOnPicture]}
    >
      <View style={onPicture && styles.disc}>
        <Ionicons
          name={saved ? 'bookmark' : 'bookmark-outline'}
          size={size}
          color={saved ? color : onPicture ? COLOR.onDark : COLOR.muted}
        />
      </View>
    </Pressable>
  );
}

export function TrustPill({ trust, size, iconSize }: { trust?: CardTrust | null; size: number; iconSize: number }) {
  const lines = useLines();
  if (!trust?.label) return null;
  const official = trust.tone === 'official';
  const color = official ? COLOR.warn : COLOR.brandDeep;
  return (
    <View style={[styles.pill, { backgroundColor: official ? COLOR.warnTint : COLOR.brandTint }]}>
      <Ionicons name={official ? 'ribbon' : 'shield-checkmark'} size={iconSize} color={color} />
      <Text numberOfLines={lines(1)} style={[styles.pillText, { fontSize: size, color }]}>
        {trust.label}
      </Text>
    </View>
  );
}

/** The trust mark and the stars, with what else there is to say in that row. */
export function Marks({
  trust,
  rating,
  children,
}: {
  trust?: CardTrust | null;
  rating: unknown;
  children?: ReactNode;
}) {
  const { isEasy, scale } = useAccessibility();
  const text = useCardTexts();
  const iconSize = scale(isEasy ? 14 : 12);
  const stars = Number(rating);
  const rated = Number.isFinite(stars) && stars > 0;
  if (!trust?.label && !rated && !children) return null;
  return (
    <View style={styles.marks}>
      <TrustPill trust={trust} size={text.chip.fontSize} iconSize={iconSize} />
      {rated && (
        <View style={styles.rating}>
          <Ionicons name="star" size={iconSize} color={COLOR.warn} />
          <Text style={text.rating}>{stars.toFixed(1)}</Text>
        </View>
      )}
      {children}
    </View>
  );
}

/** How many photos there are, where there are several. */
export function PhotoCount({ count = 0, iconSize, color }: { count?: number; iconSize: number; color: string }) {
  const { scale } = useAccessibility();
  const text = useCardTexts();
  if (count <= 1) return null;
  return (
    <View style={[styles.count, { backgroundColor: color }]}>
      <Ionicons name="images" size={scale(iconSize)} color={COLOR.onDark} />
      <Text style={text.onPicture}>{count}</Text>
    </View>
  );
}

export const useCardTexts = () => useFontStyles(cardTexts);

function cardTexts(font: FontTable) {
  const micro = font.micro ?? font.label;
  return StyleSheet.create({
    title: { fontSize: font.title, lineHeight: Math.round(font.title * 1.4), fontWeight: '800', color: COLOR.ink },
    headline: { fontSize: font.h3, fontWeight: '900' },
    where: { fontSize: font.body, fontWeight: '600', color: COLOR.body },
    meta: { flexShrink: 1, fontSize: font.label, color: COLOR.muted },
    rating: { fontSize: font.label, fontWeight: '800', color: COLOR.ink },
    chip: { fontSize: micro, fontWeight: '700' },
    badge: { flexShrink: 1, fontSize: micro, fontWeight: '900' },
    onPicture: { fontSize: micro, fontWeight: '800', color: COLOR.onDark },
    details: { fontSize: font.label, fontWeight: '900' },
  });
}

const styles = StyleSheet.create({
  frame: { backgroundColor: COLOR.surface, borderWidth: 1, borderColor: COLOR.line },
  whole: { position: 'absolute', inset: -1 },
  pressed: { backgroundColor: COLOR.fill },
  drawn: { pointerEvents: 'none' },
  save: { padding: 10, margin: -10 },
  saveOnPicture: { position: 'absolute', top: 8, right: 8 },
  disc: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.ink,
  },
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: RADIUS.chip,
  },
  pillText: { flexShrink: 1, fontWeight: '900' },
  marks: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACE.sm, rowGap: SPACE.xs },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  count: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    pointerEvents: 'none',
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: RADIUS.chip,
  },
});
