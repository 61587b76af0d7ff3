/*
 * Lays out one dispute for an operator: the parties, the deal, both sides' statements and photos,
 * the votes and the outcome. Whether the dispute is closed decides much of the view, since an open
 * one can offer resolving and voting, and a closed one shows its outcome instead. Resolving is
 * handed back to the parent through onResolve, while a vote is written from here. The blocks for
 * photos, evidence and votes draw nothing when their list is empty.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { AdminDispute } from '@/lib/api/admin/disputes';
import { voteOnDispute } from '@/lib/api/moderation/deskReads';
import { rightNow } from '@/lib/clock';
import { formatRupees, money, plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { KindTag } from '../../kit/adminStatus';
import { Block } from '../../kit/Block';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { DetailOverlay } from '../../kit/DetailOverlay';
import { tell } from '../../kit/dialogs';
import { orDash, safeDateLabel } from '../../kit/formats';
import { Thumbnail } from '../../kit/PictureViewer';
import { useWrite } from '../../kit/useWrite';
import { FactCard } from '../FactCard';
import { fmtDateOnly, tally, withBlanks } from '../wording';
import { DISPUTE_OUTCOMES, depositReturn, isClosed, itemOf, MODULE_NAMES, reasonOf, statusOf } from './disputeWords';

type Props = { dispute: AdminDispute; isAdmin: boolean; onClose(): void; onResolve(): void };

/**
 * Reputation is rounded, and a missing one shows as 0. A party without a profile gives just
 * "Unknown", with no second line for level and reputation.
 */
const partyLine = (party: AdminDispute['filer_profile']) =>
  party
    ? `${party.full_name || 'Unknown'}\nL${party.verification_level} · Rep ${Math.round(party.reputation ?? 0)}`
    : 'Unknown';

export function DisputeDetail({ dispute, isAdmin, onClose, onResolve }: Props) {
  // The resolve action needs both an open dispute and an admin. Voting depends on the dispute
  // being open and of the rentals module, not on isAdmin.
  const isOpen = !isClosed(dispute);
  // Either one may be missing, so the rows built from them are conditional. The !! matters there:
  // FactCard leaves out rows that are exactly false, and a bare 0 or undefined would pass its
  // filter. A deposit of 0 paise thus hides both deposit rows.
  const { rental_request: request, offer } = dispute;
  return (
    <DetailOverlay
      visible
      kicker={`${MODULE_NAMES[dispute.module]} · ${reasonOf(dispute)}`}
      title={itemOf(dispute)}
      badge={statusOf(dispute).label}
      badgeTone={statusOf(dispute).tone}
      onClose={onClose}
      actions={
        isOpen && isAdmin
          ? [{ label: 'Resolve Dispute (Admin)', kind: 'primary', icon: 'hammer-outline', onPress: onResolve }]
          : []
      }
    >
      <FactCard
        rows={[
          ['Filer', partyLine(dispute.filer_profile), 'bad'],
          ['Accused', partyLine(dispute.accused_profile), 'identity'],
          ['Item', itemOf(dispute)],
          !!request && ['Period', `${fmtDateOnly(request.start_date)} → ${fmtDateOnly(request.end_date)}`],
          !!request?.deposit_amount_paise && ['Deposit', money(request.deposit_amount_paise)],
          !!request?.deposit_amount_paise && ['Deposit returned', depositReturn(request)],
          !!offer?.final_price_inr && ['Agreed price', formatRupees(offer.final_price_inr)],
          !!offer?.meetup_time && ['Meeting', safeDateLabel(offer.meetup_time)],
          ['Filed', fmtDateOnly(dispute.created_at)],
          !!dispute.response_at && ['Responded', fmtDateOnly(dispute.response_at)],
          !!dispute.resolved_at && ['Resolved', fmtDateOnly(dispute.resolved_at)],
        ]}
      />
      <Block block={{ kind: 'note', title: "Filer's Description", text: orDash(dispute.description) }} />
      <Photos title="Filer's Photos" uris={dispute.evidence_urls} />
      {dispute.response_text ? (
        <Block block={{ kind: 'note', title: "Accused's Response", text: dispute.response_text }} />
      ) : (
        isOpen && <AdminText color={C.warn}>{silenceOf(dispute)}</AdminText>
      )}
      <Photos title="Accused's Photos" uris={dispute.response_evidence_urls} />
      <Evidence photos={dispute.handover_photos} />
      <VoteTally votes={dispute.votes} />
      {isOpen && dispute.module === 'rentals' && <VoteBlock disputeId={dispute.id} />}
      {!isOpen && (
        <Block
          block={{
            kind: 'note',
            title: `Outcome: ${orDash(dispute.resolution).toUpperCase()}`,
            text: orDash(dispute.resolution_note),
          }}
        />
      )}
    </DetailOverlay>
  );
}

