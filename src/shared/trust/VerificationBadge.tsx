import { Pill } from '@/design/basics/Pill';
import { useLanguage } from '@/design/language/language';
import { tierInfo } from './tiers';

/** Somebody's level, beside their name on a profile or in a list of people. Unlike `VerifiedTag` it grows with the letters. */
export function VerificationBadge({ level, size = 'sm' }: { level?: number | null; size?: 'sm' | 'lg' }) {
  const { lang } = useLanguage();
  const tier = tierInfo(level);
  const isLarge = size === 'lg';
  return (
    <Pill
      label={tier[lang]}
      icon={tier.icon}
      color={tier.fg}
      background={tier.bg}
      iconSize={isLarge ? 14 : 12}
      padX={isLarge ? 11 : 8}
      padY={isLarge ? 5 : 3}
      text={{ size: isLarge ? 13 : 11 }}
      style={{ alignSelf: 'auto' }}
    />
  );
}
