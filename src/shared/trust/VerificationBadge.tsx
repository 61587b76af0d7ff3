import { Pill } from '@/design/basics/Pill';
import { useText } from '@/design/texts/common';
import { COLOR, MODULE } from '@/design/theme/theme';
import { TRUST } from '@/design/theme/verification';

const BY_LEVEL = [
  { label: 'va_basic', icon: 'shield-outline', background: COLOR.fill, color: COLOR.muted },
  { label: 'verified', icon: 'shield-checkmark-outline', background: COLOR.successTint, color: TRUST.level1Ink },
  { label: 'vp_trusted', icon: 'shield-checkmark', background: MODULE.news.tint, color: TRUST.level2Ink },
  { label: 'va_l3_title', icon: 'ribbon', background: COLOR.warnTint, color: COLOR.warn },
] as const;

/** Somebody's level, beside their name on a profile or in a list of people. */
export function VerificationBadge({ level, size = 'sm' }: { level?: number | null; size?: 'sm' | 'lg' }) {
  const t = useText();
  const { label, ...look } = BY_LEVEL[level ?? 0] ?? BY_LEVEL[0];
  const isLarge = size === 'lg';
  return (
    <Pill
      {...look}
      label={t(label)}
      iconSize={isLarge ? 14 : 12}
      padX={isLarge ? 11 : 8}
      padY={isLarge ? 5 : 3}
      text={{ size: isLarge ? 13 : 11 }}
      style={{ alignSelf: 'auto' }}
    />
  );
}