/**
 * Picks the notice for an accused who hasn't answered. The deadline is the auto_close_at stored on
 * the dispute, compared with the current time, so the wording turns over once that moment has
 * passed. The caller shows it just while the dispute is open.
 */
const silenceOf = ({ auto_close_at }: AdminDispute) =>
  Date.parse(auto_close_at) < rightNow()
    ? '⏳ Accused has not responded, and the 48h to do so are over.'
    : '⏳ Accused has not responded yet (within 48h window).';

/**
 * The address of a picture doubles as its React key, so a list has to hold distinct ones. Labels
 * count from 1: the first of the filer's photos is "Filer's Photos 1".
 */
function Photos({ title, uris }: { title: string; uris: string[] }) {
  if (uris.length === 0) return null;
  return (
    <Card title={title}>
      <Row wrap gap={S.md}>
        {uris.map((uri, place) => (
          <Thumbnail key={uri} uri={uri} label={`${title} ${place + 1}`} />
        ))}
      </Row>
    </Card>
  );
}

/**
 * Unlike Photos, this takes records with an id and a stage. Pickup photos get the identity tone
 * and photos of any other stage the warn tone, which sets the two ends of a rental apart.
 */
function Evidence({ photos }: { photos: AdminDispute['handover_photos'] }) {
  if (photos.length === 0) return null;
  return (
    <Card title={`📷 Handover Evidence (${plural(photos.length, 'photo')})`}>
      <Row wrap gap={S.md} align="flex-start">
        {photos.map(({ id, photo_url, photo_type, handover_stage }) => (
          <Stack key={id} gap={S.xs}>
            <Thumbnail uri={photo_url} label={`Photo at ${handover_stage}`} />
            <KindTag tone={handover_stage === 'pickup' ? 'identity' : 'warn'} label={handover_stage.toUpperCase()} />
            <AdminText look="meta">{photo_type}</AdminText>
          </Stack>
        ))}
      </Row>
    </Card>
  );
}

/**
 * The early return is needed for more than looks: the reduce below has no starting value and would
 * throw on an empty list.
 */
function VoteTally({ votes }: { votes: string[] }) {
  if (votes.length === 0) return null;
  const counts = tally(votes);
  // The comparison is strict, so in a tie the vote that tally lists first stays the leader. Counts
  // of 2, 3 and 3 name the second entry, with 3 votes.
  const [leader, most] = counts.reduce((best, next) => (next[1] > best[1] ? next : best));
  return (
    <Card title={`🗳 Vote Tally (${votes.length} total)`}>
      <Row wrap gap={S.sm}>
        {counts.map(([vote, count]) => (
          <KindTag key={vote} label={`${withBlanks(vote)}: ${count}`} />
        ))}
      </Row>
      <AdminText>{`Leading: ${withBlanks(leader)} (${plural(most, 'vote')})`}</AdminText>
    </Card>
  );
}

/**
 * Offers the same outcomes as buttons and swaps them for a note once a vote has gone through, so a
 * second vote can't be sent from the block after that.
 */
function VoteBlock({ disputeId }: { disputeId: string }) {
  // Undefined until a vote is stored. It is set after the write and not on the tap, so a failed
  // vote leaves the buttons in place for another try.
  const [cast, setCast] = useState<string>();
  // All the buttons share this one busy flag, so a second outcome can't be pressed while the first
  // is being sent.
  const { run, busy } = useWrite(
    async (vote: string) => {
      await voteOnDispute(disputeId, vote, null);
      setCast(vote);
      tell('Vote Recorded', `Your vote: ${withBlanks(vote)}`);
    },
    { title: 'Vote Failed', failed: 'Could not submit vote.' },
  );
  if (cast)
    return (
      <Block
        block={{ kind: 'note', title: 'Vote Cast — Final', text: `Your vote: ${withBlanks(cast)} · Cannot be changed` }}
      />
    );
  return (
    <Card title="Cast Your Vote (final — cannot be changed):">
      <Row wrap gap={S.sm}>
        {DISPUTE_OUTCOMES.map(({ id, label }) => (
          <Button key={id} size="md" label={label} disabled={busy} onPress={() => run(id)} />
        ))}
      </Row>
      <AdminText look="meta">⚠ Your vote is permanent once submitted.</AdminText>
    </Card>
  );
}
