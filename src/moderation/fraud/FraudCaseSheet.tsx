/*
 * Shows one fraud case in a sheet: its members, the listings pulled, and the actions proposed
 * against members. `useFraudCase` supplies the case and the deeds, and the sheet only passes
 * presses on to it: a member's card proposes, an action's card upholds, and an admin may ask to
 * resolve. One `busy` flag goes to all of these, so while one deed runs the others wait too. The
 * body shows an error first, then the loading state, then the case.
 */
import { useWindowDimensions } from 'react-native';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { C, CARD_GAP, S, T } from '@/design/theme/moderation';
import type { FraudAction } from '@/lib/api/moderation/fraudApi';
import { InfoBanner } from '../kit/blocks';
import { ActionButton, IconButton } from '../kit/buttons';
import { Micro } from '../kit/labels';
import { ModText, useModT } from '../kit/ModText';
import { PlainCard } from '../kit/PlainCard';
import { ErrorState, LoadingState, Wheel } from '../kit/states';
import { dotted } from '../queues/cardFacts';
import { moduleLabel } from '../tasks/taskFacts';
import { categoryWords } from './categoryWords';
import { MemberCard } from './MemberCard';
import { type FraudCaseHost, useFraudCase } from './useFraudCase';

/**
 * The three votes named here are also written into `ActionCard` as "of 3"; change both together.
 */
const RULE =
  'Your proposals need three net moderator votes before they execute. Admin proposals execute immediately. Withdrawals are not decided here.';

/**
 * `isAdmin` is taken out for the sheet itself and decides only whether the resolve button shows;
 * everything else goes to the hook as `host`. The heading and close button stand outside the
 * scrolling part, so the sheet can be closed while loading, after an error and from anywhere in a
 * long case.
 */
export function FraudCaseSheet({ isAdmin, ...host }: FraudCaseHost & { isAdmin?: boolean }) {
  const mt = useModT();
  const { lang } = useLanguage();
  // Follows the window as it turns or resizes. The sheet may take 92% of it, so 736 of a height of
  // 800, and longer content scrolls inside.
  const { height } = useWindowDimensions();
  const { detail, busy, propose, uphold, askToResolve } = useFraudCase(host);
  // `error` is tested before `item`, so a failure hides a case that is already held; the retry
  // calls `detail.reload`. With neither set, the case counts as still loading.
  const { item, error } = detail;

  return (
    <SafeModal
      visible
      noScroll
      layout="sheet"
      label={mt('Ring case')}
      showCloseButton={false}
      onClose={host.onClose}
      contentStyle={{ maxHeight: height * 0.92, backgroundColor: C.bg }}
    >
      <Row gap={S.sm} padY={S.xs}>
        <Stack grow>
          <Micro>Fraud centre</Micro>
          <ModText heading style={T.sheetTitle}>
            Ring case
          </ModText>
        </Stack>
        <IconButton icon="close" label="Close case" onPress={host.onClose} />
      </Row>
      {error ? (
        <ErrorState message={friendlyError(error, lang, mt('Could not load this.'))} onRetry={detail.reload} />
      ) : !item ? (
        <LoadingState label="Loading case…" />
      ) : (
        <Scroll tabIndex={0} style={{ flexGrow: 0 }} contentContainerStyle={{ gap: CARD_GAP, paddingVertical: S.sm }}>
          <InfoBanner text={RULE} />
          <Heading>Members</Heading>
          <ModText style={T.rowMeta}>Link score shows how tightly the account sits in the ring.</ModText>
          {item.members.length === 0 && <ModText style={T.body}>No members on this case.</ModText>}
          {item.members.map((member) => (
            <MemberCard
              key={member.user_id}
              member={member}
              busy={busy}
              onPropose={(type, amount) => propose(member.user_id, type, amount)}
            />
          ))}

          {item.listings.length > 0 && (
            <>
              <Heading>Listings pulled</Heading>
              <PlainCard>
                {item.listings.map(({ module, category, n }) => (
                  <ModText key={`${module} ${category}`} style={T.body}>
                    {moduleLabel(module)} · {categoryWords(module, category, lang)}: {n}
                  </ModText>
                ))}
              </PlainCard>
            </>
          )}

          <Heading>Proposed actions</Heading>
          {item.actions.length === 0 && <ModText style={T.body}>Nothing proposed on this case yet.</ModText>}
          {item.actions.map((action) => (
            <ActionCard key={action.id} action={action} busy={busy} onUphold={() => uphold(action.id)} />
          ))}

          {isAdmin && (
            <ActionButton label="Resolve case" icon="checkmark-done" flex={0} disabled={busy} onPress={askToResolve} />
          )}
          {busy && (
            <Row center gap={S.sm}>
              <Wheel />
              <ModText style={T.rowMeta}>Working…</ModText>
            </Row>
          )}
        </Scroll>
      )}
    </SafeModal>
  );
}

/**
 * Takes a plain string only, so each section title is passed as one text.
 */
const Heading = ({ children }: { children: string }) => (
  <ModText heading style={T.sectionTitle}>
    {children}
  </ModText>
);

/**
 * The first line joins type, amount and target: an amount of 50 adds " 50 CP", one of zero or null
 * adds nothing, and a missing or empty name becomes "?". Below it stands "Executed" or the tally,
 * such as "net 2 of 3". The uphold button shows only while the action is neither executed nor an
 * admin's, since by the rule above admin proposals don't wait for votes.
 */
function ActionCard({ action, busy, onUphold }: { action: FraudAction; busy: boolean; onUphold(): void }) {
  return (
    <PlainCard>
      <ModText style={T.rowLabel}>
        {action.action_type}
        {action.cp_amount ? ` ${action.cp_amount} CP` : ''}
        {` → ${action.target_name || '?'}`}
      </ModText>
      <ModText style={T.rowMeta}>
        {dotted(action.executed ? 'Executed' : `net ${action.net_votes} of 3`, action.is_admin && 'admin')}
      </ModText>
      {!action.executed && !action.is_admin && (
        <ActionButton label="Uphold action" icon="checkmark" flex={0} disabled={busy} onPress={onUphold} />
      )}
    </PlainCard>
  );
}
