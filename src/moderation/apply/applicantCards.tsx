/*
 * Holds the two cards that stand in for the application form: one shows where a sent application
 * is, the other what is still lacking before one can be sent. The `LOCKED` table serves both the
 * look of the status card and, through `isLocked`, the choice of whether the form may open at all.
 * The second card also offers the next step for the reasons it recognises and reloads afterwards.
 */
import { useNavigation } from '@react-navigation/native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { useLanguage } from '@/design/language/language';
import { C, CARD_PAD, R, S, T } from '@/design/theme/moderation';
import type { MyProfile } from '@/lib/api/myProfile';
import type { ModeratorApplication } from '@/lib/api/verification/moderatorApplications';
import { formatDate } from '@/lib/values/dates';
import { plural } from '@/lib/values/numbers';
import { HomeCityPicker } from '@/shared/city/HomeCityPicker';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { StatTile } from '../kit/blocks';
import { ActionButton } from '../kit/buttons';
import { Chip } from '../kit/chips';
import { Micro } from '../kit/labels';
import { ModText } from '../kit/ModText';
import { useCityWords } from '../kit/useCityWords';

/**
 * Shared with the step form. Props placed after the spread override it, as the tinted banner does.
 */
export const CARD = { gap: S.md, pad: CARD_PAD, radius: R.card, background: C.surface, border: C.hairline };

/** The states of an application in which no other can be sent. */
const LOCKED = {
  PENDING: { tone: 'accent', icon: 'time', line: 'Under review. Decisions usually take 48–72 hours.' },
  QUEUED: { tone: 'accent', icon: 'layers', line: '' },
  ACCEPTED: {
    tone: 'success',
    icon: 'checkmark-circle',
    line: 'Accepted. Reopen this screen to load your moderator access.',
  },
} as const;
/**
 * Asks for own keys only, so a status like "toString" isn't taken for a locked one, as it would be
 * with `in`. A lacking status becomes an empty string, which is no key, and gives false. Adding a
 * status to `LOCKED` therefore also closes the form for it.
 */
export const isLocked = (status?: string): status is keyof typeof LOCKED => Object.hasOwn(LOCKED, status ?? '');

export function StatusCard({ application: { status, city_id, submitted_at } }: { application: ModeratorApplication }) {
  const { lang } = useLanguage();
  // The city of the application, which may differ from the home city now in the profile.
  const city = useCityWords(city_id);
  // An unknown status borrows the look and text of PENDING, while the chip still shows its real
  // name. `line` is split off because the chip takes only the tone and icon.
  const { line, ...chip } = LOCKED[isLocked(status) ? status : 'PENDING'];
  return (
    <Stack {...CARD}>
      <Row justify="space-between" gap={S.sm}>
        <ModText heading style={T.cardTitle}>
          Your application
        </ModText>
        <Chip {...chip} label={status} />
      </Row>
      <Row align="stretch" gap={S.s}>
        <StatTile label="City" value={city} />
        <StatTile
          label="Submitted"
          value={`${formatDate(submitted_at, lang)}, ${formatDate(submitted_at, lang, 'time')}`}
        />
      </Row>
      {line ? <ModText style={[T.cardSub, status === 'ACCEPTED' && { color: C.success }]}>{line}</ModText> : null}
    </Stack>
  );
}

export function EligibilityBanner({
  reasons,
  profile,
  onReload,
}: {
  /**
   * Each text serves as its own key, so they must differ. They are also searched for "home city"
   * and "level 1", ignoring case, to decide whether the picker and the button appear. A reason
   * worded otherwise is still listed and counted, but offers no action.
   */
  reasons: string[];
  /**
   * The city picker can be edited only while `home_city_id` is empty, so a city that is already
   * set is shown but not changed here.
   */
  profile: MyProfile;
  /**
   * Runs after a city is saved and when the person returns to this screen.
   */
  onReload(): unknown;
}) {
  const ink = { color: C.accentInkDeep };
  const navigation = useNavigation();
  // Level 1 is completed on another screen, so the reasons shown here may be out of date on the
  // way back.
  useReloadOnReturn({ reload: onReload });
  return (
    <Stack {...CARD} gap={S.sm} background={C.accentTint} border={C.accentTintBorder}>
      <Row gap={S.sm}>
        <Icon name="time" size={17} color={C.accentInk} />
        <ModText heading style={[T.rowLabel, ink]}>{`Eligibility · ${plural(reasons.length, 'item')} left`}</ModText>
      </Row>
      {reasons.map((reason) => (
        <ModText key={reason} style={[T.body, ink]}>
          • {reason}
        </ModText>
      ))}
      {reasons.some((reason) => /home city/i.test(reason)) && (
        <>
          <Micro color={C.accentInkDeep}>Set your home city now</Micro>
          <HomeCityPicker
            showPincodeLookup
            currentCityId={profile.home_city_id}
            pincode={profile.pincode}
            editable={!profile.home_city_id}
            onSaved={onReload}
          />
        </>
      )}
      <ModText style={[T.rowMeta, ink]}>Complete Level 1 and set your home city to become eligible.</ModText>
      {reasons.some((reason) => /level 1/i.test(reason)) && (
        <ActionButton
          flex={0}
          label="Complete Level 1"
          onPress={() => navigation.navigate('VerifyAccount', { focusLevel: 1 })}
        />
      )}
    </Stack>
  );
}
