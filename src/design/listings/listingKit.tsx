/*
 * Draws the parts with which people see and manage posts: cards with a status and actions, chips
 * and tabs to choose by, figures, notes, links, and the empty and loading states. The parts keep
 * no state: what is selected, counted or busy comes in as props, and presses go out through
 * callbacks. A card hands its actions to `ActionBar`, which shows up to two as buttons and offers
 * the others through `onMore`. Most sizes come from `useStyles`, which derives them from the font
 * table, so the layout follows the reader's text size.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '../basics/Button';
import { Card } from '../basics/Card';
import { Chip } from '../basics/Chip';
import { Icon } from '../basics/Icon';
import { ListRow } from '../basics/ListRow';
import { Pill } from '../basics/Pill';
import { Row, Stack } from '../basics/Stack';
import { StatePanel } from '../basics/StatePanel';
import { Bar, Loading } from '../basics/skeletons';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import { a11yLabel } from '../language/labels';
import { CachedImage } from '../media/CachedImage';
import { useAccessibility } from '../theme/accessibility';
import { besideLine, type Glyph, glyph } from '../theme/icons';
import { COIN, COLOR, type FontTable, MODULE, type ModuleKey, moduleTheme, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

/** What an owner sees of a listing's state at a glance. */
export const TONE = {
  live: { icon: 'checkmark-circle', color: COLOR.successDark, backgroundColor: COLOR.successTint },
  review: { icon: 'hourglass', color: COLOR.warn, backgroundColor: COLOR.warnTint },
  paused: { icon: 'pause-circle', color: COLOR.muted, backgroundColor: COLOR.fill },
  ended: { icon: 'time', color: COLOR.muted, backgroundColor: COLOR.fill },
  problem: { icon: 'alert-circle', color: COLOR.dangerDark, backgroundColor: COLOR.dangerTint },
} satisfies Record<string, { icon: Glyph; color: string; backgroundColor: string }>;
/**
 * Taken from the table, so a new entry there is a valid tone at once.
 */
export type Tone = keyof typeof TONE;

/**
 * Lets a caller write a condition straight into a list, as in `canEdit && editAction`.
 */
type Maybe<Item> = Item | false | null | undefined;
/**
 * Drops the falsy entries and keeps the order of the others. A list that was left out counts as
 * empty.
 */
const present = <Item,>(items: Maybe<Item>[] = []) => items.filter((item): item is Item => Boolean(item));

export function StatusPill({ tone = 'live', label = '' }: { tone?: Tone; label?: string }) {
  // The types forbid a tone outside the table, but a cast can let one through. It is then drawn as
  // live, where reading fields of undefined would throw.
  const { icon, color, backgroundColor } = TONE[tone] ?? TONE.live;
  return <Pill accessible {...{ label, icon, color }} background={backgroundColor} radius={RADIUS.sm} />;
}

export type ListingAction = {
  /** Unique within a card or menu. */
  key: string;
  label: string;
  icon?: Glyph;
  /**
   * Left out, it looks like `neutral`, because only `primary` and `danger` are tested for.
   */
  tone?: 'primary' | 'danger' | 'neutral';
  disabled?: boolean;
  busy?: boolean;
  onPress?: () => void;
};

/**
 * Leaves the width to the caller: the bar passes a style that shares the row, the empty state one
 * with wider padding.
 */
export function ActionButton({ a, style }: { a: ListingAction; style?: StyleProp<ViewStyle> }) {
  const { label, icon, tone, busy, disabled, onPress } = a;
  // `primary` sets no `look` and so keeps the button's own default, while the other two are
  // outlined. Only a neutral action gives its icon a different colour from its text.
  const look: Partial<ButtonProps> =
    tone === 'primary'
      ? { color: COLOR.brand }
      : tone === 'danger'
        ? { look: 'outlined', color: COLOR.dangerDark }
        : { look: 'outlined', color: COLOR.ink, iconColor: COLOR.brand };
  return (
    <Button
      {...{ label, icon, busy, disabled, onPress }}
      {...look}
      gap={6}
      padX="md"
      padY={6}
      radius={RADIUS.sm}
      iconSize={17}
      style={style}
    />
  );
}

/**
 * Whoever passes more than two actions passes `onMore` as well, since without it a press on the
 * dots does nothing.
 */
