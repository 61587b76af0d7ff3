import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Field } from '@/design/basics/Field';
import { digitsOnly, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/market';
import { useFooterPadding } from '@/design/theme/insets';
import type { Offer } from '@/lib/api/market/types';
import { MARKETPLACE_MAX_PRICE_INR } from '@/lib/market/listingModel';
import { showAlert } from '@/platform/alert';
import { LINE_ABOVE } from '@/shared/chat/dividers';
import { MARKET } from '../deals/dealFacts';
import type { DealSteps } from '../deals/useDealSteps';

const NUDGES = [100, 500, 1000, -100, -500];

export function CounterOfferForm({ offer, steps, onClose }: { offer: Offer; steps: DealSteps; onClose(): void }) {
  const t = useText();
  const paddingBottom = useFooterPadding();
  const [typed, setTyped] = useState(String(offer.offered_price_inr));
  const price = Number(typed);
  async function send() {
    if (price <= 0 || price > MARKETPLACE_MAX_PRICE_INR) showAlert('', t('mc_valid_price'));
    else if (await steps.counter(offer, price)) onClose();
  }

  return (
    // In large letters it is higher than the room that the chat's head leaves.
    <Scroll style={{ flexGrow: 0 }}>
      <Stack gap="sm" padX="md" style={[LINE_ABOVE, { paddingTop: 12, paddingBottom }]}>
        <Text heading size="title" weight={800}>
          {t('mc_counter_offer')}
        </Text>
        <Field
          {...NUMERIC_INPUT}
          icon="cash-outline"
          label={t('mc_new_price')}
          suffix="₹"
          placeholder="0"
          value={typed}
          onChangeText={(text) => setTyped(digitsOnly(text, { maxLength: 9 }))}
        />
        <Row wrap gap={6}>
          {NUDGES.map((by) => (
            <Chip
              key={by}
              label={by > 0 ? `+${by}` : `${by}`}
              onPress={() => setTyped(String(Math.max(1, price + by)))}
            />
          ))}
        </Row>
        <Row gap="sm">
          <Button
            grow
            look="outlined"
            color={MARKET.dark}
            label={t('cancel')}
            disabled={steps.busy}
            onPress={onClose}
          />
          <Button grow color={MARKET.dark} label={t('send')} busy={steps.busy} onPress={send} />
        </Row>
      </Stack>
    </Scroll>
  );
}
