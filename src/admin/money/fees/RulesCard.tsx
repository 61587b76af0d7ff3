import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminSetConfig } from '@/lib/api/admin/config';
import type { Json } from '@/lib/database';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { SwitchRow } from '../../kit/SwitchRow';
import { useWrite } from '../../kit/useWrite';
import { digitsOf } from '../moneyWords';
import { checkedRules, NUMBER_RULES, PROFILE_GATES, type Rules } from './redemptionRules';

/** The limits that every withdrawal must meet. */
export function RulesCard({ stored }: { stored: Rules }) {
  const [rules, setRules] = useState(stored);
  const change = (rule: string, value: Json) => setRules((last) => ({ ...last, [rule]: value }));
  const save = useWrite(
    async () => {
      await adminSetConfig('inr_withdraw_rules', checkedRules(rules));
      tell('Saved', 'Withdrawal rules updated. New requests will use these limits immediately.');
    },
    { title: 'Save failed', failed: 'Could not save.' },
  );

  return (
    <Card title="Redemption rules (₹)">
      <AdminText look="meta">
        Min/max per request, daily and monthly caps, velocity rules. Applies to every ₹ reward redemption. Cancelled and
        rejected requests do not count towards caps or velocity.
      </AdminText>
      {NUMBER_RULES.map(([rule, label]) => (
        <Row key={rule} gap={S.md}>
          <AdminText grow>{label}</AdminText>
          <FormField
            accessibilityLabel={label}
            keyboardType="numeric"
            value={String(rules[rule] ?? '')}
            onChange={(text: string) => change(rule, digitsOf(text))}
            style={{ width: 104 }}
            inputStyle={{ textAlign: 'right' }}
          />
        </Row>
      ))}
      <AdminText look="meta">Profile gates (boolean toggles)</AdminText>
      {PROFILE_GATES.map(([rule, label]) => (
        <SwitchRow
          first
          key={rule}
          label={label}
          value={rules[rule] === true}
          onChange={(isOn) => change(rule, isOn)}
          style={{ paddingHorizontal: 0 }}
        />
      ))}
      <Button kind="primary" label={save.busy ? 'Saving…' : 'Save rules'} disabled={save.busy} onPress={save.run} />
    </Card>
  );
}
