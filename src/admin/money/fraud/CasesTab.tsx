import { useState } from 'react';
import { type FraudCaseRow, fraudCaseList } from '@/lib/api/moderation/fraudApi';
import { orThrow } from '@/lib/api/result';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { dotted, orDash } from '../../kit/formats';
import { LoadedList } from '../../kit/Loaded';
import { Sheet } from '../../kit/Sheet';
import { ONE_LINE, useIsWide } from '../../kit/useIsWide';
import { useQueue } from '../../kit/useQueue';
import { useSentCase } from '../../shell/sentCase';
import { plainRupees, titleCase } from '../moneyWords';
import { CaseDetail } from './CaseDetail';

const STATUSES = ['open', 'resolved_penalized', 'resolved_banned', 'resolved_no_action', 'all'] as const;
const labelOf = (status: string) => titleCase(status.replace('resolved_', '').replace('_', ' '));

export function CasesTab({ cityId }: { cityId: string | null }) {
  const [status, setStatus] = useState<(typeof STATUSES)[number]>('open');
  const [openId, setOpenId] = useState(useSentCase()?.id ?? null);
  const cases = useQueue([status, cityId], async (part) => {
    const reply = await fraudCaseList({ status: status === 'all' ? null : status, cityId, ...part });
    return orThrow(reply).items;
  });

  function close() {
    setOpenId(null);
    void cases.reload();
  }

  return (
    <>
      <ChoiceChips
        bleed
        value={status}
        options={STATUSES.map((value) => ({ value, label: labelOf(value) }))}
        onChange={setStatus}
      />
      <LoadedList of={cases} title="Cases could not load" empty="No cases.">
        {(row) => <CaseCard key={row.id} row={row} onPress={() => setOpenId(row.id)} />}
      </LoadedList>
      <Sheet visible={openId !== null} title="Case detail" onClose={close}>
        {openId !== null && <CaseDetail caseId={openId} onClose={close} />}
      </Sheet>
    </>
  );
}

function CaseCard({ row, onPress }: { row: FraudCaseRow; onPress(): void }) {
  const { frozen = row.frozen, listings_pulled = 0, cp_involved = 0, money_involved_paise = 0 } = row.summary;
  const isWide = useIsWide();
  return (
    <Card
      title={`${row.trigger_module} · ${orDash(row.city_id)}`}
      note={labelOf(row.status)}
      noteTone={row.status === 'open' ? 'bad' : 'ok'}
      onPress={onPress}
      bodyStyle={isWide && ONE_LINE}
    >
      <AdminText>{`${frozen} frozen · ${listings_pulled} listings pulled · ${row.members} members`}</AdminText>
      <AdminText look="meta" grow={isWide}>
        {dotted(`CP involved: ${cp_involved}`, plainRupees(money_involved_paise / 100), row.trigger_reason)}
      </AdminText>
    </Card>
  );
}
