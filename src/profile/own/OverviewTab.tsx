/*
 * Builds the overview side of one's own profile: completeness and verification, wallet, reputation
 * and home city. It holds no state, and works from the `me` it is given. Sections that need the
 * profile wait for it, while the wallet and the scores are drawn at once with zeros where figures
 * are missing. Saving a city calls `loadAll`, and what comes back through `me` decides whether the
 * city can still be edited.
 */
import { useNavigation } from '@react-navigation/native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import type { Glyph } from '@/design/theme/icons';
import { COIN, COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { formatNumber } from '@/lib/values/numbers';
import { HomeCityPicker } from '@/shared/city/HomeCityPicker';
import { VerificationChips } from '@/shared/trust/VerificationChips';
import { ProfileCompletenessMeter } from '../public/ProfileCompletenessMeter';
import { ScoreBox } from '../ScoreBox';
import { SectionHead } from '../SectionHead';
import { useProfileText } from './profileTexts';
import type { OwnProfile } from './useOwnProfile';
import { VotePowerCard } from './VotePowerCard';

/**
 * The city picker is editable only while the profile has no `home_city_id`. Once a saved one
 * arrives after `loadAll`, the same picker is shown locked.
 */
export function OverviewTab({ me: { profile, stats, balance, loadAll } }: { me: OwnProfile }) {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const t = useProfileText();
  // Missing figures count as 0, and the two pills appear as soon as either is above it. With 0
  // earned and 5 spent both are shown, so the row keeps its two halves.
  const [added, spent] = [stats?.nc_added ?? 0, stats?.nc_spent ?? 0];
  // The same two values feed the vote power card and the score boxes below it, so they can't
  // disagree. A missing `verification_level` is likewise passed on as 0, which makes that card ask
  // for verification.
  const [reputation, trustRank] = [profile?.reputation ?? 0, profile?.trust_rank ?? 0];
  // A tapped verification chip leads to one of two screens: `phone` and `email` go to
  // `VerifyAccount` with the key as focus, and any other key goes to `VerifyDigiLocker` as the
  // document type. A new kind of contact check would have to be added to that condition.
  return (
    <>
      {/* Until the whole profile is there, a full one would be called empty. */}
      {profile?.profile_completeness !== undefined && (
        <ProfileCompletenessMeter profile={profile} onTap={() => navigation.navigate('EditProfile')} />
      )}
      {profile && (
        <VerificationChips
          interactive
          profile={profile}
          lang={lang}
          onTapKyc={(key) =>
            key === 'phone' || key === 'email'
              ? navigation.navigate('VerifyAccount', { focus: key })
              : navigation.navigate('VerifyDigiLocker', { docType: key })
          }
        />
      )}

      <SectionHead title={t('secWallet')} />
      <Card gap="sm" onPress={() => navigation.navigate('Wallet')}>
        <Row gap="md">
          <IconTile name="sparkles" color={COIN.ink} background={COIN.tint} />
          <Stack grow>
            <Text size="meta" weight={700} tone="muted">
              {t('nc')}
            </Text>
            <Text size="h2" weight={900}>
              {balance}
            </Text>
          </Stack>
          <Row gap={2} padX="md" padY="xs" radius={RADIUS.cardLg} background={COLOR.brandTint}>
            <Text size="meta" weight={800} tone="brandDeep">
              {t('viewAll')}
            </Text>
            <Icon name="chevron-forward" size={14} tone="brandDeep" />
          </Row>
        </Row>
        <Text size="meta" tone="muted">
          {t('ncNote')}
        </Text>
      </Card>
      {(added > 0 || spent > 0) && (
        <Row gap="md" align="stretch">
          <StatPill icon="arrow-down-circle" label={t('ncEarned')} value={added} color={COLOR.success} />
          <StatPill icon="arrow-up-circle" label={t('ncSpent')} value={spent} color={COLOR.danger} />
        </Row>
      )}

      <SectionHead title={t('secReputation')} color={MODULE.feed.accent} />
      <VotePowerCard reputation={reputation} trustRank={trustRank} level={profile?.verification_level ?? 0} />
      <Row gap="md" align="stretch">
        <ScoreBox mark={<Icon name="star" tone="brand" />} value={reputation} label={t('reputation')} />
        <ScoreBox mark={<Icon name="shield" tone="danger" />} value={trustRank} label={t('vedavOvod')} />
      </Row>

      <SectionHead title={t('secCity')} color={MODULE.discover.accent} />
      {profile && (
        <Card>
          <HomeCityPicker
            showPincodeLookup
            currentCityId={profile.home_city_id}
            pincode={profile.pincode}
            editable={!profile.home_city_id}
            onSaved={loadAll}
          />
        </Card>
      )}
    </>
  );
}

/**
 * One half of the earned and spent row. `grow` lets the two pills share the width.
 */
function StatPill({ icon, label, value, color }: { icon: Glyph; label: string; value: number; color: string }) {
  // The border and background are made by appending two hex digits of opacity to the colour: `33`
  // is about 20 percent and `0D` about 5. That needs `color` to be in the six-digit `#rrggbb`
  // form; a named or shortened colour would give an invalid string.
  return (
    <Row grow gap="sm" pad="md" radius={RADIUS.card} border={`${color}33`} background={`${color}0D`}>
      <Icon name={icon} color={color} />
      <Stack grow>
        <Text size="label" weight={700} tone="body">
          {label}
        </Text>
        <Text size="title" weight={900}>
          {formatNumber(value)}
        </Text>
      </Stack>
    </Row>
  );
}
