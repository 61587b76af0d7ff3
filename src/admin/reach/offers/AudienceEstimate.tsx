/*
 * Shows how many profiles the offer form's place and audience would match. The form is reduced to
 * a request object, a delayed copy of it drives a report, and the button counts at once from the
 * current form. Both paths end in the same report item, which feeds the number on screen.
 */
import { useMemo } from 'react';
import { Stack } from '@/design/basics/Stack';
import { useSettled } from '@/design/basics/useSettled';
import { C, R, S } from '@/design/theme/admin';
import { adminOfferPreviewAudience } from '@/lib/api/admin/homeOffers';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { tell } from '../../kit/dialogs';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { fmtNum } from '../formats';
import { filterOf, type OfferForm } from './offerForm';

/** How many people the form reaches. It follows the form silently; only the button reports a failure. */
export function AudienceEstimate({ form: { cityId, neighborhoodId, audience } }: { form: OfferForm }) {
  // Keeps the same object until a targeting field changes, so typing a title or body asks for no
  // new count.
  const aim = useMemo(
    () => ({ cityId, neighborhoodId: neighborhoodId || null, segmentFilter: filterOf(audience) }),
    [cityId, neighborhoodId, audience],
  );
  const settled = useSettled(aim, 350);
  // Without a city the reader is null, so there is nothing to fetch.
  const estimate = useReport(settled, settled.cityId ? () => adminOfferPreviewAudience(settled) : null);
  const preview = useWrite(
    async () => {
      if (!cityId) return tell('Pick a city first');
      const counted = await adminOfferPreviewAudience(aim);
      // A shown count is swapped in place; with none yet, the report reads again.
      await (estimate.item ? estimate.change(() => counted) : estimate.reload());
    },
    { title: 'Preview failed', failed: 'Try again' },
  );
  const isCounting = preview.busy || (settled.cityId !== '' && estimate.status === 'loading');
  return (
    <>
      <Button
        kind="outline"
        size="md"
        icon="people-outline"
        label="Preview audience"
        busy={isCounting}
        onPress={() => preview.run()}
      />
      {estimate.item && (
        <Stack align="center" pad={S.md} radius={R.lg} background={C.accentSoft}>
          <AdminText look="number">{fmtNum(estimate.item.audience_count)}</AdminText>
          <AdminText>profiles match this filter</AdminText>
        </Stack>
      )}
    </>
  );
}
