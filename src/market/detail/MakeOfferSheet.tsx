import { Button } from '@/design/basics/Button';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Stack } from '@/design/basics/Stack';
import { FormHeading } from '@/design/forms/FormHeading';
import { Stepper } from '@/design/forms/Stepper';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { COLOR } from '@/design/theme/theme';
import { completeOffer, denyCompletion, makeOfferFromChat } from '@/lib/api/market/offerSteps';
import type { Offer } from '@/lib/api/market/types';
import { useInterestTracker } from '@/lib/interests/useInterestTracker';
import { useAction } from '@/lib/loading/useAction';
import { priceLabel } from '@/lib/market/listingLabels';
import { MARKETPLACE_MAX_QUANTITY } from '@/lib/market/listingModel';
import { formatDate } from '@/lib/values/dates';
import { formatRupees } from '@/lib/values/numbers';
import { showAlert } from '@/platform/alert';
import { useDraft } from '@/shared/browse/useDraft';
import { isActiveDeal, isAsked, totalLabel } from '../deals/dealFacts';
import type { ListingContact, ListingPage } from './useListingContact';

const PAYMENT_METHODS = ['cash', 'upi', 'other'] as const;
type PaymentMethod = (typeof PAYMENT_METHODS)[number];

type Props = {
  visible: boolean;
  listing: ListingPage['listing'];
  /** What the price is for, such as a kilo. */
  unit?: string;
  /** How many can still be had. */
  free: number;
  /** What they have agreed to buy here last, and haven't said to have got. */
  lastDeal: Offer | null;
  gate: ListingContact['gate'];
  onSent(offer: { id: string; offered_price_inr: number; quantity: number }): void;
  onDenied(): void;
  onClose(): void;
};

/**
 * A buyer's price for so many units. It opens at the seller's own, and stays there where that is fixed. Regulars order again
 * before anybody has said that the last one came, so the sheet asks for that.
 */
