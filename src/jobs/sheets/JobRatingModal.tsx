import { useState } from 'react';
import { t as jobText } from '@/constants/jobs/jobStrings';
import { Field } from '@/design/basics/Field';
import { LoadState } from '@/design/basics/LoadState';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/jobs';
import { MODULE } from '@/design/theme/theme';
import { v3EngagementRatingSchema, v3SubmitRating } from '@/lib/api/jobs/ratings';
import { uploadPhoto } from '@/lib/api/uploads';
import { groupShort } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { sendEach } from '@/platform/sending';
import { C, GhostButton, PrimaryButton, R, S, SafetyNote, T } from '../kit/jobsKit';
import { tell } from '../kit/tell';
import { RatingBar } from './RatingBar';
import { FIRST_SCORE, overallScore, ratingWindow, type Scores } from './rating';

const LONGEST_REVIEW = 300;
const BAR_COLOURS = (['jobs', 'market', 'news', 'offers', 'events', 'feed'] as const).map((key) => MODULE[key].dark);

type Props = {
  visible: boolean;
  engagementId?: string | null;
  onClose: () => void;
  /** The rating is stored and its confirmation read. The caller hides the sheet. */
  onRated: (reply: Awaited<ReturnType<typeof v3SubmitRating>>) => void;
};

/** One side of a finished piece of work rates the other, by the backend's questions. Every opening starts afresh. */
export function JobRatingModal({ visible, ...sheet }: Props) {
  return visible ? <RatingSheet key={sheet.engagementId} {...sheet} /> : null;
}

function RatingSheet({ engagementId, onClose, onRated }: Omit<Props, 'visible'>) {
  const t = useText();
  const { lang } = useLanguage();
  const [scores, setScores] = useState<Scores>({});
  const [review, setReview] = useState('');
  const [photos, setPhotos] = useState<string[]>([]);
  const questions = useItem([engagementId], async () => {
    if (!engagementId) return null;
    const read = await v3EngagementRatingSchema(engagementId);
    return { ...read, ...ratingWindow(read.closesAt) };
  });
  const schema = questions.item;
  const parameters = schema?.parameters ?? [];

  const submit = useAction(
    async () => {
      if (!schema || !engagementId) return;
      if (ratingWindow(schema.closesAt).isClosed) return showAlert('', t('jrmx_the_7_day_rating_window'));
      // A rating can't be changed afterwards, so it isn't sent without its photo.
      const [reviewPhoto] = await sendEach(photos, (uri) => uploadPhoto({ bucket: 'profile-photos', uri }));
      const reply = await v3SubmitRating({
        engagementId,
        direction: schema.direction,
        scores: Object.fromEntries(parameters.map(({ key }) => [key, scores[key] ?? FIRST_SCORE])),
        reviewText: review.trim() || null,
        reviewPhoto,
      });
      const message = t(reply.both_rated ? 'jrmx_both_of_you_have_rated' : 'jrmx_saved_it_becomes_visible_once');
      await tell(t('jrmx_rating_submitted'), message, jobText('done', lang));
      onRated(reply);
    },
    { failed: t('jrmx_could_not_submit_the_rating') },
  );

  function obstacle() {
    if (parameters.length === 0)
      return <SafetyNote tone="danger" icon="alert-circle" text={t('jrmx_no_rating_questions_are_set')} />;
    if (schema?.alreadyRated)
      return <SafetyNote tone="success" icon="checkmark-circle" text={t('jrmx_you_have_already_rated_this')} />;
    if (!schema?.isClosed) return null;
    const closed = t('jrmx_ratings_for_this_job_closed', { closesLabel: formatDate(schema.closesAt, lang) });
    return <SafetyNote icon="time-outline" text={`${t('jrmx_the_rating_window_has_closed')}\n${closed}`} />;
  }

  const inTheWay = obstacle();
  const daysLeft = schema?.daysLeft ?? null;
  return (
    <Sheet
      visible
      busy={submit.busy}
      onClose={onClose}
      title={jobText(schema?.direction === 'employer_rates_worker' ? 'rate_worker' : 'rate_employer', lang)}
      subtitle={
        schema?.scopeKey
          ? t('jrmx_questions_for_1_10', { scopeLabel: groupShort(schema.scopeKey, lang) })
          : t('jrmx_rate_on_1_10_10')
      }
      footer={
        !inTheWay && (
          <Row gap={S.sm} align="stretch">
            <GhostButton
              label={jobText('rate_later', lang)}
              disabled={submit.busy}
              onPress={onClose}
              style={{ flexShrink: 1 }}
            />
            <PrimaryButton
              label={jobText('submit_rating', lang)}
              loading={submit.busy}
              onPress={submit.run}
              style={{ flexGrow: 1, flexShrink: 1 }}
            />
          </Row>
        )
      }
    >
      <LoadState
        status={questions.status}
        error={questions.error}
        onRetry={questions.reload}
        color={C.primaryDark}
        failed={{ title: t('jrmx_could_not_load_the_questions') }}
        missing={{ icon: 'time-outline', title: t('jrmx_this_job_hasn_t_been'), body: undefined }}
      >
        {inTheWay ?? (
          <Stack gap={S.lg}>
            <Stack gap={S.sm}>
              {daysLeft !== null && (
                <Text {...T.body} weight={800} color={C.primaryDark}>
                  {daysLeft <= 1 ? t('jrmx_last_day_to_rate') : t('jrmx_days_left_to_rate', { daysLeft })}
                </Text>
              )}
              <SafetyNote tone="info" icon="eye-off-outline" text={jobText('rating_blind_note', lang)} />
              {schema?.hasDefault && <SafetyNote icon="time-outline" text={jobText('rating_window_note', lang)} />}
            </Stack>
            {parameters.map(({ key, label_en, label_hi, weight }, place) => (
              <RatingBar
                key={key}
                label={(lang === 'hi' && label_hi) || label_en || key}
                weight={weight}
                value={scores[key] ?? FIRST_SCORE}
                color={BAR_COLOURS[place % BAR_COLOURS.length] ?? C.primaryDark}
                onChange={(score) => setScores((last) => ({ ...last, [key]: score }))}
              />
            ))}
            <Row justify="space-between" pad={S.md} radius={R.lg} background={C.primarySoft}>
              <Text {...T.cardTitle}>{t('jrmx_overall')}</Text>
              <Text {...T.h2} color={C.primaryDark}>{`${overallScore(parameters, scores)}/10`}</Text>
            </Row>
            <Field
              multiline
              label={jobText('write_review', lang)}
              placeholder={t('jrmx_share_your_experience')}
              hint={`${review.length}/${LONGEST_REVIEW}`}
              maxLength={LONGEST_REVIEW}
              value={review}
              onChangeText={setReview}
            />
            <Text weight={700}>{jobText('add_photo', lang)}</Text>
            <PhotoPicker
              photos={photos}
              onChange={setPhotos}
              most={1}
              color={C.primaryDark}
              label={jobText('add_photo', lang)}
            />
            <SafetyNote
              tone="neutral"
              icon="information-circle-outline"
              text={t('jrmx_ratings_are_permanent_and_cannot')}
            />
          </Stack>
        )}
      </LoadState>
    </Sheet>
  );
}
