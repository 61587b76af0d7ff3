import { Field } from '@/design/basics/Field';
import { GroupLabel } from '@/design/basics/GroupLabel';
import { counted, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { questionAloud } from '@/design/language/aloud';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import { rateMarketplaceProduct, rateUser } from '@/lib/api/market/ratings';
import type { OfferListRow } from '@/lib/api/market/types';
import { useAction } from '@/lib/loading/useAction';
import { StarRow } from '@/shared/deals/StarRow';
import { useKept } from '@/shared/deals/useKept';
import { MARKET, MARKET_RATING_QUESTIONS, type Role, starToScore } from '../deals/dealFacts';
import { FormSheet, type SheetEnds } from './FormSheet';

type Props = SheetEnds & { offer: OfferListRow };

const PERSON_QUESTIONS = [
  { score: 'overallScore', label: 'mm_overall_req' },
  { score: 'communicationScore', label: 'mm_communication' },
  { score: 'accuracyScore', label: 'mm_item_accuracy' },
  { score: 'punctualityScore', label: 'mm_punctuality' },
] as const;
const USUAL_SCORE = 7;
const ALL_STARS = { quality: 5, as_described: 5, value_for_money: 5, cleanliness: 5 };

/** Rates the other person, from 1 to 10. Only a buyer says whether the item was as described. */
export function RatingModal({ offer, role, onClose, onSent }: Props & { role: Role }) {
  const t = useText();
  const questions = PERSON_QUESTIONS.filter(({ score }) => role === 'buyer' || score !== 'accuracyScore');
  const [scores, setScores] = useKept(
    `scores ${offer.id}`,
    Object.fromEntries(questions.map(({ score }) => [score, USUAL_SCORE])),
  );
  const [comment, setComment] = useKept(`rating ${offer.id}`, '');
  const rate = useAction(
    async () => {
      await rateUser({ offerId: offer.id, ...scores, comment });
      onSent(t('mm_rating_submitted'));
    },
    { title: t('mm_rating_submit_failed'), failed: t('mm_try_again') },
  );
  return (
    <FormSheet
      title={t(role === 'buyer' ? 'mm_rate_the_seller' : 'mm_rate_the_buyer')}
      onClose={onClose}
      submit={{ icon: 'star', label: t('mm_submit_rating'), busy: rate.busy, onPress: () => rate.run() }}
    >
      {questions.map(({ score, label }) => (
        <ScoreRow
          key={score}
          label={t(label)}
          value={scores[score] ?? USUAL_SCORE}
          onChange={(value) => setScores({ ...scores, [score]: value })}
        />
      ))}
      <CommentField placeholder={t('mm_any_feedback')} value={comment} onChangeText={setComment} />
    </FormSheet>
  );
}

export function ProductRatingModal({ offer, onClose, onSent }: Props) {
  const t = useText();
  const [stars, setStars] = useKept(`item stars ${offer.id}`, ALL_STARS);
  const [comment, setComment] = useKept(`item rating ${offer.id}`, '');
  const rate = useAction(
    async () => {
      const scores = Object.fromEntries(
        MARKET_RATING_QUESTIONS.map(({ key, column }) => [column, starToScore(stars[key])]),
      );
      await rateMarketplaceProduct({ offerId: offer.id, listingId: offer.listing_id, scores, comment });
      onSent(t('mm_thanks'), t('mm_item_rating_helps'));
    },
    { title: t('mm_submit_failed'), failed: t('mm_try_again') },
  );
  return (
    <FormSheet
      title={t('mm_rate_item')}
      subtitle={`${offer.marketplace_listings?.title ?? t('mm_this_item')} ${t('x_marketplace_manage_your_rating_helps_future_buyers')}`}
      onClose={onClose}
      submit={{ icon: 'cube', label: t('mm_submit_item_rating'), busy: rate.busy, onPress: () => rate.run() }}
    >
      {MARKET_RATING_QUESTIONS.map(({ key, label }) => (
        <StarRow
          key={key}
          label={t(label)}
          color={MARKET.accent}
          value={stars[key]}
          onChange={(count) => setStars({ ...stars, [key]: count })}
        />
      ))}
      <CommentField placeholder={t('mm_how_was_item')} value={comment} onChangeText={setComment} />
    </FormSheet>
  );
}

function CommentField(field: { placeholder: string; value: string; onChangeText(text: string): void }) {
  const t = useText();
  return <Field {...NO_AUTOFILL} {...counted(field.value, 500)} {...field} multiline label={t('mm_comment_opt')} />;
}

const SCORES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

function ScoreRow({ label, value, onChange }: { label: string; value: number; onChange(score: number): void }) {
  return (
    <Stack gap="xs">
      <Row>
        <GroupLabel grow>{label}</GroupLabel>
        <Text weight={800} color={MARKET.dark}>{`${value}/10`}</Text>
      </Row>
      <Row gap={3} role="radiogroup" aria-label={questionAloud(label)}>
        {SCORES.map((score) => (
          <Tap
            key={score}
            center
            role="radio"
            least={0}
            radius={8}
            selected={score === value}
            background={score <= value ? MARKET.dark : COLOR.fill}
            style={{ flex: 1, minHeight: 44 }}
            onPress={() => onChange(score)}
          >
            <Text fixed size={14} weight={700} tone={score <= value ? 'onDark' : 'body'}>
              {score}
            </Text>
          </Tap>
        ))}
      </Row>
    </Stack>
  );
}
