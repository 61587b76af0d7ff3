/*
 * Draws the three kinds of place item in the moderation queue: a flagged place, a group of reports
 * on one place, and a proposed correction. Each component turns its record into text and tiles and
 * wraps them in a queue item, which receives the available decisions and the ids of the people
 * concerned. The decisions come from builders elsewhere, so these components send nothing
 * themselves and keep no state.
 */
import type { PlaceCorrectionRow, PlaceReportRow } from '@/lib/api/discover/placeModeration';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { weekInWords } from '@/lib/discover/openingHours';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { dotted, safeDateLabel } from '../../kit/formats';
import { flagDecisions } from '../frame/moderation/flagDecisions';
import type { ReportGroup } from '../frame/moderation/groupReports';
import { ItemHeader } from '../frame/moderation/ItemHeader';
import { QueueItem } from '../frame/moderation/Queue';
import { ReportLine } from '../frame/moderation/ReportLine';
import { PhotoStrip } from '../frame/Photos';
import { Caption, type Tile, Tiles } from '../frame/Tiles';
import { correctionDecisions, moderate, reportDecisions } from './placeDecisions';

/**
 * Keeps the first 8 characters for display: "1a2b3c4d-5e6f" becomes "1a2b3c4d...". The dots are
 * added even to a shorter id, so the result is not fit for lookups.
 */
const shortId = (id: string) => `${id.slice(0, 8)}...`;

export function FlaggedPlace({ place }: { place: DiscoverPlace }) {
  const title = place.placeName || 'Place';
  // These tiles are handed to the header as details along with the photos. The long description
  // wins, and the short one stands in when it is empty. A status other than "live" gets no tone.
  const tiles: Tile[] = [
    { label: 'CATEGORY', value: place.categoryId },
    { label: 'POSTER TYPE', value: place.posterType },
    { label: 'STATUS', value: place.status, tone: place.status === 'live' ? 'ok' : undefined },
    { label: 'HIGHLIGHT', value: place.isHighlight ? 'Yes' : 'No', tone: place.isHighlight ? 'warn' : undefined },
    { label: 'ADDRESS', value: place.address, wide: true },
    { label: 'NEIGHBORHOOD', value: place.neighborhoodName, wide: true },
    { label: 'DESCRIPTION', value: place.longDescription || place.shortDescription, wide: true },
    { label: 'REPORTS', value: place.reportCount, tone: 'bad' },
    { label: 'VOTES', value: place.totalVotes },
    { label: 'SAVES', value: place.saveCount, tone: 'ok' },
  ];
  // The decision callback closes over this place, so the chosen action and reason are sent for the
  // record drawn here. The person concerned is the one in pioneerId.
  return (
    <QueueItem
      decisions={flagDecisions((action, reason) => moderate(place, action, reason))}
      concerns={[place.pioneerId]}
    >
      <ItemHeader
        title={title}
        lines={[
          dotted(place.posterType, place.categoryId, `Reports: ${place.reportCount}`),
          dotted(place.isHighlight && '★ Highlight', place.status === 'removed' && 'Off the list'),
        ]}
        details={{ title, photos: place.photos, tiles }}
      />
    </QueueItem>
  );
}

export function ReportedPlace({ reports }: { reports: ReportGroup<PlaceReportRow> }) {
  // The group must hold at least one report. The first one supplies the place's name, its id and
  // the decisions, which works because a group's reports share one place. The people concerned are
  // still taken from the whole group.
  const [first] = reports;
  return (
    <QueueItem decisions={reportDecisions(first)} concerns={reports.map((report) => report.reporter_id)}>
      <AdminText look="rowTitle">{first.place_name}</AdminText>
      <AdminText look="meta">{dotted(`Place: ${shortId(first.place_id)}`, plural(reports.length, 'report'))}</AdminText>
      {reports.map(({ id, reason, details, created_at }) => (
        <ReportLine key={id} reason={reason} aside={safeDateLabel(created_at)} details={details} />
      ))}
    </QueueItem>
  );
}

export function PlaceCorrection({ correction }: { correction: PlaceCorrectionRow }) {
  // Missing updates give no rows. Opening hours are put into words, other objects and arrays are
  // shown as JSON, and the rest become plain strings. Converting before the fallback matters: 0
  // and false show as "0" and "false", while an empty string shows as a dash.
  const fields = Object.entries(correction.updated_fields ?? {}).map(([label, value]) => ({
    label,
    value:
      (label === 'operating_hours'
        ? weekInWords(value)
        : typeof value === 'object'
          ? JSON.stringify(value)
          : String(value)) || '—',
    wide: true,
  }));
  // A correction without new photos becomes an empty list, so the caption is left out and the
  // strip still gets an array.
  const photos = correction.new_photos ?? [];
  return (
    <QueueItem decisions={correctionDecisions(correction.id)} concerns={[correction.corrector_id]}>
      <AdminText look="rowTitle">{correction.place_name}</AdminText>
      <AdminText look="meta">
        {`Correction for place: ${shortId(correction.place_id)}\nType: ${correction.correction_type} · ${safeDateLabel(correction.created_at)}`}
      </AdminText>
      {correction.explanation ? <AdminText>{`Note: ${correction.explanation}`}</AdminText> : null}
      {fields.length > 0 && <Caption>Updated Fields</Caption>}
      <Tiles tiles={fields} />
      {photos.length > 0 && <Caption>{`Photos (${photos.length})`}</Caption>}
      <PhotoStrip photos={photos} side={72} />
    </QueueItem>
  );
}
