import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import {
  adminFreezeUserWallets,
  adminSetUserFlags,
  adminSetVerificationLevel,
  type DirectoryUserRow,
} from '@/lib/api/admin/people';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { useWrite } from '../../kit/useWrite';

type Props = { user: DirectoryUserRow; onChanged(change: Partial<DirectoryUserRow>): void };

export function AdminActions({ user: { id: userId, is_banned }, onChanged }: Props) {
  const [typedLevel, setTypedLevel] = useState('');
  // One latch for all four, so that none starts while another runs.
  const { run, busy } = useWrite(
    async (write: () => Promise<unknown>, done: string, change?: Partial<DirectoryUserRow>) => {
      await write();
      tell('Done', done);
      onChanged(change ?? {});
    },
  );

  async function setLevel() {
    if (!/^[0-3]$/.test(typedLevel)) return tell('Invalid', 'Level must be 0-3.');
    const level = Number(typedLevel);
    const done = `Verification level set to ${level}. NC bonus auto-credited if applicable.`;
    if (await run(() => adminSetVerificationLevel(userId, level), done, { verification_level: level }))
      setTypedLevel('');
  }

  function setBanned(isBanned: boolean) {
    run(() => adminSetUserFlags({ userId, isBanned }), isBanned ? 'User banned' : 'User unbanned', {
      is_banned: isBanned,
    });
  }

  const freeze = () => run(() => adminFreezeUserWallets({ userId, isFrozen: true }), 'Wallets frozen');

  async function softDelete() {
    const message = 'Soft-delete this user? This cannot be easily undone.';
    if (await confirm({ title: 'Confirm', message, yes: 'Delete', isDestructive: true }))
      run(() => adminSetUserFlags({ userId, isDeleted: true }), 'User soft-deleted');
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
        <Button flex={1} size="md" label="Freeze Wallet" disabled={busy} onPress={freeze} />
      </Row>
      <Button size="md" kind="danger" icon="trash-outline" label="Soft Delete" disabled={busy} onPress={softDelete} />
    </Card>
  );
}
