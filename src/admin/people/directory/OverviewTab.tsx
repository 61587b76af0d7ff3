import { C } from '@/design/theme/admin';
import {
  type AdminFullProfile,
  getRewardAck,
  getUserNeighborhoods,
  type RewardAckRecord,
} from '@/lib/api/admin/personRecord';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { type Fact, Facts } from '../../kit/Facts';
import { dateLabel, dotted, orDash, safeDateLabel } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';
import { joinAddr, whenSet } from '../personLooks';

export function OverviewTab({ profile, deletion_request: deletion }: AdminFullProfile) {
  const level = profile.verification_level;
  return (
    <>
      <NeighborhoodsStrip userId={profile.id} />
      <RewardAckStrip userId={profile.id} />
      <Card padded={false}>
        <Facts
          rows={[
            ['Full Name', profile.full_name],
            ['Handle', profile.handle && `@${profile.handle}`],
            ['Bio', profile.bio],
            ['Gender', profile.gender],
            ['DOB', profile.dob],
            ['Home City', profile.home_city_id],
            ['Verification', `Level ${level}`, level >= 2 ? 'ok' : 'warn'],
            ['Reputation', profile.reputation, 'accent'],
            ['Trust Rank', profile.trust_rank, 'identity'],
            ['Profile Visibility', profile.profile_visibility],
            ['Friend Requests', profile.friend_request_setting],
            profile.is_online ? ['Online', 'Yes', 'ok'] : ['Online', 'No', 'neutral'],
            ['Last Seen', safeDateLabel(profile.last_seen_at)],
            ['Joined', safeDateLabel(profile.created_at)],
            profile.onboarding_completed ? ['Onboarding', 'Completed', 'ok'] : ['Onboarding', 'Incomplete', 'warn'],
          ]}
        />
      </Card>
      {deletion && (
        <Card title="Deletion Requested" style={{ backgroundColor: C.badSoft }}>
          <AdminText>
            {dotted(
              `Status: ${deletion.status}`,
              `Requested: ${safeDateLabel(deletion.requested_at)}`,
              deletion.cooldown_ends_at && `Expires: ${safeDateLabel(deletion.cooldown_ends_at)}`,
            )}
          </AdminText>
          {deletion.reason ? <AdminText>Reason: {deletion.reason}</AdminText> : null}
        </Card>
      )}
    </>
  );
}

function NeighborhoodsStrip({ userId }: { userId: string }) {
  const report = useReport(userId, () => getUserNeighborhoods(userId));
  return (
    <Loaded of={report} title="Neighborhoods unavailable" loading={null}>
      {(stays) => (
        <Card title="NEIGHBORHOODS" padded={false}>
          <RuledList
            emptyLabel="No neighborhoods recorded yet"
            rows={stays.map((stay) => ({
              title: joinAddr(orDash(stay.neighborhood_name), stay.city_name),
              meta: safeDateLabel(stay.last_visited_at),
              ...(stay.kind === 'home'
                ? { icon: 'home-outline', tag: 'HOME', tagTone: 'accent' }
                : { icon: 'airplane-outline', tag: 'VISITING', tagTone: 'identity' }),
            }))}
          />
        </Card>
      )}
    </Loaded>
  );
}

function acceptance({ acknowledged, acknowledged_at: at, acknowledged_version: version }: RewardAckRecord): Fact {
  const label = 'Reward terms accepted';
  if (acknowledged) return [label, `Yes · ${dateLabel(at)} · v${version}`, 'ok'];
  return at ? [label, `Outdated (v${version}) — must re-accept`, 'warn'] : [label, 'Not yet — cannot earn', 'bad'];
}

function RewardAckStrip({ userId }: { userId: string }) {
  const report = useReport(userId, () => getRewardAck(userId));
  return (
    <Loaded of={report} title="Reward terms unavailable" loading={null}>
      {(terms) => (
        <Card padded={false}>
          <Facts
            rows={[
              acceptance(terms),
              ['Current terms version', `v${terms.current_version}`],
              ['Lifetime CP', terms.lifetime_cp],
              ['First contribution', dateLabel(terms.first_contribution_at)],
              ...whenSet(['Accepted from', terms.history.at(-1)?.source]),
            ]}
          />
        </Card>
      )}
    </Loaded>
  );
}
