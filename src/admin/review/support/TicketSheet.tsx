/*
 * Shows one ticket with its sender and files, and lets an admin change its status and notes or
 * start an answer by mail. The form begins with the ticket's own values, and Save stays disabled
 * until something differs from them. A save writes the change, then has the parent reload, and
 * then closes the sheet. If the write is rejected, neither of the last two steps runs, so the
 * sheet and its entries remain.
 */
import { LONGEST } from '@/constants/longest';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { type SupportTicket, updateTicket } from '@/lib/api/admin/supportTickets';
import { openLink } from '@/platform/openLink';
import { AdminText } from '../../kit/AdminText';
import { KindTag, StatusPill } from '../../kit/adminStatus';
import { Button } from '../../kit/Button';
import { FormField } from '../../kit/FormField';
import { dotted } from '../../kit/formats';
import { OwnMatter, useIsOwn } from '../../kit/ownMatters';
import { Thumbnail } from '../../kit/PictureViewer';
import { Sheet } from '../../kit/Sheet';
import { useForm } from '../../kit/useForm';
import { useWrite } from '../../kit/useWrite';
import { fmtDT } from '../wording';
import { categoryLabel, isWebAddress, replyLink, SUPPORT_STATUS, statusOf } from './tickets';

/**
 * onChanged may return anything, a promise included; its result is not awaited.
 */
type Props = { ticket: SupportTicket; onClose(): void; onChanged(): unknown };

export function TicketSheet({ ticket, onClose, onChanged }: Props) {
  // Missing notes start as an empty string, so that the form holds text from the start and null
  // does not have to be handled in the field.
  const { form, changed, isChanged, field } = useForm({ status: ticket.status, notes: ticket.admin_notes ?? '' });
  const save = useWrite(
    async () => {
      // A changed status travels with the one that the ticket had when it was handed to this
      // sheet. If another desk has moved it from 'new' to 'resolved' meanwhile, the stale
      // seenStage 'new' gets the write refused. A change of the notes alone sends neither field.
      // Notes that were not changed go as null, while emptied ones stay '', since ?? replaces only
      // null and undefined.
      await updateTicket(ticket.id, {
        ...(changed.status && { status: changed.status, seenStage: ticket.status }),
        adminNotes: changed.notes ?? null,
      });
      onChanged();
      onClose();
    },
    { title: 'Could not save', failed: 'Try again.' },
  );
  // For a ticket that useIsOwn reports as the admin's own, Save is disabled and a notice is shown,
  // but the reply by mail stays available.
  const isOwn = useIsOwn(ticket.user_id);
  // Null when the sender's address is not a plain one; the reply button is then disabled.
  const mail = replyLink(ticket);
  const footer = (
    <>
      <Button
        flex={1.5}
        icon="mail-outline"
        label="Reply via email"
        disabled={!mail}
        onPress={() => mail && openLink(mail)}
      />
      <Button
        flex={1}
        kind="primary"
        icon="save-outline"
        label="Save"
        disabled={isOwn || !isChanged}
        busy={save.busy}
        onPress={save.run}
      />
    </>
  );
  return (
    <Sheet visible title={ticket.ticket_code} busy={save.busy} onClose={onClose} footer={footer}>
      <AdminText look="cardTitle">{ticket.subject}</AdminText>
      <Row gap={S.sm}>
        <StatusPill label={statusOf(form.status).label} tone={statusOf(form.status).tone} />
        <KindTag tone="accent" label={categoryLabel(ticket.category)} />
      </Row>
      <Sender ticket={ticket} />
      <AdminText selectable>{ticket.message}</AdminText>
      <Attachments ticket={ticket} />
      {isOwn && <OwnMatter />}
      <FormField kind="pick" label="STATUS" options={SUPPORT_STATUS} {...field('status')} />
      <FormField
        kind="area"
        maxLength={LONGEST['support_tickets.admin_notes']}
        label="ADMIN NOTES"
        placeholder="Internal notes — not shown to the user"
        {...field('notes')}
      />
    </Sheet>
  );
}

function Sender({ ticket }: { ticket: SupportTicket }) {
  // Missing entries stay in the array as null or '' and are filtered out before the join, so they
  // leave no blank lines.
  const lines = [
    ticket.email,
    ticket.phone && `📞 ${ticket.phone}`,
    ticket.user_code && `Nuvato code: ${ticket.user_code}`,
    ticket.city_name && `📍 ${ticket.city_name}`,
  ];
  // Only the first eight characters of the linked user's id are shown, as a hint and not as a full
  // key.
  return (
    <Stack gap={S.xs} pad={S.lg} radius={R.md} background={C.surfaceSunken}>
      <AdminText look="bodyStrong">{ticket.name}</AdminText>
      <AdminText selectable>{lines.filter(Boolean).join('\n')}</AdminText>
      <AdminText look="meta">
        {dotted(
          `Submitted ${fmtDT(ticket.created_at)}`,
          ticket.from_app ? 'from inside the app' : 'from website',
          ticket.user_id && `linked user ${ticket.user_id.slice(0, 8)}…`,
        )}
      </AdminText>
    </Stack>
  );
}

function Attachments({ ticket: { attachment_urls, video_url } }: { ticket: SupportTicket }) {
  // The address is also the React key below, so repeats have to go. Filtering comes before
  // numbering, which keeps the labels free of gaps: a, a, b become Attachment 1 and Attachment 2.
  const pictures = [...new Set(attachment_urls.filter(isWebAddress))];
  // Without this return the heading would stand above an empty row. A null video counts as no web
  // address.
  if (pictures.length === 0 && !isWebAddress(video_url)) return null;
  return (
    <>
      <AdminText look="meta" weight={600}>
        ATTACHMENTS
      </AdminText>
      <Row wrap gap={S.md}>
        {pictures.map((uri, place) => (
          <Thumbnail key={uri} uri={uri} label={`Attachment ${place + 1}`} />
        ))}
        {isWebAddress(video_url) && (
          <Button kind="dark" icon="play" label="Video" style={{ height: 96 }} onPress={() => openLink(video_url)} />
        )}
      </Row>
    </>
  );
}
