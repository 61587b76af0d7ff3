import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack, type StackProps } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel, ct } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, SPACE } from '@/design/theme/theme';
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
  return (
    <Card pad={0} gap={0} radius={radius} style={style}>
      <Tap
        label={label}
        hint={hint}
        radius={radius}
        disabled={!onPress}
        onPress={onPress}
        pressedStyle={styles.pressed}
        style={styles.whole}
      />
      {children}
    </Card>
  );
}

/** For the eyes only: screen readers hear it from the card's label. */
export function Drawn({ style, ...stack }: StackProps) {
  return <Stack aria-hidden {...stack} style={[styles.drawn, style]} />;
}

type SaveProps = { saved?: boolean; onPress: () => void; color: string; size: number; onPicture?: boolean };

export function SaveGlyph({ saved = false, onPress, color, size, onPicture }: SaveProps) {
  const { lang } = useLanguage();
  const name = saved ? 'bookmark' : 'bookmark-outline';
  return (
    <Tap
      least={0}
      pad={10}
      label={ct(saved ? 'a11y_saved' : 'a11y_save', lang)}
      selected={saved}
      onPress={onPress}
      style={[styles.save, onPicture && styles.saveOnPicture]}
    >
      {onPicture ? (
        <IconTile name={name} size={34} iconSize={size} color={saved ? color : COLOR.onDark} background={COLOR.ink} />
      ) : (
        <Icon name={name} size={size} color={saved ? color : COLOR.muted} />
      )}
    </Tap>
  );
}

/** A card's small pill of one line. */
export function CardPill({ text, style, ...pill }: ComponentProps<typeof Pill>) {
  return (
    <Pill padY={2} {...pill} text={{ size: 'micro', weight: 900, lines: 1, ...text }} style={[styles.pill, style]} />
  );
}

export function TrustPill({ trust, iconSize }: { trust?: CardTrust | null; iconSize: number }) {
  if (!trust?.label) return null;
  const official = trust.tone === 'official';
  return (
    <CardPill
      label={trust.label}
      tone={official ? 'warn' : 'brand'}
      icon={official ? 'ribbon' : 'shield-checkmark'}
      iconSize={iconSize}
    />
  );
}

/** The stars and the trust mark in words, for a card's label. */
export function spokenMarks({ trust, rating }: Pick<MarksProps, 'trust' | 'rating'>): Parts {
  const stars = starsOf(rating);
  return [stars > 0 && a11yLabel('a11y_rating', { n: stars.toFixed(1) }), trust?.label];
}

const starsOf = (rating: unknown) => Math.max(0, Number(rating) || 0);

type MarksProps = { trust?: CardTrust | null; rating?: unknown; children?: ReactNode };

/** The trust mark and the stars, with what else there is to say in that row. */
export function Marks({ trust, rating, children }: MarksProps) {
  const { isEasy, scale } = useAccessibility();
  const iconSize = scale(isEasy ? 14 : 12);
  const stars = starsOf(rating);
  if (!trust?.label && !stars && !children) return null;
  return (
    <Row wrap gap="sm" style={styles.marks}>
      <TrustPill trust={trust} iconSize={iconSize} />
      {stars > 0 && (
        <Row gap={3}>
          <Icon name="star" size={iconSize} tone="warn" />
          <Text size="label" weight={800}>
            {stars.toFixed(1)}
          </Text>
        </Row>
      )}
      {children}
    </Row>
  );
}

/** How many photos there are, where there are several. */
export function PhotoCount({ count = 0, iconSize, color }: { count?: number; iconSize: number; color: string }) {
  const { scale } = useAccessibility();
  if (count <= 1) return null;
  return (
    <CardPill
      label={count}
      icon="images"
      iconSize={scale(iconSize)}
      color={COLOR.onDark}
      background={color}
      padX={7}
      text={{ weight: 800 }}
      style={styles.count}
    />
  );
}

export const CARD_TITLE = { size: 'title', weight: 800, leading: 1.4, lines: 2 } as const;
export const CARD_HEADLINE = { size: 'h3', weight: 900, lines: 1 } as const;
export const CARD_META = { size: 'label', tone: 'muted', shrink: true } as const;

const styles = StyleSheet.create({
  whole: { position: 'absolute', inset: -1 },
  pressed: { backgroundColor: COLOR.fill },
  drawn: { pointerEvents: 'none' },
  save: { margin: -10 },
  saveOnPicture: { position: 'absolute', top: 8, right: 8 },
  pill: { flexShrink: 1, alignSelf: 'auto' },
  marks: { rowGap: SPACE.xs },
  count: { position: 'absolute', right: 8, bottom: 8, pointerEvents: 'none' },
});
