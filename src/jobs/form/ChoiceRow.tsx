import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { withTap } from '../kit/jobsKit';

type Props = {
  title: string;
  blurb?: string;
  left?: ReactNode;
  color: string;
  isOn: boolean;
  disabled?: boolean;
  onPress(): void;
};

/** One choice of a list, for choices that need a picture or a line of explanation. */
export function ChoiceRow({ title, blurb, left, color, isOn, disabled, onPress }: Props) {
  return (
    <Tap
      row
      gap="md"
      pad="md"
      radius={RADIUS.md}
      background={isOn ? `${color}0D` : COLOR.surface}
      border={isOn ? color : COLOR.lineStrong}
      role="radio"
      selected={isOn}
      disabled={disabled}
      onPress={withTap(onPress)}
      style={disabled && { opacity: 0.6 }}
    >
      {left}
      <Stack grow gap={2}>
        <Text size="title" weight={800}>
          {title}
        </Text>
        {blurb ? (
          <Text size="meta" leading={1.45} tone="body">
            {blurb}
          </Text>
        ) : null}
      </Stack>
      {!disabled && (
        <Icon name={isOn ? 'checkmark-circle' : 'ellipse-outline'} size={22} color={isOn ? color : COLOR.faint} />
      )}
    </Tap>
  );
}
