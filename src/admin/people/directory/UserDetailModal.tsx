import { useState } from 'react';
import { Face } from '@/design/basics/Face';
import { C } from '@/design/theme/admin';
import type { DirectoryUserRow } from '@/lib/api/admin/people';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import type { Figure } from '../../kit/Figures';
import { Figures } from '../../kit/Figures';
import { FullScreen } from '../../kit/FullScreen';
import { count, dateLabel, orDash } from '../../kit/formats';
import { AdminActions } from './AdminActions';
import { AdminUserDetailCard } from './AdminUserDetailCard';
import { PersonMarks } from './PersonMarks';

type Props = { user: DirectoryUserRow; onChanged(): unknown; onClose(): void };

/** A row of the directory in full, what the backend knows beside it, and what an admin can do to the person. */
export function UserDetailModal({ user: tapped, onChanged, onClose }: Props) {
  const [user, setUser] = useState(tapped);
  const [changes, setChanges] = useState(0);
  const name = user.full_name || user.first_name || user.handle || 'User';

  function noteChange(change: Partial<DirectoryUserRow>) {
    setUser({ ...user, ...change });
    setChanges(changes + 1);
    onChanged();
  }

  return (
    <FullScreen
      title={name}
      subtitle={user.handle ? `${user.handle}@nuvato` : orDash(user.user_code)}
      left={<Face uri={user.avatar_url} name={name} size={36} />}
      right={<PersonMarks user={user} />}
      onClose={onClose}
    >
      <Card title="PROFILE">
        <Figures columns={2} figures={figuresOf(user)} />
        <AdminText selectable look="mono" size={10}>
          UUID: {user.id}
        </AdminText>
      </Card>
      <AdminUserDetailCard key={changes} userId={user.id} />
      <AdminActions user={user} onChanged={noteChange} />
    </FullScreen>
  );
}

function figuresOf(user: DirectoryUserRow): Figure[] {
  const check = (label: string, holds: boolean, yes: string, no: string) =>
    holds ? { label, value: yes, color: C.good } : { label, value: no, color: C.badText };
  const mark = (label: string, holds: boolean, yes: string, color: string) =>
    holds ? { label, value: yes, color } : { label, value: 'No', color: C.faint };
  return [
    { label: 'User Code', value: orDash(user.user_code) },
    check('Email', user.email_verified, 'Verified', 'Not verified'),
    { label: 'Phone', value: orDash(user.phone_e164) },
    check('Phone Verified', user.phone_verified, 'Yes', 'No'),
    { label: 'Reputation', value: user.reputation },
    { label: 'VedavOvod', value: user.trust_rank },
    { label: 'NC Balance', value: count(user.nc_balance), color: C.accentText },
    { label: 'Money (paise)', value: count(user.money_balance_paise) },
    { label: 'Home City', value: orDash(user.home_city_id) },
    { label: 'Gender', value: orDash(user.gender) },
    { label: 'DOB', value: orDash(user.dob) },
    { label: 'Signup Method', value: orDash(user.signup_method) },
    { label: 'Joined', value: dateLabel(user.created_at) },
    mark('Is Admin', user.is_admin, 'Yes', C.identity),
    mark('Is Moderator', user.is_moderator, 'Yes', C.identity),
    ...([0, 1, 2] as const).map((level) =>
      mark(`L${level} Bonus`, user[`welcome_bonus_l${level}_claimed`], 'Claimed', C.good),
    ),
  ];
}
