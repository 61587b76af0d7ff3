/*
 * Shows one report about a chat and lets an admin decide it. The parent owns whether the thread is
 * open and is told through onDecided when a decision has been stored, so this card holds no copy
 * of the report's status. A button press goes through decide, which asks for confirmation, writes
 * the decision and then calls the parent. The reported thread is loaded by a component of its own,
 * which exists only while the thread is open.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, S, type Tone } from '@/design/theme/admin';
import { type ChatReport, decideReport, loadReportThread } from '@/lib/api/admin/rentalTools';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { confirm } from '../../../kit/dialogs';
import { dotted, orDash, safeDateLabel } from '../../../kit/formats';
import { LoadedList } from '../../../kit/Loaded';
import { useReport } from '../../../kit/useReport';
import { useWrite } from '../../../kit/useWrite';

/**
 * A reason code that has no entry here is shown as it is, so a new code still gives the card a
 * title.
 */
const CHAT_REPORT_REASON_LABELS: Record<string, string> = {
  spam: 'Spam',
  abuse: 'Abuse / harassment',
  scam: 'Scam / fraud',
  fraud: 'Payment fraud',
  fake: 'Fake listing / profile',
  contact_outside_app: 'Tried to take chat outside app',
  inappropriate_content: 'Inappropriate content',
  no_show: 'No show / ghosted',
  damaged_item: 'Item damaged',
  wrong_item: 'Wrong item delivered',
  pricing_dispute: 'Pricing dispute',
  other: 'Other',
};
/**
 * Other statuses, such as 'dismissed', have no entry and leave the note without a tone.
 */
const STATUS_TONES: Record<string, Tone> = { open: 'bad', reviewing: 'warn', escalated: 'accent', resolved: 'ok' };
/**
 * Becomes pairs of button label and status to store, and the buttons appear in the order written
 * here.
 */
const DECISIONS = Object.entries({
  Review: 'reviewing',
  Resolve: 'resolved',
  Dismiss: 'dismissed',
  Escalate: 'escalated',
});

type Props = { report: ChatReport; city: string; isThreadOpen: boolean; onToggleThread(): void; onDecided(): unknown };

export function ChatReportCard({ report, city, isThreadOpen, onToggleThread, onDecided }: Props) {
  // Declining the confirmation writes nothing and leaves the parent uncalled. onDecided is chained
  // to the write, so it runs only after success, and a promise it returns is awaited as part of
  // the same action.
  const decide = useWrite(async (status: string, hides: boolean) => {
    // hides is true only for the "Resolve + Hide msg" button, so the dialog mentions the extra
    // effect just there.
    const message = hides ? 'Also hide the offending message.' : '';
    if (await confirm({ title: `Mark as ${status}?`, message, yes: 'Confirm' }))
      await decideReport(report, status, hides).then(onDecided);
  });
  // A report of chat kind 'rental' gets the thread button only when it has a request_id; other
  // chat kinds always get it. Decision buttons disappear once the status is 'resolved' or
  // 'dismissed', while an escalated report can still be decided. Hiding needs a message_id, since
  // without one the report points at no message.
  return (
    <Card
      title={CHAT_REPORT_REASON_LABELS[report.reason_code] ?? report.reason_code}
      sub={safeDateLabel(report.created_at)}
      note={report.status.toUpperCase()}
      noteTone={STATUS_TONES[report.status]}
    >
      <Stack gap={S.md}>
        <AdminText look="meta">
          {dotted(
            `City: ${city}`,
            `Category: ${orDash(report.category)}${report.subcategory ? ` / ${report.subcategory}` : ''}`,
          )}
        </AdminText>
        {report.reason_text ? <AdminText>"{report.reason_text}"</AdminText> : null}
        {report.request_id || report.chat_kind !== 'rental' ? (
          <Button
            size="sm"
            kind="ghost"
            icon={isThreadOpen ? 'chevron-up' : 'chevron-down'}
            label={isThreadOpen ? 'Hide thread context' : 'View thread context'}
            onPress={onToggleThread}
          />
        ) : null}
        {isThreadOpen && <ThreadContext reportId={report.id} />}
        {report.status !== 'resolved' && report.status !== 'dismissed' && (
          <Row wrap gap={S.sm}>
            {DECISIONS.map(([label, status]) => (
              <Button key={status} size="sm" kind="outline" label={label} onPress={() => decide.run(status, false)} />
            ))}
            {report.message_id ? (
              <Button size="sm" kind="danger" label="Resolve + Hide msg" onPress={() => decide.run('resolved', true)} />
            ) : null}
          </Row>
        )}
      </Stack>
    </Card>
  );
}

/**
 * Kept apart from the card so that a list of closed cards does not request a thread for each of
 * them.
 */
function ThreadContext({ reportId }: { reportId: string }) {
  const thread = useReport([reportId], () => loadReportThread(reportId));
  // A hidden message still shows its text to the admin, muted and prefixed. Long messages are cut
  // to their first 240 characters, and a message without text leaves just the heading line.
  return (
    <LoadedList of={thread} empty="(No messages)">
      {(message) => (
        <Stack key={message.id}>
          <AdminText look="meta">{dotted(message.kind.toUpperCase(), safeDateLabel(message.created_at))}</AdminText>
          <AdminText color={message.is_hidden ? C.muted : C.ink}>
            {message.is_hidden ? '(hidden) ' : ''}
            {message.message_text?.slice(0, 240)}
          </AdminText>
        </Stack>
      )}
    </LoadedList>
  );
}
