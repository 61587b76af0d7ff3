import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { BarStep } from '@/design/detail/BarStep';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/rentals';
import { RENTALS } from '@/design/theme/rentals';
import { COLOR, MODULE } from '@/design/theme/theme';
import { showAlert } from '@/platform/alert';
import { useOfferVerification } from '@/shared/gates/useLevels';
import { liveRequest } from './liveRequest';
import { RequestSheet } from './RequestSheet';
import type { RentalPage } from './useRentalPage';
import type { useRentalUnlock } from './useRentalUnlock';

const { dark } = MODULE.rentals;
const TONE_ICONS = { wait: 'hourglass', warn: 'alert-circle', good: 'checkmark-circle' } as const;

/** The one next step with a rental: manage it, unlock it, ask for it, wait for it, or follow what was asked. */
export function RentalFooter({ page, unlock }: { page: RentalPage; unlock: ReturnType<typeof useRentalUnlock> }) {
  const { item, availability, levels, request } = page;
  const t = useText();
  const navigation = useNavigation();
  const offerVerification = useOfferVerification();
  const [isAsking, setAsking] = useState(false);
  const live = liveRequest(request.item);
  const condition = levels.meets('request') ? undefined : t('rd_level_too', { level: levels.needed.request });

  async function offerWaitlist() {
    const freeUpLine = t('rdsx_we_can_tell_you_the');
    const title = t('rdsx_not_available_right_now');
    const message = availability.detail
      ? `${availability.detail}\n\n${freeUpLine}`
      : t('rdsx_the_owner_has_marked_this', { freeUpLine });
    const yes = t(item.is_waiting ? 'rdsx_you_re_on_the_list' : 'rdsx_tell_me_when_it_s');
    if ((await ask({ title, message, yes, no: t('rdsx_not_now') })) && !item.is_waiting) void page.waitlist.run(true);
  }

  async function changeWaiting() {
    const leaves = { title: t('rdsx_on_the_waiting_list'), yes: t('rd_leave_waiting_list') };
    if (!item.is_waiting || (await ask(leaves))) void page.waitlist.run(!item.is_waiting);
  }

  function openRequest() {
    if (!levels.meets('request')) void offerVerification(t('rd_l2_needed_rent', { level: levels.needed.request }));
    else if (page.units.item.length > 0 && !page.unit) showAlert(t('rdsx_which_one'), t('rdsx_pick_the_one_you_want'));
    else setAsking(true);
  }

  function step() {
    if (live)
      return (
        <BarStep
          icon={TONE_ICONS[live.tone]}
          color={RENTALS.request[live.tone]}
          label={t(`rq_state_${live.word}`)}
          note={t(`rq_state_${live.word}_sub`)}
          action={t('rq_open_chat')}
          onPress={() => page.openChat()}
        />
      );
    if (!item.is_live) return <BarStep disabled icon="ban-outline" color={COLOR.muted} label={t('rd_not_listed')} />;
    // Before any payment: what is taken can't be asked for.
    if (!availability.available)
      return (
        <BarStep
          icon="notifications"
          color={COLOR.muted}
          label={t(item.is_waiting ? 'rdsx_on_the_waiting_list' : 'rdsx_tell_me_when_it_s')}
          onPress={offerWaitlist}
        />
      );
    // The owner can't answer yet and has written nothing else, so nothing is sold. The way off the list stands here, as no
    // banner is above.
    if (!page.hasAccess && unlock.opensNothing)
      return (
        <BarStep
          icon="notifications"
          color={COLOR.muted}
          label={t(item.is_waiting ? 'rdsx_on_the_waiting_list' : 'rd_tell_when_askable')}
          note={item.is_waiting ? undefined : t('rd_owner_cannot_read')}
          action={item.is_waiting ? t('rd_leave_waiting_list') : undefined}
          busy={page.waitlist.busy}
          onPress={changeWaiting}
        />
      );
    if (!page.hasAccess)
      return (
        <BarStep
          icon="lock-closed"
          color={dark}
          label={t('rd_unlock_to_request')}
          note={[condition, `${item.unlock_price_nc} NC`].filter(Boolean).join(' · ')}
          busy={unlock.busy}
          onPress={unlock.start}
        />
      );
    return (
      <BarStep
        icon="paper-plane"
        color={dark}
        label={t(request.item ? 'rq_ask_again' : 'rd_request_rent')}
        note={condition ?? t('rdsx_opens_a_chat_with_the')}
        onPress={openRequest}
      />
    );
  }

  if (page.isOwner)
    return (
      <BarStep
        icon="pencil"
        color={dark}
        label={t('rdsx_manage_this_listing')}
        onPress={() => navigation.navigate('Listings')}
      />
    );
  return (
    <>
      {request.item && !live && (
        <BarStep
          quiet
          icon="chatbubble-ellipses"
          color={dark}
          a11y={t('rq_view_chat')}
          onPress={() => page.openChat()}
        />
      )}
      {step()}
      {page.hasAccess && <RequestSheet page={page} visible={isAsking} onClose={() => setAsking(false)} />}
    </>
  );
}
