import { memo, type ReactNode, useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AccessibilityContext, sizes, useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { RowCard } from './RowCard';
import { StackCard } from './StackCard';

export type CardTrust = { label?: string; tone?: string };
export type CardBadge = { text?: string; icon?: Glyph; tone?: string };

export type ModuleCardInput<Item = unknown> = {
  module: string;
  item?: Item;
  image?: string | null;
  /** Takes the picture's place, as a playing video does. */
  media?: ReactNode;
  mediaHeight?: number | string | null;
  /** For an item that isn't available now. */
  dimMedia?: boolean;
  title?: string;
  /** The price, the pay or the time. */
  headline?: string | null;
  where?: string | null;
  distance?: string | null;
  when?: string | null;
  trust?: CardTrust | null;
  rating?: number | string | null;
  /** The first two are shown, in a row only the first. */
  facts?: (string | null | undefined | false)[] | null;
  photoCount?: number;
  badge?: CardBadge | null;
  /** Items of this kind have no pictures. */
  textLed?: boolean;
  onPress?: (item: Item) => void;
  onSave?: (item: Item) => void;
  isSaved?: boolean;
  speakText?: string | null;
  /** It stands in a row that scrolls sideways. */
  horizontal?: boolean;
  layout?: 'stack' | 'row';
  forceEasy?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const FORBIDDEN_CARD_PROPS = [
  ...['onUnlock', 'onUnlockPress', 'unlock', 'isUnlocked', 'unlocking', 'price_nc', 'priceNc', 'unlockFee'],
  ...['unlockFeeNc', 'unlock_fee_nc', 'costNc', 'phone', 'phoneNumber', 'contact', 'contactNumber', 'onCall'],
  ...['onChat', 'onWhatsapp', 'onWhatsApp', 'onMessage', 'onContact', 'onApply', 'onInvite', 'ownerName'],
  ...['sellerName', 'viewCount', 'contactCount', 'deposit', 'description'],
];

/** What to tell a developer whose card says more than a card may. */
export function assertNoContactProps(inputs: object, component = 'ModuleCard'): string | undefined {
  const found = FORBIDDEN_CARD_PROPS.filter((name) => name in inputs);
  if (found.length === 0) return undefined;
  const rule = 'Cards tease, detail proves, and only the unlock card asks for money. Move this to the detail screen.';
  return `${component}: a card cannot carry ${found.join(', ')}. ${rule}`;
}

/** The one card in which the lists of all modules show an item. */
export function ModuleCardInner<Item>({ forceEasy, ...input }: ModuleCardInput<Item>) {
  const warning = assertNoContactProps(input);
  if (warning) console.warn(warning);
  const Card = input.layout === 'row' ? RowCard<Item> : StackCard<Item>;
  if (!forceEasy) return <Card {...input} />;
  return (
    <InEasyMode>
      <Card {...input} />
    </InEasyMode>
  );
}

function InEasyMode({ children }: { children: ReactNode }) {
  const now = useAccessibility();
  const easy = useMemo(() => ({ ...now, ...sizes({ fontScale: now.fontScale, uiMode: 'easy' }) }), [now]);
  return <AccessibilityContext value={easy}>{children}</AccessibilityContext>;
}

const ModuleCard = memo(ModuleCardInner) as typeof ModuleCardInner;
export default ModuleCard;

export const EasyCard = <Item,>(input: ModuleCardInput<Item>) => <ModuleCard {...input} forceEasy />;
