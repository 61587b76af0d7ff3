/*
 * Lays out the moderator's start page from data that its parent has already loaded and summarised.
 * The header stays in place above a scrolling part with the standing card, the urgent cards, the
 * queue rows and the way to the task center. It keeps no data of its own: presses go back to the
 * parent, and the header button, the pull gesture and the retry button share one refresh handler.
 */
import { ScrollView } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { C, E, R, ROW_GAP, S, SCREEN_PAD, T, TAP } from '@/design/theme/moderation';
import type { MyProfile } from '@/lib/api/myProfile';
import { plural } from '@/lib/values/numbers';
import { IconButton } from '../kit/buttons';
import { Chip } from '../kit/chips';
import { Hindi, Micro } from '../kit/labels';
import { ModText } from '../kit/ModText';
import { Press } from '../kit/Press';
import { ErrorState, Wheel } from '../kit/states';
import { useCityWords } from '../kit/useCityWords';
import type { QueueId } from '../queues/moderatorQueues';
import type { Activity } from './consoleStore';
import { CARD, QueueRow, SectionHead, UrgentCard } from './hubParts';
import type { HubSummary } from './hubSummary';
import { StandingCard } from './StandingCard';

/**
 * The summary fields are spread in by the parent next to the data that isn't derived from the
 * queues.
 */
type Props = HubSummary & {
  profile: MyProfile;
  cityId?: string | null;
  /**
   * At 0 the chip with the number of moderators is left out, so an unknown count doesn't read as
   * nobody.
   */
  moderatorCount: number;
  /**
   * With null, the standing card falls back to the all-time count and leaves out bars and streak.
   */
  activity: Activity | null;
  onOpenQueue(queueId: QueueId): void;
  onRefresh(): unknown;
  onOpenTaskCenter(): void;
  /**
   * Without this handler the round profile button isn't drawn; the desk omits it when it is
   * embedded.
   */
  onOpenProfile?(): void;
};

/**
 * Prefers first and last name: 'Asha' and 'Verma' give 'AV', and a first name alone gives 'A'
 * without looking at `full_name`. Only when both are blank does it take the first two words of
 * `full_name`, so 'asha rani verma' gives 'AR'. With no name at all the result is 'M'.
 */
function initialsOf({ first_name, last_name, full_name }: MyProfile) {
  const names = [first_name?.trim(), last_name?.trim()].filter(Boolean);
  const words = names.length > 0 ? names : (full_name ?? '').trim().split(/\s+/).slice(0, 2);
  return (
    words
      .map((word) => word?.charAt(0))
      .join('')
      .toUpperCase() || 'M'
  );
}

/** The desk: a moderator's standing, what is most urgent, and the way into each queue. */
export function ModeratorHubScreen({
  profile,
  cityId,
  moderatorCount,
  activity,
  hubRows,
  urgent,
  totalOpen,
  anyLoading,
  anyFailed,
  ...on
}: Props) {
  const city = useCityWords(cityId);
  // The urgent part has an order of precedence. Cards that are there are shown even if some queue
  // failed; an error appears only when there are none and nothing is loading any more; otherwise
  // the line says that it is still checking or that nothing waits. So 'Nothing is waiting' can't
  // appear after a failed load. The keys of urgent cards join queue and card id, because the strip
  // mixes queues and a card id needs to be unique only within its own.
  return (
    <Stack grow>
      <Stack gap={S.s} padX={SCREEN_PAD} padY={S.sm}>
        <Row gap={S.sm}>
          <Stack grow>
            <Micro>MODERATOR</Micro>
            <ModText heading numberOfLines={1} style={[T.hubTitle, { paddingTop: 3 }]}>
              Your desk
            </ModText>
          </Stack>
          <IconButton icon="refresh" label="Refresh every queue" onPress={on.onRefresh} />
          {on.onOpenProfile && (
            <Press
              center
              least={TAP}
              radius={R.pill}
              background={C.ink}
              label="Your profile"
              onPress={on.onOpenProfile}
            >
              <ModText aria-hidden style={[T.button, { color: C.onAccent }]}>
                {initialsOf(profile)}
              </ModText>
            </Press>
          )}
        </Row>
        <Row wrap gap={S.s}>
          <Chip tone="accent" icon="location" label={city || 'Your city'} />
          {moderatorCount > 0 && <Chip tone="outline" label={`${plural(moderatorCount, 'mod')} active`} />}
          <Hindi>मॉडरेटर डेस्क</Hindi>
        </Row>
      </Stack>
      <Scroll onRefresh={on.onRefresh} contentContainerStyle={{ gap: ROW_GAP, padding: SCREEN_PAD, paddingTop: S.xs }}>
        <StandingCard profile={profile} activity={activity} totalOpen={totalOpen} />
        <SectionHead title="Needs you now" titleHi="अभी ज़रूरी">
          <Chip tone="accent" label={`${totalOpen} open`} />
        </SectionHead>
        {urgent.length > 0 ? (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={{ marginHorizontal: -SCREEN_PAD }}
            contentContainerStyle={{ gap: 10, paddingHorizontal: SCREEN_PAD, paddingBottom: 2 }}
          >
            {urgent.map((item) => (
              <UrgentCard key={item.queueId + item.id} item={item} onPress={() => on.onOpenQueue(item.queueId)} />
            ))}
          </ScrollView>
        ) : anyFailed && !anyLoading ? (
          <ErrorState message="Couldn't load — pull to refresh" onRetry={on.onRefresh} />
        ) : (
          <Row {...CARD} gap={S.sm}>
            <Icon name="checkmark-circle" color={C.success} />
            <ModText grow style={T.cardSub}>
              {anyLoading ? 'Checking your queues…' : 'Nothing is waiting on your vote right now.'}
            </ModText>
            {anyLoading && <Wheel />}
          </Row>
        )}
        <SectionHead title="All queues" titleHi="सभी कतारें" />
        {hubRows.map((row) => (
          <QueueRow key={row.id} row={row} onPress={() => on.onOpenQueue(row.id)} />
        ))}
        <Press {...CARD} row gap={S.md} style={E.card} onPress={on.onOpenTaskCenter}>
          <IconTile name="trophy" size={40} radius={R.iconChip} color={C.onAccent} background={C.accent} />
          <Stack grow>
            <ModText style={T.rowLabel}>Mod Task Center</ModText>
            <ModText numberOfLines={2} style={T.rowMeta}>
              Admin tasks for your city · auto progress · NC rewards · report bad posts
            </ModText>
          </Stack>
          <Icon name="chevron-forward" size={16} color={C.chevron} />
        </Press>
        <ModText style={T.rowMeta}>
          Salary runs monthly, 1st to 1st; mid-month joins are prorated. Only your own counts are shown — user details
          leave the queue once a decision is final.
        </ModText>
      </Scroll>
    </Stack>
  );
}
