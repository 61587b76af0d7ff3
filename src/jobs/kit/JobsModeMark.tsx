import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/jobs';
import { C, JOB_MODE, type JobSide, S } from '@/design/theme/jobs';

type Props = {
  mode?: JobSide;
  size?: number;
  /** Writes the side's name beside the badge. */
  label?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Says at a glance which side a screen is on: finding work, or hiring. */
export function JobsModeMark({ mode = 'work', size = 28, label, style }: Props) {
  const t = useText();
  const { accent, dark, soft, glyph, fill, shape, labelKey } = JOB_MODE[mode];
  const isSolid = fill === 'solid';
  return (
    <Row accessible role="img" accessibilityLabel={t(labelKey)} gap={S.sm} style={style}>
      <Stack
        center
        background={isSolid ? accent : soft}
        border={accent}
        radius={shape === 'circle' ? size / 2 : Math.round(size * 0.3)}
        style={{ width: size, height: size }}
      >
        <Icon name={glyph} size={Math.round(size * 0.55)} color={isSolid ? C.onPrimary : accent} />
      </Stack>
      {label && (
        <Text shrink size={14} weight={900} color={dark}>
          {t(labelKey)}
        </Text>
      )}
    </Row>
  );
}
