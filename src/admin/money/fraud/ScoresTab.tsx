import { useState } from 'react';
import { getFraudFormula, getFraudList, warnUsers } from '@/lib/api/moderation/fraudApi';
import { orThrow } from '@/lib/api/result';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { dotted, orDash } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { nameOf, titleCase } from '../moneyWords';

const BAND_TONES = { critical: 'bad', high: 'accent', medium: 'warn', low: 'ok' } as const;
const WARNING = {
  title: 'Warning from Nuvato',
  message: 'Your recent activity is under review. Please follow community guidelines.',
};

export function ScoresTab({ cityId }: { cityId: string | null }) {
  const [isExplained, setExplained] = useState(false);
  const scores = useReport([cityId], () => getFraudList({ cityId, minScore: 30, limit: 100 }));
  const warn = useWrite(
    async (userId: string) => {
      if (!(await confirm({ title: 'Warn user?', message: 'Send a warning notice.', yes: 'Warn' }))) return;
      orThrow(await warnUsers({ userIds: [userId], ...WARNING }));
      tell('Warned', 'Notice sent.');
    },
    { title: 'Error' },
  );

  return (
    <>
      <Button
        kind="ghost"
        size="sm"
        icon="information-circle-outline"
        label="How the fraud score works"
        onPress={() => setExplained(!isExplained)}
      />
      {isExplained && <Formula />}
      <Loaded of={scores} title="Scores could not load">
        {({ items }) =>
          items.length === 0 ? (
            <EmptyLine>No elevated-risk users.</EmptyLine>
          ) : (
            items.map((user) => (
              <Card
                key={user.user_id}
                title={nameOf(user)}
                sub={dotted(orDash(user.home_city_id), `L${user.verification_level}`, user.is_banned && 'BANNED')}
                note={`${user.fraud_score} · ${titleCase(user.band)}`}
                noteTone={BAND_TONES[user.band]}
              >
                <Button size="sm" label="Warn" disabled={warn.busy} onPress={() => warn.run(user.user_id)} />
              </Card>
            ))
          )
        }
      </Loaded>
    </>
  );
}

function Formula() {
  const formula = useReport('formula', getFraudFormula);
  return (
    <Loaded of={formula}>
      {({ range, bands, factors, note }) => (
        <Card>
          <AdminText look="bodyStrong">
            {`${range} · bands: low ${bands.low}, medium ${bands.medium}, high ${bands.high}, critical ${bands.critical}`}
          </AdminText>
          {factors.map((factor) => (
            <AdminText key={factor}>{`• ${factor}`}</AdminText>
          ))}
          <AdminText look="meta">{note}</AdminText>
        </Card>
      )}
    </Loaded>
  );
}
