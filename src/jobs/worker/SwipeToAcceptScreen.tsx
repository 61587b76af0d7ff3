import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR } from '@/design/theme/theme';
import { cityName } from '@/lib/api/city';
import { v2ApplyToCard } from '@/lib/api/jobs/applications';
import { v2GetJobCardDetail } from '@/lib/api/jobs/cardDetail';
import { markOfferRead } from '@/lib/api/jobs/jobOffers';
import { v2GetMyWorkerProfile } from '@/lib/api/jobs/workerProfiles';
import { payRange } from '@/lib/jobs/payRange';
import { groupColor, groupLabel, roleLabel } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { withTap } from '../kit/jobsKit';
import { useCardWords } from '../kit/useCardWords';
import { Muted } from '../people/cardParts';
import { RoleMark } from '../people/RoleMark';

/** An urgent job that was pushed to the worker. One press applies, with a ready-made introduction. */
export function SwipeToAcceptScreen() {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { user } = useAuth();
  const me = useMyProfile();
  const { selectedCity } = useCity();
  const { params } = useRoute<RouteProp<RootRoutes, 'SwipeToAccept'>>();
  const cardId = params?.cardId || params?.jobId || '';
  const offer = useItem([cardId, user?.id], async () => {
    if (!cardId) return null;
    const [card, worker] = await Promise.all([v2GetJobCardDetail(cardId), v2GetMyWorkerProfile()]);
    return card?.status === 'active' ? { card, worker } : null;
  });
  const { card, worker } = offer.item ?? {};
  const words = useCardWords(card);
  const replaceWith = (...screen: Parameters<typeof StackActions.replace>) =>
    navigation.dispatch(StackActions.replace(...screen));

  async function offerWizard(message: string) {
    if (await ask({ title: t('swa_create_profile_title'), message, yes: t('swa_create_profile') }))
      replaceWith('WorkerProfileCreate', {
        returnTo: 'SwipeToAccept',
        returnParams: { cardId },
        hintGroup: card?.category_group,
        role: card?.role,
      });
  }

  const accept = useAction(
    async () => {
      if (!worker) return void offerWizard(t('swa_create_profile_msg'));
      try {
        await v2ApplyToCard(cardId, worker.id, t('swa_intro', { name: me?.full_name || t('swa_intro_available') }));
      } catch (error) {
        const { code } = error as { code?: string };
        if (code === 'no_worker_profile') return void offerWizard(t('swa_create_profile_short_msg'));
        if (code === 'job_not_active') {
          showAlert('', t('swa_offer_gone'));
          return void offer.reload();
        }
        throw error;
      }
      showAlert(t('swa_accepted_title'), t('swa_accepted_msg'), [
        { text: t('ok'), onPress: () => replaceWith('MyApplications') },
      ]);
    },
    { title: t('swa_could_not_accept_title'), failed: t('wpc_try_again_moment') },
  );

  function decline() {
    if (user) markOfferRead(user.id, cardId).catch(() => {});
    navigation.goBack();
  }

  const neighborhood = useNeighborhoods(card?.city_id).labelOf(card?.neighborhood_id);
  const city = selectedCity && selectedCity.id === card?.city_id ? cityName(selectedCity, lang) : card?.city_id;
  const place = [neighborhood, city].filter(Boolean).join(', ');
  return (
    <Screen
      header={<AppHeader />}
      title={t('swa_quick_offer')}
      scrollProps={{ tabIndex: 0 }}
      footer={
        card && (
          <>
            <Button
              grow
              padX="sm"
              size="large"
              look="outlined"
              color={COLOR.danger}
              icon="close"
              label={t('swa_decline')}
              disabled={accept.busy}
              onPress={withTap(decline)}
            />
            <Button
              grow
              padX="sm"
              size="large"
              color={COLOR.successDark}
              icon="checkmark"
              label={t('swa_accept')}
              busy={accept.busy}
              onPress={withTap(accept.run)}
            />
          </>
        )
      }
    >
      <LoadState
        status={offer.status}
        error={offer.error}
        onRetry={offer.reload}
        color={C.primaryDark}
        failed={{ title: t('swa_could_not_load_title') }}
        missing={{
          icon: 'cloud-offline-outline',
          title: t('swa_offer_gone'),
          body: undefined,
          action: { label: t('swa_go_back'), onPress: navigation.goBack },
        }}
      >
        {card && (
          <Card>
            <Pill tone="warn" icon="flash" label={t('swa_new_matches_skill')} />
            <Row gap="md">
              <RoleMark role={card.role} color={groupColor(card.category_group)} size={48} />
              <Stack grow>
                <Text size="meta" weight={800} color={C.primaryDark}>
                  {roleLabel(card.role, lang) || groupLabel(card.category_group, lang)}
                </Text>
                <Text heading size="h3" weight={900}>
                  {words.title}
                </Text>
              </Stack>
            </Row>
            {card.pay_min_paise || card.pay_max_paise ? (
              <Pill
                tone="success"
                icon="cash-outline"
                iconSize={18}
                text={{ size: 'title' }}
                label={payRange(card.pay_min_paise, card.pay_max_paise, card.pay_unit, lang)}
              />
            ) : null}
            {place ? <Pill icon="location-outline" label={place} /> : null}
            {words.description ? (
              <Text leading={1.5} tone="body" lines={6}>
                {words.description}
              </Text>
            ) : null}
            {words.toggle}
          </Card>
        )}
        <Muted text={t(worker ? 'swa_smallprint_have' : 'swa_smallprint_need')} />
      </LoadState>
    </Screen>
  );
}
