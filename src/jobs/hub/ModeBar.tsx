import { BackArrow } from '@/design/basics/BackArrow';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/jobs';
import { useWordWidth } from '@/design/theme/textScale';
import { C, JOB_MODE, JobsModeMark, R, S, T, withTap } from '../kit/jobsKit';

export function ModeBar({ isHire, cityName, onSwitch }: { isHire: boolean; cityName: string; onSwitch: () => void }) {
  const t = useText();
  const [side, other] = isHire ? (['hire', 'work'] as const) : (['work', 'hire'] as const);
  const { dark, accent } = JOB_MODE[other];
  const wordWidth = useWordWidth(14);
  return (
    <Row
      wrap
      gap={S.sm}
      padX={S.lg}
      padY={6}
      background={C.card}
      style={{ borderBottomWidth: 1, borderBottomColor: C.border }}
    >
      <BackArrow />
      <JobsModeMark mode={side} size={30} />
      <Stack grow style={{ flexBasis: wordWidth }}>
        <Text heading size={14} weight={900} color={JOB_MODE[side].dark} lines={1}>
          {t(JOB_MODE[side].labelKey)}
        </Text>
        {cityName ? (
          <Text {...T.meta} numberOfLines={1}>
            {cityName}
          </Text>
        ) : null}
      </Stack>
      <Tap
        row
        gap={6}
        padX={S.md}
        radius={R.pill}
        border={`${accent}40`}
        hitSlop={12}
        label={t(`jmm_switch_${other}`)}
        onPress={withTap(onSwitch)}
      >
        <Icon name="swap-horizontal" size={15} color={dark} />
        <JobsModeMark mode={other} size={20} />
        <Text size={12.5} weight={900} color={dark}>
          {t(`jmm_switch_${other}`)}
        </Text>
      </Tap>
    </Row>
  );
}
