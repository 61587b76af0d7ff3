import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Bar, Loading } from '../basics/skeletons';
import { a11yLabel } from '../language/labels';
import { CachedImage } from '../media/CachedImage';
import { roundTo, useAccessibility } from '../theme/accessibility';
import { besideLine, type Glyph, glyph } from '../theme/icons';
import {
  COIN,
  COLOR,
  type FontTable,
  MODULE,
  type ModuleKey,
  moduleTheme,
  RADIUS,
  SHADOW,
  SPACE,
} from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

/** What an owner sees of a listing's state at a glance. */
export const TONE = {
  live: { icon: 'checkmark-circle', color: COLOR.successDark, backgroundColor: COLOR.successTint },
  review: { icon: 'hourglass', color: COLOR.warn, backgroundColor: COLOR.warnTint },
  paused: { icon: 'pause-circle', color: COLOR.muted, backgroundColor: COLOR.fill },
  ended: { icon: 'time', color: COLOR.muted, backgroundColor: COLOR.fill },
  problem: { icon: 'alert-circle', color: COLOR.dangerDark, backgroundColor: COLOR.dangerTint },
} satisfies Record<string, { icon: Glyph; color: string; backgroundColor: string }>;
export type Tone = keyof typeof TONE;

type Maybe<Item> = Item | false | null | undefined;
const present = <Item,>(items: Maybe<Item>[] = []) => items.filter((item): item is Item => Boolean(item));

export function StatusPill({ tone = 'live', label }: { tone?: Tone; label?: string }) {
  const styles = useStyles();
  const { icon, color, backgroundColor } = TONE[tone] ?? TONE.live;
  return (
    <View accessible accessibilityLabel={label} style={[styles.pill, { backgroundColor }]}>
      <Ionicons name={icon} size={13} color={color} />
      <Text style={[styles.pillText, { color }]}>{label}</Text>
    </View>
  );
}

export type ListingAction = {
  /** Unique within a card or menu. */
  key: string;
  label: string;
  icon?: Glyph;
  tone?: 'primary' | 'danger' | 'neutral';
  disabled?: boolean;
  busy?: boolean;
  onPress?: () => void;
};

export function ActionButton({ a, style }: { a: ListingAction; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  const inactive = Boolean(a.disabled || a.busy);
  const toned = a.tone === 'primary' ? COLOR.onDark : a.tone === 'danger' ? COLOR.dangerDark : undefined;
  const color = toned ?? COLOR.ink;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={a.label}
      aria-busy={Boolean(a.busy)}
      disabled={inactive}
      onPress={a.onPress}
      style={[styles.button, a.tone === 'primary' && styles.primary, a.disabled && !a.busy && styles.dimmed, style]}
    >
      {a.busy ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <>
          {a.icon && <Ionicons name={a.icon} size={17} color={toned ?? COLOR.brand} />}
          <Text style={[styles.buttonLabel, { color }]}>{a.label}</Text>
        </>
      )}
    </Pressable>
  );
}

type ActionBarProps = {
  actions?: Maybe<ListingAction>[];
  /** Gets the actions that found no place in the bar. */
  onMore?: (rest: ListingAction[]) => void;
  moreLabel?: string;
};

export function ActionBar({ actions, onMore, moreLabel }: ActionBarProps) {
  const styles = useStyles();
  const [first, second, ...rest] = present(actions);
  if (!first) return null;
  return (
    <View style={styles.actionBar}>
      <View style={styles.buttons}>
        <ActionButton a={first} style={styles.share} />
        {second && <ActionButton a={second} style={styles.share} />}
      </View>
      {rest.length > 0 && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={moreLabel || a11yLabel('a11y_more')}
          onPress={() => onMore?.(rest)}
          style={styles.more}
        >
          <Ionicons name="ellipsis-horizontal" size={20} color={COLOR.ink} />
        </Pressable>
      )}
    </View>
  );
}

