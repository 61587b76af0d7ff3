import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { v2AdminApplyConfigPenalty, v2GetPenaltyConfig } from '@/lib/api/admin/jobPenalties';
import { createWriteKey } from '@/lib/writeKey';
import { AdminText } from '../../../kit/AdminText';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { Loaded } from '../../../kit/Loaded';
import { Press } from '../../../kit/Press';
import { useForm } from '../../../kit/useForm';
import { useReport } from '../../../kit/useReport';
import { Hint, Section } from '../Section';
import { WriteButton } from '../WriteButton';

export function ConfigPenaltySection() {
  const config = useReport('job penalties to apply', v2GetPenaltyConfig);
  const { form, field, reset } = useForm({ userId: '', note: '' });
  const [chosenKey, setChosenKey] = useState<string | null>(null);
  const [writeKey] = useState(createWriteKey);

  async function apply() {
    const sent = writeKey.of([form, chosenKey]);
    const done = await v2AdminApplyConfigPenalty(form.userId, chosenKey, form.note, sent);
    writeKey.spend();
    const action = done.extra_action ? `, Action: ${done.extra_action}` : '';
    tell(
      'Applied',
      `${done.config_key}: Rep ${done.reputation_change}, NC ${done.nc_change}, Rating ${done.rating_change}${action}`,
    );
    reset();
    setChosenKey(null);
  }

  return (
    <Section
      icon="hammer"
      title="Apply Config Penalty"
      hint="Apply a full penalty set (rep + NC + rating + action) from config in one click."
    >
      <FormField {...field('userId')} placeholder="Target User ID (UUID)" autoCapitalize="none" />
      <FormField {...field('note')} placeholder="Note (optional)" />
      <Hint>Select penalty to apply:</Hint>
      <Loaded of={config}>
        {(rows) => (
          <Row wrap gap={S.sm}>
            {rows
              .filter((row) => row.reputation_change < 0 || row.nc_change < 0)
              .map(({ config_key, reputation_change, nc_change }) => {
                const isChosen = config_key === chosenKey;
                const color = isChosen ? C.onInk : undefined;
                return (
                  <Press
                    key={config_key}
                    padX={S.md}
                    padY={S.sm}
                    radius={R.md}
                    background={isChosen ? C.badText : C.surfaceSunken}
                    selected={isChosen}
                    onPress={() => setChosenKey(isChosen ? null : config_key)}
                  >
                    <AdminText look="bodyStrong" lines={1} color={color}>
                      {config_key}
                    </AdminText>
                    <Hint color={color}>{`Rep ${reputation_change}, NC ${nc_change}`}</Hint>
                  </Press>
                );
              })}
          </Row>
        )}
      </Loaded>
      <WriteButton
        kind="danger"
        label={`Apply: ${chosenKey ?? 'Select above'}`}
        disabled={!chosenKey || !form.userId.trim()}
        write={apply}
      />
    </Section>
  );
}
