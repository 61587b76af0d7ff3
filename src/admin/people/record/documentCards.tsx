/*
 * Shows the identity documents a person has submitted: one card for the Level 2 request with its
 * pictures, and one for the e-KYC record. Both cards get their corner note and its tone from
 * noteOf, so a given status looks the same on either.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { S, type Tone } from '@/design/theme/admin';
import type { EkycRecord, Level2Record } from '@/lib/api/admin/personRecord';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Facts } from '../../kit/Facts';
import { orDash, safeDateLabel } from '../../kit/formats';
import { Thumbnail } from '../../kit/PictureViewer';
import { joinAddr, whenSet } from '../personLooks';

/**
 * Keys are in capitals because noteOf converts the status before the lookup. A status that is not
 * listed gets the "warn" tone, so a new final status needs an entry here.
 */
const DECIDED: Record<string, Tone> = { APPROVED: 'ok', VERIFIED: 'ok', REJECTED: 'bad' };

/**
 * The status "approved" gives the note "APPROVED" with tone "ok", and "pending" gives "PENDING"
 * with "warn". A null status gives an empty note instead of failing.
 */
function noteOf(status: string | null) {
  const note = status?.toUpperCase() ?? '';
  return { note, noteTone: DECIDED[note] ?? 'warn' };
}

export function Level2Card({ request }: { request: Level2Record }) {
  // The object's keys serve as caption, thumbnail label and React key, so they must stay distinct.
  // Their order here is the order on screen, and a picture without a URL leaves no gap.
  const pictures = { Doc: request.doc1_image_url, PAN: request.pan_image_url, Selfie: request.selfie_image_url };
  return (
    <Card title="L2 documents" {...noteOf(request.status)} padded={false}>
      <Facts
        rows={[
          ['Doc type', request.doc1_type],
          ['Doc number', request.doc1_number_masked],
          ['PAN number', request.pan_number_masked],
          ['Name on doc', request.name_from_l1],
          ['Address on doc', request.address_from_l1],
          ['Pincode on doc', request.pincode_from_l1],
          ['Submitted', safeDateLabel(request.submitted_at)],
          ...whenSet(['Reviewed', safeDateLabel(request.reviewed_at)], ['Review note', request.review_note]),
        ]}
      />
      <Row wrap gap={S.md} pad={S.xl}>
        {Object.entries(pictures).map(([label, uri]) =>
          uri ? (
            <Stack key={label} align="center" gap={S.xs}>
              <Thumbnail uri={uri} label={label} side={64} />
              <AdminText look="small">{label}</AdminText>
            </Stack>
          ) : null,
        )}
      </Row>
    </Card>
  );
}

export function EkycCard({ ekyc }: { ekyc: EkycRecord }) {
  // The payload must be an object, since destructuring null would throw. Its address may be a
  // plain string, which is shown as it stands, or an object, whose values are joined in their own
  // order; a null one is treated as an object with no values.
  const { name, dob, gender, address } = ekyc.payload;
  return (
    <Card title="e-KYC submission" {...noteOf(ekyc.status)} padded={false}>
      <Facts
        rows={whenSet(
          ['Provider', orDash(ekyc.provider)],
          ['Ref ID', ekyc.ref_id],
          ['Submitted', safeDateLabel(ekyc.submitted_at)],
          ['Decided', safeDateLabel(ekyc.decided_at)],
          ['Reject reason', ekyc.rejection_reason],
          ['PAN', ekyc.pan_number_masked],
          ['Name (DigiLocker)', name],
          ['DOB (DigiLocker)', dob],
          ['Gender (DigiLocker)', gender],
          ['Address (DigiLocker)', typeof address === 'string' ? address : joinAddr(...Object.values(address ?? {}))],
        )}
      />
    </Card>
  );
}
