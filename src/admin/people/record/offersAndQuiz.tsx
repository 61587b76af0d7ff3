/*
 * Shows how a person has dealt with offers and what they have answered in the quiz. OfferHistory
 * draws the totals and hands its two lists to the shared Offers component, which differs between
 * them only in heading, mark and wording. Quiz answers become plain rows whose text comes from
 * formatAnswer.
 */
import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { C, R, S } from '@/design/theme/admin';
import type { OfferMet, OfferPreferenceSummary, QuizAnswer } from '@/lib/api/admin/personRecord';
import { plural } from '@/lib/values/numbers';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Figures } from '../../kit/Figures';
import { dotted, safeDateLabel } from '../../kit/formats';
import { RuledList } from '../../kit/RuledList';
import { formatAnswer } from '../quizAnswers';

/**
 * The totals are drawn even when both lists are empty. In that case each Offers returns null and
 * the single empty line takes their place, so there are never two headings with nothing under
 * them.
 */
export function OfferHistory({ totals, last_seen, engaged, dismissed }: OfferPreferenceSummary) {
  // An offer with 3 clicks and 1 redemption passes a click count and "1 redeemed" to dotted. With
  // no redemptions the second part is false instead of the text "0 redeemed".
  return (
    <Card
      title="Offer interaction history"
      sub={last_seen ? `Last interaction: ${safeDateLabel(last_seen)}` : undefined}
    >
      <Figures
        figures={[
          { label: 'Views', value: totals.views, color: C.purple },
          { label: 'Clicks', value: totals.clicks, color: C.accentText },
          { label: 'Redeemed', value: totals.redemptions, color: C.success },
          { label: 'Dismissed', value: totals.dismissals, color: C.danger },
        ]}
      />
      <Offers
        heading="Wants more like these"
        offers={engaged}
        mark={<Icon name="thumbs-up-outline" size={14} color={C.success} />}
        describe={({ clicks, redeemed }) => dotted(plural(clicks, 'click'), redeemed > 0 && `${redeemed} redeemed`)}
      />
      <Offers
        heading="Wants fewer like these"
        offers={dismissed}
        mark={<Icon name="thumbs-down-outline" size={14} color={C.danger} />}
        describe={({ dismissals }) => plural(dismissals, 'dismissal')}
      />
      {engaged.length + dismissed.length === 0 && <EmptyLine>No offer interactions yet.</EmptyLine>}
    </Card>
  );
}

/**
 * The describe callback receives the whole offer, so each list can choose its own counts: clicks
 * and redemptions for one, dismissals for the other.
 */
type OffersProps = { heading: string; offers: OfferMet[]; mark: ReactNode; describe(offer: OfferMet): string };

function Offers({ heading, offers, mark, describe }: OffersProps) {
  // Returning early drops the heading along with the rows.
  if (offers.length === 0) return null;
  // The negative margin widens the list by S.xl on each side, past the column that holds the
  // heading. The spread gives each row either a picture or the gift icon, never both.
  return (
    <Stack>
      <AdminText look="micro">{heading}</AdminText>
      <RuledList
        style={{ marginHorizontal: -S.xl }}
        rows={offers.map((offer) => ({
          title: offer.title || '(unknown offer)',
          meta: dotted(describe(offer), offer.city_id),
          right: mark,
          ...(offer.thumbnail_url
            ? {
                left: (
                  <CachedImage
                    source={{ uri: offer.thumbnail_url }}
                    style={{ width: 36, height: 36, borderRadius: R.sm }}
                  />
                ),
              }
            : { icon: 'gift-outline' }),
        }))}
      />
    </Stack>
  );
}

/**
 * The answer is the prominent text and the question sits beneath it. Rows are identified by
 * question_id, so the list should hold one answer per question.
 */
export const QuizAnswers = ({ answers }: { answers: QuizAnswer[] }) => (
  <Card title="Know You Better answers" note={`${answers.length} answered`} padded={false}>
    <RuledList
      emptyLabel="No QUIZ answers yet."
      rows={answers.map((answer) => ({
        id: answer.question_id,
        title: formatAnswer(answer),
        meta: answer.question_en,
      }))}
    />
  </Card>
);
