/*
 * Asks for confirmation before a decision, on one item or a batch, and shows a wheel while it is
 * being recorded.
 */
import { Row } from '@/design/basics/Stack';
import { C, S, T } from '@/design/theme/moderation';
import { ModText } from './ModText';
import { Sheet, SheetButtons } from './Sheet';
import { Wheel } from './states';

type Props = {
  voteLabel: string;
  /**
   * Left out, it is 1. Only a count above 1 brings the batch wording.
   */
  count?: number;
  /** One more sentence, shown for a single item. */
  rule?: string;
  /**
   * When false, a single item's title is `voteLabel` alone and the vote sentence is dropped. A
   * batch ignores it.
   */
  isVote?: boolean;
  destructive?: boolean;
  busy?: boolean;
  onCancel(): void;
  onConfirm(): void;
};

/**
 * `buttons` gathers `busy`, `onCancel` and `onConfirm` for the footer. "Approve" with a count of 3
 * asks "Approve on 3 items?" and offers "Yes, approve".
 */
export function ConfirmSheet({ voteLabel, count = 1, rule, isVote = true, destructive, ...buttons }: Props) {
  const isBatch = count > 1;
  return (
    <Sheet
      title={isBatch ? `${voteLabel} on ${count} items?` : isVote ? `${voteLabel} this item?` : voteLabel}
      badgeIcon="alert"
      badgeTone={destructive ? 'danger' : 'accent'}
      footer={
        <SheetButtons
          {...buttons}
          label={`Yes, ${voteLabel.toLowerCase() || 'confirm'}`}
          kind={destructive ? 'solidDanger' : 'primary'}
        />
      }
    >
      <ModText size={12.5} lineHeight={20} color={C.inkBody}>
        {isBatch
          ? `All ${count} selected items get the same decision. Votes are final — they can't be changed, and the items leave your queue.`
          : isVote && "Your vote is final and counts toward this city's quorum."}
        {!isBatch && rule && (isVote ? ` ${rule}` : rule)}
      </ModText>
      {buttons.busy && (
        <Row gap={S.sm}>
          <Wheel />
          <ModText style={T.rowMeta}>{isBatch ? `Recording ${count} decisions…` : 'Recording your decision…'}</ModText>
        </Row>
      )}
    </Sheet>
  );
}
