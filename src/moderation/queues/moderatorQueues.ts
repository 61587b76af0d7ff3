import { disputes } from './disputesQueue';
import { corrections, events } from './eventQueues';
import { fraud } from './fraudQueue';
import { pan, verify } from './identityQueues';
import { places } from './newPlacesQueue';
import { fixes, reports } from './placeQueues';
import type { ModQueue } from './queueModel';
import { tasks } from './tasksQueue';

const inOrder = { verify, pan, disputes, events, corrections, places, reports, fixes, fraud, tasks };

export type QueueId = keyof typeof inOrder;

export const QUEUES: Record<QueueId, ModQueue> = inOrder;
export const QUEUE_ORDER = Object.keys(QUEUES) as QueueId[];

export const isQueueId = (id: unknown): id is QueueId => QUEUE_ORDER.some((known) => known === id);
