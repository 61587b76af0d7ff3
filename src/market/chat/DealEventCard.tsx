import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { findText } from '@/design/texts/market';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { MessageRow } from '@/lib/chat/chatModel';
import { priceLabel } from '@/lib/market/listingLabels';
import { MARKET, totalLabel } from '../deals/dealFacts';

type Payload = Partial<
  Record<'price_inr' | 'quantity' | 'amount_inr', number> & Record<'location' | 'note' | 'cause', string>
>;
type Look = { color: string; icon: Glyph; lines?(payload: Payload, lang: string): (string | undefined)[] };

const price = ({ price_inr, quantity = 1 }: Payload, lang: string) =>
  price_inr ? [totalLabel(price_inr, quantity, lang)] : [];
const amount = ({ amount_inr }: Payload) => (amount_inr ? [priceLabel(amount_inr)] : []);
const place = ({ location, note }: Payload) => [location && `📍 ${location}`, note];

const DEAL_EVENT_CARDS: Record<string, Look | undefined> = {
  offer_opened: { color: MARKET.dark, icon: 'pricetag', lines: price },
  counter: { color: MARKET.dark, icon: 'swap-horizontal', lines: price },
  accept: { color: COLOR.successDark, icon: 'checkmark-circle' },
  decline: { color: COLOR.dangerDark, icon: 'close-circle' },
  meetup_set: { color: COLOR.successDark, icon: 'calendar', lines: place },
  deposit_promised: { color: COLOR.warn, icon: 'wallet' },
  handoff: { color: COLOR.successDark, icon: 'shield-checkmark' },
  complete: { color: COLOR.successDark, icon: 'checkmark-done' },
  cancel: { color: COLOR.body, icon: 'close-circle-outline' },
  refund: { color: COLOR.warn, icon: 'return-down-back' },
  advance_committed: { color: COLOR.warn, icon: 'cash', lines: amount },
  advance_acked: { color: COLOR.successDark, icon: 'checkmark-circle', lines: amount },
  advance_returned: { color: COLOR.warn, icon: 'return-down-back', lines: amount },
  admin_note: { color: COLOR.escalated, icon: 'shield-checkmark' },
  system: { color: COLOR.body, icon: 'information-circle', lines: place },
};

export const drawCard = (row: MessageRow) => (DEAL_EVENT_CARDS[row.kind ?? ''] ? <DealEventCard row={row} /> : null);

/** A step of the deal, in the reader's language. The row's own text is only what a person added to it. */
export function DealEventCard({ row }: { row: MessageRow }) {
  const { lang } = useLanguage();
  const look = DEAL_EVENT_CARDS[row.kind ?? ''];
  if (!look) return null;
  const { color, icon } = look;
  const payload: Payload = row.payload ?? {};
  const lines = [findText(`mc_cause_${payload.cause}`, lang), row.message_text, ...(look.lines?.(payload, lang) ?? [])];
  return (
    <Stack
      align="center"
      gap={2}
      padX="lg"
      padY="sm"
      radius={RADIUS.card}
      background={`${color}0D`}
      border={`${color}44`}
      style={{ alignSelf: 'center', maxWidth: '92%', marginVertical: 6 }}
    >
      <Row gap="xs">
        <Icon name={icon} size={16} color={color} />
        <Text size="meta" weight={800} color={color}>
          {findText(`mc_event_${row.kind}`, lang)}
        </Text>
      </Row>
      {[...new Set(lines.filter(Boolean))].map((line) => (
        <Text key={line} align="center" weight={600}>
          {line}
        </Text>
      ))}
    </Stack>
  );
}
