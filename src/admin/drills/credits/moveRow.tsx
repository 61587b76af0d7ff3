import type { ListRow } from '../../kit/RuledList';
import { movedAt, netColour } from './flowWords';
import { NetAmount } from './NetAmount';

/** What the rows of both lists of moves share: the arrow, the amount and the time. */
export function moveRow(move: { tx_id: string; amount_paise: number; created_at: string }, isIn: boolean): ListRow {
  const net = isIn ? move.amount_paise : -move.amount_paise;
  return {
    id: move.tx_id,
    icon: isIn ? 'arrow-down' : 'arrow-up',
    iconTint: netColour(net),
    right: <NetAmount net={net} />,
    rightSub: movedAt(move.created_at),
  };
}
