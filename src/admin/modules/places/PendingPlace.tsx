/*
 * Lays out one place that waits for a decision: photos, name, tags, details as tiles, the votes on
 * both sides and the date of posting. It keeps no state and derives everything from the place and
 * the threshold it is given. The decisions come from reviewDecisions and are handed to QueueItem,
 * so nothing is written from here.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { KindTag } from '../../kit/adminStatus';
import { dateLabel, dotted } from '../../kit/formats';
import { QueueItem } from '../frame/moderation/Queue';
import { PhotoStrip } from '../frame/Photos';
import { Caption, Tiles } from '../frame/Tiles';
import { reviewDecisions } from './placeDecisions';

/**
 * Leaves out null and empty texts, so a missing field makes no blank line: lines('a', null, 'b')
 * gives two lines.
 */
const lines = (...texts: (string | null)[]) => texts.filter(Boolean).join('\n');

/** A place under review with all that its poster has entered, and how far the votes have come. */
export function PendingPlace({ place, threshold }: { place: DiscoverPlace; threshold: number }) {
  // Tier 0 gives false, which the tags below skip.
  const tier = place.ownerVerificationTier > 0 && `Tier ${place.ownerVerificationTier}`;
  // Entries may be false, null or empty; only those with a text become a tag.
  const tags = [place.categoryId, place.posterType, place.status, tier, place.is24_7 && '24×7', place.priceRange];
  // The && keeps a missing number missing, so that lines can drop it. Without it the tile would
  // read "WhatsApp: null".
  const contacts = lines(
    place.ownerName,
    ...place.contactPhones,
    place.whatsapp && `WhatsApp: ${place.whatsapp}`,
    place.email,
    place.website,
  );
  // A network without a handle yields the empty handle itself, which lines then drops.
  const socials = Object.entries(place.socials).map(([network, handle]) => handle && `${network}: ${handle}`);
  // Only the first 12 tags are shown, so a long list can't swamp the tile. The map at the end of
  // the tiles makes them all wide in one go.
  return (
    <QueueItem decisions={reviewDecisions(place)} concerns={[place.pioneerId]}>
      {place.photos.length > 0 ? (
        <PhotoStrip photos={place.photos} side={90} />
      ) : (
        <EmptyLine>No photos attached</EmptyLine>
      )}
      <AdminText look="rowTitle">{place.placeName || 'Untitled place'}</AdminText>
      <Row wrap gap={S.sm}>
        {tags.map((tag) => (tag ? <KindTag key={tag} label={tag} /> : null))}
      </Row>
      <Tiles
        tiles={[
          { label: 'ADDRESS', value: lines(place.address, dotted(place.street, place.area)) },
          { label: 'DESCRIPTION', value: lines(place.shortDescription, place.longDescription) },
          { label: 'CONTACT DETAILS', value: contacts },
          { label: 'SOCIAL', value: lines(...socials) },
          { label: 'FEES', value: place.feeDetails },
          {
            label: 'TAGS',
            value: place.tags
              .slice(0, 12)
              .map((tag) => `#${tag}`)
              .join(' '),
          },
        ].map((tile) => ({ ...tile, wide: true }))}
      />
      <VoteProgress mark="✓" score={place.approveScore} threshold={threshold} color={C.good} />
      <VoteProgress mark="✗" score={place.rejectScore} threshold={threshold} color={C.bad} />
      <Row wrap justify="space-between" gap={S.sm}>
        <AdminText look="meta">{`Posted: ${dateLabel(place.createdAt)}`}</AdminText>
        <AdminText look="meta">{`Auto-go-live at ${threshold > 0 ? `≥ ${threshold} VP` : 'threshold n/a'}`}</AdminText>
      </Row>
      <Caption>ADMIN DECISION (bypasses community voting — instant)</Caption>
    </QueueItem>
  );
}

/**
 * One side of the vote as a bar, with the score on its left and the share of the threshold on its
 * right. The caller shows one for approval and one for rejection, both against the same threshold.
 */
function VoteProgress({
  mark,
  score,
  threshold,
  color,
}: Record<'mark' | 'color', string> & Record<'score' | 'threshold', number>) {
  // Capped so that the bar can't outgrow its track: 3 of 8 gives 38, and 12 of 10 gives 100
  // instead of 120. A threshold of 0 gives null, which avoids a division by zero and is shown as a
  // dash, unlike a true 0%.
  const share = threshold > 0 ? Math.min(100, Math.round((score / threshold) * 100)) : null;
  return (
    <Row gap={S.sm}>
      <AdminText tabular look="meta" color={color} style={{ minWidth: 48 }}>{`${mark} ${score}`}</AdminText>
      <Stack grow radius={R.chip} background={C.fill}>
        <Stack radius={R.chip} background={color} style={{ height: 6, width: `${share ?? 0}%` }} />
      </Stack>
      <AdminText tabular look="meta" align="right" style={{ minWidth: 36 }}>
        {share === null ? '—' : `${share}%`}
      </AdminText>
    </Row>
  );
}
