import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import type { DiscoverPlace, ReviewVote } from '@/lib/api/discover/placeRecords';
import { castDiscoverVote } from '@/lib/api/discover/placeReviews';
import { placesToVoteOn } from '@/lib/api/moderation/deskReads';
import { coded, dotted, filled, fmtDateTime, numbered, pct, tenths, waiting } from './cardFacts';
import type { QueueAction } from './cardModel';
import type { ModQueue } from './queueModel';

type Place = DiscoverPlace & { myVote?: { vote: string; weight: number } };

const USUAL_THRESHOLD = 21;
const ANSWERS: QueueAction[] = [
  { id: 'approve', label: 'Approve', kind: 'primary' },
  { id: 'unsure', label: 'Unsure', kind: 'secondary' },
  { id: 'reject', label: 'Reject', kind: 'destructive', needsReason: true },
];
const VOTES: Record<string, ReviewVote> = { yes: 'approve', approve: 'approve', no: 'reject', reject: 'reject' };

const named = (name: string, value: string | null) => value && `${name} ${value}`;

function blocksOf(place: Place) {
  const { instagram, facebook, youtube, twitter } = place.socials;
  return filled([
    { k: 'About', v: [place.shortDescription, place.longDescription].filter(Boolean).join('\n\n') },
    {
      k: 'Contact',
      v: dotted(place.ownerName, ...place.contactPhones, named('WhatsApp', place.whatsapp), place.email, place.website),
    },
    { k: 'Locality', v: dotted(place.street, place.area) },
    { k: 'Pricing', v: dotted(place.priceRange, place.feeDetails) },
    {
      k: 'Socials',
      v: dotted(
        named('Instagram', instagram),
        named('Facebook', facebook),
        named('YouTube', youtube),
        named('X', twitter),
      ),
    },
    {
      k: 'Tags',
      v: place.tags
        .filter(Boolean)
        .slice(0, 12)
        .map((tag) => `#${tag}`)
        .join(' '),
    },
    { k: 'Hours', v: place.is24_7 ? 'Open 24×7' : '' },
  ]);
}

export const places: ModQueue<Place> = {
  mark: 'N',
  label: 'Discover new places',
  labelHi: 'नई जगहें',
  title: 'New places',
  sub: 'Discover submissions · 21 VP threshold',
  note: 'One vote per person and it is final. Approve, Unsure or Reject — a reject needs a reason the poster can read.',
  yes: 'Approve',
  no: 'Reject',
  extra: 'Unsure',
  selectable: true,
  needsCity: true,
  earnsPoints: true,
  pageSize: 30,
  load: ({ cityId, profile, offset, limit }) => placesToVoteOn({ cityId, userId: profile?.id, offset, limit }),
  adapt(place, { profile }) {
    const { myVote, posterType, ownerVerificationTier: tier, approveScore, rejectScore } = place;
    const threshold = place.threshold || USUAL_THRESHOLD;
    const category = coded(place.categoryId, (id, lang) => getDiscoverCategoryLabel(id, lang, place.categoryName));
    return {
      id: place.id,
      kicker: dotted(category, posterType, tier > 0 && `Tier ${tier}`),
      title: place.placeName || 'Untitled place',
      sub: dotted(place.address, place.createdAt && `posted ${fmtDateTime(place.createdAt)}`),
      ...waiting(place.createdAt, { isFlagged: rejectScore > 0 }),
      riskLabel: profile && place.pioneerId === profile.id ? 'Your entry' : '',
      stats: [
        { k: 'Category', v: category },
        { k: 'Poster type', v: `${posterType} · Tier ${tier}` },
        {
          k: 'Votes',
          v: `✓${place.approveVotes} (${tenths(approveScore)} VP) ✗${place.rejectVotes} ?${place.unsureVotes}`,
        },
        { k: 'Threshold', v: `${tenths(threshold)} VP` },
      ],
      blocks: blocksOf(place),
      evidence: numbered('Photo', place.photos, 8),
      consensus: `${tenths(approveScore)} of ${tenths(threshold)} VP`,
      forPct: pct(approveScore, threshold),
      againstPct: pct(rejectScore, threshold),
      status: myVote ? `Voted · ${myVote.vote.toUpperCase()} (weight ${tenths(myVote.weight)})` : '',
      statusTone: myVote?.vote === 'reject' ? 'danger' : 'success',
      actions: myVote ? [] : ANSWERS,
    };
  },
  async decide({ item, vote: answer, reason }) {
    const vote = VOTES[answer] ?? 'unsure';
    const reply = await castDiscoverVote({ placeId: item.id, vote, reason });
    if (reply.ok === false) throw new Error(reply.error || 'Vote failed');
    const { place_status: status, vote_weight = 0, approve_score = 0, reject_score = 0 } = reply;
    if (status === 'live' || status === 'rejected')
      return { keep: false, message: `Consensus reached · place is now ${status.toUpperCase()}` };
    return {
      keep: true,
      patch: { myVote: { vote, weight: vote_weight }, approveScore: approve_score, rejectScore: reject_score },
      message: `${ANSWERS.find(({ id }) => id === vote)?.label} recorded · final, added to your review count`,
    };
  },
};
