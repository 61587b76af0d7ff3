import {
  LEVEL2_WARNINGS,
  type Level2Row,
  moderatorDecideLevel2Request,
  moderatorListLevel2Requests,
} from '@/lib/api/verification/level2';
import {
  moderatorListPanRequests,
  moderatorVotePanRequest,
  type PanRequestRow,
} from '@/lib/api/verification/panVerification';
import { plural } from '@/lib/values/numbers';
import { dotted, filled, fmtDateTime, pct, waiting } from './cardFacts';
import type { ModQueue } from './queueModel';
import { type InCity, withCity } from './withCity';

const namesDiffer = (one: string | null, other: string | null) =>
  Boolean(one && other && one.trim().toLowerCase() !== other.trim().toLowerCase());

export const verify: ModQueue<Level2Row & InCity> = {
  mark: 'V',
  label: 'Verifications',
  labelHi: 'स्तर 2 सत्यापन',
  title: 'Verifications',
  sub: 'Level 2 requests · your city',
  note: 'Approving makes the user Level 2 verified. Rejecting sends them back to re-verify with your reason attached.',
  yes: 'Approve',
  no: 'Reject',
  judgesPictures: true,
  pageSize: 20,
  load: async ({ offset, limit }) => ({
    rows: await withCity(await moderatorListLevel2Requests({ status: 'PENDING', limit, offset })),
  }),
  adapt: (row) => ({
    id: row.id,
    kicker: dotted(row.doc1_type || 'Document', row.city),
    title: row.name_from_l1 || '—',
    sub: dotted(row.address_from_l1, `submitted ${fmtDateTime(row.submitted_at)}`),
    ...waiting(row.submitted_at, { isFlagged: Boolean(row.warnings?.length) }),
    riskLabel: row.warnings?.length ? 'Another account' : '',
    stats: [
      { k: 'Document', v: row.doc1_type },
      { k: 'Doc number', v: row.doc1_number },
      { k: 'Pincode', v: row.pincode_from_l1 },
      { k: 'Status', v: row.status },
    ],
    blocks: filled([
      { k: 'Look closely', v: dotted(...(row.warnings ?? []).map((warning) => LEVEL2_WARNINGS[warning])) },
      { k: 'Address on file', v: row.address_from_l1 },
      { k: 'Submitted', v: fmtDateTime(row.submitted_at) },
    ]),
    evidence: [
      { label: 'ID document', uri: row.doc1_image_url },
      { label: 'Live selfie', uri: row.selfie_image_url },
    ].filter(({ uri }) => uri),
  }),
  async decide({ item, vote, reason }) {
    await moderatorDecideLevel2Request({
      requestId: item.id,
      approve: vote === 'yes',
      note: vote === 'no' ? reason : null,
    });
    return { keep: false };
  },
};

export const pan: ModQueue<PanRequestRow> = {
  mark: 'P',
  label: 'PAN review',
  labelHi: 'पैन समीक्षा',
  title: 'PAN review',
  sub: 'Withdrawal gate · consensus vote',
  note: 'Your vote is final the moment you confirm. A strict majority approves; a tie is not consensus and rejects.',
  yes: 'Approve PAN',
  no: 'Reject',
  judgesPictures: true,
  pageSize: 100,
  noteFor({ moderator_count = 0, quorum_required = 0 } = {}) {
    const settling =
      quorum_required > 0
        ? `${plural(quorum_required, 'vote')} settle a request — a majority approves.`
        : 'No quorum can be reached yet, so an admin decides these.';
    return `${plural(moderator_count, 'active moderator')} here. ${settling} Your vote is final once cast.`;
  },
  async load({ offset, limit }) {
    const { rows, city_id, quorum_required, moderator_count } = await moderatorListPanRequests({ offset, limit });
    return { rows, meta: { city_id, quorum_required, moderator_count } };
  },
  adapt(row, { meta }) {
    const cast = row.approve_votes + row.reject_votes;
    const quorum = row.quorum_required || meta?.quorum_required || 0;
    const isDeciding = quorum > 0 && cast + 1 >= quorum && !row.my_vote;
    const isFlagged = namesDiffer(row.name_snapshot, row.full_name);
    return {
      id: row.id,
      kicker: `@${row.handle || 'anonymous'} · L${row.verification_level}`,
      title: row.full_name || row.name_snapshot || 'Unknown',
      sub: dotted(
        row.pan_number,
        `submitted ${fmtDateTime(row.submitted_at)}`,
        quorum ? `${cast} of ${quorum} votes in` : 'no quorum in this city',
      ),
      ...waiting(row.submitted_at, { isFlagged }),
      riskLabel: isFlagged ? 'Name differs' : '',
      stats: [
        { k: 'PAN', v: row.pan_number },
        { k: 'Name on file', v: row.name_snapshot },
        { k: 'Votes', v: `${row.approve_votes} approve · ${row.reject_votes} reject` },
        { k: 'Quorum', v: quorum ? `${quorum} of ${meta?.moderator_count || '?'} mods` : 'none yet' },
      ],
      blocks: filled([
        {
          k: 'What to check',
          v: "The card's name and number match the profile, and the selfie is the same person as the card photo.",
        },
        { k: 'No quorum', v: quorum ? '' : 'This city has no quorum yet — an admin will decide this request.' },
      ]),
      evidence: [
        { label: 'PAN card', uri: row.pan_image_url },
        { label: 'Live selfie', uri: row.selfie_image_url },
      ].filter(({ uri }) => uri),
      consensus: quorum ? dotted(`${cast} of ${quorum} votes`, isDeciding && 'yours settles it') : '',
      forPct: pct(row.approve_votes, quorum),
      againstPct: pct(row.reject_votes, quorum),
      status: row.my_vote ? `You voted to ${row.my_vote}. Waiting for other moderators.` : '',
      statusTone: row.my_vote === 'reject' ? 'danger' : 'success',
      footnote: isDeciding ? 'Your vote will settle this request.' : '',
    };
  },
  async decide({ item, vote, reason }) {
    const my_vote = vote === 'yes' ? 'approve' : 'reject';
    const { result } = await moderatorVotePanRequest({
      requestId: item.id,
      vote: my_vote,
      note: vote === 'no' ? reason : null,
    });
    const { settled, status, approve_votes, reject_votes } = result;
    if (!settled)
      return {
        keep: true,
        patch: { my_vote, approve_votes, reject_votes },
        message: 'Vote recorded · waiting for the rest of your city',
      };
    return {
      keep: false,
      message:
        status === 'APPROVED'
          ? 'Approved by consensus · the user can withdraw now'
          : 'Rejected by consensus · your note was sent to the user',
    };
  },
};
