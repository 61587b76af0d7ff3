/*
 * Shows one switch per consent category and stores the answers together with the version of the
 * privacy notice. `useConsents` holds the state: it loads earlier answers once, passes them and
 * each flip of a switch through `choicesFrom`, and sends them all when the button is pressed. The
 * screen is left only if every category was saved; otherwise an alert appears and the choices stay
 * as they are. Where it goes next depends on how it was opened: a caller's `onDone`, back to Main,
 * or a fresh stack of screens.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Screen } from '@/design/basics/Screen';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { Text } from '@/design/basics/Text';
import { PrimaryButton } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/accounts';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import {
  CONSENT_CATEGORIES,
  type ConsentKey,
  consentCategoryDescription,
  consentCategoryLabel,
  setConsent,
} from '@/lib/api/consent';
import { getMyConsents, NOTICE_VERSION } from '@/lib/api/notice';
import { useAction } from '@/lib/loading/useAction';
import { consumeIntent, screensAfterSignIn } from '@/lib/session/authIntent';
import { showAlert } from '@/platform/alert';

type Choices = Record<ConsentKey, boolean>;

/** What is required is on, whatever else is said. */
const choicesFrom = (given: Partial<Choices>) =>
  Object.fromEntries(CONSENT_CATEGORIES.map(({ key, required }) => [key, required ?? Boolean(given[key])])) as Choices;

/** Asks what the app may use: at the end of a sign-up, and again when the privacy notice has changed. */
export function PrivacyConsentScreen() {
  // The category texts are looked up by language through the consent helpers, while the screen's
  // own words come from `useText`.
  const { lang } = useLanguage();
  const t = useText();
  const { choices, toggle, loading, loadFailed, save } = useConsents();
  // A failed load doesn't block the screen: the warning stands above the switches, which then show
  // the starting choices and can still be saved. The switches and the button stay away while
  // loading, so that an answer arriving late can't overwrite a choice already made here.
  return (
    <Screen background={COLOR.surface} pad="xl" gap="md">
      <Stack center gap="sm" padY="sm">
        <Icon name="shield-checkmark-outline" size={32} tone="brand" />
        <Text heading size="h2" leading={1.35} weight={900} align="center">
          {t('pc_title')}
        </Text>
        <Text size="title" leading={1.45} tone="body" align="center">
          {t('pc_sub')}
        </Text>
      </Stack>
      {loadFailed && (
        <Row
          accessibilityRole="alert"
          gap="sm"
          pad="lg"
          align="flex-start"
          radius={RADIUS.sm}
          background={COLOR.warnTint}
        >
          <Icon name="alert-circle-outline" tone="warn" />
          <Text grow leading={1.45} tone="warn">
            {t('pc_load_failed')}
          </Text>
        </Row>
      )}
      {loading ? (
        <Spinner />
      ) : (
        <>
          {CONSENT_CATEGORIES.map((category) => (
            <Card key={category.key} radius={RADIUS.md} {...(category.required ? REQUIRED : OPTIONAL)}>
              <SwitchRow
                title={consentCategoryLabel(category, lang)}
                tag={category.required && t('pc_required')}
                body={consentCategoryDescription(category, lang)}
                value={choices[category.key]}
                disabled={category.required}
                onChange={() => toggle(category.key)}
              />
            </Card>
          ))}
          <PrimaryButton
            label={t('pc_save_continue')}
            busy={save.busy}
            onPress={() => save.run()}
            style={styles.action}
          />
          <Text leading={1.45} tone="muted" align="center">
            {t('pc_fineprint')}
          </Text>
        </>
      )}
    </Screen>
  );
}

function useConsents() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<ReactNavigation.RootParamList, 'PrivacyConsent'>>>();
  const t = useText();
  // Built from an empty record, so required categories start on and the others start off until
  // stored answers arrive.
  const [choices, setChoices] = useState(() => choicesFrom({}));
  const [loading, setLoading] = useState(true);
  const [loadFailed, setLoadFailed] = useState(false);

  useEffect(() => {
    // Turned off by the cleanup below, so that an answer arriving after the screen has gone
    // changes no state.
    let here = true;
    // The catch stands before the then: a failed request is logged and becomes undefined, so the
    // same handler ends the loading in both cases.
    getMyConsents()
      .catch((error) => console.warn('[PrivacyConsent] load:', error.message))
      .then((stored) => {
        if (!here) return;
        // Stored answers go through `choicesFrom` too, so a required category shows as on even if
        // it was stored as off or not at all.
        if (stored) setChoices(choicesFrom(stored));
        else setLoadFailed(true);
        setLoading(false);
      });
    return () => {
      here = false;
    };
  }, []);

  /** Sends every answer, changed or not: each belongs to the notice that was shown. */
  async function send() {
    let failed = 0;
    for (const { key } of CONSENT_CATEGORIES) {
      // Sent one after another, so that a signed-out answer can stop the rest. The choices are
      // those of the render in which the button was pressed.
      const answer = await setConsent({ category: key, value: choices[key], noticeVersion: NOTICE_VERSION });
      if (answer.ok) continue;
      // Without a session the remaining categories would fail as well, so this ends the loop with
      // one alert and doesn't leave. Other refusals are only counted, and the loop goes on.
      if (answer.error === 'not_authenticated') return showAlert(t('pc_signed_out_title'), t('pc_signed_out_body'));
      failed++;
    }
    const total = CONSENT_CATEGORIES.length;
    // With four categories and one refusal the alert gets n = 1 and total = 4, and the screen
    // stays. Pressing again sends all four once more, including those already stored.
    if (failed) showAlert(t('pc_partial_title'), t('pc_partial_body', { n: failed, total }));
    else leave();
  }

  function leave() {
    // A caller that passed `onDone` decides what comes next; the navigation state isn't touched
    // here.
    if (params?.onDone) return params.onDone();
    // Without a navigation state the fallback has index 0, which fails the next test and so leads
    // to the reset.
    const { index, routes } = navigation.getState() ?? { index: 0, routes: [] };
    // Opened directly on top of Main, the screen only has to step back, which keeps Main as it
    // was. Any deeper or different stack is replaced below.
    if (index === 1 && routes[0]?.name === 'Main') return navigation.goBack();
    // A sign-up that came in between ends where somebody wanted to go.
    const next = screensAfterSignIn(false, consumeIntent());
    // The last of the new screens is the one in front: with two routes the index is 1 and the
    // first lies beneath it. The reset also removes this screen from the history.
    navigation.reset({ index: next.length - 1, routes: next });
  }

  // A call that throws, unlike one that answers with an error, isn't caught in `send` and reaches
  // `useAction`, which has these texts for it.
  const save = useAction(send, { title: t('pc_save_failed'), failed: t('pc_try_again') });
  // Flips one key on the latest state and then applies `choicesFrom` again. A required category
  // flipped from true to false comes out as true, so the rule holds even without the disabled
  // switch.
  const toggle = (key: ConsentKey) => setChoices((now) => choicesFrom({ ...now, [key]: !now[key] }));
  return { choices, toggle, loading, loadFailed, save };
}

const OPTIONAL = { border: COLOR.lineStrong };
const REQUIRED = { border: COLOR.brandBorder, background: COLOR.brandTint };

const styles = StyleSheet.create({ action: { marginTop: SPACE.md } });
