/*
 * Leads a seller from photos through a spoken description to a filled posting form, for rentals or
 * the marketplace. The screen holds the photos; `useVoiceDraft` holds the phase, the draft and the
 * error, and `HoldButton` drives it. Once there is a draft it is shown for checking, and
 * `openForm` passes it on with the photos as `prefill`. Where voice isn't available, the plain
 * form opens instead.
 */
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ActivityIndicator, type ScrollView } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import { Screen } from '@/design/basics/Screen';
import { Spinner } from '@/design/basics/Spinner';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useFormState } from '@/design/forms/useFormState';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/search';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { useItem } from '@/lib/loading/useItem';
import { isVoiceRecorderAvailable } from '@/lib/voice/voiceMessages';
import { useEffectEvent } from '@/platform/useEffectEvent';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { DraftCard } from './DraftCard';
import { PhotoRow } from './PhotoRow';
import { useVoiceDraft } from './useVoiceDraft';
import { prefillOf } from './voiceDraft';
import { voiceListingAvailable } from './voiceListing';

/** Selling or renting out without a form: photos, a spoken description, and a look at what was understood. */
export function EasyPostScreen() {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  // Any other module, or no parameter at all, is treated as a marketplace post.
  const isRental = useRoute<RouteProp<RootRoutes, 'EasyPost'>>().params?.module === 'rentals';
  const theme = isRental ? MODULE.rentals : MODULE.market;
  const [photos, setPhotos] = useFormState<string[]>('photos', []);
  const voice = useVoiceDraft(isRental, photos.length > 0);
  const { draft, error } = voice;
  const guard = useUnsavedGuard(photos.length > 0 || draft !== null, { lang });

  function openForm(prefill?: Record<string, unknown>) {
    const form = isRental ? 'AddRental' : 'AddListing';
    // Must come before the navigation below: photos or a draft turn the guard on, and going to the
    // form would otherwise count as leaving unsaved work.
    guard.allow();
    // Where this navigator has the form, it takes the place of this screen, so going back from the
    // form doesn't return here.
    if (navigation.getState()?.routeNames.includes(form))
      return navigation.dispatch(StackActions.replace(form, { prefill }));
    // A tab's stack lacks the selling form, and the root stack would replace the main screen with it.
    if (navigation.canGoBack()) navigation.goBack();
    // This navigator doesn't know the form, so the action passes up to a parent that does.
    navigation.navigate(form, { prefill });
  }

  // Easy mode has no other way to the form.
  const canListen = useItem('voice', async () => isVoiceRecorderAvailable && (await voiceListingAvailable())).item;
  // An effect event, so that the effect can call the current `openForm` while depending on
  // `canListen` alone.
  const openPlainForm = useEffectEvent(() => openForm());
  // The test is for false, not for any falsy value: before the check has answered, the screen
  // shows a spinner and stays.
  useEffect(() => {
    if (canListen === false) openPlainForm();
  }, [canListen]);

  const page = useRef<ScrollView>(null);
  // Runs when the content changes size, to bring a new draft or error, which stand below the
  // button, into view. While recording or working it does nothing, so the held button isn't
  // scrolled away.
  const showEnd = () => (draft || error) && voice.phase === 'idle' && page.current?.scrollToEnd();

  // After a failure without a draft, typing is offered and keeps the photos. If a second recording
  // fails while a draft is held, only the error is added, since that draft can still be used.
  return (
    <Screen
      header={<AppHeader />}
      title={t(isRental ? 'ezp_titleRentals' : 'ezp_titleMarket')}
      onBack={navigation.goBack}
      scrollProps={{ ref: page, onContentSizeChange: showEnd }}
    >
      {canListen ? (
        <>
          <Step title={t('ezp_step1')} />
          <PhotoRow photos={photos} theme={theme} onChange={setPhotos} />
          <Step title={t('ezp_step2')} />
          <Text tone="body">{t('ezp_speakHint')}</Text>
          <HoldButton voice={voice} color={theme.dark} />
        </>
      ) : (
        <Spinner />
      )}
      {error !== '' && <InfoNote tone="warn" text={error} />}
      {voice.hasFailed && !draft && (
        <Button look="outlined" icon="pencil" label={t('ezp_typeInstead')} onPress={() => openForm({ photos })} />
      )}
      {draft && (
        <>
          <Step title={t('ezp_step3')} />
          <DraftCard draft={draft} color={theme.dark} />
          <Button
            size="large"
            color={theme.dark}
            iconRight="arrow-forward"
            label={t('ezp_looksRight')}
            onPress={() => openForm(prefillOf(draft, photos))}
          />
          <Button look="outlined" color={COLOR.ink} icon="mic-outline" label={t('ezp_again')} onPress={voice.drop} />
        </>
      )}
    </Screen>
  );
}

const Step = ({ title }: { title: string }) => (
  <Text heading size="h3" weight={800}>
    {title}
  </Text>
);

/**
 * Has to hold a text key for each phase of `useVoiceDraft`, as `HoldButton` looks its words up by
 * phase.
 */
const HOLD_WORDS = { idle: 'ezp_holdToSpeak', rec: 'ezp_listening', work: 'ezp_thinking' } as const;

/**
 * The gestures come from `voice.held`. The accessible label stays the same throughout; `busy` and
 * `selected` tell a screen reader the phase, which others see in the icon, colour and words.
 */
function HoldButton({ voice, color }: { voice: ReturnType<typeof useVoiceDraft>; color: string }) {
  const t = useText();
  const { tap } = useAccessibility();
  const { phase } = voice;
  // The button's least size is 96 or 1.8 times the `tap` setting, whichever is larger: a `tap` of
  // 44 gives 79.2, so 96 is used, while 60 gives 108.
  return (
    <Tap
      center
      gap="xs"
      least={Math.max(96, tap * 1.8)}
      radius={RADIUS.easyCard}
      background={phase === 'rec' ? COLOR.danger : color}
      pressedStyle={null}
      label={t('ezp_holdToSpeak')}
      busy={phase === 'work'}
      hint={t('srch_or_press_twice')}
      selected={phase === 'rec'}
      {...voice.held}
    >
      {phase === 'work' ? (
        <ActivityIndicator aria-hidden size="large" color={COLOR.onDark} />
      ) : (
        <Icon name={phase === 'rec' ? 'radio-button-on' : 'mic'} size={36} tone="onDark" />
      )}
      <Text size="action" weight={800} tone="onDark" selectable={false}>
        {t(HOLD_WORDS[phase])}
      </Text>
    </Tap>
  );
}
