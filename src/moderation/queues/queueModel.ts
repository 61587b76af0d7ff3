import type { MyProfile } from '@/lib/api/myProfile';
import type { DefaultAnswers, ModQueueCard, QueueOutcome } from './cardModel';

export type QueueMeta = { city_id?: string | null; quorum_required?: number; moderator_count?: number };

export type QueueContext = {
  profile?: Pick<MyProfile, 'id'> | null;
  cityId?: string | null;
  /** Of the queue's last load. */
  meta?: QueueMeta;
};

/** `limit` rows behind the first `offset`. */
export type QueuePage = QueueContext & { filter?: string; offset: number; limit: number };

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
  pageSize: number;
  needsCity?: boolean;
  /** A vote earns points, so the reward terms must have been accepted. */
  earnsPoints?: boolean;
  filters?: { id: string; label: string }[];
  defaultFilter?: string;
  /**
   * Who waits longest comes first, and last what the reader has voted on. `read` counts what lies in the page, where that
   * isn't the number of rows. Throws when the read fails.
   */
  load(page: QueuePage): Promise<{ rows: Row[]; read?: number; meta?: QueueMeta }>;
  adapt(row: Row, context: QueueContext): ModQueueCard<Row>;
  /** Throws when the answer is refused. */
  decide?(vote: QueueVote<Row>): Promise<QueueOutcome<Row>>;
};