export function MakeOfferSheet({ visible, listing, unit, free, lastDeal, gate, onSent, onDenied, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const interests = useInterestTracker('marketplace');
  const unitPrice = listing.price_inr ?? 0;
  const [form, setForm] = useDraft(visible, {
    units: '1',
    price: unitPrice ? String(unitPrice) : '',
    note: '',
    paymentMethod: 'cash' as PaymentMethod,
    hasCome: undefined as boolean | undefined,
  });
  const change = (part: Partial<typeof form>) => setForm({ ...form, ...part });
  const quantity = Math.min(Number(form.units) || 1, MARKETPLACE_MAX_QUANTITY);
  const isFree = listing.price_inr === 0;
  const isFixed = isFree || (!listing.is_negotiable && unitPrice > 0);
  const offeredPrice = isFixed ? unitPrice * quantity : Number(form.price);

  // Where the clock has ended it, its units are free again.
  const asked = lastDeal && free > (isActiveDeal(lastDeal) ? 0 : lastDeal.quantity) ? lastDeal : null;
  const waits = asked && form.hasCome === false && isActiveDeal(asked);

  const deny = useAction(
    async () => {
      if (!asked) return;
      await denyCompletion({ offerId: asked.id });
      onDenied();
      onClose();
      showAlert('', t('mc_denied'));
    },
    { title: t('error'), failed: t('md_try_again') },
  );
  const send = useAction(
    async () => {
      if (asked && form.hasCome) await completeOffer({ offerId: asked.id });
      const { note, paymentMethod } = form;
      const buyerNote = note.trim() || null;
      const id = await makeOfferFromChat({
        listingId: listing.id,
        offeredPrice,
        isFree,
        buyerNote,
        paymentMethod,
        quantity,
      });
      interests.trackEngage(listing.category_id, listing.subcategory_id);
      onSent({ id, offered_price_inr: offeredPrice, quantity });
      onClose();
      const sent = { price: priceLabel(offeredPrice), n: quantity };
      showAlert(t('md_offer_sent'), t(quantity > 1 ? 'md_offer_sent_body_n' : 'md_offer_sent_body', sent));
    },
    { title: t('md_couldnt_send_offer'), failed: t('md_try_again') },
  );

  const facts = [
    unitPrice > 0 &&
      t(unit ? 'md_price_for' : 'x_marketplace_detail_per_unit', { price: formatRupees(unitPrice), unit: unit ?? '' }),
    listing.is_negotiable && !isFree && t('mp_negotiable'),
    t('x_marketplace_detail_of_avail', { v: free }),
  ];
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      busy={send.busy || deny.busy}
      title={t('md_make_offer')}
      subtitle={facts.filter(Boolean).join(' · ')}
      footer={
        waits && isAsked(asked, 'buyer') ? (
          <Button
            icon="close"
            color={COLOR.dangerDark}
            label={t('md_say_not_come')}
            busy={deny.busy}
            onPress={deny.run}
          />
        ) : (
          <Button
            icon="paper-plane"
            color={MARKETPLACE_COLORS.primary}
            label={t('md_send_offer')}
            disabled={(!offeredPrice && !isFree) || (asked !== null && form.hasCome === undefined) || Boolean(waits)}
            busy={send.busy}
            onPress={() =>
              gate.require({ module: 'marketplace', step: 'make_offer', role: 'buyer', onAccepted: send.run })
            }
          />
        )
      }
    >
      <Stack gap="md">
        {asked && (
          <>
            <FormHeading
              text={t('md_last_deal', {
                price: totalLabel(asked.offered_price_inr, asked.quantity, lang),
                day: formatDate(asked.accepted_at, lang, 'dayMonth'),
              })}
            />
            <ChipChoice
              isNamed
              moduleKey="market"
              label={t('md_last_deal_q')}
              options={[
                { value: true, label: t('mc_has_come') },
                { value: false, label: t('mc_has_not_come') },
              ]}
              value={form.hasCome}
              onChange={(hasCome) => change({ hasCome })}
            />
            {waits && <Note icon="time" tone="warn" text={t('md_last_deal_waits')} />}
          </>
        )}
        {free > 1 && (
          <>
            <FormHeading text={t('md_how_many')} />
            <Stepper value={quantity} most={Math.max(1, free)} onChange={(units) => change({ units: String(units) })}>
              <Field
                {...NUMERIC_INPUT}
                accessibilityLabel={t('md_how_many')}
                value={form.units}
                onChangeText={(text) => change({ units: digitsOnly(text, { maxLength: 4 }) })}
                onBlur={() => change({ units: String(quantity) })}
                inputStyle={{ textAlign: 'center' }}
              />
            </Stepper>
          </>
        )}
        {isFixed && <Note icon="pricetag" text={t('md_fixed_price', { v: priceLabel(offeredPrice) })} />}
        {!isFixed && quantity > 1 && unitPrice > 0 && (
          <Button
            look="tinted"
            color={MARKETPLACE_COLORS.primary}
            text={{ size: 'meta' }}
            label={t('x_marketplace_detail_suggested_total_tap_to_fill', {
              v: formatRupees(unitPrice * quantity),
              v2: quantity,
              v3: formatRupees(unitPrice),
            })}
            onPress={() => change({ price: String(unitPrice * quantity) })}
          />
        )}
        {!isFixed && (
          <Field
            {...NUMERIC_INPUT}
            label={t(
              quantity > 1 ? 'x2_marketplace_detail_total_offer_price_for_units' : 'x2_marketplace_detail_your_price',
              { offerQty: quantity },
            )}
            placeholder="0"
            suffix="₹"
            value={form.price}
            onChangeText={(text) => change({ price: digitsOnly(text, { maxLength: 8 }) })}
            hint={
              quantity > 1 && offeredPrice > 0
                ? t('x_marketplace_detail_that_s_per_unit', { v: formatRupees(Math.round(offeredPrice / quantity)) })
                : undefined
            }
          />
        )}
        {!isFree && (
          <>
            <FormHeading text={t('md_payment')} />
            <ChipChoice
              isNamed
              moduleKey="market"
              label={t('md_payment')}
              options={PAYMENT_METHODS.map((value) => ({ value, label: t(`md_pay_${value}`) }))}
              value={form.paymentMethod}
              onChange={(paymentMethod) => change({ paymentMethod })}
            />
            <Note text={t('x_marketplace_detail_you_pay_the_seller_directly')} />
          </>
        )}
        <Field
          {...NO_AUTOFILL}
          multiline
          size="body"
          placeholder={t('md_note_opt')}
          maxLength={500}
          value={form.note}
          onChangeText={(note) => change({ note })}
        />
        <Note icon="time" tone="warn" text={t('md_expires_48h')} />
      </Stack>
    </Sheet>
  );
}
