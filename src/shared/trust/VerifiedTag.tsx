import type { StyleProp, ViewStyle } from 'react-native';
import { Pill } from '@/design/basics/Pill';
import { tierInfo, tierOfProfile } from './tiers';

type Props = {
  level?: number | null;
  /** Read only where no `level` is given. */
  profile?: Parameters<typeof tierOfProfile>[0];
  compact?: boolean;
  lang?: string;
  style?: StyleProp<ViewStyle>;
};

/** Unverified, Basic or Verified, beside the name of whom one deals with. */
export function VerifiedTag({ level, profile, compact = false, lang, style }: Props) {
  const tier = tierInfo(level ?? tierOfProfile(profile));
  return (
    <Pill
      label={lang === 'hi' ? tier.hi : tier.en}
      icon={tier.icon}
      iconSize={compact ? 10 : 12}
      color={tier.fg}
      background={tier.bg}
      padX={compact ? 6 : 8}
      padY={compact ? 1 : 3}
      text={{ fixed: true, size: compact ? 9 : 11 }}
      style={[{ alignSelf: 'auto' }, style]}
    />
  );
}
