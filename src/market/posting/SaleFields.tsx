import { Button } from '@/design/basics/Button';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { NO_AUTOFILL, NUMERIC_INPUT, PHONE_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { Text } from '@/design/basics/Text';
import { Standing } from '@/design/detail/detailKit';
import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { Stepper } from '@/design/forms/Stepper';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { LocationPickerField } from '@/design/maps/LocationPickerField';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import { getMaxActiveListings } from '@/lib/api/market/fees';
import { useItem } from '@/lib/loading/useItem';
import { MARKETPLACE_MAX_QUANTITY } from '@/lib/market/listingModel';
import { batchesOf, CONDITIONS, conditionOf, quantityOf, typedPhone, typedQuantity } from './listingForm';
import type { ListingDraft } from './useListingForm';

/** How it is sold: where, in what state, how many, and what the listing costs. */
export function SaleFields({ draft: { form, change, areas, feePerBatch, fee } }: { draft: ListingDraft }) {
  const t = useText();
  const { lang } = useLanguage();
  const maxActive = useItem('most active listings', getMaxActiveListings).item;
  const setQuantity = (quantity: number | string) => change({ quantity: typedQuantity(String(quantity)) });
  const batches = batchesOf(form);
  return (
    <>
      <FormHeading text={t('location')} />
      {areas.isFallback && <Note tone="warn" text={t('x_add_listing_using_fallback_neighborhood_list_dat')} />}
      {!areas.isNone && (
        <Asked name="neighborhood">
          <SearchablePicker
            required
            lang={lang}
            items={areas.options}
            loading={areas.loading}
            value={form.neighborhoodId}
            title={t('hub_select_area')}
            searchPlaceholder={t('hub_find_area')}
            emptyText={t('mp_no_areas')}
            enableSort={false}
            triggerLeadingIcon="location-outline"
            triggerLabel={areas.labelOf(form.neighborhoodId) || t('hub_select_area')}
            isPlaceholder={!form.neighborhoodId}
            onChange={(area) => change({ neighborhoodId: area && String(area.id) })}
          />
        </Asked>
      )}
      {form.type === 'product' && (
        <ChipChoice
          moduleKey="market"
          label={t('x_add_listing_item_condition')}
          options={CONDITIONS.map((value) => ({ value, label: t(`r_cond_${value}`) }))}
          value={conditionOf(form)}
          onChange={(condition) => change({ condition })}
        />
      )}
      <SwitchRow
        title={t('x_add_listing_price_negotiable')}
        body={t('x_add_listing_buyers_can_suggest_a_different')}
        value={form.isNegotiable}
        onChange={(isNegotiable) => change({ isNegotiable })}
      />
      <Field
        {...NO_AUTOFILL}
        label={t('x_add_listing_pickup_meetup_location')}
        placeholder={t('x_add_listing_e_g_near_rajwada_indore')}
        hint={t('x_add_listing_suggest_a_safe_public_meeting')}
        maxLength={200}
        value={form.meetingPoint}
        onChangeText={(meetingPoint) => change({ meetingPoint })}
      />
      <LocationPickerField value={form.pin} lang={lang} onChange={(pin) => change({ pin })} />
      <Asked name="phone">
        <Field
          {...PHONE_AUTOFILL}
          label={t('al_phone_opt')}
          placeholder={t('x_add_listing_your_phone_hidden_until_buyer')}
          hint={t('x_add_listing_stored_privately_only_shown_to')}
          maxLength={16}
          value={form.phone}
          onChangeText={(text) => change({ phone: typedPhone(text) })}
        />
      </Asked>
      <FormHeading text={t('x_add_listing_quantity_units')} />
      <Row gap="md">
        <Stack grow>
          <Stepper value={quantityOf(form)} most={MARKETPLACE_MAX_QUANTITY} onChange={setQuantity}>
            <Field
              {...NUMERIC_INPUT}
              accessibilityLabel={t('x_add_listing_quantity_units')}
              maxLength={4}
              value={form.quantity}
              onChangeText={setQuantity}
              onBlur={() => setQuantity(quantityOf(form))}
              inputStyle={{ textAlign: 'center' }}
            />
          </Stepper>
        </Stack>
        <Button look="outlined" color={COLOR.ink} label="+10" onPress={() => setQuantity(Number(form.quantity) + 10)} />
      </Row>
      <Text size="meta" leading={1.4} tone="muted">
        {[t('x_add_listing_each_batch_of_10_units'), maxActive && t('x2_add_listing_you_can_keep_up_to', { maxActive })]
          .filter(Boolean)
          .join(' ')}
      </Text>
      {feePerBatch > 0 && (
        <Standing
          icon="wallet"
          tone="info"
          title={t('x_add_listing_listing_fee_nc', { v: fee })}
          body={t(batches > 1 ? 'al_fee_batches' : 'al_fee_batch', { fee: feePerBatch, batches })}
        />
      )}
      <Standing
        icon="shield-checkmark"
        tone="success"
        title={t('alx_trade_safely')}
        body={t('mdsx_nuvato_only_connects_buyers_and')}
      />
    </>
  );
}