type ActionBarProps = {
  /**
   * The order decides the places: the first two present get buttons of their own, so the most
   * important come first.
   */
  actions?: Maybe<ListingAction>[];
  /** Gets the actions that found no place in the bar. */
  onMore?: (rest: ListingAction[]) => void;
  /**
   * Spoken for the button with the dots. An empty text falls back to the shared label, just as a
   * missing one does.
   */
  moreLabel?: string;
};

export function ActionBar({ actions, onMore, moreLabel }: ActionBarProps) {
  const styles = useStyles();
  // Empty entries go before the places are dealt out: `[edit, false, share, remove]` gives buttons
  // to `edit` and `share` and leaves `[remove]` for `onMore`.
  const [first, second, ...rest] = present(actions);
  // Without actions not even the bar's top border and padding remain. The return has to stay below
  // `useStyles`, because hooks must run in the same order on every render.
  if (!first) return null;
  return (
    <Row align="stretch" gap="sm" pad="md" style={styles.actionBar}>
      <Row grow wrap align="stretch" gap="sm">
        <ActionButton a={first} style={styles.share} />
        {second && <ActionButton a={second} style={styles.share} />}
      </Row>
      {rest.length > 0 && (
        <Tap
          center
          radius={RADIUS.sm}
          border={COLOR.lineStrong}
          label={moreLabel || a11yLabel('a11y_more')}
          onPress={() => onMore?.(rest)}
        >
          <Icon name="ellipsis-horizontal" tone="ink" />
        </Tap>
      )}
    </Row>
  );
}

/**
 * The tile with the module's icon serves twice: alone when there is no picture, and as the
 * picture's fallback. Both use the `thumb` style, so the text beside them keeps its place.
 */
function Thumb({ uri, moduleKey }: { uri?: string | null; moduleKey?: ModuleKey }) {
  const styles = useStyles();
  // Stays undefined without a module, and the tile then takes the plain fill and the brand colour.
  const theme = moduleKey && MODULE[moduleKey];
  const tile = (
    <View style={[styles.thumb, { backgroundColor: theme?.tint ?? COLOR.fill }]}>
      <Icon name={glyph(moduleKey ?? '', true)} size={28} color={theme?.accent ?? COLOR.brand} />
    </View>
  );
  // An empty address counts as no picture, like null, so no image is requested for it.
  return uri ? <CachedImage small source={{ uri }} style={styles.thumb} fallback={tile} /> : tile;
}

type ListingCardProps = {
  moduleKey?: ModuleKey;
  image?: string | null;
  /**
   * Without it the card has no pill. With a label but no tone, the pill is drawn as live.
   */
  status?: { tone?: Tone; label: string };
  /**
   * Missing or empty, it shows as a dash so that the card keeps its heading. An empty price or
   * meta line is left out instead.
   */
  title?: string | null;
  price?: string;
  meta?: string;
  /**
   * Makes the head pressable and adds the arrow at its end. Without it the same head stands in a
   * plain row.
   */
  onPress?: () => void;
  /** What a press on the card does, for screen readers. */
  openLabel?: string;
  /**
   * Stands between the head and the actions, with its own padding, and takes no space when it is
   * empty.
   */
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
  // Kept apart because it goes into one of two wrappers below, pressable or plain, and has to look
  // the same in both.
  const head = (
    <>
      <Thumb uri={image} moduleKey={moduleKey} />
      <Stack grow gap="xs">
        {status && <StatusPill {...status} />}
        <Text size="title" weight={800} leading={1.3} lines={2}>
          {title || '—'}
        </Text>
        {price ? (
          <Text size="title" weight={900}>
            {price}
          </Text>
        ) : null}
        {meta ? (
          <Text size="meta" weight={600} leading={1.4} tone="muted">
            {meta}
          </Text>
        ) : null}
      </Stack>
    </>
  );
  // The press covers the head only. Children, actions and footer stand outside the `Tap`, so their
  // buttons are not nested in another one. The card itself has no padding, which lets the bar's
  // border run from edge to edge.
  return (
    <Card raised pad={0} gap={0} style={styles.inList}>
      {onPress ? (
        <Tap row gap="md" pad="md" hint={openLabel} onPress={onPress}>
          {head}
          <Icon name="chevron-forward" size={18} tone="muted" />
        </Tap>
      ) : (
        <Row gap="md" pad="md">
          {head}
        </Row>
      )}
      {children ? (
        <Stack gap="sm" padX="md" style={styles.cardBody}>
          {children}
        </Stack>
      ) : null}
      {footer || <ActionBar actions={actions} onMore={onMore} />}
    </Card>
  );
}

