/*
 * Lays out one moderator application: the name and status, the details sent in, the documents and,
 * once there is one, the decision. linesOf turns the record into label and value pairs, which the
 * card prints as selectable text. The card changes nothing itself; whoever renders it passes the
 * action buttons as children.
 */
import type { ReactNode } from 'react';
import { Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import type { ModeratorApplication } from '@/lib/api/verification/moderatorApplications';
import { AdminText } from '../../kit/AdminText';
import { Card, Hairline } from '../../kit/Card';
import { Documents } from '../../kit/Documents';
import { count, orDash } from '../../kit/formats';
import { fmtDate } from '../tasks/taskFormats';
import { Heading, Pill } from '../tasks/taskWidgets';

/**
 * A missing part becomes empty and the trim removes the space it leaves, so a first name alone has
 * no trailing blank. With neither part the result is '', and callers that put it in a sentence
 * need a fallback.
 */
export const nameOf = ({ first_name, last_name }: ModeratorApplication) =>
  `${first_name ?? ''} ${last_name ?? ''}`.trim();

function linesOf(application: ModeratorApplication) {
  const address = [application.address_line1, application.address_line2, application.address_line3];
  const bank = `${application.bank_name ?? ''} • IFSC: ${application.ifsc ?? ''} • A/C: ${application.account_number ?? ''}`;
  // The order of the keys is the order on the card, and the keys are the printed labels. Values
  // that are null or just spaces are dropped along with their label.
  return Object.entries({
    Mobile: application.mobile,
    Email: application.email,
    Submitted: fmtDate(application.submitted_at),
    Aadhaar: application.aadhar_number,
    PAN: application.pan_number,
    Address: orDash(address.filter(Boolean).join(', ')),
    Bank: bank,
    Holder: application.account_holder_name,
  }).filter(([, value]) => value?.trim());
}

/** What an applicant sent, and how it was decided. The children are its buttons. */
export function ApplicationCard({ application, children }: { application: ModeratorApplication; children: ReactNode }) {
  // The decision shows once reviewed_at is set. A null salary or an empty note falls out in the
  // filter, so no stray separator is left between the parts.
  const { reviewed_at, salary_monthly_rupees: salary, review_note } = application;
  return (
    <Card>
      <Heading title={nameOf(application)} meta={application.city_id}>
        <Pill status={application.status} />
      </Heading>
      <Stack gap={S.xs}>
        {linesOf(application).map(([label, value]) => (
          <AdminText key={label} selectable>{`${label}: ${value}`}</AdminText>
        ))}
      </Stack>
      <Documents of={application} side={68} captions={{ selfie_url: 'Selfie', passport_photo_url: 'Passport' }} />
      {reviewed_at ? (
        <>
          <Hairline />
          <AdminText look="meta">
            {[`Reviewed: ${fmtDate(reviewed_at)}`, salary && `₹${count(salary)}/mo`, review_note]
              .filter(Boolean)
              .join(' • ')}
          </AdminText>
        </>
      ) : null}
      {children}
    </Card>
  );
}
