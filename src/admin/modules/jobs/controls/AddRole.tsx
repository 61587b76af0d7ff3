/*
 * Adds a role to the jobs catalogue under a category the admin picks. The typed name can bring up
 * a suggested category, which takes effect only when tapped, so it does not override a choice
 * already made. After the write, the caller's refresh runs before the success message.
 */
import { useState } from 'react';
import { CATCH_ALL_GROUP, JOB_TAXONOMY } from '@/constants/jobs/taxonomy';
import { LONGEST } from '@/constants/longest';
import { Icon } from '@/design/basics/Icon';
import { C, S } from '@/design/theme/admin';
import { v3UpsertCategory } from '@/lib/api/admin/jobCatalogue';
import { suggestPlacement } from '@/lib/jobs/taxonomySearch';
import { AdminText } from '../../../kit/AdminText';
import { Chip, ChipRow } from '../../../kit/Chip';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { Press } from '../../../kit/Press';
import { Box, Hint } from '../Section';
import { WriteButton } from '../WriteButton';

const SHORTEST_ROLE = 3;

export function AddRole({ onAdded }: { onAdded(): Promise<unknown> }) {
  const [typed, setTyped] = useState('');
  // Starts on the first category of the taxonomy; the catch-all group serves if the taxonomy is
  // empty.
  const [group, setGroup] = useState(JOB_TAXONOMY[0]?.key ?? CATCH_ALL_GROUP);
  const role = typed.trim();
  const suggested = role.length > SHORTEST_ROLE ? suggestPlacement(role).group : null;

  async function add() {
    // The length is that of the trimmed name, so "  ab " counts as 2 and is turned down.
    if (role.length < SHORTEST_ROLE) return tell('Type the role name');
    await v3UpsertCategory({ categoryGroup: group, role });
    // Reached only if the write went through, so a failed one leaves the name in the field. The
    // message below can still name the role, because this run keeps the value it started with. The
    // chosen category stays, ready for another role in the same group.
    setTyped('');
    await onAdded();
    tell('Added', `"${role}" is live in ${group}. Other phones show it within 6 hours — no release needed.`);
  }

  return (
    <Box title="Add a role">
      <Hint>Anything you add here shows up in the app within 6 hours, without a Play Store release.</Hint>
      <FormField
        maxLength={LONGEST['job_categories_v2.role']}
        placeholder="e.g. Snake catcher"
        value={typed}
        onChange={setTyped}
      />
      {suggested ? (
        <Press row gap={S.sm} padY={S.sm} onPress={() => setGroup(suggested)}>
          <Icon name="sparkles" size={14} color={C.purple} />
          <AdminText grow>{`Suggested category: ${suggested} — tap to use`}</AdminText>
        </Press>
      ) : null}
      <ChipRow contentStyle={{ paddingHorizontal: 0 }}>
        {JOB_TAXONOMY.map(({ key, en }) => (
          <Chip key={key} label={en} active={key === group} onPress={() => setGroup(key)} />
        ))}
      </ChipRow>
      <WriteButton kind="primary" label="Add role" failedTitle="Could not add" write={add} />
    </Box>
  );
}
