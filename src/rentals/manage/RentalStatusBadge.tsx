/*
 * Maps a status to a coloured pill with an icon and a translated label. getStatusMeta does the
 * lookup and can be used without the component, which adds the reader's language and the size. One
 * table covers requests and disputes, and a status it doesn't hold is shown as unknown.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Pill } from '@/design/basics/Pill';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/deals';
import { COLOR, MODULE } from '@/design/theme/theme';

/**
 * Shared colour pairs, so that states of the same mood look alike: tint for the background, the
 * darker tone for icon and text.
 */
const WAITING = { bg: COLOR.warnTint, fg: COLOR.warn };
const GOOD = { bg: COLOR.successTint, fg: COLOR.successDark };
const BAD = { bg: COLOR.dangerTint, fg: COLOR.dangerDark };
const DISPUTED = { bg: COLOR.escalatedTint, fg: COLOR.escalated };
const ENDED = { bg: COLOR.fill, fg: COLOR.body };

/**
 * Each name here also needs a text under rsb_ plus that name, because the label key is built from
 * it.
 */
const BADGES = {
  pending: { ...WAITING, icon: 'hourglass-outline' },
  approved: { bg: MODULE.news.tint, fg: MODULE.news.dark, icon: 'checkmark-circle-outline' },
  declined: { ...BAD, icon: 'close-circle-outline' },
  deposit_paid: { bg: MODULE.rentals.tint, fg: MODULE.rentals.dark, icon: 'wallet-outline' },
  active: { ...GOOD, icon: 'flash-outline' },
  return_initiated: { ...WAITING, icon: 'arrow-undo-outline' },
  deposit_due: { ...WAITING, icon: 'wallet-outline' },
  cancelled_deposit_due: { ...BAD, icon: 'wallet-outline' },
  completed: { ...GOOD, icon: 'checkmark-done-outline' },
  cancelled: { ...ENDED, icon: 'ban-outline' },
  handoff_unverified: { ...BAD, icon: 'alert-circle-outline' },
  open: { ...DISPUTED, icon: 'alert-circle-outline' },
  awaiting_response: { ...DISPUTED, icon: 'chatbubble-outline' },
  voting: { ...DISPUTED, icon: 'people-outline' },
  resolved: { ...GOOD, icon: 'checkmark-done-outline' },
  dismissed: { ...ENDED, icon: 'remove-circle-outline' },
  auto_closed: { ...ENDED, icon: 'time-outline' },
  unknown: { ...ENDED, icon: 'help-circle-outline' },
} as const;

/**
 * Takes any value, since a status may be absent or of a newer kind. The result holds the text key
 * and colours as well as the finished label.
 */
export function getStatusMeta(status: unknown, lang = 'en') {
  // " Active " is read as "active"; null and undefined become an empty name, which the table
  // doesn't hold.
  const name = String(status ?? '')
    .trim()
    .toLowerCase();
  // Own entries only: a plain lookup would also find inherited names such as "constructor" and
  // return something without colours.
  const known = Object.hasOwn(BADGES, name) ? (name as keyof typeof BADGES) : 'unknown';
  const key = `rsb_${known}` as const;
  return { key, ...BADGES[known], label: at(key, lang) };
}

/**
 * Text size and icon size belong together, so they are chosen as a pair.
 */
const SIZES = { sm: ['micro', 11], md: ['label', 13], lg: ['body', 16] } as const;

type Props = { status: unknown; size?: keyof typeof SIZES; style?: StyleProp<ViewStyle> };

export function RentalStatusBadge({ status, size = 'md', style }: Props) {
  const { bg, fg, icon, label } = getStatusMeta(status, useLanguage().lang);
  const [font, iconSize] = SIZES[size];
  return <Pill {...{ icon, iconSize, label, style }} background={bg} color={fg} text={{ size: font }} />;
}
