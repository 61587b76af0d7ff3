import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import {
  adminFreezeUserWallets,
  adminPostsLeftUp,
  adminSetUserFlags,
  adminSetVerificationLevel,
  type DirectoryUserRow,
} from '@/lib/api/admin/people';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { useWrite } from '../../kit/useWrite';
import { HomeCityChange } from '../record/HomeCityChange';
import { leftUpWords, PostsLeftUp } from './PostsLeftUp';

type Outcome = { says: string; change?: Partial<DirectoryUserRow> };

/** By what was asked for and what holds now. */
const FREEZE_OUTCOMES = {
  'true true': 'Wallets frozen',
  'false false': 'Wallets unfrozen',
  'false true': 'A fraud case still holds this account: see Money › Fraud.',
  'true false': 'Nothing was frozen, as no other admin could undo it.',
};

type Props = { user: DirectoryUserRow; onChanged(change: Partial<DirectoryUserRow>): void };

export function AdminActions({ user, onChanged }: Props) {
  const { id: userId, home_city_id, is_banned, is_frozen, is_deleted } = user;
  const [typedLevel, setTypedLevel] = useState('');
  // One latch for all four, so that none starts while another runs.
  const { run, busy } = useWrite(async (write: () => Promise<Outcome>) => {
    const { says, change = {} } = await write();
    tell('Done', says);
    onChanged(change);
  });

  async function setLevel() {
    if (!/^[0-3]$/.test(typedLevel)) return tell('Invalid', 'Level must be 0-3.');
    const level = Number(typedLevel);
    const isSet = await run(async () => {
      await adminSetVerificationLevel(userId, level);
      return {
        says: `Verification level set to ${level}. NC bonus auto-credited if applicable.`,
        change: { verification_level: level },
      };
    });
    if (isSet) setTypedLevel('');
  }

  /** On a phone the way to take them down is further below. */
  async function withPostsLeftUp(says: string) {
    const { count } = await adminPostsLeftUp(userId).catch(() => ({ count: 0 }));
    return count > 0 ? `${says}. ${leftUpWords(count)} See below.` : says;
  }

  const setBanned = (isBanned: boolean) =>
    run(async () => {
      await adminSetUserFlags({ userId, isBanned });
      const says = isBanned ? await withPostsLeftUp('User banned') : 'User unbanned';
      return { says, change: { is_banned: isBanned } };
    });

  const setFrozen = (isFrozen: boolean) =>
    run(async () => {
      const reply = await adminFreezeUserWallets({ userId, isFrozen });
      return { says: FREEZE_OUTCOMES[`${isFrozen} ${reply.is_frozen}`], change: { is_frozen: reply.is_frozen } };
    });

  async function softDelete() {
    const message = 'Soft-delete this user? This cannot be easily undone.';
    if (await confirm({ title: 'Confirm', message, yes: 'Delete', isDestructive: true }))
      run(async () => {
        await adminSetUserFlags({ userId, isDeleted: true });
        return { says: await withPostsLeftUp('User soft-deleted'), change: { is_deleted: true } };
      });
  }

  return (
    <Card title="ADMIN ACTIONS">
      <Row gap={S.md}>
        <FormField
          placeholder="Level (0-3)"
          keyboardType="number-pad"
          maxLength={1}
          editable={!busy}
          value={typedLevel}
          onChange={setTypedLevel}
          style={{ flex: 1 }}
        />
        <Button flex={1} size="md" kind="primary" label="Set Level" disabled={busy} onPress={setLevel} />
      </Row>
      <Row gap={S.md}>
        <Button
          flex={1}
          size="md"
          kind={is_banned ? 'dark' : 'danger'}
          label={is_banned ? 'Unban' : 'Ban'}
          disabled={busy}
          onPress={() => setBanned(!is_banned)}
        />
        <Button
          flex={1}
          size="md"
          label={is_frozen ? 'Unfreeze Wallet' : 'Freeze Wallet'}
          disabled={busy}
          onPress={() => setFrozen(!is_frozen)}
        />
      </Row>
      <HomeCityChange userId={userId} cityId={home_city_id} onChanged={(id) => onChanged({ home_city_id: id })} />
      <Button
        size="md"
        kind="danger"
        icon="trash-outline"
        label="Soft Delete"
        disabled={busy || is_deleted}
        onPress={softDelete}
      />
      {(is_banned || is_deleted) && <PostsLeftUp userId={userId} />}
    </Card>
  );
}
