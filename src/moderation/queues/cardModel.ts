import type { Glyph } from '@/design/theme/icons';

export type QueueAction = {
  id: string;
  label: string;
  kind: 'primary' | 'secondary' | 'destructive';
  /** What is sent, where that isn't the `id`. */
  vote?: string;
  icon?: Glyph;
  /** Left out, a destructive answer asks for a reason and any other doesn't. */
  needsReason?: boolean;
  /** Asks for a work note. */
  needsNote?: boolean;
  /** Asks only for a confirmation, whatever its kind. */
  confirm?: boolean;
  /** False where it decides nothing about others, such as joining a task. */
  isVote?: false;
  opensDetail?: boolean;
  disabled?: boolean;
};

export type CardStat = { k: string; v?: string | number | null };
export type CardBlock = CardStat & { tone?: 'danger' | 'success' };
export type EvidenceItem = { label: string; uri?: string | null };

/** A row of any queue or task list, in the one shape that `ItemCard` draws. Its texts are English. */
export type ModQueueCard<Row = unknown> = {
  id: string;
  /** The thing that it is about, where several cards can be about one. */
  about?: string;
  taskId?: string;
  kicker?: string;
  title: string;
  sub?: string;
  titleHi?: string;
  ageMs?: number;
  age?: string;
  reports?: number;
  /** From 1 to 10. */
  risk?: number;
  riskLabel?: string;
  stats?: CardStat[];
  blocks?: CardBlock[];
  evidence?: EvidenceItem[];
  consensus?: string;
  forPct?: number;
  againstPct?: number;
  progress?: { done: number; total: number; caption?: string };
  /** Takes the place of the answers once there is nothing more to do. */
  status?: string;
  statusTone?: 'success' | 'danger';
  actions?: QueueAction[];
  footnote?: string;
  /** The row that the card was made from. */
  raw?: Row;
  /** The reader has voted on it since it was read, so the backend lists it last. */
  hasMovedBack?: boolean;
};

export type QueueOutcome<Row = object> = {
  /** Whether the card stays in its list. */
  keep: boolean;
  /** It has decided all cards about the same thing. */
  settlesAll?: boolean;
  /** Merged into the row of a card that stays. */
  patch?: Partial<Row>;
  message?: string;
  /** These two are for the task centre: it loads its list again, and thanks for a vote. */
  refresh?: boolean;
  thanks?: string;
};

export type DefaultAnswers = {
  yes?: string;
  no?: string;
  extra?: string;
  /** `yes` opens a closed card, and waits until every picture can be seen. */
  judgesPictures?: boolean;
};

const DEFAULT_KINDS = [
  ['yes', 'primary'],
  ['extra', 'secondary'],
  ['no', 'destructive'],
] as const;

export function answersOf({ actions }: Pick<ModQueueCard, 'actions'>, defaults: DefaultAnswers = {}): QueueAction[] {
  if (actions?.length) return actions;
  return DEFAULT_KINDS.flatMap(([id, kind]) => {
    const label = defaults[id];
    return label ? [{ id, vote: id, kind, label }] : [];
  });
}

/** Whether the card can be part of a batch. */
export const isOpen = ({ status, actions }: ModQueueCard) => !status && actions?.length !== 0;

export const voteNeedsReason = (action: QueueAction) =>
  action.needsReason ?? (action.needsNote || action.kind === 'destructive' || (action.vote ?? action.id) === 'no');
