import type { StyleProp, ViewStyle } from 'react-native';
import { Pill } from '@/design/basics/Pill';
import { useText } from '@/design/texts/listingForms';

type Props = {
  availability?: { available: boolean; label: string; detail?: string | null } | null;
  size?: 'sm' | 'md';
  style?: StyleProp<ViewStyle>;
};

export function AvailabilityTag({ availability, size = 'sm', style }: Props) {
  const t = useText();
  const { available = true, label = t('x2_availability_contr_available'), detail } = availability ?? {};
  const isSmall = size === 'sm';
  return (
    <Pill
      accessible
      accessibilityLabel={available ? label : t('x2_availability_contr_unavailable', { v: detail ?? '' })}
      tone={available ? 'success' : 'neutral'}
      icon="ellipse"
      iconSize={6}
      label={label}
      padX={isSmall ? 6 : 9}
      padY={isSmall ? 2 : 4}
      text={{ size: isSmall ? 9.5 : 11, numberOfLines: 1 }}
      style={style}
    />
  );
}
