/*
 * Draws the small pills of the jobs screens: chips to choose or to label with, filter chips that
 * show their current value, and badges that explain a match. The pressable ones share a height
 * that follows the user's tap size, and a reach beyond their edges. Their clear button is a
 * sibling of the main button inside a common `Row`, so that row, not the button, carries the
 * background and the outline. The match badges are plain `Pill`s coloured by tone.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { pick } from '@/constants/jobs/jobsSafety';
import { WHY_LABELS } from '@/constants/jobs/matchReasons';
import { Icon } from '@/design/basics/Icon';
import { MARK_RADIUS, Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/jobs';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { C, R, T, TONES, type Tone, VEIL } from '@/design/theme/jobs';
import { type Amount, compact } from '@/lib/values/numbers';
import { withTap } from './tap';

type Style = StyleProp<ViewStyle>;

/** A pill that can be pressed is a little lower than a finger; its `hitSlop` makes up for that. */
const useChipHeight = () => useAccessibility().tap - 8;
/**
 * Added to the chip height this exceeds the tap size: with a tap size of 48 the chip is 40 high
 * and reaches 6 further above and below, 52 in all.
 */
const REACH = { top: 6, bottom: 6, left: 4, right: 4 };

/** Stands beside the chip's own button, not in it: screen readers reach no button inside another. */
function Clear({ icon, size, onPress }: { icon: Glyph; size: number; onPress: () => void }) {
  return (
    <Tap center least={28} hitSlop={10} label={a11yLabel('a11y_close')} onPress={onPress} style={styles.clear}>
      <Icon name={icon} size={size} color={C.onPrimary} />
    </Tap>
  );
}

type ChipProps = {
  label: string;
  icon?: Glyph;
  tone?: Tone;
  active?: boolean;
  onPress?: () => void;
  onClear?: () => void;
  count?: Amount;
  size?: 'sm' | 'md';
  style?: Style;
  disabled?: boolean;
};

/**
 * Without `onPress` this is a mere label, with squarer corners unless it has `onClear`. The clear
 * button shows only while the chip is active. A count of 0 is drawn; only null and undefined hide
 * it.
 */
export function Chip({
  label,
  icon,
  tone = 'neutral',
  active = false,
  onPress,
  onClear,
  count,
  size = 'md',
  style,
  disabled,
}: ChipProps) {
  const height = useChipHeight();
  const isSmall = size === 'sm';
  // Being active outranks the tone: an active chip has the dark colours whatever `tone` says.
  const { bg, fg } = active ? { bg: C.text, fg: C.onPrimary } : TONES[tone];
  // Used for both the pressable and the plain form, so that a chip has the same padding in either.
  const inner = { row: true, gap: 5, padX: isSmall ? 8 : 12, padY: isSmall ? 3 : 6, style: styles.shrinks };
  const content = (
    <>
      {icon && <Icon name={icon} size={isSmall ? 11 : 13} color={fg} />}
      <Text shrink {...(isSmall ? { size: 10.5, weight: 800 } : T.chip)} color={fg} lines={1}>
        {label}
      </Text>
      {count != null && (
        <Pill
          label={compact(count)}
          padX={6}
          padY={1}
          color={fg}
          background={active ? VEIL.onDark : VEIL.onLight}
          text={{ size: 10, weight: 900 }}
          style={styles.centred}
        />
      )}
    </>
  );
  // A neutral chip is nearly white: without its outline nobody would see that it can be pressed.
  const border = onPress && !active && tone === 'neutral' ? C.borderStrong : bg;
  return (
    <Row
      radius={onPress || onClear ? R.pill : MARK_RADIUS}
      background={bg}
      border={border}
      style={[styles.chip, disabled && { opacity: 0.45 }, style]}
    >
      {onPress ? (
        <Tap
          {...inner}
          center
          least={height}
          hitSlop={REACH}
          selected={active}
          disabled={disabled}
          onPress={withTap(onPress)}
        >
          {content}
        </Tap>
      ) : (
        <Stack {...inner}>{content}</Stack>
      )}
      {active && onClear && <Clear icon="close" size={isSmall ? 11 : 13} onPress={onClear} />}
    </Row>
  );
}

