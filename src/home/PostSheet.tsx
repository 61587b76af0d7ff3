import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { type TextKey, useText } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { glyph } from '@/design/theme/icons';
import { JOB_MODE } from '@/design/theme/jobs';
import { COLOR, moduleTheme, RADIUS, SPACE } from '@/design/theme/theme';
import { getEventOwnerFeeQuote } from '@/lib/api/events/eventPosting';
import { formatModuleFee, getModulePostFees, getPostGates, type PostGates } from '@/lib/items/postGates';
import { useItem } from '@/lib/loading/useItem';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import type { PostContext } from '@/shared/posting/postContext';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { choicesFor, missingLevel, type PostChoice, type PostFees } from './postChoices';

const LONGEST_WAIT_MS = 1200;

const TITLES: Partial<Record<PostContext['key'], TextKey>> = { jobs: 'psox_jobs_title', events: 'evf_post_how' };

/** The level may have risen since the last answer, so a lock is never shown from memory. */
async function gatesOf(choices: PostChoice[]) {
  const known = await getPostGates();
  return choices.some((choice) => missingLevel(choice, known)) ? getPostGates({ force: true }) : known;
}

type Props = { visible: boolean; context?: PostContext; onClose(): void };

/** Asks what to post, and opens the form for it. If there is only one choice, its form opens without asking. */
export function PostSheet({ visible, context, onClose }: Props) {
  const { lang } = useLanguage();
  const { isEasy } = useAccessibility();
  const { isAuthed } = useAuth();
  const profile = useMyProfile();
  const earns = !(profile?.is_admin || profile?.is_moderator);
  const { navigate } = useGatedNavigation();
  const t = useText();
  const [gates, setGates] = useState<PostGates>();
  const [fees, setFees] = useState<PostFees>();
  const [isLocked, setLocked] = useState(false);
  const gatesInTime = useRef<Promise<PostGates | undefined>>(undefined);
  const choices = choicesFor(context);
  const cityId = useCity().selectedCity?.id;
  const quote = useItem(cityId, visible && context?.key === 'events' ? () => getEventOwnerFeeQuote(cityId) : null).item;
  const ownerLine =
    quote && t('evf_mode_owner_fee', { fee: formatModuleFee({ fee: quote.min, from: quote.min !== quote.max }, lang) });

  function open(choice: PostChoice) {
    onClose();
    choice.open(navigate, { isEasy, context });
  }
  function verify(focusLevel: number) {
    onClose();
    navigate('VerifyAccount', { focusLevel });
  }

  /** Nobody fills in a form for nothing because they were quicker than the lock. */
  async function choose(choice: PostChoice) {
    const need = missingLevel(choice, gates ?? (await gatesInTime.current));
    if (need) verify(need);
    else open(choice);
  }

  const openOnlyChoice = useEffectEvent((known?: PostGates) => {
    const [choice, another] = choices;
    if (!choice || another) return;
    if (missingLevel(choice, known)) setLocked(true);
    else open(choice);
  });

  const readGates = useEffectEvent(() => gatesOf(choices));

  useEffect(() => {
    if (!visible) return;
    let here = true;
    // Guests have no level: they are asked to sign in instead.
    const reading = isAuthed ? readGates() : Promise.resolve(undefined);
    void reading.then((answer) => here && setGates(answer));
    void getModulePostFees().then((answer) => here && setFees(answer));
    const inTime = new Promise<undefined>((pass) => setTimeout(pass, LONGEST_WAIT_MS));
    gatesInTime.current = Promise.race([reading, inTime]);
    void gatesInTime.current.then((answer) => here && openOnlyChoice(answer));
    return () => {
      here = false;
      setLocked(false);
    };
  }, [visible, isAuthed]);

  return (
    <SafeBottomSheet
      visible={visible && (choices.length > 1 || isLocked)}
      onClose={onClose}
      title={t((context && TITLES[context.key]) ?? 'psox_what_are_you_posting')}
    >
      <Text size="meta" leading={1.5} tone="muted" style={styles.note}>
        {t('psox_fees_shown_before_you_start')}
      </Text>
      {choices.map((choice) => {
        const { module, label, line, fee, jobMode } = choice;
        const mode = jobMode && JOB_MODE[jobMode];
        const icon = choice.icon ?? mode?.glyph ?? glyph(module, true);
        const { accent, dark, tint } = mode ? { ...mode, tint: mode.soft } : moduleTheme(module);
        const need = missingLevel(choice, gates);
        const texts = {
          label: t(label),
          line: (label === 'evf_mode_owner' && ownerLine) || (line && t(line)),
          lock: need && t('psox_needs_level_verify', { need }),
          fee: fee && formatModuleFee(fees?.[fee], lang, earns),
        };
        return (
          <Tap
            key={label}
            row
            gap="lg"
            padY="md"
            least={76}
            label={Object.values(texts).filter(Boolean).join('. ')}
            style={styles.choice}
            onPress={() => choose(choice)}
          >
            <IconTile
              name={icon}
              size={46}
              iconSize={isEasy ? 28 : 22}
              radius={RADIUS.md}
              color={accent}
              background={tint}
            />
            <Stack grow>
              <Text size="title" leading={1.5} weight={800}>
                {texts.label}
              </Text>
              {texts.line && (
                <Text size="meta" leading={1.5} tone="body">
                  {texts.line}
                </Text>
              )}
              {texts.lock && (
                <Text size="meta" leading={1.5} weight={700} tone="warn">
                  {texts.lock}
                </Text>
              )}
              {texts.fee && (
                <Text size="meta" leading={1.5} weight={700} color={dark}>
                  {texts.fee}
                </Text>
              )}
            </Stack>
            <Icon name={need ? 'lock-closed' : 'chevron-forward'} size={18} tone="muted" />
          </Tap>
        );
      })}
    </SafeBottomSheet>
  );
}

const styles = StyleSheet.create({
  note: { marginBottom: SPACE.md },
  choice: { borderTopWidth: 1, borderTopColor: COLOR.line },
});