function Thumb({ uri, moduleKey }: { uri?: string | null; moduleKey?: ModuleKey }) {
  const styles = useStyles();
  const theme = moduleKey && MODULE[moduleKey];
  const tile = (
    <View style={[styles.thumb, { backgroundColor: theme?.tint ?? COLOR.fill }]}>
      <Ionicons name={glyph(moduleKey ?? '', true)} size={28} color={theme?.accent ?? COLOR.brand} />
    </View>
  );
  return uri ? <CachedImage source={{ uri }} style={styles.thumb} fallback={tile} /> : tile;
}

type ListingCardProps = {
  moduleKey?: ModuleKey;
  image?: string | null;
  status?: { tone?: Tone; label: string };
  title?: string | null;
  price?: string;
  meta?: string;
  onPress?: () => void;
  /** What a press on the card does, for screen readers. */
  openLabel?: string;
  children?: ReactNode;
  /** Takes the place of the actions, for an editor opened inside the card. */
  footer?: ReactNode;
} & ActionBarProps;

/** One of somebody's own posts, and what can be done with it. */
export function ListingCard({
  moduleKey,
  image,
  status,
  title,
  price,
  meta,
  onPress,
  openLabel,
  children,
  actions,
  onMore,
  footer,
}: ListingCardProps) {
  const styles = useStyles();
  const { fontScale } = useAccessibility();
  const head = (
    <>
      <Thumb uri={image} moduleKey={moduleKey} />
      <View style={styles.cardTexts}>
        {status && <StatusPill {...status} />}
        <Text numberOfLines={Math.ceil(2 * fontScale)} style={styles.cardTitle}>
          {title || '—'}
        </Text>
        {price ? <Text style={styles.cardPrice}>{price}</Text> : null}
        {meta ? <Text style={styles.cardMeta}>{meta}</Text> : null}
      </View>
    </>
  );
  return (
    <View style={styles.card}>
      {onPress ? (
        <Pressable accessibilityRole="button" accessibilityHint={openLabel} onPress={onPress} style={styles.cardHead}>
          {head}
          <Ionicons name="chevron-forward" size={18} color={COLOR.muted} />
        </Pressable>
      ) : (
        <View style={styles.cardHead}>{head}</View>
      )}
      {children ? <View style={styles.cardBody}>{children}</View> : null}
      {footer || <ActionBar actions={actions} onMore={onMore} />}
    </View>
  );
}

type ModuleChip = {
  id: string;
  key?: ModuleKey;
  label: string;
  /** Absent until the module's list has been loaded. */
  count?: number;
};

type Choice<Item> = { value?: string; onChange?: (id: string) => void } & Item;

const spoken = (label: string, count?: number) => (count === undefined ? label : `${label}, ${count}`);

export function ModuleChips({ modules, value, onChange }: Choice<{ modules: ModuleChip[] }>) {
  const styles = useStyles();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
      <View accessibilityRole="tablist" style={styles.chipRow}>
        {modules.map(({ id, key, label, count }) => {
          const selected = id === value;
          return (
            <Pressable
              key={id}
              accessibilityRole="tab"
              aria-selected={selected}
              accessibilityLabel={spoken(label, count)}
              onPress={() => onChange?.(id)}
              style={[styles.chip, selected && styles.chipSelected]}
            >
              <Ionicons
                name={glyph(key ?? '', selected)}
                size={17}
                color={selected ? COLOR.onDark : moduleTheme(key).accent}
              />
              <Text numberOfLines={1} style={[styles.chipLabel, selected && styles.chipLabelSelected]}>
                {label}
              </Text>
              {count ? (
                <Text style={[styles.bubble, selected ? styles.bubbleOnDark : styles.bubbleOnChip]}>{count}</Text>
              ) : null}
            </Pressable>
          );
        })}
      </View>
    </ScrollView>
  );
}

type StatusTab = { id: string; label: string; count?: number };

