/*
 * Shows the task centre in one of two forms, for members or for moderators. The screen settles the
 * audience, and the page below it calls `useTaskCenter` once and passes the result down as
 * `center`. Cards, sheets, toast and thanks all work on that one object: a card's action goes to
 * `center.pick`, and `TaskSheets` draws whichever sheet is open. Views with a `load` show a list
 * of cards, and the others show the scorecard.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { BackArrow } from '@/design/basics/BackArrow';
import { Screen } from '@/design/basics/Screen';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { C, CARD_GAP, S, SCREEN_PAD, T } from '@/design/theme/moderation';
import type { TaskAudience } from '@/lib/api/moderation/campaignRecords';
import AppHeader from '@/shared/header/AppHeader';
import { VoteThanksModal } from '@/shared/items/VoteThanksModal';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useMyProfile } from '@/state/useMyProfile';
import { InfoBanner } from '../kit/blocks';
import { ActionButton, IconButton } from '../kit/buttons';
import { ItemCard } from '../kit/ItemCard';
import { Micro } from '../kit/labels';
import { ModText, useModT } from '../kit/ModText';
import { EmptyState, ErrorState, LoadingState } from '../kit/states';
import { Toast } from '../kit/Toast';
import { ChipStrip } from './ChipStrip';
import { Scorecard, StandingCard } from './Scorecard';
import { TaskSheets } from './TaskSheets';
import { TASK_VIEW_ORDER, TASK_VIEWS } from './taskViews';
import { type TaskCenter, useTaskCenter } from './useTaskCenter';

export function TaskCenterScreen() {
  const asked = useRoute<RouteProp<RootRoutes, 'TaskCenter'>>().params?.audience;
  const isModerator = useMyProfile()?.is_moderator;
  // The route may ask for the moderators' side, but the profile has to agree. Until a profile says
  // so the answer is 'USER', even for a link that asks for 'moderator'; the case of the letters
  // does not matter.
  const audience = isModerator && asked?.toUpperCase() === 'MODERATOR' ? 'MODERATOR' : 'USER';
  // The key makes a new page when the audience changes, for example when the profile arrives late,
  // so that no view or open sheet of one audience is carried into the other.
  return <TaskCenterPage key={audience} audience={audience} />;
}

function TaskCenterPage({ audience }: { audience: TaskAudience }) {
  const mt = useModT();
  const center = useTaskCenter(audience);
  const { view, viewId, scorecard, thanks } = center;
  const forModerator = audience === 'MODERATOR';
  // Members are not offered the views marked `modOnly`; the order of the rest is kept.
  const views = TASK_VIEW_ORDER.filter((id) => forModerator || !TASK_VIEWS[id].modOnly);

  // The scroll area has the view's id as its key, so each change of view starts at the top with no
  // card expanded. The header, chips, toast and sheets lie outside it and stay mounted.
  return (
    <Screen header={<AppHeader />} scroll={false} background={C.bg}>
      <Row gap={S.sm} padX={SCREEN_PAD} padY={S.sm}>
        <BackArrow />
        <Stack grow>
          <Micro>{forModerator ? 'MOD TASKS' : 'TASK CENTER'}</Micro>
          <ModText heading style={T.screenTitle}>
            {forModerator ? 'Mod Task Center' : 'City tasks'}
          </ModText>
          <ModText style={T.rowMeta}>{view.sub}</ModText>
        </Stack>
        <IconButton icon="refresh" label="Refresh" onPress={center.refresh} />
      </Row>
      <ChipStrip
        inset={SCREEN_PAD}
        choices={views.map((key) => ({ key, label: TASK_VIEWS[key].label }))}
        chosen={viewId}
        onChoose={center.showView}
      />
      <Scroll
        key={viewId}
        tabIndex={0}
        keyboardDismissMode="on-drag"
        onRefresh={center.refresh}
        style={{ flex: 1 }}
        contentContainerStyle={{ gap: CARD_GAP, padding: SCREEN_PAD, paddingTop: S.s }}
      >
        <StandingCard score={scorecard.item} forModerator={forModerator} />
        {view.load ? <Cards center={center} /> : <Score center={center} />}
      </Scroll>
      <Toast {...center.toast} />
      <TaskSheets center={center} />
      <VoteThanksModal
        visible={thanks !== undefined}
        vote={thanks}
        message={mt('Your moderation vote was recorded. Thanks for helping keep the community clean.')}
        onClose={center.closeThanks}
      />
    </Screen>
  );
}

/** "No penalties on your record." is said only once the record has been read. */
function Score({ center: { scorecard } }: { center: TaskCenter }) {
  const { lang } = useLanguage();
  // The error is looked at before the status, so a failed read offers a retry and never falls
  // through to the scorecard.
  if (scorecard.error)
    return (
      <ErrorState message={friendlyError(scorecard.error, lang, 'Could not load this.')} onRetry={scorecard.reload} />
    );
  return scorecard.status === 'loading' ? <LoadingState /> : <Scorecard score={scorecard.item} />;
}

/**
 * An error does not replace the list: cards read earlier stay below it, and the button for more
 * then says "Try again". The loading and empty states both give way to an error.
 */
function Cards({ center }: { center: TaskCenter }) {
  const { lang } = useLanguage();
  // One id and not a set, so opening a card closes the one before it, and pressing the open card
  // closes it.
  const [expandedId, setExpandedId] = useState<string>();
  // `sheet` may be undefined, the word 'report' or an object with a card. The check for 'report'
  // has to come before `sheet?.card`, since the word has no card. Only the card whose sheet is
  // open looks busy.
  const { view, list, more, sheet, busy } = center;
  // Undefined means that nothing has been read yet and brings the loading state; an empty array
  // has been read and brings the empty one. The note's test gets an empty array in both cases, and
  // a view without such a test always shows its note.
  const cards = list.item?.cards;
  return (
    <>
      {view.composer && <ActionButton label="Report a bad post" icon="flag" flex={0} onPress={center.compose} />}
      {list.error ? (
        <ErrorState message={friendlyError(list.error, lang, 'Could not load this.')} onRetry={list.reload} />
      ) : null}
      {(view.isNoteFor?.(cards ?? []) ?? true) && <InfoBanner text={view.note} />}
      {cards?.map((card) => (
        <ItemCard
          key={card.id}
          item={card}
          selectable={false}
          expanded={card.id === expandedId}
          busy={busy && sheet !== 'report' && sheet?.card.id === card.id}
          onToggleExpand={() => setExpandedId(card.id === expandedId ? undefined : card.id)}
          onAction={(action) => center.pick(card, action)}
        />
      ))}
      {list.item?.hasMore && (
        <ActionButton
          kind="secondary"
          flex={0}
          label={more.busy ? 'Loading…' : list.error ? 'Try again' : 'Load more'}
          disabled={more.busy}
          onPress={() => more.run()}
        />
      )}
      {!list.error && !cards && <LoadingState label={`Loading ${view.label.toLowerCase()}…`} />}
      {!list.error && cards?.length === 0 && <EmptyState title={view.emptyTitle} body={view.emptyBody} />}
    </>
  );
}