type ModuleChip = {
  /**
   * What `onChange` reports and `value` is compared with. `key` only picks the icon and colours,
   * so an entry for no single module can leave it out.
   */
  id: string;
  key?: ModuleKey;
  label: string;
  /** Absent until the module's list has been loaded. */
  count?: number;
};

/**
 * The caller holds the choice: a press only reports the id, and the selection moves once a new
 * `value` comes back. Pressing the selected entry reports it again.
 */
type Choice<Item> = { value?: string; onChange?: (id: string) => void } & Item;

/**
 * Only a missing count is left out, so 0 is spoken: 'Jobs' with 0 gives 'Jobs, 0'. On a chip this
 * is the only sign of the difference, since it draws no number for either case.
 */
const spoken = (label: string, count?: number) => (count === undefined ? label : `${label}, ${count}`);

/**
 * Takes text too, because a status tab passes a dash for a count that is not known yet.
 */
function Count({ count, color, background }: { count: number | string; color: string; background: string }) {
  const styles = useStyles();
  return (
    <Text
      size="micro"
      weight={800}
      align="center"
      color={color}
      style={[styles.count, { backgroundColor: background }]}
    >
      {count}
    </Text>
  );
}

export function ModuleChips({ modules, value, onChange }: Choice<{ modules: ModuleChip[] }>) {
  // The least tap size becomes the chip's minimum height, so chips grow along with the
  // accessibility settings.
  const { tap } = useAccessibility();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      <Row accessibilityRole="tablist" gap="sm" padX="lg" padY="xs">
        {modules.map(({ id, key, label, count }) => {
          // Without a `value`, or with one that matches no id, no chip is selected.
          const selected = id === value;
          // The selected count's background adds two digits to `COLOR.onDark`, so that colour has
          // to be written with six hex digits.
          return (
            <Chip
              key={id}
              role="tab"
              active={selected}
              label={label}
              a11y={spoken(label, count)}
              icon={glyph(key ?? '', selected)}
              iconSize={17}
              iconColor={moduleTheme(key).accent}
              text={{ size: 'body', numberOfLines: 1 }}
              onPress={() => onChange?.(id)}
              style={{ minHeight: tap }}
            >
              {count ? (
                <Count
                  count={count}
                  color={selected ? COLOR.onDark : COLOR.body}
                  background={selected ? `${COLOR.onDark}40` : COLOR.fill}
                />
              ) : null}
            </Chip>
          );
        })}
      </Row>
    </ScrollView>
  );
}

/** Without its count the tab shows a dash: "unknown" is not "none". */
type StatusTab = { id: string; label: string; count?: number };

/**
 * Wraps where the module chips scroll sideways, so with large text the tabs go onto further rows
 * and none is hidden beyond the edge.
 */
export function StatusTabs({ tabs, value, onChange }: Choice<{ tabs: StatusTab[] }>) {
  const styles = useStyles();
  return (
    <Row accessibilityRole="tablist" wrap align="stretch" padX="sm">
      {tabs.map(({ id, label, count }) => {
        // Selection only recolours the line under the tab. An unselected tab has a transparent
        // line of the same width, so the row keeps its height when the choice moves.
        const selected = id === value;
        return (
          <Tap
            key={id}
            role="tab"
            selected={selected}
            label={spoken(label, count)}
            center
            gap={2}
            padX={2}
            padY="xs"
            onPress={() => onChange?.(id)}
            style={[styles.tab, selected && styles.tabSelected]}
          >
            <Text weight={selected ? 900 : 700} tone={selected ? 'ink' : 'muted'} align="center">
              {label}
            </Text>
            <Count
              count={count ?? '–'}
              color={selected ? COLOR.brandDeep : COLOR.muted}
              background={selected ? COLOR.brandTint : COLOR.fill}
            />
          </Tap>
        );
      })}
    </Row>
  );
}

/**
 * Without a `key` the place among the shown items is used. Where entries come and go under a
 * condition, a key of their own keeps each one's identity when the places shift.
 */
type Stat = { key?: string; value: string | number; label: string };