export function StatusTabs({ tabs, value, onChange }: Choice<{ tabs: StatusTab[] }>) {
  const styles = useStyles();
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {tabs.map(({ id, label, count = 0 }) => {
        const selected = id === value;
        return (
          <Pressable
            key={id}
            accessibilityRole="tab"
            aria-selected={selected}
            accessibilityLabel={spoken(label, count)}
            onPress={() => onChange?.(id)}
            style={[styles.tab, selected && styles.tabSelected]}
          >
            <Text style={[styles.tabLabel, selected && styles.tabLabelSelected]}>{label}</Text>
            <Text style={[styles.bubble, selected && styles.bubbleSelected]}>{count}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

type Stat = { key?: string; value: string | number; label: string };

export function InlineStats({ items }: { items?: Maybe<Stat & { icon: Glyph }>[] }) {
  const styles = useStyles();
  const shown = present(items);
  if (shown.length === 0) return null;
  return (
    <View style={styles.inlineStats}>
      {shown.map(({ key, icon, value, label }, place) => (
        <View key={key ?? place} accessible accessibilityLabel={`${value} ${label}`} style={styles.inlineStat}>
          <Ionicons name={icon} size={14} color={COLOR.muted} />
          <Text style={styles.inlineValue}>{value}</Text>
          <Text style={styles.inlineLabel}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

const NOTE = {
  info: { color: COLOR.body, backgroundColor: COLOR.fill },
  coin: { color: COIN.ink, backgroundColor: COIN.tint },
  warn: { color: COLOR.warn, backgroundColor: COLOR.warnTint },
  danger: { color: COLOR.dangerDark, backgroundColor: COLOR.dangerTint },
};

type NoteProps = { icon?: Glyph; text?: string; tone?: keyof typeof NOTE; style?: StyleProp<ViewStyle> };

export function Note({ icon = 'information-circle', text, tone = 'info', style }: NoteProps) {
  const styles = useStyles();
  const { color, backgroundColor } = NOTE[tone];
  return (
    <View style={[styles.note, { backgroundColor }, style]}>
      <Ionicons name={icon} size={16} color={color} style={styles.noteIcon} />
      <Text style={[styles.noteText, { color }]}>{text}</Text>
    </View>
  );
}

type StatStripProps = { title?: string; right?: string; items?: Maybe<Stat>[] };

export function StatStrip({ title, right, items }: StatStripProps) {
  const styles = useStyles();
  return (
    <View style={styles.strip}>
      <View style={styles.stripHead}>
        <Text accessibilityRole="header" style={styles.stripTitle}>
          {title}
        </Text>
        {right ? <Text style={styles.stripRight}>{right}</Text> : null}
      </View>
      <View style={styles.stripBody}>
        <View style={styles.stripCells}>
          {present(items).map(({ key, value, label }, place) => (
            <View key={key ?? place} accessible accessibilityLabel={`${value} ${label}`} style={styles.stripCell}>
              <Text style={styles.stripValue}>{value}</Text>
              <Text style={styles.stripLabel}>{label}</Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

type LinkProps = { icon: Glyph; label: string; onPress?: () => void };

export function LinkRow({ icon, moduleKey, label, onPress }: LinkProps & { moduleKey?: ModuleKey }) {
  const styles = useStyles();
  const { tint, dark } = moduleTheme(moduleKey);
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.linkRow}>
      <View style={[styles.iconTile, { backgroundColor: tint }]}>
        <Ionicons name={icon} size={18} color={dark} />
      </View>
      <Text style={styles.linkRowLabel}>{label}</Text>
      <Ionicons name="chevron-forward" size={18} color={COLOR.muted} />
    </Pressable>
  );
}

export function LinkChip({ icon, label, onPress }: LinkProps) {
  const styles = useStyles();
  return (
    <Pressable accessibilityRole="button" hitSlop={4} onPress={onPress} style={styles.linkChip}>
      <Ionicons name={icon} size={15} color={COLOR.brandDeep} />
      <Text style={styles.linkChipLabel}>{label}</Text>
    </Pressable>
  );
}

type EmptyBlockProps = {
  moduleKey?: ModuleKey;
  title?: string;
  body?: string;
  ctaLabel?: string;
  onCta?: () => void;
};

export function EmptyBlock({ moduleKey, title, body, ctaLabel, onCta }: EmptyBlockProps) {
  const styles = useStyles();
  const { tint, accent } = moduleTheme(moduleKey);
  return (
    <View style={styles.empty}>
      <View style={[styles.emptyCircle, { backgroundColor: tint }]}>
        <Ionicons name={glyph(moduleKey ?? '')} size={28} color={accent} />
      </View>
      {title ? (
        <Text accessibilityRole="header" style={styles.emptyTitle}>
          {title}
        </Text>
      ) : null}
      {body ? <Text style={styles.emptyBody}>{body}</Text> : null}
      {ctaLabel && onCta ? (
        <ActionButton
          a={{ key: 'cta', icon: 'add', tone: 'primary', label: ctaLabel, onPress: onCta }}
          style={styles.emptyButton}
        />
      ) : null}
    </View>
  );
}

/** Stands where a list of cards will be. */
export function SkeletonCards({ count = 3 }: { count?: number }) {
  const styles = useStyles();
  return (
    <Loading>
      {Array.from({ length: count }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a placeholder is its place
        <View key={place} style={[styles.card, styles.cardHead, styles.skeleton]}>
          <View style={[styles.thumb, { backgroundColor: COLOR.fill }]} />
          <View style={styles.cardTexts}>
            <Bar width={70} height={18} />
            <Bar width="85%" height={14} />
            <Bar width="45%" height={14} />
          </View>
        </View>
      ))}
    </Loading>
  );
}

/** The kit's own styles, for screens that draw parts of theirs in the same look. */
export const useStyles = () => useFontStyles(makeStyles);

function makeStyles(font: FontTable) {
  const tap = font.minTap;
  const micro = font.micro ?? font.label;
  const text = (fontSize: number, fontWeight: TextStyle['fontWeight'], color: string, lines?: number): TextStyle => ({
    fontSize,
    fontWeight,
    color,
    ...(lines && { lineHeight: roundTo(1, fontSize * lines) }),
  });
  /** Side by side while there is room for so many letters each, below one another with large text. */
  const shared = (letters: number): ViewStyle => ({ flexGrow: 1, flexShrink: 1, flexBasis: letters * font.body });
  const thumb = tap >= 56 ? 76 : 64;
  const card: ViewStyle = {
    marginHorizontal: SPACE.lg,
    marginBottom: SPACE.md,
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.line,
    borderRadius: RADIUS.card,
  };
  return StyleSheet.create({
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: SPACE.xs,
      paddingHorizontal: 8,
      paddingVertical: 3,
      borderRadius: RADIUS.sm,
    },
    pillText: { ...text(font.label, '800', COLOR.ink), flexShrink: 1 },

    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      minHeight: tap,
      paddingHorizontal: SPACE.md,
      paddingVertical: 6,
      backgroundColor: COLOR.surface,
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.sm,
    },
    primary: { backgroundColor: COLOR.brand, borderColor: COLOR.brand },
    dimmed: { opacity: 0.55 },
    buttonLabel: { ...text(font.body, '800', COLOR.ink), flexShrink: 1, textAlign: 'center' },

    actionBar: {
      flexDirection: 'row',
      gap: SPACE.sm,
      padding: SPACE.md,
      borderTopWidth: 1,
      borderTopColor: COLOR.line,
    },
    buttons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
    share: shared(7),
    more: {
      width: tap,
      minHeight: tap,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.sm,
    },

    thumb: {
      width: thumb,
      height: thumb,
      alignSelf: 'flex-start',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RADIUS.sm,
    },

    card: { ...card, ...SHADOW.card },
    cardHead: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.md },
    cardTexts: { flex: 1, gap: SPACE.xs },
    cardBody: { gap: SPACE.sm, paddingHorizontal: SPACE.md, paddingBottom: SPACE.md },
    cardTitle: text(font.title, '800', COLOR.ink, 1.3),
    cardPrice: text(font.title, '900', COLOR.ink),
    cardMeta: text(font.meta, '600', COLOR.muted, 1.4),

    chips: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.xs },
    chipRow: { flexDirection: 'row', gap: SPACE.sm },
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: tap,
      paddingHorizontal: SPACE.lg,
      backgroundColor: COLOR.bg,
      borderWidth: 1,
      borderColor: COLOR.line,
      borderRadius: RADIUS.chip,
    },
    chipSelected: { backgroundColor: COLOR.brand, borderColor: COLOR.brand },
    chipLabel: text(font.body, '700', COLOR.ink800),
    chipLabelSelected: { fontWeight: '900', color: COLOR.onDark },

    bubble: {
      ...text(micro, '800', COLOR.muted),
      minWidth: micro * 2,
      paddingHorizontal: 6,
      paddingVertical: 2,
      textAlign: 'center',
      backgroundColor: COLOR.fill,
      borderRadius: micro,
      overflow: 'hidden',
    },
    bubbleOnChip: { color: COLOR.body },
    bubbleOnDark: { color: COLOR.onDark, backgroundColor: 'rgba(255,255,255,0.25)' },
    bubbleSelected: { color: COLOR.brandDeep, backgroundColor: COLOR.brandTint },

    tabs: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: SPACE.sm },
    tab: {
      ...shared(5.5),
      alignItems: 'center',
      justifyContent: 'center',
      gap: 2,
      minHeight: tap,
      paddingHorizontal: 2,
      paddingVertical: SPACE.xs,
      borderBottomWidth: 3,
      borderBottomColor: 'transparent',
    },
    tabSelected: { borderBottomColor: COLOR.brand },
    tabLabel: { ...text(font.body, '700', COLOR.muted), textAlign: 'center' },
    tabLabelSelected: { fontWeight: '900', color: COLOR.ink },

    inlineStats: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.lg, rowGap: SPACE.xs },
    inlineStat: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
    inlineValue: text(font.meta, '900', COLOR.ink),
    inlineLabel: { ...text(font.meta, '600', COLOR.muted), flexShrink: 1 },

    note: { flexDirection: 'row', gap: SPACE.sm, padding: SPACE.md, borderRadius: RADIUS.sm },
    noteIcon: { marginTop: besideLine(font.meta * 1.45, 16) },
    noteText: { ...text(font.meta, '600', COLOR.body, 1.45), flex: 1 },

    strip: { ...card, padding: SPACE.lg, gap: SPACE.md },
    stripHead: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: SPACE.sm },
    stripTitle: { ...text(micro, '800', COLOR.muted), letterSpacing: 0.6, textTransform: 'uppercase' },
    stripRight: text(font.meta, '800', COIN.ink),
    // Cuts off the rule before each row's first cell.
    stripBody: { overflow: 'hidden' },
    stripCells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: SPACE.md, marginLeft: -1 },
    stripCell: {
      ...shared(5),
      gap: 2,
      alignItems: 'center',
      paddingHorizontal: SPACE.xs,
      borderLeftWidth: 1,
      borderLeftColor: COLOR.line,
    },
    stripValue: { ...text(font.title, '900', COLOR.ink), textAlign: 'center' },
    stripLabel: { ...text(micro, '700', COLOR.muted), textAlign: 'center' },

    linkRow: {
      ...card,
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      minHeight: tap + 8,
      paddingHorizontal: SPACE.md,
      paddingVertical: SPACE.sm,
    },
    iconTile: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS.sm },
    linkRowLabel: { ...text(font.body, '800', COLOR.ink), flex: 1 },
    linkChip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: tap - 8,
      paddingHorizontal: SPACE.md,
      paddingVertical: SPACE.xs,
      backgroundColor: COLOR.surface,
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.cardLg,
    },
    linkChipLabel: { ...text(font.meta, '800', COLOR.ink800), flexShrink: 1 },

    empty: { alignItems: 'center', gap: SPACE.md, paddingHorizontal: SPACE.xxl, paddingVertical: 36 },
    emptyCircle: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center', borderRadius: 32 },
    emptyTitle: { ...text(font.title, '900', COLOR.ink), textAlign: 'center' },
    emptyBody: { ...text(font.body, '600', COLOR.muted, 1.45), textAlign: 'center' },
    emptyButton: { marginTop: SPACE.xs, paddingHorizontal: SPACE.xxl },

    skeleton: { opacity: 0.7 },
  });
}
