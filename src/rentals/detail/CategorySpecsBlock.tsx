import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { type Answers, type FormattedSpec, groupSpecs, type SpecRow, type SpecSchema } from './specs';

type Props = { schema: SpecSchema; specifications: Answers; title: string };

/** All that the owner has answered, group by group. */
export function CategorySpecsBlock({ schema, specifications, title }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { groups, others } = groupSpecs(schema, specifications, lang);
  const n = groups.reduce((sum, { rows }) => sum + rows.length, others.length);
  if (n === 0) return null;
  return (
    <Section title={title} right={<Pill label={t(byCount('rd_specs_many', n), { n })} />}>
      {groups.map(({ name, icon, rows }) => (
        <Group key={name} name={name || t('details')} icon={icon} rows={rows} />
      ))}
      {others.length > 0 && (
        <Group name={t('rd_also_mentioned')} icon="ellipsis-horizontal-circle-outline" rows={others} />
      )}
    </Section>
  );
}

function Group({ name, icon, rows }: { name: string; icon: Glyph; rows: SpecRow[] }) {
  return (
    <Card pad={0} gap={0} radius={RADIUS.md}>
      <Row gap="sm" padX="lg" padY="md">
        <Icon name={icon} size={16} tone="brandDeep" />
        <Text grow size="label" weight={800} tone="body" style={{ textTransform: 'uppercase' }}>
          {name}
        </Text>
      </Row>
      {rows.map(({ key, label, spec }) => (
        <Row key={key} accessible gap="md" padX="lg" padY="md" style={RULE}>
          <Text grow tone="muted" lines={2}>
            {label}
          </Text>
          <Row wrap gap="xs" justify="flex-end" style={{ maxWidth: '60%' }}>
            <Answer {...spec} />
          </Row>
        </Row>
      ))}
    </Card>
  );
}

function Answer({ kind, value }: FormattedSpec) {
  const t = useText();
  if (kind === 'chips') return value.map((choice) => <Pill key={choice} label={choice} />);
  if (kind === 'bool')
    return value ? <Pill tone="success" icon="checkmark" label={t('yes')} /> : <Pill icon="close" label={t('no')} />;
  return (
    <Text shrink weight={700} align="right">
      {value}
    </Text>
  );
}

const RULE = { borderTopWidth: 1, borderTopColor: COLOR.line };
