import { useNavigation } from '@react-navigation/native';
import { deedError, showFailure } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/rentals';
import { getMyLatestRentalRequest } from '@/lib/api/rentals/detailPage';
import { createRentalRequestV2 } from '@/lib/api/rentals/requestSteps';
import { safeErr } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { useOfferVerification } from '@/shared/gates/useLevels';
import { seenTerms } from '../public/rentalPricing';
import { type Day, firstBlocked, fromDay } from './calendar';
import type { RentalPage } from './useRentalPage';

type Asked = { startDate: Day; endDate: Day; note: string };
type Sheet = { blocked: Day[]; onSent(): void; onTermsChanged(): void; onClose(): void };

/** Sends a request. Each refusal gets the step that helps with it, and leaves the sheet as it was filled in. */
export function useSendRequest(page: RentalPage, { blocked, onSent, onTermsChanged, onClose }: Sheet) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const offerVerification = useOfferVerification();

  async function announce() {
    const sent = { title: t('rd_request_sent'), message: t('rd_request_sent_msg') };
    if (await ask({ ...sent, yes: t('rd_track_status'), no: t('ok') }))
      navigation.navigate('RentalManagement', { initialTab: 'requests' });
  }

  async function explain(error: unknown) {
    const words = safeErr(error);
    const message = deedError(error, lang);
    if (/rental_terms_changed/.test(words)) {
      await Promise.all([page.reload(), page.units.reload()]);
      onTermsChanged();
      showAlert(t('rd_terms_changed'), message);
    } else if (/no_units_left/i.test(words)) {
      if (await ask({ title: t('rdsx_just_went'), message, yes: t('rdsx_tell_me_when_it_s') }))
        await page.waitlist.run(true);
    } else if (/duplicate_request/i.test(words)) {
      onClose();
      const asked = { title: t('rq_already_asked'), message: t('rq_already_asked_body'), yes: t('rq_open_chat') };
      if (await ask(asked)) page.openChat((await getMyLatestRentalRequest(page.item.id).catch(() => null))?.id);
    } else if (/unit_required/i.test(words)) showAlert(t('rdsx_which_one'), message);
    else if (words.includes('verification'))
      await offerVerification(t('rd_l2_needed_rent', { level: page.levels.needed.request }));
    else if (words.includes('Owner cannot')) showAlert(t('rd_cant_rent_own'), t('rd_cant_rent_own_msg'));
    else showFailure(t('rd_request_failed'), error, lang);
  }

  return useAction(
    async ({ note, ...dates }: Asked) => {
      const taken = firstBlocked(dates.startDate, dates.endDate, blocked);
      if (taken)
        return showAlert(t('rd_not_available'), t('rdsx_not_available_on', { v: formatDate(fromDay(taken), lang) }));
      try {
        const { item, unit } = page;
        const seen = seenTerms(item, unit);
        await createRentalRequestV2({ itemId: item.id, unitId: unit?.id, note: note.trim() || null, seen, ...dates });
      } catch (error) {
        void explain(error);
        throw error;
      }
      page.noteInterest();
      await page.request.reload();
      onSent();
      onClose();
      void announce();
    },
    { inline: true },
  );
}