type FilterProps = {
  label: string;
  value?: string | number | (string | number)[] | null;
  icon?: Glyph;
  onPress?: () => void;
  onClear?: () => void;
};

export function FilterChip({ label, value, icon, onPress, onClear }: FilterProps) {
  // Brings every form of `value` to one flat list: null gives [], 'a' gives ['a'], and ['a', '']
  // gives ['a']. Empty strings count as not set, but the number 0 stays and counts as a value.
  const values = [value ?? []].flat().filter((one) => one !== '');
  const isSet = values.length > 0;
  const color = isSet ? C.onPrimary : C.text2;
  // With no value the chip shows its label, with one the value itself, and with more the label and
  // their number, as in "Type · 2". The chevron gives way to the clear button once there is
  // something to clear.
  return (
    <Row
      radius={R.pill}
      background={isSet ? C.text : C.card}
      border={isSet ? C.text : C.borderStrong}
      style={styles.filter}
    >
      <Tap
        row
        gap={5}
        padX={12}
        least={useChipHeight()}
        hitSlop={REACH}
        onPress={withTap(onPress)}
        style={styles.shrinks}
      >
        {icon && <Icon name={icon} size={13} color={color} />}
        <Text shrink size={12.5} weight={800} color={color} numberOfLines={1}>
          {values.length > 1 ? `${label} · ${values.length}` : (values[0] ?? label)}
        </Text>
        {!(isSet && onClear) && <Icon name="chevron-down" size={13} color={isSet ? color : C.text3} />}
      </Tap>
      {isSet && onClear && <Clear icon="close-circle" size={15} onPress={onClear} />}
    </Row>
  );
}

function Reason({ label, icon, tone }: { label: string; icon: Glyph; tone: Tone }) {
  const { bg, fg } = TONES[tone];
  return <Pill label={label} icon={icon} iconSize={10} color={fg} background={bg} text={{ size: 10, lines: 1 }} />;
}

type WhyProps = { codes?: (string | null)[] | null; lang?: string; max?: number; style?: Style };

/** Why a result suits the person who is looking. */
export function WhyRow({ codes, lang = 'en', max = 3, style }: WhyProps) {
  // The cut to `max` comes before the labels are looked up, so a code without a label takes up a
  // place and draws nothing. The codes serve as keys and have to be distinct.
  const shown = (codes ?? []).filter(Boolean).slice(0, max);
  if (shown.length === 0) return null;
  return (
    <Row wrap gap={5} style={style}>
      {shown.map((code) => {
        // `filter(Boolean)` leaves null in the type, so the fallback is there for the type
        // checker; the codes that get here are not empty.
        const reason = WHY_LABELS[code ?? ''];
        return reason && <Reason key={code} label={pick(reason, lang)} icon={reason.icon} tone={reason.tone} />;
      })}
    </Row>
  );
}

export function MatchBadge({ score }: { score: Amount }) {
  const t = useText();
  // From 70 a match is great, from 35 to just below 70 it is good, and below that there is no
  // badge. A score that isn't a number becomes NaN, fails both comparisons and shows nothing
  // either.
  if (Number(score) >= 70) return <Reason label={t('juix_great_match')} icon="sparkles" tone="success" />;
  return Number(score) >= 35 ? <Reason label={t('juix_good_match')} icon="sparkles-outline" tone="primary" /> : null;
}

/**
 * The negative margin of `clear` draws the cross into the padding at the end of the chip's own
 * button, which would otherwise leave a gap before it.
 */
const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start', maxWidth: '100%' },
  filter: { maxWidth: 190 },
  shrinks: { flexShrink: 1 },
  centred: { alignSelf: 'center' },
  clear: { marginLeft: -8, marginRight: 4 },
});
