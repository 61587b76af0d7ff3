/*
 * Collects a moderator's report of a bad post and hands it to `onSubmit` in one piece. Each field
 * has its own state, and `report` is built from them on each render with the texts trimmed. The
 * readiness check, the character count and the submission all use that trimmed report, so they
 * cannot disagree. Sending and closing are left to the caller, which sets `busy` to lock the
 * inputs and buttons meanwhile.
 */
import { useState } from 'react';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { S, T } from '@/design/theme/moderation';
import { TASK_MODULES } from '@/lib/api/moderation/campaignRecords';
import type { BadPostReport } from '@/lib/api/moderation/taskCampaigns';
import { ActionButton } from '../kit/buttons';
import { FramedInput } from '../kit/FramedInput';
import { Micro } from '../kit/labels';
import { ModText } from '../kit/ModText';
import { Sheet } from '../kit/Sheet';
import { ChipStrip } from './ChipStrip';

/**
 * Shared with the sheet for claiming an entry, so a change here moves the minimum there too.
 */
export const SHORTEST_ENTRY_ID = 6;
const SHORTEST_REASON = 5;
/**
 * Applied by `idIn` and not as a `maxLength` on the input, which would cut a long pasted message
 * before the id in it could be found. A full id has 36 characters and fits.
 */
const LONGEST_ENTRY_ID = 80;

/** A pasted share message is longer than the field: only its id is kept. */
const idIn = (typed: string) =>
  /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/i.exec(typed)?.[0] ?? typed.slice(0, LONGEST_ENTRY_ID);

type Props = {
  /** The hunts for bad posts that a report may count toward. */
  linkable?: { campaign_id: string; title: string }[];
  busy?: boolean;
  onCancel(): void;
  onSubmit(report: BadPostReport): void;
};

export function ReportBadPostSheet({ linkable = [], busy, onCancel, onSubmit }: Props) {
  // The chip that is active at first; it has to be a key in `TASK_MODULES`, or no chip would look
  // chosen.
  const [moduleKey, setModuleKey] = useState<string>('rental');
  const [entryId, setEntryId] = useState('');
  const [reason, setReason] = useState('');
  const [details, setDetails] = useState('');
  // A single hunt is chosen beforehand; with none or several it starts as '', the key of the
  // "None" chip. The value is read on mount only, so hunts that arrive later add chips but leave
  // the choice alone.
  const [campaignId, setCampaignId] = useState((linkable.length === 1 && linkable[0]?.campaign_id) || '');
  // The empty campaign key serves the chips only and leaves here as null.
  const report = {
    moduleKey,
    entryId: entryId.trim(),
    reason: reason.trim(),
    details: details.trim(),
    campaignId: campaignId || null,
  };
  // Spaces around the text do not help: " fake " counts as 4, one short of the minimum, and the
  // button stays disabled.
  const isReady = report.entryId.length >= SHORTEST_ENTRY_ID && report.reason.length >= SHORTEST_REASON;
  // Spread into each input, so that what is being filed can't be edited while `busy` is set.
  const field = { ...NO_AUTOFILL, editable: !busy };

  return (
    <Sheet
      title="Report a bad post"
      titleHi="खराब पोस्ट रिपोर्ट करें"
      maxHeightRatio={0.7}
      footer={
        <Row gap={S.sm}>
          <ActionButton label="Cancel" kind="secondary" flex={0} disabled={busy} onPress={onCancel} />
          <ActionButton
            label={busy ? 'Filing…' : 'File report'}
            icon={busy ? undefined : 'flag'}
            disabled={busy || !isReady}
            onPress={() => onSubmit(report)}
          />
        </Row>
      }
    >
      <ModText style={T.cardSub}>Other moderators in your city vote on it. Three net votes decide.</ModText>
      <Micro>Module</Micro>
      <ChipStrip choices={TASK_MODULES} chosen={moduleKey} onChoose={setModuleKey} />
      <Micro>Entry ID</Micro>
      <FramedInput
        {...field}
        placeholder="Paste the post's ID"
        autoCapitalize="none"
        autoCorrect={false}
        value={entryId}
        onChangeText={(typed) => setEntryId(idIn(typed))}
      />
      <ModText style={T.rowMeta}>Its share link works too.</ModText>
      <Micro>Reason</Micro>
      <FramedInput
        {...field}
        placeholder="e.g. Fake listing, scam price, duplicate"
        maxLength={120}
        value={reason}
        onChangeText={setReason}
      />
      <ModText style={T.rowMeta}>{`${report.reason.length} characters · minimum ${SHORTEST_REASON}`}</ModText>
      <Micro>Details (optional)</Micro>
      <FramedInput
        {...field}
        multiline
        placeholder="What exactly is wrong with it?"
        maxLength={500}
        value={details}
        onChangeText={setDetails}
      />
      {linkable.length > 0 && (
        <>
          <Micro>Count toward a task</Micro>
          <ChipStrip
            choices={[
              { key: '', label: 'None' },
              ...linkable.map((task) => ({ key: task.campaign_id, label: task.title })),
            ]}
            chosen={campaignId}
            onChoose={setCampaignId}
          />
        </>
      )}
      <ModText style={T.rowMeta}>
        Report honestly. Careless reports are dismissed by peer vote and can carry a penalty.
      </ModText>
    </Sheet>
  );
}
