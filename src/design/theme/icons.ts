/*
 * Maps role names to Ionicons names, so that a caller asks for a role and not for a picture.
 * `glyph` accepts any string, narrows it with `isRole` and picks the filled or outline name from
 * `ICON`; the coin's ellipse answers for unknown roles. Beside that stand icon sizes for full and
 * easy mode and a helper that lines an icon up with text.
 */
import type Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import type { ItemModule } from '@/constants/modules';

/**
 * Taken from the component's own `name` prop, so a misspelt icon name fails to compile.
 */
export type Glyph = ComponentProps<typeof Ionicons>['name'];
type Picture = { filled: Glyph; outline: Glyph };

/** One picture for each role, the same all over the app. */
export const ICON = {
  rentals: { filled: 'home', outline: 'home-outline' },
  jobs: { filled: 'briefcase', outline: 'briefcase-outline' },
  events: { filled: 'calendar', outline: 'calendar-outline' },
  market: { filled: 'bag', outline: 'bag-outline' },
  feed: { filled: 'chatbubble', outline: 'chatbubble-outline' },
  news: { filled: 'newspaper', outline: 'newspaper-outline' },
  offers: { filled: 'pricetag', outline: 'pricetag-outline' },
  discover: { filled: 'compass', outline: 'compass-outline' },
  phone: { filled: 'call', outline: 'call-outline' },
  whatsapp: { filled: 'logo-whatsapp', outline: 'logo-whatsapp' },
  mic: { filled: 'mic', outline: 'mic-outline' },
  micOff: { filled: 'mic-off', outline: 'mic-off-outline' },
  camera: { filled: 'camera', outline: 'camera-outline' },
  speaker: { filled: 'volume-high', outline: 'volume-high-outline' },
  speakerOff: { filled: 'volume-mute', outline: 'volume-mute-outline' },
  stop: { filled: 'stop-circle', outline: 'stop-circle-outline' },
  coin: { filled: 'ellipse', outline: 'ellipse-outline' },
  post: { filled: 'add-circle', outline: 'add-circle-outline' },
  search: { filled: 'search', outline: 'search-outline' },
  tick: { filled: 'checkmark-circle', outline: 'checkmark-circle-outline' },
  clock: { filled: 'time', outline: 'time-outline' },
  pause: { filled: 'pause-circle', outline: 'pause-circle-outline' },
  lock: { filled: 'lock-closed', outline: 'lock-closed-outline' },
  pin: { filled: 'location', outline: 'location-outline' },
  bell: { filled: 'notifications', outline: 'notifications-outline' },
  wallet: { filled: 'wallet', outline: 'wallet-outline' },
  person: { filled: 'person', outline: 'person-outline' },
  chats: { filled: 'mail', outline: 'mail-outline' },
  review: { filled: 'shield-checkmark', outline: 'shield-checkmark-outline' },
  verified: { filled: 'shield-checkmark', outline: 'shield-checkmark-outline' },
  back: { filled: 'chevron-back', outline: 'chevron-back' },
  forward: { filled: 'chevron-forward', outline: 'chevron-forward' },
  down: { filled: 'chevron-down', outline: 'chevron-down' },
  edit: { filled: 'pencil', outline: 'pencil-outline' },
  more: { filled: 'ellipsis-horizontal', outline: 'ellipsis-horizontal' },
  help: { filled: 'help-buoy', outline: 'help-buoy-outline' },
  refresh: { filled: 'refresh', outline: 'refresh-outline' },
} satisfies Record<string, Picture> & Record<ItemModule, Picture>;
export default ICON;

/**
 * Stays a union of the exact keys because `ICON` is checked with `satisfies`; an annotation as
 * `Record<string, Picture>` would widen it to `string`.
 */
export type IconRole = keyof typeof ICON;

/**
 * Looks at own keys alone. With `in`, a role called 'toString' would be found on the prototype,
 * and `glyph` would read `filled` from a function and return undefined.
 */
const isRole = (role: string): role is IconRole => Object.hasOwn(ICON, role);

/** A plain dot for a role without a picture. */
export function glyph(role: string, filled = false): Glyph {
  const icon = isRole(role) ? ICON[role] : ICON.coin;
  // `glyph('speaker')` gives 'volume-high-outline' and `glyph('none')` gives 'ellipse-outline'.
  // Roles such as `back` and `whatsapp` hold one name twice, so `filled` changes nothing for them.
  return filled ? icon.filled : icon.outline;
}

/**
 * A `tile` icon centred in its `ICON_TILE` square has 8 free on each side in full mode, (40 - 24)
 * / 2, and 13 in easy mode, (58 - 32) / 2.
 */
export const ICON_SIZE = {
  full: { inline: 16, action: 22, tile: 24 },
  easy: { inline: 22, action: 28, tile: 32 },
};
/** The side of the square that an icon stands in. */
export const ICON_TILE = { full: 40, easy: 58 };

/** The room above an icon that puts it at the middle of a text's first line, however large the letters are. */
export const besideLine = (lineHeight: number, icon: number) => Math.max(0, (lineHeight - icon) / 2);
