import type { MyProfile } from '@/lib/api/myProfile';
import type { DefaultAnswers, ModQueueCard, QueueOutcome } from './cardModel';

export type QueueMeta = { city_id?: string | null; quorum_required?: number; moderator_count?: number };

export type QueueContext = {
  profile?: Pick<MyProfile, 'id'> | null;
  cityId?: string | null;
  filter?: string;
  offset?: number;
  /** Of the queue's last load. */
  meta?: QueueMeta;
};

export type QueueVote<Row> = { item: ModQueueCard<Row>; vote: string; reason: string };

/** One of a moderator's queues: its words, and how its rows are read, shown and decided. */
export type ModQueue<Row extends object = object> = DefaultAnswers & {
  mark: string;
  label: string;
  labelHi: string;
  title: string;
  sub: string;
  /** The queue's rule, shown above its cards and before a vote. */
  note: string;
  noteFor?(meta?: QueueMeta): string;
  /** Several cards can be decided at once. */
  selectable?: boolean;
  /** Given where the queue loads in pages. */
  pageSize?: number;
  needsCity?: boolean;
  /** A vote earns points, so the reward terms must have been accepted. */
  earnsPoints?: boolean;
  filters?: { id: string; label: string }[];
  defaultFilter?: string;
  /** Throws when the read fails. */
  load(context: QueueContext): Promise<{ rows: Row[]; meta?: QueueMeta }>;
  adapt(row: Row, context: QueueContext): ModQueueCard<Row>;
  /** Throws when the answer is refused. */
  decide?(vote: QueueVote<Row>): Promise<QueueOutcome<Row>>;
};
