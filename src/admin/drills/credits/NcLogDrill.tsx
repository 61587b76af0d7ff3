/*
 * Lists the credit moves of one person, filtered by direction, with the totals in the header. Here
 * the signs are the person's: what they got is a plus, unlike in the lists that are signed for the
 * system. The direction is part of the report's key. A tap on an admin's grant starts taking it
 * back, after which the log is read again.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { adminUserNcLog, type NcLog } from '@/lib/api/admin/creditDrills';
import { adminTakeBackGrant } from '@/lib/api/admin/wallets';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { confirm, tell } from '../../kit/dialogs';
import { credits, dotted, shortCredits } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList, RuledRow } from '../../kit/RuledList';
import { useSteadyReport } from '../../kit/useSteadyReport';
import { useWrite } from '../../kit/useWrite';
import { DrillScreen } from '../DrillScreen';
import type { DrillProps } from '../drillProps';
import { moveRow } from './moveRow';
import { NetAmount } from './NetAmount';

/**
 * The values go to the request as they are, and "in" is also what a move's own direction is
 * compared with.
 */
const DIRECTIONS = [
  { value: 'all', label: 'All' },
  { value: 'in', label: 'Earned' },
  { value: 'out', label: 'Spent' },
];

const summaryOf = ({ rows, totals }: NcLog) =>
  `${rows.length} tx · in ${shortCredits(totals.in)} · out ${shortCredits(totals.out)} · net ${shortCredits(totals.net)}`;

/** All that went in and out of one person's wallet of credits. */
export function NcLogDrill({ user, onBack }: DrillProps['nclog']) {
  const [direction, setDirection] = useState('all');
  const log = useSteadyReport([user.user_id, direction], () => adminUserNcLog(user.user_id, direction));
  // The order matters: a refusal in the dialog returns before anything is written, and a failed
  // request throws before the success message and the reload. The message sets the amount from the
  // reply beside that of the grant, so a smaller sum taken back can be seen.
  const takeBack = useWrite(async ({ tx_id, amount_paise }: NcLog['rows'][number]) => {
    const title = `Take back ${credits(amount_paise)}?`;
    const message = 'For credits that were sent by mistake. Their owner reads that it was a correction.';
    if (!(await confirm({ title, message, yes: 'Take back', isDestructive: true }))) return;
    const { amount_nc } = await adminTakeBackGrant(tx_id);
    tell('Taken back', `${credits(amount_nc)} of ${credits(amount_paise)}`);
    log.reload();
  });

  // The person's card stands outside the loading part, so it shows the handle from the start and
  // gains name, place and totals with the report. The total that went out is negated there, as it
  // comes as a plain sum. In the list, moves other than admin_grant get no press handler.
  return (
    <DrillScreen
      title={`@${user.handle || 'user'} · NC log`}
      subtitle={log.item ? summaryOf(log.item) : undefined}
      helpKey="nc_minted"
      onBack={onBack}
      onRefresh={log.reload}
    >
      <Card padded={false}>
        <RuledRow
          first
          row={{
            icon: 'person',
            title: `@${user.handle || 'anonymous'}`,
            meta: log.item && dotted(log.item.full_name, log.item.city_name ?? '—', log.item.neighborhood_name),
            right: log.item && (
              <Stack align="flex-end">
                <NetAmount net={log.item.totals.in} />
                <NetAmount net={-log.item.totals.out} />
              </Stack>
            ),
          }}
        />
      </Card>
      <ChoiceChips bleed options={DIRECTIONS} value={direction} onChange={setDirection} />
      <Loaded of={log}>
        {({ rows }) => (
          <Card padded={false}>
            <RuledList
              emptyLabel="No transactions in this filter."
              rows={rows.map((move) => ({
                ...moveRow(move, move.direction === 'in'),
                title: move.kind,
                meta: dotted(`${move.direction === 'in' ? 'from' : 'to'} @${move.peer_handle ?? 'system'}`, move.note),
                onPress: move.kind === 'admin_grant' ? () => takeBack.run(move) : undefined,
              }))}
            />
          </Card>
        )}
      </Loaded>
    </DrillScreen>
  );
}
