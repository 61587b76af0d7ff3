/*
 * Lets moderators vote on pending job reports and lets an admin settle one outright. Reports are
 * split by reporter so that the viewer's own are counted separately from the list. At most one
 * card is open, and its children carry the voting buttons, the note field and the resolve buttons.
 * Both kinds of decision go to the server first and then reload the queue, so the list reflects
 * the server's state and not a local guess.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { v2AdminResolveReport, v2GetPendingReports, v2ModVoteReport } from '@/lib/api/jobs/reports';
import { AdminText } from '../../../kit/AdminText';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { asNumber } from '../../../kit/formats';
import { LoadedList } from '../../../kit/Loaded';
import { OwnMatters, useWithoutOwn } from '../../../kit/ownMatters';
import { withCount } from '../../../kit/useQueue';
import { useCaseList, useSentCase } from '../../../shell/sentCase';
import { Section } from '../Section';
import { WriteButton } from '../WriteButton';
import { ReportCard } from './ReportCard';

const GROW = { flexGrow: 1 };

export function ReportQueueSection() {
  const queue = useWithoutOwn(useCaseList('job reports', v2GetPendingReports), ({ reporter_id }) => reporter_id);
  // The sent case's id is used as the starting value only, so that report begins open; afterwards
  // the card toggles control it. The hook still runs on each render, as React requires.
  const [openId, setOpenId] = useState(useSentCase()?.id ?? null);
  // One note serves the whole section; resolve clears it after a successful write.
  const [note, setNote] = useState('');

  async function vote(id: string, side: string) {
    const tally = await v2ModVoteReport(id, side);
    // The totals come from the server's tally and are shown with one decimal, so 3.5 reads "3.5"
    // and 4 reads "4.0".
    const [valid, invalid] = [tally.total_valid_weight, tally.total_invalid_weight].map((sum) =>
      asNumber(sum).toFixed(1),
    );
    // A vote can itself settle the report, in which case the message gives the server's decision
    // in place of the running totals.
    if (tally.auto_resolved)
      tell('Auto-Resolved', `Report ${tally.auto_decision} by mod consensus (VP threshold met).`);
    else tell('Voted', `Your vote: ${side}. Valid: ${valid} VP, Invalid: ${invalid} VP`);
    await queue.reload();
  }

  async function resolve(id: string, decision: string) {
    // A note is required for 'valid' and 'invalid'. 'inconclusive' may go without one, and the
    // decision word is then sent as the note.
    if (decision !== 'inconclusive' && !note.trim()) return tell('', 'Enter a resolution note.');
    await v2AdminResolveReport(id, decision, note.trim() || decision);
    tell('Resolved', `Report marked as: ${decision}`);
    setNote('');
    setOpenId(null);
    await queue.reload();
  }

  return (
    <Section
      icon="flag"
      hint="All cities"
      title={withCount('Report Queue', queue, ' pending')}
      onRefresh={queue.reload}
    >
      <OwnMatters count={queue.own} hasMore={queue.hasMore} />
      <LoadedList of={queue} empty="No pending reports. All clear!">
        {({ id, ...report }) => (
          <ReportCard
            key={id}
            report={report}
            isOpen={id === openId}
            onToggle={() => setOpenId(id === openId ? null : id)}
          >
            <AdminText look="bodyStrong">Your vote:</AdminText>
            <Row gap={S.sm}>
              <WriteButton
                flex={1}
                label="Valid"
                accessibilityLabel="Vote Valid"
                failed="Vote failed."
                write={() => vote(id, 'valid')}
              />
              <WriteButton
                flex={1}
                kind="danger"
                label="Invalid"
                accessibilityLabel="Vote Invalid"
                failed="Vote failed."
                write={() => vote(id, 'invalid')}
              />
            </Row>
            <FormField label="Admin Resolve:" placeholder="Resolution note..." value={note} onChange={setNote} />
            <Row wrap gap={S.sm}>
              <WriteButton style={GROW} kind="primary" label="Valid" write={() => resolve(id, 'valid')} />
              <WriteButton style={GROW} kind="danger" label="Invalid" write={() => resolve(id, 'invalid')} />
              <WriteButton style={GROW} label="Inconclusive" write={() => resolve(id, 'inconclusive')} />
            </Row>
          </ReportCard>
        )}
      </LoadedList>
    </Section>
  );
}
