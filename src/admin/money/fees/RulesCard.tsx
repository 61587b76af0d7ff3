import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { getAppConfig } from '@/lib/api/admin/appConfig';
import { adminChangeConfig } from '@/lib/api/admin/config';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { changeLines, confirmReach } from '../../kit/confirmReach';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { SwitchRow } from '../../kit/SwitchRow';
import { useForm } from '../../kit/useForm';
import { useWrite } from '../../kit/useWrite';
import { digitsOf } from '../moneyWords';
import { checkedRules, NUMBER_RULES, PROFILE_GATES, type Rules } from './redemptionRules';

const LABELS = Object.fromEntries([...NUMBER_RULES, ...PROFILE_GATES]);

/** The limits that every withdrawal must meet. */
export function RulesCard({ stored }: { stored: Rules }) {
  const texts = Object.fromEntries(NUMBER_RULES.map(([rule]) => [rule, String(stored[rule] ?? '')]));
  const { form, changed, changedIn, isChanged, field } = useForm<Rules>({ ...stored, ...texts });
  const save = useWrite(
    async () => {
      const { inr_withdraw_rules } = await getAppConfig(['inr_withdraw_rules']);
      const checked = checkedRules({ ...inr_withdraw_rules, ...changed });
      const sent = changedIn(checked);
      const changes = changeLines(LABELS, inr_withdraw_rules ?? {}, sent);
      if (!(await confirmReach('Change the withdrawal rules?', {}, { changes }))) return;
      await adminChangeConfig('inr_withdraw_rules', sent);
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
            value={String(form[rule])}
            onChange={(text: string) => field(rule).onChange(digitsOf(text))}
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
          value={form[rule] === true}
          onChange={field(rule).onChange}
          style={{ paddingHorizontal: 0 }}
        />
      ))}
      <Button
        kind="primary"
        label={save.busy ? 'Saving…' : 'Save rules'}
        disabled={save.busy || !isChanged}
        onPress={save.run}
      />
    </Card>
  );
}
