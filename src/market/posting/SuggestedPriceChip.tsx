import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { RADIUS } from '@/design/theme/theme';
import { getPriceSignals } from '@/lib/api/market/priceSignals';
import { useItem } from '@/lib/loading/useItem';
import { formatRupees } from '@/lib/values/numbers';
import { conditionOf } from './listingForm';
import { priceVerdict } from './priceVerdict';
import type { ListingDraft } from './useListingForm';

const FAR_OUT = { name: 'alert-circle', tone: 'dangerDark' } as const;
const OUT = { name: 'information-circle', tone: 'warn' } as const;
const LOOKS = {
  spcx_looks_competitive: { name: 'checkmark-circle', tone: 'successDark' },
  spcx_very_high_double_check: FAR_OUT,
  spcx_very_low_may_look_like: FAR_OUT,
  spcx_above_typical_may_get_fewer: OUT,
  spcx_below_typical_fine_if_intentional: OUT,
} as const;

const rupees = (amount?: number | null) => (amount ? formatRupees(Math.round(amount)) : '—');

/** What others in the city ask for similar things, and how the typed price compares. */
export function SuggestedPriceChip({ draft: { cityId, form } }: { draft: ListingDraft }) {
  const t = useText();
  const { categoryId, subcategoryId, neighborhoodId } = form;
  const condition = conditionOf(form);
  const alike = { module: 'marketplace', cityId, categoryId, subcategoryId, neighborhoodId, condition };
  const { item: signals, status } = useItem(alike, () => getPriceSignals(alike));
  if (status === 'loading')
    return (
      <Text size="meta" tone="muted">
        {t('spcx_checking_market_rates')}
      </Text>
    );
  if (!signals) return null;
  const { p25_inr, p75_inr, median_inr, avg_inr, sample_count } = signals;
  const verdict = priceVerdict(Number(form.price), p25_inr, p75_inr);
  return (
    <Card gap="xs" pad="md" radius={RADIUS.sm} background={MARKETPLACE_COLORS.primarySoft}>
      <Row gap="xs">
        <Icon name="trending-up" size={15} color={MARKETPLACE_COLORS.primary} />
        <Text grow size="label" weight={700} color={MARKETPLACE_COLORS.primary}>
          {t('spcx_market_rates_last_90_days')}
        </Text>
      </Row>
      <Text size="title" weight={900}>{`${rupees(p25_inr)} – ${rupees(p75_inr)}`}</Text>
      <Text size="label" tone="body">
        {t('spcx_median_samples', { v: rupees(median_inr ?? avg_inr), sample_count })}
      </Text>
      {verdict && (
        <Row gap="xs">
          <Icon size={15} {...LOOKS[verdict]} />
          <Text grow size="meta" weight={700} tone={LOOKS[verdict].tone}>
            {t(verdict)}
          </Text>
        </Row>
      )}
    </Card>
  );
}
