import { adminWithdrawDetail, formatINR } from '@/lib/api/inrWithdraw';
import { AdminText } from '../../kit/AdminText';
import { dateLabel, dotted, orDash } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Sheet } from '../../kit/Sheet';
import { useReport } from '../../kit/useReport';
import { Heading } from '../Heading';
import { nameOf } from '../moneyWords';
import { destinationOf, RevealAccountButton } from './Destination';

/** One request with all that happened to it. */
export const RequestDetail = ({ requestId, onClose }: { requestId: string | null; onClose(): void }) => (
  <Sheet visible={requestId !== null} title="Request detail" onClose={onClose}>
    {requestId !== null && <Trail requestId={requestId} />}
  </Sheet>
);

const dated = (at: string, words: string) => `${dateLabel(at, 'dayMonth')}  ${words}`;

function Trail({ requestId }: { requestId: string }) {
  const detail = useReport(requestId, () => adminWithdrawDetail(requestId));
  return (
    <Loaded of={detail} failed="Could not load this request.">
      {({ request, audit, ledger }) => (
        <>
          <Heading>Payout</Heading>
          <AdminText selectable>{dotted(nameOf(request), destinationOf(request))}</AdminText>
          <AdminText>
            {dotted(
              `requested ${formatINR(request.gross_inr)}`,
              `pays ${formatINR(request.net_inr)} at ${request.redemption_percent}%`,
              `${formatINR(request.pool_return_inr)} to pool`,
              orDash(request.city_id),
            )}
          </AdminText>
          <RevealAccountButton request={request} />
          <Heading>Trail</Heading>
          {audit.map(({ at, action, to, actor, note }) => (
            <AdminText key={at + action}>{dated(at, dotted(to ? `${action} → ${to}` : action, actor, note))}</AdminText>
          ))}
          <Heading>Ledger</Heading>
          {ledger.length === 0 && <AdminText look="meta">No ledger entries yet.</AdminText>}
          {ledger.map(({ at, type, note, inr }) => (
            <AdminText key={at + type}>{dated(at, dotted(note || type, formatINR(inr)))}</AdminText>
          ))}
        </>
      )}
    </Loaded>
  );
}
