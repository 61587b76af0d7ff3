import { GroupLabel } from '@/design/basics/GroupLabel';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/jobs';
import { COLOR } from '@/design/theme/theme';
import { C, HIT, R, S, T, withTap } from '../kit/jobsKit';

const CELLS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

type Props = { label: string; weight?: number | null; value: number; onChange: (score: number) => void; color: string };

export function RatingBar({ label, weight, value, onChange, color }: Props) {
  const t = useText();
  return (
    <Stack gap={6}>
      <Row gap={S.sm}>
        <GroupLabel grow weight={800} lines={2}>
          {label}
        </GroupLabel>
        {weight ? <Text {...T.meta}>{`${Math.round(weight)}%`}</Text> : null}
        <Text weight={900} color={color}>{`${value}/10`}</Text>
      </Row>
      <Row role="radiogroup" aria-label={label} gap={3}>
        {CELLS.map((n) => (
          <Tap
            key={n}
            role="radio"
            selected={n === value}
            label={t('jrmx_cell', { label, n })}
            grow
            center
            least={0}
            radius={R.sm}
            background={n <= value ? color : COLOR.fill}
            style={{ minHeight: HIT }}
            onPress={withTap(() => onChange(n))}
          >
            <Text fixed size={13} weight={800} color={n <= value ? C.onPrimary : COLOR.body}>
              {n}
            </Text>
          </Tap>
        ))}
      </Row>
    </Stack>
  );
}
