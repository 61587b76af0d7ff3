/*
 * Turns transactions into list rows in two ways. One is for moves between a person and the system,
 * and takes its sign, colour and arrow from the shared row of moves. The other is for moves
 * between any two wallets, which names both ends and gives the amount without a sign, as neither
 * end is the one to judge it by.
 */
import type { AdminTxRow } from '@/lib/api/admin/creditDrills';
import { shortRef } from '@/lib/values/shortRef';
import { AdminText } from '../../kit/AdminText';
import { credits, dotted, moneyFromPaise } from '../../kit/formats';
import type { ListRow } from '../../kit/RuledList';
import type { PersonRow } from '../drillRecords';
import { movedAt, spaced } from './flowWords';
import { moveRow } from './moveRow';

type OpenUser = (person: PersonRow) => void;

const titleOf = ({ kind, related_table }: AdminTxRow) => dotted(kind, related_table && spaced(related_table));

/** What went between a person and the system, signed as the system sees it. */
export function flowRow(move: AdminTxRow, onOpenUser: OpenUser): ListRow {
  // The person is the receiver of a mint and otherwise the sender. A mint is money out for the
  // system, so one of 500 shows as minus 500. Without a user id the row can't be tapped.
  const [id, handle] = move.is_mint ? [move.to_user_id, move.to_handle] : [move.from_user_id, move.from_handle];
  return {
    ...moveRow(move, !move.is_mint),
    title: titleOf(move),
    meta: dotted(`${move.is_mint ? 'to' : 'from'} @${handle ?? 'unknown'}`, move.city_id),
    onPress: id ? () => onOpenUser({ id, handle }) : undefined,
  };
}

/** Any move, from one wallet to another. */
export function loggedRow(move: AdminTxRow, onOpenUser: OpenUser): ListRow {
  // A system wallet goes by its key, which wins over a handle.
  const walletName = (systemKey: string | null, handle: string | null) => systemKey ?? `@${handle ?? 'unknown'}`;
  // A tap opens the sender, or the receiver if the sender is no user. The handle below is chosen
  // by the same test, or it could belong to the other person. Between two system wallets there is
  // no one to open.
  const id = move.from_user_id ?? move.to_user_id;
  const from = walletName(move.from_system_key, move.from_handle);
  return {
    id: move.tx_id,
    icon: 'swap-horizontal',
    title: titleOf(move),
    meta: dotted(shortRef(move.tx_id), `${from} to ${walletName(move.to_system_key, move.to_handle)}`, move.city_id),
    right: (
      <AdminText tabular look="rowTitle" weight={700} numberOfLines={1}>
        {move.currency === 'NC' ? credits(move.amount_paise) : moneyFromPaise(move.amount_paise)}
      </AdminText>
    ),
    rightSub: movedAt(move.created_at),
    onPress: id ? () => onOpenUser({ id, handle: move.from_user_id ? move.from_handle : move.to_handle }) : undefined,
  };
}