export function InlineStats({ items }: { items?: Maybe<Stat & { icon: Glyph }>[] }) {
  // Filtered before the length is tested, so a list such as `[false, null]` draws nothing rather
  // than an empty row.
  const shown = present(items);
  if (shown.length === 0) return null;
  // Each pair is one stop for a screen reader, spoken as '12 views', not as a number and a word
  // apart.
  return (
    <Row wrap gap="xs" style={{ columnGap: SPACE.lg }}>
      {shown.map(({ key, icon, value, label }, place) => (
        <Row key={key ?? place} accessible accessibilityLabel={`${value} ${label}`} gap="xs">
          <Icon name={icon} size={14} tone="muted" />
          <Text size="meta" weight={900}>
            {value}
          </Text>
          <Text shrink size="meta" weight={600} tone="muted">
            {label}
          </Text>
        </Row>
      ))}
    </Row>
  );
}

const NOTE = {
  info: { color: COLOR.body, backgroundColor: COLOR.fill },
  coin: { color: COIN.ink, backgroundColor: COIN.tint },
  warn: { color: COLOR.warn, backgroundColor: COLOR.warnTint },
  danger: { color: COLOR.dangerDark, backgroundColor: COLOR.dangerTint },
};

type NoteProps = { icon?: Glyph; text?: string; tone?: keyof typeof NOTE; style?: StyleProp<ViewStyle> };

/**
 * The tone sets the colours only. The icon stays the information sign, also for a warning, unless
 * the caller passes another.
 */
export function Note({ icon = 'information-circle', text, tone = 'info', style }: NoteProps) {
  const styles = useStyles();
  // Read without a fallback, unlike the pill's tone, so it has to be one of the keys of `NOTE`.
  const { color, backgroundColor } = NOTE[tone];
  // The icon size of 16 and the leading of 1.45 are used again in `noteIcon`, which works out the
  // icon's top margin from them. Change them together, or the icon no longer lines up with the
  // first line of text.
  return (
    <Row align="flex-start" gap="sm" pad="md" radius={RADIUS.sm} background={backgroundColor} style={style}>
      <Icon name={icon} size={16} color={color} style={styles.noteIcon} />
      <Text grow size="meta" weight={600} leading={1.45} color={color}>
        {text}
      </Text>
    </Row>
  );
}

type StatStripProps = { title?: string; right?: string; items?: Maybe<Stat>[] };

/**
 * Unlike `InlineStats`, it keeps its card and title when there are no items.
 */
export function StatStrip({ title, right, items }: StatStripProps) {
  const styles = useStyles();
  // Which cell starts a row is known only after wrapping, so each draws a rule on its left. The
  // margin of -1 moves the outermost rules past the edge of the clipping box.
  return (
    <Card style={styles.inList}>
      <Row wrap justify="space-between" gap="sm">
        <Text heading size="micro" weight={800} tone="muted" style={styles.stripTitle}>
          {title}
        </Text>
        {right ? (
          <Text size="meta" weight={800} color={COIN.ink}>
            {right}
          </Text>
        ) : null}
      </Row>
      <View style={styles.stripBody}>
        <Row wrap align="stretch" style={styles.stripCells}>
          {present(items).map(({ key, value, label }, place) => (
            <Stack
              key={key ?? place}
              accessible
              accessibilityLabel={`${value} ${label}`}
              align="center"
              gap={2}
              padX="xs"
              style={styles.stripCell}
            >
              <Text size="title" weight={900} align="center">
                {value}
              </Text>
              <Text size="micro" weight={700} tone="muted" align="center">
                {label}
              </Text>
            </Stack>
          ))}
        </Row>
      </View>
    </Card>
  );
}

type LinkProps = { icon: Glyph; label: string; onPress?: () => void };

export function LinkRow({ icon, moduleKey, label, onPress }: LinkProps & { moduleKey?: ModuleKey }) {
  const styles = useStyles();
  const { tap } = useAccessibility();
  // The icon takes the module's dark colour on its tint. `moduleTheme` is asked without a key too,
  // for links that belong to no module.
  const { tint, dark } = moduleTheme(moduleKey);
  return (
    <ListRow
      title={label}
      icon={icon}
      color={dark}
      tint={tint}
      least={tap + 8}
      padX="md"
      radius={RADIUS.card}
      background={COLOR.surface}
      border={COLOR.line}
      onPress={onPress}
      style={styles.inList}
    />
  );
}

