import { Icon } from '@/design/basics/Icon';
import { MARK_RADIUS } from '@/design/basics/Pill';
import { Row, type StackProps } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { at, atf } from '@/design/texts/common';
import type { Glyph } from '@/design/theme/icons';
import { COIN, COLOR, RADIUS } from '@/design/theme/theme';
import { TRUST } from '@/design/theme/verification';
import { type CheckedProfile, type CheckKey, checksOf, isVerifiedSeller } from './checks';
import { VerifiedTag } from './VerifiedTag';

type Props = {
  profile?: CheckedProfile | null;
  compact?: boolean;
  /** Every missing check is a button. */
  interactive?: boolean;
  onTapKyc?(key: CheckKey): void;
  lang?: string;
};

const PASSED = {
  icon: 'checkmark-circle',
  color: TRUST.passedInk,
  background: COLOR.successTint,
} as const;
const MISSING = { color: COLOR.faint, background: COLOR.fill };
const PREMIER = { color: COIN.ink, iconColor: COIN.edge, background: COIN.tint };

/** Which of the six checks somebody has passed. */
export function VerificationChips({ profile, compact = false, interactive = false, onTapKyc, lang = 'en' }: Props) {
  if (!profile) return null;
  const checks = checksOf(profile);
  const count = checks.filter((check) => check.passed).length;
  const countColor = count >= 4 ? COLOR.success : count > 0 ? COLOR.brand : COLOR.faint;
  const size = compact ? 9 : 10;
  return (
    <Row wrap gap={5}>
      <VerifiedTag level={profile.verification_level} compact={compact} lang={lang} />
      <Mark
        size={size + 1}
        icon="shield"
        label={`${count}/${checks.length}`}
        color={COLOR.onDark}
        background={countColor}
      />
      {checks.map(({ key, en, hi, icon, passed }) => {
        const label = lang === 'hi' ? hi : en;
        const spoken = atf(passed ? 'vcx_passed' : 'vcx_missing', lang, { check: label });
        const asPicture = { accessible: true, role: 'img', 'aria-label': spoken } as const;
        if (passed) return <Mark key={key} {...PASSED} {...asPicture} size={size} label={label} />;
        const missing = { ...MISSING, size, icon, label };
        // Dimmed like a control that is switched off, and announced as one.
        if (!interactive) return <Mark key={key} {...missing} {...asPicture} aria-disabled style={{ opacity: 0.55 }} />;
        return (
          <Tap key={key} least={0} hitSlop={{ top: 10, bottom: 10 }} label={spoken} onPress={() => onTapKyc?.(key)}>
            {/* Not dimmed: what can be pressed must be readable. */}
            <Mark {...missing} radius={RADIUS.chip} border={COLOR.lineStrong} color={COLOR.muted} />
          </Tap>
        );
      })}
      {isVerifiedSeller(profile) && (
        <Mark
          size={size}
          icon="star"
          label={at('vcx_verified_seller', lang)}
          color={COLOR.warn}
          background={COLOR.warnTint}
        />
      )}
      {profile.is_premier ? <Mark {...PREMIER} size={size} icon="ribbon" label={at('vcx_premier', lang)} /> : null}
    </Row>
  );
}

type MarkProps = StackProps & { icon: Glyph; label: string; size: number; color: string; iconColor?: string };

function Mark({ icon, label, size, color, iconColor = color, ...row }: MarkProps) {
  return (
    <Row gap={3} padX={7} padY={3} radius={MARK_RADIUS} {...row}>
      <Icon name={icon} size={size} color={iconColor} />
      <Text fixed size={size} weight={800} color={color}>
        {label}
      </Text>
    </Row>
  );
}
