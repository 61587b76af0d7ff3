/*
 * Collects stars and comments and sends them as one or two ratings. What is typed is kept under
 * the request's id, and the button stays disabled until the needed stars are set. On submit the
 * person's rating goes first, then the item's if it applies; only after that is the parent told
 * through onRated, followed by a message. An error on the way leaves the sheet open for another
 * try.
 */
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/rentals';
import { getMyRatingsForRequest, ratePerson, rateProduct } from '@/lib/api/rentals/ratings';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { StarRow } from '@/shared/deals/StarRow';
import { useKept } from '@/shared/deals/useKept';
import type { Role } from './requestFacts';
import { trackRequest } from './trackRequest';

type Props = { request: RentalRequest; role: Role; onClose: () => void; onRated: () => void };

/**
 * These names are at once the fields sent to rateProduct, the keys of the kept stars and the
 * endings of the label keys, so a new score needs an entry in NO_STARS and a text as well.
 */
const ITEM_SCORES = ['condition', 'accuracy', 'value', 'cleanliness'] as const;
/**
 * Zero means not chosen yet.
 */
const NO_STARS = { condition: 0, accuracy: 0, value: 0, cleanliness: 0 };

/** Each side rates the other, and the renter also the item. */
export function RatingModal({ request, role, onClose, onRated }: Props) {
  const t = useText();
  const isRenter = role === 'renter';
  // Who never had it can still rate an owner who keeps the deposit.
  const ratesItem = isRenter && request.picked_up_at !== null;
  // Four separate keys, each with the request's id, so that two requests don't share a draft and
  // the person's comment doesn't mix with the item's.
  const [personStars, setPersonStars] = useKept(`stars ${request.id}`, 0);
  const [personComment, setPersonComment] = useKept(`rating ${request.id}`, '');
  const [itemStars, setItemStars] = useKept(`item stars ${request.id}`, NO_STARS);
  const [itemComment, setItemComment] = useKept(`item rating ${request.id}`, '');

  // useAction supplies the busy flag for the sheet and the button, and the title for its error
  // message.
  const submit = useAction(
    async () => {
      const requestId = request.id;
      // Five stars are sent on a scale of ten: 4 stars become a score of 8. The item's stars are
      // sent as they are.
      const score = personStars * 2;
      // A repeated rating keeps the first, so a retry may send both again.
      const { recorded } = await ratePerson({ requestId, score, comment: personComment || null });
      // Nothing recorded can mean a harmless repeat or that a default rating already stands. The
      // second lookup tells them apart: with a default the sheet closes with its own message and
      // the item isn't rated, while a repeat goes on below so that a missing item rating can still
      // be sent.
      if (!recorded && (await getMyRatingsForRequest({ requestId })).personRating?.is_default) {
        onRated();
        return showAlert(t('rm_rating_closed'));
      }
      trackRequest('rated', request, { score });
      // Comes after the person's rating and is awaited, so if it fails onRated isn't called and
      // the user can submit again.
      if (ratesItem) await rateProduct({ requestId, ...itemStars, comment: itemComment || null });
      onRated();
      showAlert(t('rm_rating_submitted'));
    },
    { title: t('error') },
  );
  // The person needs at least one star. For the item only the condition is required; the other
  // three may stay at 0.
  const isReady = personStars > 0 && (!ratesItem || itemStars.condition > 0);

  return (
    <Sheet
      visible
      title={t('rate_title')}
      subtitle={t('rate_permanent')}
      busy={submit.busy}
      onClose={onClose}
      footer={
        <Button
          size="large"
          icon="star"
          label={t('rate_submit')}
          disabled={!isReady}
          busy={submit.busy}
          onPress={() => submit.run()}
        />
      }
    >
      <Stack gap="md">
        <StarRow label={t(isRenter ? 'rate_owner' : 'rate_renter')} value={personStars} onChange={setPersonStars} />
        <Field
          multiline
          placeholder={t('rate_comment_optional')}
          maxLength={300}
          value={personComment}
          onChangeText={setPersonComment}
        />
        {ratesItem && (
          <>
            <FormHeading text={t('rate_item_section')} />
            {ITEM_SCORES.map((score) => (
              <StarRow
                key={score}
                label={t(`rate_${score}`)}
                value={itemStars[score]}
                onChange={(stars) => setItemStars({ ...itemStars, [score]: stars })}
              />
            ))}
            <Field
              multiline
              placeholder={t('rate_item_comment_optional')}
              maxLength={300}
              value={itemComment}
              onChangeText={setItemComment}
            />
          </>
        )}
        <Text size="label" tone="muted" align="center">
          {t('rate_permanent_full')}
        </Text>
      </Stack>
    </Sheet>
  );
}
