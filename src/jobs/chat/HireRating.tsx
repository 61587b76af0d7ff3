import { useState } from 'react';
import { ListRow } from '@/design/basics/ListRow';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { RatingStatus } from '@/lib/api/jobs/ratings';
import { rightNow } from '@/lib/clock';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { Strip } from '@/shared/chat/Strip';
import { JobRatingModal } from '../sheets/JobRatingModal';

type Closing = { submitted: boolean };

/** The sheet opens by itself once a visit, as soon as a rating is due, and after that from the footer. */
export function useRatingSheet(isDue: boolean, reload: () => void) {
  const t = useText();
  const [sheet, setSheet] = useState<'unseen' | 'open' | 'closed'>('unseen');
  if (sheet === 'unseen' && isDue) setSheet('open');
  return {
    isOpen: sheet === 'open',
    open: () => setSheet('open'),
    close({ submitted }: Closing) {
      setSheet('closed');
      if (!submitted) return;
      showAlert('', t('hcx_rating_submitted'));
      reload();
    },
  };
}

type ModalProps = { visible: boolean; engagementId: string | null; onClose(closing: Closing): void };

export function HireRatingModal({ onClose, ...sheet }: ModalProps) {
  return (
    <JobRatingModal
      {...sheet}
      onClose={() => onClose({ submitted: false })}
      onRated={() => onClose({ submitted: true })}
    />
  );
}

export function RatingFooter({ rating, onRate }: { rating: RatingStatus; onRate(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  if (rating.state === 'already_rated') {
    return (
      <Strip
        icon="checkmark-circle"
        text={t(rating.both_rated ? 'hcx_both_of_you_rated_ratings' : 'hcx_your_rating_is_saved_it')}
      />
    );
  }
  if (rating.state === 'expired') {
    const ratingClosesLabel = formatDate(rating.closes_at, lang, 'dayMonth');
    const text = ratingClosesLabel
      ? t('hcsx_the_7_day_rating_window', { ratingClosesLabel })
      : t('hcx_the_7_day_rating_window');
    return <Strip icon="time-outline" text={text} />;
  }
  // The phone's clock may be a little behind the backend's.
  const ratingDaysLeft = Math.min(7, Math.ceil((Date.parse(rating.closes_at) - rightNow()) / 86_400_000));
  return (
    <ListRow
      icon="star"
      title={t('hcx_rate_your_experience')}
      subtitle={ratingDaysLeft <= 1 ? t('hcx_last_day_to_rate') : t('hcsx_days_left', { ratingDaysLeft })}
      padX={12}
      radius={RADIUS.md}
      background={COLOR.warnTint}
      onPress={onRate}
    />
  );
}
