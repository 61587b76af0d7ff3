/*
 * Creates rental offers and switches existing ones on or off. The form holds texts, which are
 * turned into numbers, nulls and dates only when the offer is sent. Creating and switching both go
 * through saveOffer: a null id stands for a new offer, while a switch sends the whole existing row
 * back. Either way the list is reloaded afterwards, so what it shows comes from the backend and
 * not from a local change.
 */
import { LONGEST } from '@/constants/longest';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { loadOffers, type RentalOffer, saveOffer } from '@/lib/api/admin/rentalRules';
import { rightDate } from '@/lib/clock';
import { Button } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { LoadedList } from '../../../kit/Loaded';
import { SwitchRow } from '../../../kit/SwitchRow';
import { useForm } from '../../../kit/useForm';
import { useReport } from '../../../kit/useReport';
import { useWrite } from '../../../kit/useWrite';
import { digitsOnly } from '../../frame/wording';
import { endAfterDays, numberOrNull } from '../formValues';
import { dimmedUnless, Panel, ScopeFields, ShortField, ToolHeader } from '../toolParts';

/**
 * The values are what is sent as offer_kind, and the form below starts with the first of them.
 * Changing a value here means changing that default too.
 */
const OFFER_KINDS = [
  { value: 'first_rental_free_unlock', label: 'First rental free unlock' },
  { value: 'bulk_unlock_discount', label: 'Bulk unlock discount' },
  { value: 'weekend_cashback', label: 'Weekend cashback' },
  { value: 'festive_surge_discount', label: 'Festive surge discount' },
  { value: 'category_promo', label: 'Category promo' },
  { value: 'low_conversion_boost', label: 'Low-conversion boost' },
];

export function RentalAdminOffers() {
  const offers = useReport([], loadOffers);
  // Number fields are kept as texts so that they can be empty while someone types. The '*' in
  // category and subcategory is the starting scope, and it is sent as it stands unless another one
  // is picked.
  const { form, isChanged, field, change } = useForm({
    kind: 'first_rental_free_unlock',
    title: '',
    description: '',
    category: '*',
    subcategory: '*',
    percent: '',
    flat: '',
    freeFirst: '1',
    perUser: '1',
    days: '30',
  });
  // The steps run in order: check the title, save, clear, reload. If saveOffer rejects, the later
  // steps are skipped, so the typed offer stays in the form for another try.
  const create = useWrite(
    async () => {
      // A title of spaces counts as missing. Returning here ends the write before anything is
      // sent.
      if (!form.title.trim()) return tell('Title required');
      // The flat discount is typed in NC and sent in paise, so '5' becomes 500. An empty text is
      // sent as null, while '0' is a text with content and is sent as 0. The form has no city
      // field, so a new offer goes out with '*' as its city. The start is the moment of sending,
      // and the end is worked out from the days field.
      await saveOffer({
        id: null,
        offer_kind: form.kind,
        title: form.title.trim(),
        description: form.description.trim() || null,
        city_id: '*',
        category: form.category,
        subcategory: form.subcategory,
        discount_pct: numberOrNull(form.percent),
        discount_flat_paise: form.flat ? Number(form.flat) * 100 : null,
        free_first_n: numberOrNull(form.freeFirst),
        min_user_level: 0,
        max_redemptions_per_user: numberOrNull(form.perUser),
        total_budget_paise: null,
        starts_at: rightDate().toISOString(),
        ends_at: endAfterDays(form.days),
        is_active: true,
      });
      // Only the wording is cleared. The kind, scope, discounts and limits stay as typed, so a
      // similar offer can be made next by giving it a new title.
      change({ title: '', description: '' });
      await offers.reload();
    },
    { failed: 'Could not create offer' },
  );
  // The new state is the opposite of the row as last loaded, and the other columns are sent back
  // unchanged. The switch draws its position from that row, so it shows the new state only once
  // the reload has brought it in.
  const toggle = useWrite((offer: RentalOffer) =>
    saveOffer({ ...offer, is_active: !offer.is_active }).then(offers.reload),
  );
  // The create button stays disabled until the form differs from its starting values. In the list
  // below, meta puts the description on a second line, and trim removes the line break that is
  // left over when an offer has none.
  return (
    <>
      <ToolHeader
        title="Rental offers"
        note="An offer changes no price yet: no screen of the app uses them. What people pay is set in the category cards and under Surge."
      />
      <Panel title="Create offer">
        <FormField kind="pick" options={OFFER_KINDS} {...field('kind')} />
        <FormField
          maxLength={LONGEST['rental_offers.title']}
          label="Title"
          placeholder="e.g. First rental free!"
          {...field('title')}
        />
        <FormField
          kind="area"
          maxLength={LONGEST['rental_offers.description']}
          label="Description"
          placeholder="Short customer-facing copy"
          {...field('description')}
        />
        <ScopeFields category={field('category')} subcategory={field('subcategory')} />
        <Row gap={S.md}>
          <ShortField isNumber label="Discount %" placeholder="0-100" {...field('percent', digitsOnly)} />
          <ShortField isNumber label="Flat NC off" placeholder="e.g. 5" {...field('flat', digitsOnly)} />
          <ShortField isNumber label="Free first N" {...field('freeFirst', digitsOnly)} />
        </Row>
        <Row gap={S.md}>
          <ShortField isNumber label="Max per user" {...field('perUser', digitsOnly)} />
          <ShortField isNumber label="Active days" {...field('days', digitsOnly)} />
        </Row>
        <Button
          kind="primary"
          label="Create offer"
          busy={create.busy}
          disabled={!isChanged}
          onPress={() => create.run()}
        />
      </Panel>
      <ToolHeader title="All offers" />
      <LoadedList of={offers} empty="No offers yet — create one above.">
        {(offer) => (
          <Card key={offer.id} padded={false} style={dimmedUnless(offer.is_active)}>
            <SwitchRow
              first
              label={offer.title}
              meta={`${offer.offer_kind} • ${offer.category}/${offer.subcategory} • redeemed ${offer.redemptions}\n${offer.description ?? ''}`.trim()}
              value={offer.is_active}
              onChange={() => toggle.run(offer)}
            />
          </Card>
        )}
      </LoadedList>
    </>
  );
}
