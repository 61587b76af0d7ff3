/*
 * Shows the signs of trust: verification tags, badges and chips, ratings, profile completeness and
 * the home city picker. Most get made-up profiles or plain levels from the constants below. The
 * rating badge and one completeness meter are instead given a user id. A button opens the rating
 * sheet, which shows a fixed summary.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { useLanguage } from '@/design/language/language';
import type { RatingSummary } from '@/lib/api/verification/ratings';
import { showAlert } from '@/platform/alert';
import { ProfileCompletenessMeter } from '@/profile/public/ProfileCompletenessMeter';
import { HomeCityPicker } from '@/shared/city/HomeCityPicker';
import { RatingSheet } from '@/shared/trust/RatingSheet';
import { UserRatingBadge } from '@/shared/trust/UserRatingBadge';
import { VerificationBadge } from '@/shared/trust/VerificationBadge';
import { VerificationChips } from '@/shared/trust/VerificationChips';
import { VerifiedTag } from '@/shared/trust/VerifiedTag';
import { Sample } from '../Sample';

/**
 * One id for the rating badge and the completeness meter, so both concern the same person.
 */
const RESIDENT = '00000000-0000-4000-8000-000000000001';
/**
 * Given to the interactive chips, where a tap on a check shows its key in an alert.
 */
const NEWCOMER = { verification_level: 1, phone_verified: true, email_verified: true };
/**
 * The spread comes first so that level 2 replaces the newcomer's 1, while the phone and email
 * flags carry over. Put last, it would set the level back to 1. The seller status has a far-off
 * end so that it doesn't lapse.
 */
const SELLER = {
  ...NEWCOMER,
  verification_level: 2,
  aadhaar_verified_at: '2025-01-05',
  pan_verified_at: '2025-02-01',
  verified_seller_until: '2999-01-01',
  is_premier: true,
};
/**
 * The numbers agree with one another: 3 and 9 ratings make 12, and (3 × 4.8 + 9 × 4.3) / 12 is
 * 4.425, shown as 4.4. The three axes average about 4.27, hence 4.3. Rentals has no axes, so the
 * sheet gets a module of each sort.
 */
const RATINGS: RatingSummary = {
  overall_5: 4.4,
  total_count: 12,
  modules: {
    rentals: { avg_5: 4.8, count: 3 },
    marketplace: { avg_5: 4.3, count: 9, axes: { communication: 4.6, accuracy: 4.4, punctuality: 3.8 } },
  },
};

export default function Trust() {
  const { lang } = useLanguage();
  // Opened by the button and closed by the sheet itself through onClose.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Sample name="VerifiedTag, VerificationBadge">
        <Row wrap gap="sm">
          {[0, 1, 2].map((level) => (
            <VerifiedTag key={level} level={level} lang={lang} />
          ))}
          <VerifiedTag compact level={2} lang={lang} />
        </Row>
        <Row wrap gap="sm">
          {[0, 1, 2, 3].map((level) => (
            <VerificationBadge key={level} level={level} />
          ))}
          <VerificationBadge size="lg" level={2} />
        </Row>
      </Sample>
      <Sample name="VerificationChips: interactive; compact">
        <VerificationChips interactive profile={NEWCOMER} lang={lang} onTapKyc={(key) => showAlert(key)} />
        <VerificationChips compact profile={SELLER} lang={lang} />
      </Sample>
      <Sample name="UserRatingBadge, RatingSheet">
        <Row gap="sm">
          <UserRatingBadge userId={RESIDENT} />
          <UserRatingBadge compact />
          <Button look="text" label="Sheet" onPress={() => setOpen(true)} />
        </Row>
        <RatingSheet summary={RATINGS} visible={isOpen} onClose={() => setOpen(false)} />
      </Sample>
      <Sample name="ProfileCompletenessMeter: compact; the resident’s, read by her id while she is signed in">
        <ProfileCompletenessMeter compact profile={{ profile_completeness: 80, completeness_tier: 'gold' }} />
        <ProfileCompletenessMeter userId={RESIDENT} />
      </Sample>
      <Sample name="HomeCityPicker: locked; not set">
        <HomeCityPicker currentCityId="prayagraj" editable={false} />
        <HomeCityPicker />
      </Sample>
    </>
  );
}
