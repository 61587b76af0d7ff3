/*
 * Shows who a person is: a header with name and status pills, then cards for identity, home
 * address, and contact and verification. Data comes in as the person's record and is only
 * formatted here. Two actions write to the server, lifting a news ban and changing the home city.
 * Both are given the same reload, so the record is fetched again after either succeeds.
 */
import { Face } from '@/design/basics/Face';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminLiftNewsBan } from '@/lib/api/admin/news';
import type { AdminUserRecord } from '@/lib/api/admin/personRecord';
import { AdminText } from '../../kit/AdminText';
import { Bubble, StatusPill } from '../../kit/adminStatus';
import { Button } from '../../kit/Button';
import { Card, RULE } from '../../kit/Card';
import { Facts } from '../../kit/Facts';
import { dateLabel, orDash } from '../../kit/formats';
import { useWrite } from '../../kit/useWrite';
import { joinAddr, levelTone, tierColor, whenSet } from '../personLooks';
import { onOffTag, Tags } from '../Tags';
import { HomeCityChange } from './HomeCityChange';

type Profile = AdminUserRecord['profile'];

/**
 * Each pair joins a flag in verif_flags to its tag, in display order. The keyof type makes a
 * misspelt flag a compile error.
 */
const CHECKS: [keyof AdminUserRecord['verif_flags'], string][] = [
  ['email_verified', 'Email'],
  ['mobile_verified', 'Mobile'],
  ['aadhar_verified', 'Aadhaar'],
  ['pan_verified', 'PAN'],
  ['addresses_added', 'Address'],
  ['kyc_docs_uploaded', 'KYC docs'],
];

/**
 * Empty parts are filtered out before joining, so a first and last name without a middle one are
 * separated by a single space. Parts made only of spaces are trimmed away, and full_name is then
 * used. The result can still be empty, which is why the header passes it through orDash.
 */
export const displayName = ({ first_name, middle_name, last_name, full_name }: Profile) =>
  [first_name, middle_name, last_name].filter(Boolean).join(' ').trim() || full_name;

/**
 * The tick needs both a value and its flag. A flag set on a missing phone or email adds nothing,
 * so a tick never stands alone.
 */
const ticked = (value: string | null, isVerified: boolean) => (value && isVerified ? `${value}  ✓` : value);

/**
 * HomeCityChange calls onChanged with the new city id, but reload takes no arguments and simply
 * fetches the record afresh.
 */
export function Identity({ profile, address, verif_flags, reload }: AdminUserRecord & { reload(): Promise<unknown> }) {
  const { address_line1, address_line2, address_line3, pincode } = address;
  // Fallbacks keep different gaps apart. A neighborhood with an id but no name reads "Unknown
  // name", while one without an id reads "Not set"; a home city without a name shows its raw id.
  // The ticks beside phone and email come from profile, whereas the tags below them come from
  // verif_flags, and nothing here reconciles the two.
  return (
    <>
      <Head profile={profile} reload={reload} />
      <Card title="Identity" padded={false}>
        <Facts
          rows={[
            ['Joined', dateLabel(profile.created_at)],
            ['Last seen', dateLabel(profile.last_seen_at)],
            ['First name', profile.first_name],
            ['Middle name', profile.middle_name],
            ['Last name', profile.last_name],
            ['Age', profile.age_years ? `${profile.age_years} yrs` : null],
            ['DOB', profile.dob ? dateLabel(profile.dob) : 'Not set'],
            ['Gender', profile.gender],
            ['Occupation', profile.occupation],
            ['Language', profile.preferred_language?.toUpperCase()],
            ['Home city', profile.city_name || profile.home_city_id],
            ['Neighborhood', profile.neighborhood_name || (profile.home_neighborhood_id ? 'Unknown name' : 'Not set')],
          ]}
        />
        <Stack pad={S.xl} style={RULE}>
          <HomeCityChange userId={profile.id} cityId={profile.home_city_id} onChanged={reload} />
        </Stack>
      </Card>
      <Card title="Home address" padded={false}>
        <AdminText selectable style={{ paddingHorizontal: S.xl, paddingBottom: S.md }}>
          {joinAddr(address_line1, address_line2, address_line3, pincode) || 'Address not provided yet.'}
        </AdminText>
        <Facts
          rows={whenSet(
            ['Line 1', address_line1],
            ['Line 2', address_line2],
            ['Line 3', address_line3],
            ['Pincode', pincode],
            ['State', address.home_state_id],
            ['Country', address.home_country_id],
          )}
        />
      </Card>
      <Card title="Contact & verification" padded={false}>
        <Facts
          rows={[
            ['Phone', ticked(profile.phone_e164, profile.phone_verified)],
            ['Email', ticked(profile.email, profile.email_verified)],
            ['Trust rank', profile.trust_rank],
            ['Reputation', profile.reputation],
            ['Onboarding', profile.onboarding_completed ? 'Completed' : 'Pending'],
          ]}
        />
        <Stack pad={S.xl} style={RULE}>
          <Tags tags={CHECKS.map(([flag, label]) => onOffTag(label, verif_flags[flag]))} />
        </Stack>
      </Card>
    </>
  );
}

/**
 * Sits at the top of the page and owns the news ban action. The pills are independent of each
 * other, so a person can be shown as both "ADMIN" and "BANNED".
 */
function Head({ profile, reload }: { profile: Profile; reload(): Promise<unknown> }) {
  const { completeness_tier: tier, verification_level: level } = profile;
  // The order matters: reloading before the ban is lifted could fetch the old state and leave the
  // pill and button in place. If lifting fails, the reload is skipped.
  const lift = useWrite(async () => {
    await adminLiftNewsBan(profile.id);
    await reload();
  });
  // The small line falls back from handle to full_name to "unknown". The tier must be a string,
  // because toUpperCase is called on it without a check. The button shares its condition with the
  // "NEWS BAN" pill, so both go once the fresh record no longer has the flag.
  return (
    <Card raised>
      <Row gap={S.md}>
        <Face uri={profile.avatar_url} name={displayName(profile)} size={48} />
        <Stack grow gap={2}>
          <AdminText look="small">@{profile.handle || profile.full_name || 'unknown'}</AdminText>
          <AdminText look="screenTitle">{orDash(displayName(profile))}</AdminText>
          <AdminText look="meta">{orDash(profile.email)}</AdminText>
        </Stack>
      </Row>
      <Row wrap gap={S.sm}>
        <Bubble
          label={`${tier.toUpperCase()} · ${profile.profile_completeness}%`}
          color={tierColor(tier)}
          fill={C.fill}
          height={22}
          padX={9}
        />
        <StatusPill label={`L${level}`} tone={levelTone(level)} />
        {profile.is_admin && <StatusPill label="ADMIN" tone="accent" />}
        {profile.is_moderator && <StatusPill label="MOD" tone="identity" />}
        {profile.is_banned && <StatusPill label="BANNED" tone="bad" />}
        {profile.is_news_banned && <StatusPill label="NEWS BAN" tone="bad" />}
        {profile.is_deleted && <StatusPill label="DELETED" tone="neutral" />}
      </Row>
      {profile.is_news_banned && (
        <Button label="Lift news ban" size="md" disabled={lift.busy} onPress={() => lift.run()} />
      )}
    </Card>
  );
}
