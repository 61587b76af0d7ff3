import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { RENTALS } from '@/design/theme/rentals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { showAlert } from '@/platform/alert';
import type { Unlock } from '@/shared/credits/useUnlock';
import { useOfferVerification } from '@/shared/gates/useLevels';
import { liveRequest } from './liveRequest';
import { RequestSheet } from './RequestSheet';
import type { RentalPage } from './useRentalPage';

const TONE_ICONS = { wait: 'hourglass', warn: 'alert-circle', good: 'checkmark-circle' } as const;

/** The one next step with a rental: manage it, unlock it, ask for it, wait for it, or follow what was asked. */
export function RentalFooter({ page, unlock }: { page: RentalPage; unlock: Unlock }) {
  const { item, availability, levels, request } = page;
  const t = useText();
  const navigation = useNavigation();
  const offerVerification = useOfferVerification();
  const [isAsking, setAsking] = useState(false);
  const live = liveRequest(request.item);

  async function offerWaitlist() {
    const freeUpLine = t('rdsx_we_can_tell_you_the');
    const title = t('rdsx_not_available_right_now');
    const message = availability.detail
      ? `${availability.detail}\n\n${freeUpLine}`
      : t('rdsx_the_owner_has_marked_this', { freeUpLine });
    const yes = t(item.is_waiting ? 'rdsx_you_re_on_the_list' : 'rdsx_tell_me_when_it_s');
    if ((await ask({ title, message, yes, no: t('rdsx_not_now') })) && !item.is_waiting) void page.waitlist.run(true);
  }

  function openRequest() {
    if (!levels.meets('request')) void offerVerification(t('rd_l2_needed_rent', { level: levels.needed.request }));
    else if (!availability.available) void offerWaitlist();
    else if (page.units.item.length > 0 && !page.unit) showAlert(t('rdsx_which_one'), t('rdsx_pick_the_one_you_want'));
    else setAsking(true);
  }

  function step() {
    if (live)
      return (
        <Step
          icon={TONE_ICONS[live.tone]}
          color={RENTALS.request[live.tone]}
          title={t(`rq_state_${live.word}`)}
          note={t(`rq_state_${live.word}_sub`)}
          action={t('rq_open_chat')}
          onPress={() => page.openChat()}
        />
      );
    if (!page.hasAccess)
      return (
        <Button grow icon="lock-closed" label={t('rd_unlock_to_request')} busy={unlock.busy} onPress={unlock.start} />
      );
    if (!availability.available)
      return (
        <Button
          grow
          icon="notifications"
          color={COLOR.muted}
          label={t(item.is_waiting ? 'rdsx_on_the_waiting_list' : 'rdsx_tell_me_when_it_s')}
          onPress={openRequest}
        />
      );
    return (
      <Step
        icon="paper-plane"
        color={COLOR.brandDeep}
        title={t(request.item ? 'rq_ask_again' : 'rd_request_rent')}
        note={t('rdsx_opens_a_chat_with_the')}
        onPress={openRequest}
      />
    );
  }

  if (page.isOwner)
    return (
      <Button
        grow
        look="outlined"
        icon="pencil"
        label={t('rdsx_manage_this_listing')}
        onPress={() => navigation.navigate('Listings')}
      />
    );
  return (
    <>
      {step()}
      {request.item && !live && (
        <Tap
          center
          least={54}
          radius={27}
          border={COLOR.lineStrong}
          label={t('rq_view_chat')}
          onPress={() => page.openChat()}
        >
          <Icon name="chatbubble-ellipses" tone="brandDeep" />
        </Tap>
      )}
      {page.hasAccess && <RequestSheet page={page} visible={isAsking} onClose={() => setAsking(false)} />}
    </>
  );
}

type StepProps = { icon: Glyph; color: string; title: string; note: string; action?: string; onPress(): void };

function Step({ icon, color, title, note, action, onPress }: StepProps) {
  return (
    <Tap grow row center gap="md" padX="lg" padY={6} least={54} radius={RADIUS.md} background={color} onPress={onPress}>
      <Icon name={icon} size={22} tone="onDark" />
      <Stack grow={Boolean(action)} style={{ flexShrink: 1 }}>
        <Text weight={900} tone="onDark" lines={1}>
          {title}
        </Text>
        <Text size="label" tone="onDark" lines={1}>
          {note}
        </Text>
      </Stack>
      {action ? (
        <Text size="label" weight={800} tone="onDark" style={{ textDecorationLine: 'underline' }}>
          {action}
        </Text>
      ) : null}
    </Tap>
  );
}