export function LinkChip(link: LinkProps) {
  // The chip may be 8 smaller than the least tap size because `hitSlop` adds 4 on each side: with
  // a `tap` of 48 that is 40 + 4 + 4 = 48. Change the two numbers together.
  const { tap } = useAccessibility();
  return (
    <Button
      {...link}
      look="outlined"
      color={COLOR.ink800}
      iconColor={COLOR.brandDeep}
      iconSize={15}
      text={{ size: 'meta' }}
      least={tap - 8}
      hitSlop={4}
      gap={6}
      padX="md"
      padY="xs"
      radius={RADIUS.cardLg}
    />
  );
}

type EmptyBlockProps = {
  moduleKey?: ModuleKey;
  title?: string;
  body?: string;
  ctaLabel?: string;
  /**
   * The button appears only when both this and `ctaLabel` are given, so there is never a button
   * that does nothing or has no words.
   */
  onCta?: () => void;
};

export function EmptyBlock({ moduleKey, title, body, ctaLabel, onCta }: EmptyBlockProps) {
  const { tint, accent } = moduleTheme(moduleKey);
  // The action's `key` is there because its type asks for one; `ActionButton` does not read it.
  return (
    <StatePanel {...{ title, body, tint }} icon={glyph(moduleKey ?? '')} iconColor={accent} circle={64}>
      {ctaLabel && onCta ? (
        <ActionButton
          a={{ key: 'cta', icon: 'add', tone: 'primary', label: ctaLabel, onPress: onCta }}
          style={{ marginTop: SPACE.sm, paddingHorizontal: SPACE.xxl }}
        />
      ) : null}
    </StatePanel>
  );
}

/** Stands where a list of cards will be. */
export function SkeletonCards({ count = 3 }: { count?: number }) {
  // Margins and thumbnail size come from the styles of the real card, so the placeholders follow
  // when those change.
  const styles = useStyles();
  return (
    <Loading>
      {Array.from({ length: count }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a placeholder is its place
        <Card key={place} raised row pad="md" style={[styles.inList, styles.skeleton]}>
          <View style={[styles.thumb, { backgroundColor: COLOR.fill }]} />
          <Stack grow gap="xs">
            <Bar width={70} height={18} />
            <Bar width="85%" height={14} />
            <Bar width="45%" height={14} />
          </Stack>
        </Card>
      ))}
    </Loading>
  );
}

/** The kit's own styles, for screens that draw parts of theirs in the same look. */
export const useStyles = () => useFontStyles(makeStyles);

/**
 * Row parts get their widths from the body size: at 16, `shared(7)` starts from 112 and
 * `shared(5)` from 80. At 24 they start from 168 and 120, so fewer fit and the row wraps sooner.
 */
function makeStyles(font: FontTable) {
  // A font table without a `micro` size uses its `label` size here.
  const micro = font.micro ?? font.label;
  /** Side by side while there is room for so many letters each, below one another with large text. */
  const shared = (letters: number): ViewStyle => ({ flexGrow: 1, flexShrink: 1, flexBasis: letters * font.body });
  // One step, not a scale: a `minTap` of 56 or more gives 76, anything below gives 64.
  const thumb = font.minTap >= 56 ? 76 : 64;
  // In `count` the least width is twice the radius, so at a `micro` of 12 a single digit sits in a
  // shape at least 24 wide with round ends.
  return StyleSheet.create({
    inList: { marginHorizontal: SPACE.lg, marginBottom: SPACE.md },
    cardBody: { paddingBottom: SPACE.md },
    actionBar: { borderTopWidth: 1, borderTopColor: COLOR.line },
    share: shared(7),
    thumb: {
      width: thumb,
      height: thumb,
      alignSelf: 'flex-start',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RADIUS.sm,
    },
    count: { minWidth: micro * 2, paddingHorizontal: 6, paddingVertical: 2, borderRadius: micro, overflow: 'hidden' },
    tab: { ...shared(5.5), borderBottomWidth: 3, borderBottomColor: 'transparent' },
    tabSelected: { borderBottomColor: COLOR.brand },
    noteIcon: { marginTop: besideLine(font.meta * 1.45, 16) },
    stripTitle: { letterSpacing: 0.6, textTransform: 'uppercase' },
    // Cuts off the rule before each row's first cell.
    stripBody: { overflow: 'hidden' },
    stripCells: { rowGap: SPACE.md, marginLeft: -1 },
    stripCell: { ...shared(5), borderLeftWidth: 1, borderLeftColor: COLOR.line },
    skeleton: { opacity: 0.7 },
  });
}
