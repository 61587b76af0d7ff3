import type { ModQueueItem } from '@/lib/api/admin/modQueue';
import type { Action } from '../../kit/ActionRow';
import type { Go } from '../../shell/routeTarget';
import { metaFor } from '../queueKinds';
import type { Verdict } from './decisions';

export type ItemHandlers = { onDecide(item: ModQueueItem, action: Verdict): void; onHandOff: Go };

/** As wide as its words: halves would cut "Open in Marketplace" on a small phone. */
const BY_ITS_WORDS: Partial<Action> = { flex: undefined, style: { flexGrow: 1, flexShrink: 1 } };

/** The two buttons below an item: its decisions, or `stay` and the way to the page that decides it. */
export function itemActions(item: ModQueueItem, stay: Action, { onDecide, onHandOff }: ItemHandlers): Action[] {
  const { decide, handoff } = metaFor(item.kind);
  if (decide)
    return [
      { label: decide.rejectLabel, kind: 'danger', onPress: () => onDecide(item, 'reject') },
      { label: decide.approveLabel, kind: 'primary', flex: 1.4, onPress: () => onDecide(item, 'approve') },
    ];
  return handoff
    ? [
        { ...stay, ...BY_ITS_WORDS },
        {
          label: handoff.label,
          kind: 'dark',
          ...BY_ITS_WORDS,
          onPress: () =>
            onHandOff({ ...handoff.target, item: { id: item.id, cityId: item.city_id, cityName: item.city_name } }),
        },
      ]
    : [stay];
}
