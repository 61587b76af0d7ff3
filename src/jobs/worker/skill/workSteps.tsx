/*
 * Shows two lists for choosing a trade: first the group of work, then a role within it. Each step
 * loads its own list through useItem, lets LoadState stand in while there is nothing to show, and
 * draws a ChoiceRow for each entry. The steps hold no choice themselves: the parent passes chosen
 * in and receives the picked name through onChoose.
 */
import { IconTile } from '@/design/basics/IconTile';
import { LoadState } from '@/design/basics/LoadState';
import { Stack } from '@/design/basics/Stack';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { C } from '@/design/theme/jobs';
import { v3GroupsWithMeta, v3RoleNamesForGroup } from '@/lib/api/jobs/catalogue';
import { groupColor, roleLabel, solidIcon } from '@/lib/jobs/taxonomyLookups';
import { useItem } from '@/lib/loading/useItem';
import { ChoiceRow } from '../../form/ChoiceRow';
import { RoleMark } from '../../people/RoleMark';

type Props = { chosen: string | null; onChoose(name: string): void };

export function GroupStep({ chosen, onChoose }: Props) {
  const { lang } = useLanguage();
  const groups = useItem('groups', () => v3GroupsWithMeta());
  // The short name in the current language is preferred, with the full label behind it. A blurb
  // may be plain text or a table by language, and the table falls back to English.
  return (
    <LoadState status={groups.status} error={groups.error} onRetry={groups.reload} color={C.primary}>
      <Stack role="radiogroup" gap="sm">
        {groups.item?.map(({ group, icon, color, blurb, ...names }) => (
          <ChoiceRow
            key={group}
            title={names[`short_${lang}`] || names[`label_${lang}`]}
            blurb={typeof blurb === 'string' ? blurb : blurb?.[lang] || blurb?.en}
            left={<IconTile name={solidIcon(icon) as Glyph} color={color} />}
            color={color}
            isOn={group === chosen}
            onPress={() => onChoose(group)}
          />
        ))}
      </Stack>
    </LoadState>
  );
}

/**
 * Roles in taken stay visible but disabled, with a note that says why, so the worker can see that
 * they are already on the card.
 */
export function RoleStep({ group, taken, chosen, onChoose }: Props & { group: string; taken: string[] }) {
  const t = useText();
  const { lang } = useLanguage();
  // The group is the key of the load as well as its argument, so the two have to stay in step when
  // the parent switches groups.
  const roles = useItem(group, () => v3RoleNamesForGroup(group));
  const color = groupColor(group);
  // A loaded list of length 0 is turned into the 'empty' status. Before loading, item is
  // undefined, so the comparison fails and the real status, loading or error, comes through.
  return (
    <LoadState
      status={roles.item?.length === 0 ? 'empty' : roles.status}
      error={roles.error}
      onRetry={roles.reload}
      color={C.primary}
      empty={{ icon: 'search-outline', title: t('ssx_nothing_listed_here_yet'), body: t('ssx_try_another_trade') }}
    >
      <Stack role="radiogroup" gap="sm">
        {roles.item?.map((role) => (
          <ChoiceRow
            key={role}
            title={roleLabel(role, lang)}
            blurb={taken.includes(role) ? t('ssx_already_on_your_card') : undefined}
            left={<RoleMark {...{ role, color }} />}
            color={color}
            isOn={role === chosen}
            disabled={taken.includes(role)}
            onPress={() => onChoose(role)}
          />
        ))}
      </Stack>
    </LoadState>
  );
}
