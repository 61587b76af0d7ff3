import { modLang } from '@/design/language/language';
import {
  adminListDiscoverReports,
  adminListPendingCorrections,
  adminResolveCorrection,
  adminResolveDiscoverReport,
} from '@/lib/api/discover/placeModeration';
import { weekInWords } from '@/lib/discover/openingHours';
import { asWords, filled, fmtDateTime, numbered, waiting } from './cardFacts';
import type { CardBlock } from './cardModel';
import type { ModQueue } from './queueModel';

type Report = Awaited<ReturnType<typeof adminListDiscoverReports>>[number];
type Fix = Awaited<ReturnType<typeof adminListPendingCorrections>>[number];

export const DISCOVER_FIX_CP_AWARD = 5;

const FIELD_LABELS: Record<string, string> = {
  place_name: 'New name',
  short_description: 'New short description',
  long_description: 'New description',
  additional_details: 'Add to description',
  address: 'New address',
  street: 'New street',
  area: 'New area',
  contact_phones: 'New phone',
  whatsapp: 'New WhatsApp',
  email: 'New email',
  website: 'New website',
  price_range: 'New price range',
  fee_details: 'New fees',
  hours_note: 'Hours note',
  operating_hours: 'New hours',
  has_moved: 'It has moved',
};

const asFact = (field: string, value: unknown): string =>
  field === 'operating_hours'
    ? weekInWords(value, modLang)
    : field === 'has_moved'
      ? 'Yes: the old pin goes'
      : [value].flat().join(', ');

const FIX_REFUSALS: Record<string, string> = {
  already_resolved: 'Someone already reviewed this fix.',
  cannot_review_own: 'You cannot review your own fix.',
  correction_not_found: 'This fix no longer exists.',
  earlier_first: 'The same person sent an earlier fix for this place. Decide that one first.',
  phones_full: 'This place has three numbers already, so another cannot be added.',
};

const shortId = (placeId: string | null) => `Place ${placeId?.slice(0, 8)}…`;

export const reports: ModQueue<Report> = {
  mark: 'R',
  label: 'Discover reports',
  labelHi: 'जगह रिपोर्ट',
  title: 'Place reports',
  sub: 'Reported places · dismiss or remove',
  note: 'Dismissing keeps the place live and costs the reporter reputation. Removing pulls it from Discover at once.',
  yes: 'Dismiss report',
  no: 'Remove place',
  selectable: true,
  needsCity: true,
  pageSize: 20,
  load: async ({ cityId, offset, limit }) => ({
    rows: await adminListDiscoverReports({ cityId, status: 'pending', pageSize: limit, offset }),
  }),
  adapt({ id, place_id, place_name, reason, details, created_at }) {
    const kind = asWords(reason) || 'Report';
    return {
      id,
      about: place_id,
      kicker: kind,
      title: place_name || shortId(place_id),
      sub: `${shortId(place_id)} · reported ${fmtDateTime(created_at)}`,
      ...waiting(created_at, { reports: 1 }),
      stats: [
        { k: 'Reason', v: kind },
        { k: 'Reported', v: fmtDateTime(created_at) },
      ],
      blocks: filled<CardBlock>([{ k: 'Report detail', v: details, tone: 'danger' }]),
    };
  },
  async decide({ item, vote, reason }) {
    const isDismissed = vote === 'yes';
    const reply = await adminResolveDiscoverReport({
      reportId: item.id,
      action: isDismissed ? 'dismiss' : 'remove_place',
      adminNote: isDismissed ? 'Dismissed by mod' : reason || 'Removed by mod',
    });
    if (reply.ok === false) throw new Error(reply.error);
    return {
      keep: false,
      settlesAll: !isDismissed,
      message: isDismissed ? 'Report dismissed' : 'Place removed from Discover',
    };
  },
};

export const fixes: ModQueue<Fix> = {
  mark: 'F',
  label: 'Discover corrections',
  labelHi: 'जगह सुधार',
  title: 'Place corrections',
  sub: `Suggested fixes · +${DISCOVER_FIX_CP_AWARD} CP on approve`,
  note: `Approving applies the fix and credits the contributor ${DISCOVER_FIX_CP_AWARD} CP. Rejecting leaves the listing untouched.`,
  yes: 'Approve fix',
  no: 'Reject fix',
  selectable: true,
  needsCity: true,
  pageSize: 20,
  load: async ({ cityId, offset, limit }) => ({
    rows: await adminListPendingCorrections({ cityId, pageSize: limit, offset }),
  }),
  adapt({ id, place_id, place_name, correction_type, explanation, updated_fields, new_photos, created_at }) {
    const kind = asWords(correction_type) || 'Correction';
    return {
      id,
      kicker: kind,
      title: `${kind} fix · ${place_name || shortId(place_id)}`,
      sub: `${shortId(place_id)} · submitted ${fmtDateTime(created_at)}`,
      ...waiting(created_at),
      stats: [
        { k: 'Type', v: kind },
        { k: 'Reward', v: `+${DISCOVER_FIX_CP_AWARD} CP` },
        { k: 'Submitted', v: fmtDateTime(created_at) },
      ],
      blocks: filled([
        { k: 'Explanation', v: explanation },
        ...Object.entries(updated_fields ?? {}).map(([field, value]) => ({
          k: FIELD_LABELS[field] ?? asWords(field),
          v: asFact(field, value),
        })),
      ]),
      evidence: numbered('New photo', new_photos),
    };
  },
  async decide({ item, vote, reason }) {
    const isApproved = vote === 'yes';
    const reply = await adminResolveCorrection({
      correctionId: item.id,
      action: isApproved ? 'approve' : 'reject',
      adminNote: isApproved ? 'Approved by mod' : reason || 'Rejected by mod',
    });
    if (reply.ok === false)
      throw new Error(FIX_REFUSALS[reply.error ?? ''] || reply.error || 'Could not review this fix.');
    const earned = reply.cp_awarded ?? DISCOVER_FIX_CP_AWARD;
    return { keep: false, message: isApproved ? `Fix approved · contributor earns ${earned} CP` : 'Fix rejected' };
  },
};
