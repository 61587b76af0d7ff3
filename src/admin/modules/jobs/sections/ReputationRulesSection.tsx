/*
 * Shows the app-wide reputation rules as a read-only list, with the base points of a rule as a
 * badge beside its title. The rules are fetched once through the report and mapped to boxes;
 * nothing here applies the curve or the clamping that the hint describes.
 */
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { listReputationRules, type ReputationRule } from '@/lib/api/admin/jobsPage';
import { AdminText } from '../../../kit/AdminText';
import { KindTag } from '../../../kit/adminStatus';
import { Loaded } from '../../../kit/Loaded';
import { withCount } from '../../../kit/useQueue';
import { useReport } from '../../../kit/useReport';
import { Box, Hint, Section } from '../Section';
import { signed } from '../wording';

export function ReputationRulesSection() {
  const report = useReport('reputation rules', listReputationRules);
  return (
    <Section
      icon="ribbon"
      title={withCount('Reputation — app-wide scoring', report)}
      hint="Base values below. The app applies a combined diminishing curve on top (gains shrink as the score rises — top is hardest), penalties are flat, and it clamps 0–1000. Read-only: config rows are edited in “Penalty & Reward Config”."
      onRefresh={report.reload}
    >
      <Loaded of={report}>
        {(rules) =>
          rules.map((rule) => (
            <Box key={rule.event_key} title={rule.label_en ?? ''} right={<ValueBadge rule={rule} />}>
              <Row wrap gap={S.sm}>
                <KindTag label={rule.module} />
                {rule.config_driven && <KindTag label="config-driven" />}
                {rule.kind === 'variable' && <KindTag tone="accent" label="variable" />}
              </Row>
              {rule.note ? <Hint>{rule.note}</Hint> : null}
            </Box>
          ))
        }
      </Loaded>
    </Section>
  );
}

/**
 * A null base means there is no fixed number, so a word replaces it: 'config' for a config-driven
 * rule, otherwise 'varies'. The strict null check lets 0 through as a number.
 */
function ValueBadge({ rule: { base_points, config_driven } }: { rule: ReputationRule }) {
  if (base_points === null) return <Hint>{config_driven ? 'config' : 'varies'}</Hint>;
  // Above zero takes the good colour and anything else badText, so 5 reads "+5" and -5 reads "-5".
  return (
    <AdminText size={14} weight={900} color={base_points > 0 ? C.good : C.badText}>
      {signed(base_points)}
    </AdminText>
  );
}
